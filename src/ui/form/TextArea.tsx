import {StyleSheet} from 'react-native'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'
import {Field} from './Field'
import {TallInput} from './TallInput'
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
      <TallInput
        accessibilityLabel={label}
        error={error}
        aria-invalid={hasRedFrame || !!error}
        {...input}
        {...ring.listeners}
        value={value}
        // Nothing but blanks is no text.
        onChangeText={typed => onChangeText?.(typed.trimStart())}
        lines={numberOfLines}
        style={[styles.input, ring.style, hasRedFrame && styles.wrong]}
      />
      {limit !== undefined && (
        <CustomText
          style={[styles.count, isTooLong && styles.tooLong]}
        >{`${value.length}/${limit}`}</CustomText>
      )}
    </Field>
  )
}

const styles = StyleSheet.create({
  input: {marginTop: 8},
  wrong: {borderColor: COLORS.COLOR_RED_13},
  count: {marginTop: 3, textAlign: 'right'},
  tooLong: {color: COLORS.COLOR_RED_13},
})
