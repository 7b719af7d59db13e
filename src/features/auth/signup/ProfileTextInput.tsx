import {StyleSheet} from 'react-native'
import {useDebounced} from '#/core/helpers'
import {LabledTextInput} from '../fields/LabledTextInput'
import {isValidText, typedText} from './typedTexts'

interface Props {
  /** The field's name, which decides what may be typed. */
  field: string
  label: string
  placeholder?: string
  value: string
  onChangeText: (text: string) => void
  disabled?: boolean
}

/** A text of the profile. It complains only when the student has stopped typing. */
export function ProfileTextInput({field, value, onChangeText, ...props}: Props) {
  const settled = useDebounced(value, 600)
  const text = typedText(field)
  const isWrong = value !== '' && value === settled && !isValidText(field, value)

  return (
    <LabledTextInput
      {...text?.input}
      {...props}
      value={value}
      onChangeText={typed => onChangeText(text ? text.clean(typed, value) : typed)}
      error={isWrong && text && {message: text.error}}
      style={styles.field}
    />
  )
}

// The line for the error lies in the distance to the next question.
const styles = StyleSheet.create({field: {marginBottom: -23}})
