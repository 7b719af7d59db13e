import {useEffect} from 'react'
import {findUser} from '#/core/currentUser'
import {singleFlight} from '#/core/loginScope'
import {session} from '#/core/loginStore'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import type {AppDispatch, RootState} from './appStore'
import {useAppDispatch, useAppSelector} from './hooks'

const FOUND = 'DraftsFound'
const CHANGED = 'DraftChanged'

/** What was filled into forms, by the names of the forms. */
type Forms = Partial<Record<string, unknown>>
interface Drafts {
  /** Whose drafts lie on the device, once that is known. */
  student?: number
  forms: Forms
}
interface DraftAction extends Partial<Drafts> {
  type: string
  form?: string
  draft?: unknown
}

export function drafts(state: Drafts = {forms: {}}, action: DraftAction): Drafts {
  const {type, student, forms, form = '', draft} = action
  // What was typed while the device was looking is newer.
  if (type === FOUND) return {student, forms: {...forms, ...state.forms}}
  if (type === CHANGED) return {...state, forms: {...state.forms, [form]: draft}}
  return state
}

/* ---- On the device ---- */

const DAY_MS = 24 * 60 * 60 * 1000
/** Nobody takes up again what is older. */
const KEPT_MS = 90 * DAY_MS

const ANY = 'draft '
const keyOf = (student: number, form: string) => `${ANY}${student} ${form}`

/** At once, for the phone may end the app at any time. An empty text is nothing to keep. */
const keep = (key: string, draft: unknown) =>
  quietly(() =>
    draft === undefined || draft === ''
      ? keyValueStore.removeItem(key)
      : keyValueStore.setItem(key, JSON.stringify({draft, changed: Date.now()})),
  )

async function readDrafts(student: number) {
  const forms: Forms = {}
  const mine = keyOf(student, '')
  for (const key of await keyValueStore.getAllKeys()) {
    if (!key.startsWith(ANY)) continue
    const {draft, changed} = JSON.parse((await keyValueStore.getItem(key)) ?? '{}')
    if (!(changed > Date.now() - KEPT_MS)) void keep(key, undefined)
    else if (key.startsWith(mine)) forms[key.slice(mine.length)] = draft
  }
  return forms
}

/* ---- In the app ---- */

/** Ends when everything is there that the student has left unfinished. A page with several drafts looks once. */
export const findDrafts = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  if (!getState().drafts.student) await find(dispatch)
}

const find = singleFlight(async (dispatch: AppDispatch) => {
  const student = (await findUser())?.id
  if (!student) return
  const forms = await readDrafts(student).catch(() => ({}))
  // Somebody may have logged out meanwhile: the next student must not see any of it.
  if (session.getState().student?.id === student) dispatch({type: FOUND, student, forms})
})

type Change<Draft> = Draft | ((before: Draft) => Draft | undefined)

function useForm<Draft>(form: string, start: Draft, isKept: boolean) {
  const dispatch = useAppDispatch()
  const draft = useAppSelector(state => state.drafts.forms[form]) as Draft | undefined

  const setDraft = (change?: Change<Draft>) =>
    dispatch((_: AppDispatch, getState: () => RootState) => {
      const {student, forms} = getState().drafts
      const draft = change instanceof Function ? change((forms[form] as Draft | undefined) ?? start) : change
      dispatch({type: CHANGED, form, draft})
      if (!isKept) return
      if (student) void keep(keyOf(student, form), draft)
      else void dispatch(findDrafts())
    })
  return [draft ?? start, setDraft] as const
}

/**
 * Like `useState`, for everything that a student fills into a form. It is there again when the form opens again: after a
 * post that failed, after the phone has ended the app, and after the login has expired, but only for the same student.
 * It goes when it is set to nothing, which is up to the form as soon as the server has it:
 *
 *   const [text, setText] = useDraft('feedback', '')
 *   const {run, setProblem} = useSubmission('Your feedback wasn’t sent.', {form: 'feedback'})
 *   const send = () =>
 *     run(async () => {
 *       const answer = await dispatch(postFeedback({text}))
 *       if (!answer.done) return setProblem(whatWentWrong(answer))
 *       setText()
 *     })
 *
 * The name tells one form from the others, so the form of an entry has the entry's id in it. Wherever the same name is
 * used, the same draft shows. It has to survive JSON.
 */
export function useDraft<Draft>(form: string, start: Draft) {
  const dispatch = useAppDispatch()
  useEffect(() => void dispatch(findDrafts()), [dispatch])
  return useForm(form, start, true)
}

/**
 * The same, but gone with the app: what somebody tells who has no account yet is never written to the device, and the
 * address of a photo may lead nowhere after a new start.
 */
export const usePassingDraft = <Draft>(form: string, start: Draft) => useForm(form, start, false)

/**
 * Whether a post of this form went out without an answer, so that it may have arrived. The device remembers it with the
 * draft: the phone may end the app in the middle of a post.
 */
export function useUnanswered(form: string, isKept: boolean) {
  const hasDraft = useAppSelector(state => !!state.drafts.forms[form])
  const [isUnanswered, setUnanswered] = useForm(`${form}, unanswered`, false, isKept)
  return [isUnanswered && hasDraft, setUnanswered] as const
}

/** Whether a form is on its way. Whoever leaves and opens it again meanwhile finds it so. */
export const useSending = (form: string) => useForm(`${form}, on its way`, false, false)
