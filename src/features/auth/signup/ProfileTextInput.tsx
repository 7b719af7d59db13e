import {useDebounced} from '#/core/useDebounced'
import {TextField} from '#/ui/form/TextField'
import {isValidText, typedText} from './typedTexts'

interface Props {
  /** The field's name, which determines the allowed characters. */
  field: string
  label: string
  placeholder?: string
  value: string
  onChangeText: (text: string) => void
  disabled?: boolean
}

/** A text field of the profile. The error message has a debounce, so that it doesn't show while the student types. */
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
