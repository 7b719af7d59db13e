import type {Ref} from 'react'
import {StyleSheet, TextInput as SystemInput, type TextInputProps} from 'react-native'
import {useInSight} from './form/FormScroll'
import {COLORS, FONTS, THEME_COLORS} from './theme'

export type {TextInputProps}
export type TextInputRef = SystemInput

interface Props extends TextInputProps {
  /** What is wrong with the text, for whoever comes back to it with a screen reader. */
  error?: string | false | null
  ref?: Ref<SystemInput>
}

/** Every input of the app. */
export function TextInput({error, style, ...props}: Props) {
  const listeners = useInSight(props)
  return (
    <SystemInput
      allowFontScaling={false}
      // In landscape, or on a low screen, Android would cover the form with a full-screen editor.
      disableFullscreenUI
      underlineColorAndroid={COLORS.TRANSPARENT}
      placeholderTextColor={COLORS.COLOR_GREY_18}
      // Phones read out the one, browsers know the other.
      accessibilityHint={error || undefined}
      {...{'aria-invalid': !!error}}
      {...props}
      {...listeners}
      style={[styles.input, style]}
    />
  )
}

const styles = StyleSheet.create({
  input: {
    fontFamily: FONTS.POPPINS_REGULAR,
    fontSize: 14,
    color: THEME_COLORS.DARK_MAIN,
    includeFontPadding: false,
    // A browser's input would else keep a width of its own and push its neighbours out.
    minWidth: 0,
    // Android gives inputs a padding of their own, which shifts the text in boxes of a fixed height.
    paddingVertical: 0,
    // The caret shows the focus. A browser would draw a frame of its own inside the field's.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
