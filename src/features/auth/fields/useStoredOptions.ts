import {useEffect, useState} from 'react'
import {listOf, textOf} from '#/core/records'
import type {FieldOption, FieldOptionGroup, SignUpOptions} from '#/services/AppApi'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import type {KnownValues} from '#/store/signUpFields'
import type {LoadedOptions} from '#/ui/form/options'
import {actionDispatch, getInputFieldsParams} from './fieldValues'
import type {ProfileFieldDef, SelectedField} from './profileFields'

export interface StoredOption extends FieldOption {
  /** The title that it stands under. */
  group?: string
}

const isGroup = (entry: FieldOption | FieldOptionGroup): entry is FieldOptionGroup => 'label' in entry

/** Only what can be read can be chosen. */
const withGroups = (values: readonly (FieldOption | FieldOptionGroup)[]): StoredOption[] =>
  listOf(values)
    .flatMap((entry): StoredOption[] =>
      isGroup(entry) ? listOf(entry.values).map(option => ({...option, group: entry.label})) : [entry],
    )
    .map(option => ({...option, value: textOf(option.value) ?? ''}))
    .filter(({value}) => value)

/** What the server offers for a field. The form asks for it when it opens; who opens a field without any asks again. */
export function useStoredOptions(
  field: ProfileFieldDef,
  known?: KnownValues,
  answers?: SelectedField[],
): LoadedOptions<StoredOption> {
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

  const values = stored?.data?.values
  return {
    status: Array.isArray(values) ? 'ready' : isLoading || !isOpen ? 'loading' : 'failed',
    rows: values && withGroups(values),
    retry: () => actionDispatch(field.name, getInputFieldsParams(field, known, answers), dispatch),
  }
}
