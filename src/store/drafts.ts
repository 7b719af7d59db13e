import {useEffect, useState} from 'react'
import {useAppDispatch, useAppSelector} from './hooks'

const KEEP_DRAFT = 'KeepDraft'

/** What was filled into forms that have been left, until the store is reset. */
type Drafts = Partial<Record<string, unknown>>

export function drafts(state: Drafts = {}, action: {type: string; payload?: unknown; form?: string}): Drafts {
  return action.type === KEEP_DRAFT && action.form ? {...state, [action.form]: action.payload} : state
}

/** Like `useState`, for what a student fills into a form: it is still there when the form opens again. */
export function useDraft<Draft>(form: string, start: Draft) {
  const dispatch = useAppDispatch()
  const kept = useAppSelector(state => state.drafts[form]) as Draft | undefined
  const [draft, setDraft] = useState(kept ?? start)

  useEffect(() => {
    dispatch({type: KEEP_DRAFT, form, payload: draft})
  }, [dispatch, form, draft])

  return [draft, setDraft] as const
}

/** A text that is still there when its field opens again, and the same wherever it shows. Nothing begins it afresh. */
export function useKeptText(field: string, start = '') {
  const dispatch = useAppDispatch()
  const text = useAppSelector(state => (state.drafts[field] as string | undefined) ?? start)
  const setText = (text?: string) => dispatch({type: KEEP_DRAFT, form: field, payload: text})
  return [text, setText] as const
}
