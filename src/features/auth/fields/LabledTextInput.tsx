import {useState} from 'react'
import {type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle} from 'react-native'
import {Heading4} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {FieldError} from './FieldError'
import {fieldBox} from './fieldBox'

interface Props extends Omit<TextInputProps, 'style' | 'editable'> {
  style?: StyleProp<ViewStyle>
  label?: string
  error?: {message: string} | false | null
  disabled?: boolean
}

/** A text field with its label above and a line for an error below. The caller holds the text and checks it. */
export function LabledTextInput({
  style,
  label = 'Title text',
  value = '',
  error,
  disabled = false,
  ...input
}: Props) {
  const [isFocused, setFocused] = useState(false)

  return (
    <View style={style}>
      <Heading4 text={label} />
      <TextInput
        autoCapitalize="none"
        accessibilityLabel={label}
        {...input}
        value={value}
        editable={!disabled}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.input, isFocused && styles.focused]}
      />
      <FieldError message={error ? error.message : undefined} />
    </View>
  )
}

const styles = StyleSheet.create({
  input: {
    ...fieldBox,
    minHeight: 52,
    marginTop: 8,
    paddingVertical: 13,
    paddingHorizontal: 14,
    color: THEME_COLORS.DARK_MAIN,
    fontFamily: FONTS.POPPINS_MEDIUM,
    fontSize: 16,
  },
  focused: {borderColor: THEME_COLORS.PURPLE_MAIN},
})
