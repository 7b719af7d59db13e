import {useEffect} from 'react'
import {Keyboard, View} from 'react-native'
import type {InertProps} from './types'

/** Shows its content, but neither a finger nor the keyboard can change it. */
export function Inert({when, style, children}: InertProps) {
  useEffect(() => {
    if (when) Keyboard.dismiss()
  }, [when])

  return (
    <View
      style={[style, when && {pointerEvents: 'none'}]}
      accessibilityElementsHidden={when}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  )
}
