import {useDebounced} from '#/core/useDebounced'
import {TextField} from '#/ui/form/TextField'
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
export function ProfileTextInput({field, value, onChangeText, disabled, ...props}: Props) {
  const settled = useDebounced(value, 600)
  const text = typedText(field)
  const isWrong = value !== '' && value === settled && !isValidText(field, value)

  return (
    <TextField
      {...text?.input}
      {...props}
      value={value}
      onChangeText={typed => onChangeText(text ? text.clean(typed, value) : typed)}
      error={isWrong && text?.error}
      editable={!disabled}
    />
  )
}
