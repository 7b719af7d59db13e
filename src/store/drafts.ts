import {useEffect} from 'react'
import {findUser} from '#/core/currentUser'
import {singleFlight} from '#/core/loginScope'
import {signedIn} from '#/core/loginStore'
import {keyValueStore} from '#/platform/keyValueStore'
import {onStoredElsewhere} from '#/platform/otherTabs'
import {quietly} from '#/platform/quietly'
import type {AppDispatch, RootState} from './appStore'
import {useAppDispatch, useAppSelector} from './hooks'

const FOUND = 'DraftsFound'
const CHANGED = 'DraftChanged'

/** The drafts, keyed by the name of their form. */
type Forms = Partial<Record<string, unknown>>
interface Drafts {
  /** The student whose drafts were read from the device. Missing until then. */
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
  // What was typed while the device was read is newer.
  if (type === FOUND) return {student, forms: {...forms, ...state.forms}}
  if (type === CHANGED) return {...state, forms: {...state.forms, [form]: draft}}
  return state
}

/* ---- On the device ---- */

const DAY_MS = 24 * 60 * 60 * 1000
/** Older drafts are deleted. */
const KEPT_MS = 90 * DAY_MS

const ANY = 'draft '
const keyOf = (student: number, form: string) => `${ANY}${student} ${form}`

/** Writes without a debounce, since the phone may kill the app at any time. An empty text deletes the draft. */
const keep = (key: string, draft: unknown) =>
  quietly(() =>
    draft === undefined || draft === ''
      ? keyValueStore.removeItem(key)
      : keyValueStore.setItem(key, JSON.stringify({draft, changed: Date.now()})),
  )

async function readDrafts(student: number) {
  const forms: Forms = {}
  const prefix = keyOf(student, '')
  for (const key of await keyValueStore.getAllKeys()) {
    if (!key.startsWith(ANY)) continue
    const {draft, changed} = JSON.parse((await keyValueStore.getItem(key)) ?? '{}')
    if (!(changed > Date.now() - KEPT_MS)) void keep(key, undefined)
    else if (key.startsWith(prefix)) forms[key.slice(prefix.length)] = draft
  }
  return forms
}

/* ---- In the app ---- */

/** Reads the student's drafts from the device, once for the whole app. */
export const findDrafts = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  if (!getState().drafts.student) await find(dispatch)
}

const find = singleFlight(async (dispatch: AppDispatch) => {
  const student = (await findUser())?.id
  if (!student) return
  const forms = await readDrafts(student).catch(() => ({}))
  // Stale if the student has logged out meanwhile: the next one must not see these drafts.
  if (signedIn.getState().student?.id === student) dispatch({type: FOUND, student, forms})
})

/** Takes over what another tab of the browser writes. Otherwise this one would save its old copy later. */
export const followDraftsElsewhere = (dispatch: AppDispatch, getState: () => RootState) =>
  onStoredElsewhere(ANY, (stored, key) => {
    const prefix = keyOf(getState().drafts.student ?? 0, '')
    if (!key.startsWith(prefix)) return
    dispatch({
      type: CHANGED,
      form: key.slice(prefix.length),
      draft: stored ? JSON.parse(stored).draft : undefined,
    })
  })

/** Calls `listener` when another tab of the browser has sent or emptied a form. */
export const onSentElsewhere = (form: string, listener: () => void) =>
  onStoredElsewhere(ANY, (stored, key) => {
    if (!stored && key.endsWith(` ${form}`)) listener()
  })

const put =
  (form: string, draft: unknown, isKept: boolean) => (dispatch: AppDispatch, getState: () => RootState) => {
    dispatch({type: CHANGED, form, draft})
    if (!isKept) return
    const {student} = getState().drafts
    if (student) void keep(keyOf(student, form), draft)
    else void dispatch(findDrafts())
  }

type Change<Draft> = Draft | ((before: Draft) => Draft | undefined)

function useForm<Draft>(form: string, start: Draft, isKept: boolean) {
  const dispatch = useAppDispatch()
  const draft = useAppSelector(state => state.drafts.forms[form]) as Draft | undefined

  const setDraft = (change?: Change<Draft>) =>
    dispatch((_: AppDispatch, getState: () => RootState) => {
      const {forms} = getState().drafts
      const draft = change instanceof Function ? change((forms[form] as Draft | undefined) ?? start) : change
      dispatch(put(form, draft, isKept))
      // Whatever is written next is something new.
      if (!draft && forms[unansweredOf(form)]) dispatch(put(unansweredOf(form), undefined, isKept))
    })
  return [draft ?? start, setDraft] as const
}

/**
 * Like `useState`, for everything that a student fills into a form, but kept on the device: it is restored after a
 * failed post, after the phone has killed the app, and after the login has expired, for the same student only. The form
 * deletes it by setting it to nothing, as soon as the server has it:
 *
 *   const [text, setText] = useDraft('feedback', '')
 *   const {run, fail} = useSubmission('Your feedback wasn’t sent.', {form: 'feedback'})
 *   const send = () =>
 *     run(async () => {
 *       const answer = await dispatch(postFeedback({text}))
 *       if (!answer.done) return fail(answer)
 *       setText()
 *     })
 *
 * All forms with the same name share one draft, so the name of an entry's form includes the entry's id. The draft has
 * to survive JSON.
 */
export function useDraft<Draft>(form: string, start: Draft) {
  const dispatch = useAppDispatch()
  useEffect(() => void dispatch(findDrafts()), [dispatch])
  return useForm(form, start, true)
}

/**
 * The same, but only in memory: for what is typed before there is an account, and for photos, whose addresses may be
 * invalid after a restart.
 */
export const usePassingDraft = <Draft>(form: string, start: Draft) => useForm(form, start, false)

const unansweredOf = (form: string) => `${form}, unanswered`
/**
 * Whether a post of this form got no answer, so that it may have arrived. Kept on the device until the form is emptied,
 * since the phone may kill the app during a post.
 */
export const useUnanswered = (form: string, isKept: boolean) => useForm(unansweredOf(form), false, isKept)

/** Whether a form is being sent, also if the student has left it and opens it again meanwhile. */
export const useSending = (form: string) => useForm(`${form}, on its way`, false, false)
