import type {KnownValues} from '#/store/signUpFields'
import {ManyChoices} from '#/ui/form/ManyChoices'
import {ManyPicker} from '#/ui/form/ManyPicker'
import {Picker} from '#/ui/form/Picker'
import {getFieldLabel} from './fieldValues'
import type {ProfileFieldDef, SelectedField} from './profileFields'
import {type StoredOption, useStoredOptions} from './useStoredOptions'

export interface ProfileFieldProps {
  field: ProfileFieldDef
  /** The form's answers. Labels and options may depend on them. */
  answers: SelectedField[]
  /** Answers that aren't part of the form, such as those on earlier pages. */
  known?: KnownValues
  disabled?: boolean
  onAnswer: (answer: SelectedField) => void
}

const text = ({value}: StoredOption) => value
const answerTo = (answers: SelectedField[], {name}: ProfileFieldDef) =>
  answers.find(({field}) => field === name)

/** Fields with so many options that they need a search. */
const SEARCHED = ['education_interest', 'degree_pursue']

export function OptionPicker({field, answers, known, disabled, onAnswer}: ProfileFieldProps) {
  return (
    <Picker
      label={getFieldLabel(field, answers, known)}
      options={useStoredOptions(field, known, answers)}
      text={text}
      group={({group}) => group}
      isSame={isSameOption}
      search={SEARCHED.includes(field.name)}
      // The answer has all fields of the chosen option.
      value={answerTo(answers, field) as StoredOption | undefined}
      onChange={option => onAnswer({...option, field: field.name})}
      disabled={disabled}
    />
  )
}

/** The same option may be in several groups, but not every answer includes the group. */
const isSameOption = (option: StoredOption, answer: StoredOption) =>
  answer.id === option.id &&
  (answer.domain_id ?? option.domain_id) === option.domain_id &&
  (answer.group_id ?? option.group_id) === option.group_id

const MAX_CHIP_LENGTH = 10
const shortened = ({value}: StoredOption) =>
  value.length > MAX_CHIP_LENGTH ? `${value.slice(0, MAX_CHIP_LENGTH)}...` : value

export function OptionsPicker({field, answers, known, disabled, onAnswer}: ProfileFieldProps) {
  return (
    <ManyPicker<StoredOption>
      label={getFieldLabel(field, answers, known)}
      options={useStoredOptions(field, known, answers)}
      text={text}
      chipText={shortened}
      group={({group}) => group}
      most={2}
      refusalLasts={1500}
      needsOne
      value={answerTo(answers, field)?.values ?? []}
      onChange={values => onAnswer({field: field.name, values})}
      disabled={disabled}
    />
  )
}

export function OptionBoxes({field, answers, known, onAnswer}: ProfileFieldProps) {
  return (
    <ManyChoices
      label={field.placeholder}
      options={useStoredOptions(field, known, answers)}
      text={text}
      isSame={(one, other) => one.preference_id === other.preference_id}
      value={answerTo(answers, field)?.values ?? []}
      onChange={values => onAnswer({field: field.name, values})}
    />
  )
}
