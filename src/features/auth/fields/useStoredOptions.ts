import {useEffect, useState} from 'react'
import {listOf, textOf} from '#/core/records'
import type {FieldOption, FieldOptionGroup, SignUpOptions} from '#/services/AppApi'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import type {KnownValues} from '#/store/signUpFields'
import type {LoadedOptions} from '#/ui/form/options'
import {actionDispatch, getInputFieldsParams} from './fieldValues'
import type {ProfileFieldDef, SelectedField} from './profileFields'

export interface StoredOption extends FieldOption {
  /** The title of its group. */
  group?: string
}

const isGroup = (entry: FieldOption | FieldOptionGroup): entry is FieldOptionGroup => 'label' in entry

/** Flattens the groups, and skips options without a text. */
const withGroups = (values: readonly (FieldOption | FieldOptionGroup)[]): StoredOption[] =>
  listOf(values)
    .flatMap((entry): StoredOption[] =>
      isGroup(entry) ? listOf(entry.values).map(option => ({...option, group: entry.label})) : [entry],
    )
    .map(option => ({...option, value: textOf(option.value) ?? ''}))
    .filter(({value}) => value)

/** Returns the options of a field from the store. The form loads them, and `retry` loads them again after a failure. */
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
  // During the first render, the form hasn't sent its requests yet. That must not count as a failure.
  const [isMounted, setMounted] = useState(false)
  useEffect(() => setMounted(true), [])

  const values = stored?.data?.values
  return {
    status: Array.isArray(values) ? 'ready' : isLoading || !isMounted ? 'loading' : 'failed',
    rows: values && withGroups(values),
    retry: () => actionDispatch(field.name, getInputFieldsParams(field, known, answers), dispatch),
  }
}
