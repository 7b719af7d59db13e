import {useEffect, useState} from 'react'
import type {FieldOption, FieldOptionGroup, SignUpOptions} from '#/core/AppApi'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {actionDispatch, getInputFieldsParams} from './fieldValues'
import type {KnownValues, ProfileFieldDef, SelectedField} from './profileFields'

export interface OptionGroup {
  /** Absent when the options don't come in groups. */
  title?: string
  options: FieldOption[]
}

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

  return {
    groups: stored?.data && inGroups(stored.data.values ?? []),
    isLost: isOpen && !isLoading && !stored?.data,
    load: () => actionDispatch(field.name, getInputFieldsParams(field, known, answers), dispatch),
  }
}
