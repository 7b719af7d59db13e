import {StyleSheet} from 'react-native'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'
import {Field} from './Field'
import {TallInput} from './TallInput'
import type {TextFieldProps} from './TextField'
import {useFocusRing} from './useFocusRing'

interface Props extends TextFieldProps {
  /** Shown by the counter. Longer texts can be typed, since people shorten afterwards, but not submitted. */
  limit?: number
  /** Marks the frame as invalid. */
  hasRedFrame?: boolean
}

/** A field for several lines of text; five by default. */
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
        // A text of blanks counts as empty.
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
