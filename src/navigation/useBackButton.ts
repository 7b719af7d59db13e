import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {onBack} from '#/platform/back'

/** Sets what the phone's back button does while this screen has the focus. */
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
