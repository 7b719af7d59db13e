import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useRef} from 'react'

/** Runs each time that a tab of a page comes to the front again. */
export function useReturn(isShown: boolean, comeBack: () => unknown) {
  const isInFront = useIsFocused() && isShown
  const wasAway = useRef(false)
  const run = useEffectEvent(comeBack)

  useEffect(() => {
    if (!isInFront) return
    if (wasAway.current) run()
    return () => {
      wasAway.current = true
    }
  }, [isInFront])
}
