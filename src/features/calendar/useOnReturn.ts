import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useRef} from 'react'

/** Calls `onReturn` whenever the tab is shown again after another tab or screen, but not the first time. */
export function useOnReturn(isShown: boolean, onReturn: () => unknown) {
  const isInFront = useIsFocused() && isShown
  const wasAway = useRef(false)
  const run = useEffectEvent(onReturn)

  useEffect(() => {
    if (!isInFront) return
    if (wasAway.current) run()
    return () => {
      wasAway.current = true
    }
  }, [isInFront])
}
