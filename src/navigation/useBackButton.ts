import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {onBack} from '#/platform/back'
import {DeepLinkHandler} from './DeepLinkHandler'

/** Sets what the phone's back button does while this screen has the focus. */
export function useBackButton(press: () => void) {
  const isFocused = useIsFocused()
  const pressed = useEffectEvent(press)

  useEffect(() => {
    if (!isFocused) return
    return onBack(() => {
      if (!DeepLinkHandler.cancelOpening()) pressed()
      return true
    })
  }, [isFocused])
}
