import {InputFieldBottomSheet} from '../fields/InputFieldBottomSheet'
import {MultiSelectCheckbox} from '../fields/MultiSelectCheckbox'
import type {ProfileFieldDef, SelectedField} from '../fields/profileFields'
import {YesOrNo} from '../fields/YesOrNo'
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

/** Asks for one field of a profile in the way that suits it. */
export function ProfileField({field, answers, known, disabled, onAnswer}: Props) {
  const {name, fieldType, label, placeholder} = field
  const answer = answerTo(answers, name)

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
      />
    )
  if (fieldType === 'checkbox')
    return (
      <MultiSelectCheckbox
        field={field}
        selectedFields={answers}
        prefilledData={known}
        onSelect={ticked => onAnswer({field: name, values: ticked})}
      />
    )
  if (fieldType === 'radio')
    return (
      <YesOrNo
        question={placeholder}
        isYes={answer && answer.id === 1}
        onAnswer={isYes => onAnswer({field: name, id: isYes ? 1 : 0})}
      />
    )
  return (
    <ProfileTextInput
      field={name}
      label={label}
      value={answer?.value ?? ''}
      onChangeText={value => onAnswer({field: name, value})}
      disabled={disabled}
    />
  )
}
