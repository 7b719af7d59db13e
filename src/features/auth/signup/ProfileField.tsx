import {StyleSheet} from 'react-native'
import {InputFieldBottomSheet} from '../fields/InputFieldBottomSheet'
import {MultiSelectCheckbox} from '../fields/MultiSelectCheckbox'
import type {ProfileFieldDef, SelectedField} from '../fields/profileFields'
import {RadioSelectButton} from '../fields/RadioSelectButton'
import {answerTo} from './answers'
import {ProfileTextInput} from './ProfileTextInput'

interface Props {
  field: ProfileFieldDef
  answers: SelectedField[]
  /** What the form knows already. */
  known: object
  disabled?: boolean
  onAnswer: (answer: SelectedField) => void
}

const YES = 1

/** Asks for one field of a profile in the way that suits it. */
export function ProfileField({field, answers, known, disabled, onAnswer}: Props) {
  const {name, fieldType, label, placeholder} = field

  if (fieldType.includes('dropdown'))
    return (
      <InputFieldBottomSheet
        field={field}
        value={answers}
        selectedFields={answers}
        prefilledData={known}
        onSelectItem={picked =>
          onAnswer(Array.isArray(picked) ? {field: name, values: picked} : {...picked, field: name})
        }
        disabled={disabled}
        style={styles.field}
      />
    )
  if (fieldType === 'checkbox')
    return (
      <MultiSelectCheckbox
        label={placeholder}
        field={field}
        selectedFields={answers}
        onSelect={ticked => onAnswer({field: name, values: ticked ?? []})}
      />
    )
  if (fieldType === 'radio')
    return (
      <RadioSelectButton
        label={placeholder}
        field={field}
        selectedFields={answers}
        onSelect={id => onAnswer({field: name, id: id === YES ? 1 : 0})}
      />
    )
  return (
    <ProfileTextInput
      field={name}
      label={label}
      value={answerTo(answers, name)?.value ?? ''}
      onChangeText={value => onAnswer({field: name, value})}
      disabled={disabled}
    />
  )
}

const styles = StyleSheet.create({field: {marginTop: 24}})
