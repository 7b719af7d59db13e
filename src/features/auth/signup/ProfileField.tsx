import type {ComponentType} from 'react'
import {YesOrNo} from '#/ui/form/YesOrNo'
import {CityPicker} from '../fields/CityPicker'
import {OptionBoxes, OptionPicker, OptionsPicker, type ProfileFieldProps} from '../fields/OptionFields'
import type {ProfileFieldDef} from '../fields/profileFields'
import {answerTo} from './answers'
import {ProfileTextInput} from './ProfileTextInput'

const TextAnswer = ({field: {name, label}, answers, onAnswer, disabled}: ProfileFieldProps) => (
  <ProfileTextInput
    field={name}
    label={label}
    value={answerTo(answers, name)?.value ?? ''}
    onChangeText={value => onAnswer({field: name, value})}
    disabled={disabled}
  />
)

function YesOrNoAnswer({field: {name, placeholder}, answers, onAnswer}: ProfileFieldProps) {
  const answer = answerTo(answers, name)
  return (
    <YesOrNo
      label={placeholder}
      value={answer && answer.id === 1}
      onChange={isYes => onAnswer({field: name, id: isYes ? 1 : 0})}
    />
  )
}

const FIELDS: Record<ProfileFieldDef['fieldType'], ComponentType<ProfileFieldProps>> = {
  text: TextAnswer,
  'select-box': TextAnswer,
  radio: YesOrNoAnswer,
  checkbox: OptionBoxes,
  'dropdown-singleSelect': OptionPicker,
  'dropdown-singleSelect-radio': OptionPicker,
  'dropdown-multiSelect-checkbox': OptionsPicker,
  'dropdown-location': CityPicker,
}

/** A field of the profile, with the control for its type. */
export function ProfileField(props: ProfileFieldProps) {
  const Field = FIELDS[props.field.fieldType]
  return <Field {...props} />
}
