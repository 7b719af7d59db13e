import {useEffect, useEffectEvent, useState} from 'react'
import type {FieldOption, FieldOptionGroup, SignUpOptions} from '#/core/AppApi'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import type {KnownValues} from '#/store/signUpFields'
import type {Group} from './ChoiceList'
import {actionDispatch, getInputFieldsParams} from './fieldValues'
import type {OptionSheetProps} from './optionSheet'
import type {ProfileFieldDef, SelectedField} from './profileFields'

export type OptionGroup = Group<FieldOption>

const isGrouped = (values: FieldOption[] | FieldOptionGroup[]): values is FieldOptionGroup[] =>
  values[0] !== undefined && 'label' in values[0]

const inGroups = (values: FieldOption[] | FieldOptionGroup[]): OptionGroup[] =>
  isGrouped(values) ? values.map(group => ({title: group.label, options: group.values})) : [{options: values}]

/** What the server offers for a field. The form asks for it when it opens, and `load` asks again. */
export function useStoredOptions(field: ProfileFieldDef, known?: KnownValues, answers?: SelectedField[]) {
  const dispatch = useAppDispatch()
  const stored = useAppSelector(
    ({userSignUpFields}) =>
      userSignUpFields[field.name as 'education_level'] as SignUpOptions | null | undefined,
  )
  const isLoading = useAppSelector(
    ({userSignUpFields}) => !!userSignUpFields[`${field.name as 'education_level'}_loading`],
  )
  // The form and its fields open together: until then nobody has asked yet.
  const [isOpen, setOpen] = useState(false)
  useEffect(() => setOpen(true), [])

  const isMissing = !isLoading && !stored?.data
  return {
    groups: stored?.data && inGroups(stored.data.values ?? []),
    isMissing,
    isLost: isOpen && isMissing,
    load: () => actionDispatch(field.name, getInputFieldsParams(field, known, answers), dispatch),
  }
}

/** The options in a sheet. It asks for them itself if the form has none yet. */
export function useSheetOptions({field, prefilledData, selectedFields}: OptionSheetProps) {
  const options = useStoredOptions(field, prefilledData, selectedFields)
  const loadMissing = useEffectEvent(() => {
    if (options.isMissing) options.load()
  })
  useEffect(() => loadMissing(), [])
  return options
}
