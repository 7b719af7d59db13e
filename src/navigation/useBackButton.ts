import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {onBack} from '#/platform/back'

/** What the phone's back button does while this screen is in front. */
export function useBackButton(press: () => void) {
  const isFocused = useIsFocused()
  const pressed = useEffectEvent(press)

  useEffect(() => {
    if (!isFocused) return
    return onBack(() => {
      pressed()
      return true
    })
  }, [isFocused])
}
