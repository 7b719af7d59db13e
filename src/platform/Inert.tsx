import {useEffect} from 'react'
import {Keyboard, View} from 'react-native'
import type {InertProps} from './types'

/** Shows its content, but blocks touches, the keyboard and screen readers while `when` is true. */
export function Inert({when, style, children}: InertProps) {
  useEffect(() => {
    if (when) Keyboard.dismiss()
  }, [when])

  return (
    <View
      // Otherwise React Native creates this view only while `when` is true, and moves the fields into it and out again.
      collapsable={false}
      style={[style, when && {pointerEvents: 'none'}]}
      accessibilityElementsHidden={when}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  )
}
