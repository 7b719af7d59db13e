import {useEffect, useEffectEvent} from 'react'
import {useAppDispatch} from '#/store/hooks'
import {actionDispatch, clearFieldResponseData, getInputFieldsParams} from '../fields/fieldValues'
import type {ProfileFieldDef, SelectedField} from '../fields/profileFields'

/** Fetches what the fields of a form offer, again whenever that depends on something else, and forgets it afterwards. */
export function useFieldOptions(fields: ProfileFieldDef[], known: object, answers: SelectedField[]) {
  const dispatch = useAppDispatch()
  const queries = fields.map(field => getInputFieldsParams(field, known, answers))
  const load = useEffectEvent(() => {
    for (const [index, {name}] of fields.entries()) actionDispatch(name, queries[index], dispatch)
  })

  // As a text, so that only another query asks again, not every change of the form.
  const wanted = JSON.stringify(queries)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `load` sends the queries
  useEffect(() => {
    load()
    return () => clearFieldResponseData(dispatch, fields)
  }, [wanted, dispatch])
}
