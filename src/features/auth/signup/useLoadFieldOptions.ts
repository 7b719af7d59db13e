import {useEffect, useEffectEvent, useRef} from 'react'
import {useAppDispatch} from '#/store/hooks'
import type {KnownValues} from '#/store/signUpFields'
import {actionDispatch, clearFieldResponseData, getInputFieldsParams} from '../fields/fieldValues'
import type {ProfileFieldDef, SelectedField} from '../fields/profileFields'

/** Fetches what each field of a form offers, again when that depends on something else, and forgets it afterwards. */
export function useLoadFieldOptions(fields: ProfileFieldDef[], known: KnownValues, answers: SelectedField[]) {
  const dispatch = useAppDispatch()
  // Cities come page by page, which their field sees to.
  const queries = fields
    .filter(({name}) => name !== 'location')
    .map(field => getInputFieldsParams(field, known, answers))
  const sent = useRef<string[]>([])

  const load = useEffectEvent(() => {
    const wanted = queries.map(query => JSON.stringify(query))
    for (const [index, query] of queries.entries())
      if (!sent.current.includes(wanted[index] ?? '')) actionDispatch(query.field, query, dispatch)
    sent.current = wanted
  })
  const forget = useEffectEvent(() => {
    sent.current = []
    clearFieldResponseData(dispatch, fields)
  })

  const asked = JSON.stringify(queries)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `load` sends the queries
  useEffect(() => load(), [asked])
  useEffect(() => () => forget(), [])
}
