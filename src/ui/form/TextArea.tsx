import {StyleSheet} from 'react-native'
import {CustomText} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {Field} from './Field'
import {fieldBox} from './fieldBox'
import type {TextFieldProps} from './TextField'
import {useFocusRing} from './useFocusRing'

interface Props extends TextFieldProps {
  /** The counter tells it. Typing goes on beyond, since people write first and shorten then; the form takes no more. */
  limit?: number
  /** The frame tells at once that the text won't do. */
  hasRedFrame?: boolean
}

/** A few sentences. Its height is for five lines, unless `numberOfLines` tells another. */
export function TextArea({
  label,
  error,
  style,
  limit,
  hasRedFrame = false,
  value = '',
  onChangeText,
  numberOfLines = 5,
  ...input
}: Props) {
  const ring = useFocusRing(input)
  const isTooLong = limit !== undefined && value.length > limit
  return (
    <Field label={label} error={error} style={style}>
      <TextInput
        accessibilityLabel={label}
        error={error}
        {...input}
        {...ring.listeners}
        value={value}
        // Nothing but blanks is no text.
        onChangeText={typed => onChangeText?.(typed.trimStart())}
        multiline
        style={[
          styles.input,
          {height: numberOfLines * LINE + 2 * PADDING},
          ring.style,
          hasRedFrame && styles.wrong,
        ]}
      />
      {limit !== undefined && (
        <CustomText
          style={[styles.count, isTooLong && styles.tooLong]}
        >{`${value.length}/${limit}`}</CustomText>
      )}
    </Field>
  )
}

const LINE = 22
const PADDING = 12

const styles = StyleSheet.create({
  input: {
    ...fieldBox,
    marginTop: 8,
    padding: PADDING,
    paddingVertical: PADDING,
    color: THEME_COLORS.DARK_MAIN,
    fontFamily: FONTS.POPPINS_REGULAR,
    fontSize: 14,
    lineHeight: LINE,
    textAlignVertical: 'top',
  },
  wrong: {borderColor: COLORS.COLOR_RED_13},
  count: {marginTop: 3, textAlign: 'right'},
  tooLong: {color: COLORS.COLOR_RED_13},
})
