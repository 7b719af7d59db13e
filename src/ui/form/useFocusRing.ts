import {useState} from 'react'
import {StyleSheet} from 'react-native'
import type {TextInputProps} from '#/ui/TextInput'
import {THEME_COLORS} from '#/ui/theme'

type Listeners = Pick<TextInputProps, 'onFocus' | 'onBlur'>

/** Darkens the frame of the focused field. Wraps the field's own listeners. */
export function useFocusRing({onFocus, onBlur}: Listeners) {
  const [isFocused, setFocused] = useState(false)
  const listeners: Listeners = {
    onFocus(event) {
      setFocused(true)
      onFocus?.(event)
    },
    onBlur(event) {
      setFocused(false)
      onBlur?.(event)
    },
  }
  return {style: isFocused && styles.focused, listeners}
}

const styles = StyleSheet.create({focused: {borderColor: THEME_COLORS.PURPLE_MAIN}})
