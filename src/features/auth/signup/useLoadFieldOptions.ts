import {useEffect, useEffectEvent, useRef} from 'react'
import {useAppDispatch} from '#/store/hooks'
import type {KnownValues} from '#/store/signUpFields'
import {actionDispatch, clearFieldResponseData, getInputFieldsParams} from '../fields/fieldValues'
import type {ProfileFieldDef, SelectedField} from '../fields/profileFields'

/** Loads the options of a form's fields, reloads those whose query changes, and clears them on unmount. */
export function useLoadFieldOptions(fields: ProfileFieldDef[], known: KnownValues, answers: SelectedField[]) {
  const dispatch = useAppDispatch()
  // The cities are paged, and their field loads them itself.
  const queries = fields
    .filter(({name}) => name !== 'location')
    .map(field => getInputFieldsParams(field, known, answers))
  const sentKeys = useRef<string[]>([])

  const load = useEffectEvent(() => {
    const keys = queries.map(query => JSON.stringify(query))
    for (const [index, query] of queries.entries())
      if (!sentKeys.current.includes(keys[index] ?? '')) actionDispatch(query.field, query, dispatch)
    sentKeys.current = keys
  })
  const forget = useEffectEvent(() => {
    sentKeys.current = []
    clearFieldResponseData(dispatch, fields)
  })

  const queriesKey = JSON.stringify(queries)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `load` sends the queries
  useEffect(() => load(), [queriesKey])
  useEffect(() => () => forget(), [])
}
