import {useNavigation} from '@react-navigation/native'
import {useRef, useState} from 'react'
import {wait} from '#/core/timing'
import type {SectionQuery} from '#/services/EditProfileService'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import type {Outcome} from '#/store/requests'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {useSubmission} from '#/ui/form/useSubmission'
import {ifThere} from '../records'
import {changeProfile, inTurn} from '../useSection'
import {holdsAnswers} from './answers'
import type {Answers, FieldAnswer, FormField} from './fieldTables'

type Id = number | undefined
interface Posted {
  idsBefore: Id[]
  answers: Answers
}
type Answering<Data> = ReturnType<ScreenRequest<never, Data>>

/** A section of the profile that holds several entries, as the form of one entry needs it. */
export interface EntrySection<Reply, Entry, Saved = unknown> {
  /** What the delete button calls an entry. */
  word: string
  /** How an entry's id is called in what is asked and posted. */
  idName: keyof SectionQuery & `${string}_id`
  /** Answers the whole section or, with an id, one entry. */
  read: ScreenRequest<SectionQuery, Reply>
  // What they take is put together by tables. As methods, they may still name their own fields.
  save(form: object): Answering<Saved>
  remove(entry: object): Answering<unknown>
  idsIn: (reply: Reply) => Id[]
  entryIn: (reply: Reply) => Entry | undefined
  answersFrom: (entry: Entry) => Answers
  /** Milliseconds that the server takes until a change shows in the section. */
  settles?: number
}
interface Options<Reply, Entry, Saved> {
  student?: {id: number}
  section: EntrySection<Reply, Entry, Saved>
  /** The entry to change; without one, the form adds one. */
  id?: Id
  /** What the server wants to know besides, when it is asked for the entry. */
  query?: SectionQuery
  /** What it wants to know besides, when the entry is deleted. */
  removal?: object
  /** What a new form holds. */
  start?: Answers
  /** Leads on after a save, where that isn't back. Answers whether the form stays open for now. */
  onSaved?: (saved: Saved) => boolean
}

/**
 * One entry of a section, from its first reading to the way back. The form shows what the server knows and, over it, what
 * the student has changed.
 *
 * An update doesn't say which entry it is for: the server changes the one that was read last, and adds one if that was
 * the whole list. So each save reads first what it is about, whatever else has been read since.
 */
export function useEntry<Reply, Entry, Saved>({
  student,
  section,
  id,
  query,
  removal,
  start = {},
  onSaved,
}: Options<Reply, Entry, Saved>) {
  const {idName, settles = 0} = section
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const user_id = student?.id
  const form = `${idName} ${JSON.stringify([id, query, start])}`
  const {run, isHere, isBusy, problem, fail} = useSubmission('Your profile wasn’t changed.', {form})
  const isDone = useRef(false)
  const [changes, setChanges] = useDraft<Answers>(form, {})
  /** What was posted as a new entry, and which ones were there before: its answer may get lost, even with the app. */
  const [posted, setPosted] = useDraft<Posted | undefined>(`${form}, posted`, undefined)
  /** The page still shows them while it goes. */
  const [saved, setSaved] = useState<Answers>()

  const queryFor = (id: Id): SectionQuery => (id ? {user_id, ...query, [idName]: id} : {user_id})

  const asked = useRequest(inTurn(section.read), user_id && id ? queryFor(id) : undefined)
  const entry = asked.data && section.entryIn(asked.data)
  const {status} = id ? ifThere(asked, entry) : {status: student ? ('ready' as const) : ('loading' as const)}

  const stored: Answers = entry ? section.answersFrom(entry) : start

  async function aim(): Promise<Outcome<Reply>> {
    if (id) return dispatch(section.read(queryFor(id)))
    const list = await dispatch(section.read(queryFor(undefined)))
    if (!list.done) return list
    const ids = section.idsIn(list.data)
    const added = posted ? ids.filter(id => !posted.idsBefore.includes(id)) : []
    for (const id of added) {
      const found = await dispatch(section.read(queryFor(id)))
      const entry = found.done && section.entryIn(found.data)
      if (!found.done || (entry && holdsAnswers(section.answersFrom(entry), posted?.answers ?? {})))
        return found
    }
    setPosted({idsBefore: ids, answers: changes})
    // The server adds an entry only if the whole list was read last.
    return added.length ? dispatch(section.read(queryFor(undefined))) : list
  }

  const goBack = () => {
    navigation.goBack()
    return false
  }

  /** Does what a button sets off, and leaves the form when that has worked. */
  const change = <Data>(work: () => Promise<Outcome<Data>>, leave: (data: Data) => boolean) => {
    if (isDone.current || !user_id) return
    return run(async () => {
      const outcome = await changeProfile(section.read, async () => {
        const outcome = await work()
        if (outcome.done) await wait(settles)
        return outcome
      })
      if (!outcome.done) return fail(outcome)
      // While the screen moves away, its buttons can still be pressed.
      if (isHere()) isDone.current = !leave(outcome.data)
      setSaved(changes)
      setChanges()
      setPosted()
    })
  }

  return {
    word: section.word,
    isNew: !id,
    status,
    reload: asked.reload,
    stored,
    answers: {...stored, ...saved, ...changes},
    answer: ({name, resets}: FormField, answer: FieldAnswer) =>
      setChanges(before => ({...before, ...resets, [name]: answer})),
    save: (form: object) =>
      change(async () => {
        const aimed = await aim()
        return aimed.done ? dispatch(section.save({user_id, ...form})) : aimed
      }, onSaved ?? goBack),
    remove: () =>
      change(async () => {
        const removed = await dispatch(section.remove({user_id, [idName]: id, ...removal}))
        // An earlier delete may have worked, though its answer was lost.
        const isGone = !removed.done && removed.answer?.status === 404
        return isGone ? {done: true, data: undefined} : removed
      }, goBack),
    startOver() {
      setChanges()
      setPosted()
    },
    isBusy,
    problem,
  }
}
