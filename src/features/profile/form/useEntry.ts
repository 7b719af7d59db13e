import {useNavigation} from '@react-navigation/native'
import {useRef, useState} from 'react'
import {wait} from '#/core/timing'
import type {SectionQuery} from '#/services/EditProfileService'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {useLastPost} from '#/store/lastPost'
import type {Outcome} from '#/store/requests'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {useSubmission} from '#/ui/form/useSubmission'
import {showNotice} from '#/ui/notices'
import {failedIfMissing} from '../records'
import {afterPendingChanges, changeProfile, readProfile} from '../useSection'
import {hasAnswers, matchesAnswers} from './answers'
import type {Answers} from './fieldTables'

type Id = number | undefined
/** The post of a new entry. */
interface Posted {
  idsBefore: Id[]
  answers: Answers
  /** The entry that an earlier try has added, although its answer was lost. */
  addedId?: Id
}
type Answering<Data> = ReturnType<ScreenRequest<never, Data>>

/** A section with several entries, described for the form of a single entry. */
export interface EntrySection<Reply, Entry, Saved = unknown> {
  /** The name of an entry, for the delete button and messages. */
  entryName: string
  /** The name of the id's field in requests. */
  idName: keyof SectionQuery & `${string}_id`
  /** Loads the whole section or, with an id, one entry. */
  read: ScreenRequest<SectionQuery, Reply>
  // Declared as methods, whose parameters TypeScript checks less strictly: the forms are built from tables.
  save(form: object): Answering<Saved>
  remove(entry: object): Answering<unknown>
  /** The ids of the entries in a list. The query tells the kind of preference. */
  idsIn: (reply: Reply, query?: SectionQuery) => Id[]
  entryIn: (reply: Reply) => Entry | undefined
  answersFrom: (entry: Entry) => Answers
  /** Milliseconds until the server returns a change when the section is loaded. */
  delayMs?: number
}
interface Options<Reply, Entry, Saved> {
  student?: {id: number}
  section: EntrySection<Reply, Entry, Saved>
  /** The entry to edit. Without it, the form adds one. */
  entryId?: Id
  /** Further parameters for loading the entry. */
  query?: SectionQuery
  /** Further fields for deleting the entry. */
  deleteFields?: object
  /** The initial answers of a new entry, or the stored ones of an entry without an id. */
  initial?: Answers
  /** Called after each save, also if another page covers the form. Returns true if the form stays open for now. */
  onSaved?: (saved: Saved) => boolean
  /** Leaves the form after a save. The default is to go back. */
  leave?: () => void
}

/**
 * The state and the actions of an entry's form. Its answers are those of the server, overridden by the student's
 * changes, which are kept as a draft.
 *
 * An update doesn't name its entry: the server changes the one that was read last, or adds one if the whole list was
 * read since. So each save first reads the entry or the list.
 */
export function useEntry<Reply, Entry, Saved>({
  student,
  section,
  entryId,
  query,
  deleteFields,
  initial = {},
  onSaved,
  leave,
}: Options<Reply, Entry, Saved>) {
  const {entryName, idName, delayMs = 0} = section
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const user_id = student?.id
  const form = `${idName} ${JSON.stringify([entryId, query, initial])}`
  const {run, isHere, isBusy, problem, fail} = useSubmission('Your profile wasn’t changed.', {form})
  const isDone = useRef(false)
  const [changes, setChanges] = useDraft<Answers>(form, {})
  /** The answers of the last save, after which the form may stay open. */
  const [saved, setSaved] = useState<Answers>()

  /** Without an id, it reads the whole list. */
  const queryFor = (id?: Id): SectionQuery => (id ? {user_id, ...query, [idName]: id} : {user_id})

  /** Looks for the entry that a post has added. */
  async function findAdded({idsBefore, answers}: Posted): Promise<Outcome<Id>> {
    const list = await dispatch(section.read(queryFor()))
    if (!list.done) return list
    const newIds = section.idsIn(list.data, query).filter(id => !idsBefore.includes(id))
    for (const newId of newIds) {
      const found = await dispatch(section.read(queryFor(newId)))
      if (!found.done) return found
      const entry = section.entryIn(found.data)
      if (entry && matchesAnswers(section.answersFrom(entry), answers)) return {done: true, data: newId}
    }
    return {done: true, data: undefined}
  }
  const lastPost = useLastPost<Posted>({
    form,
    find: post => readProfile(section.read, () => findAdded(post)),
    onArrived({answers}) {
      const isChanged = JSON.stringify(changes) !== JSON.stringify(answers)
      if (!isChanged) setChanges()
      showNotice(
        `Your last ${entryName} was saved${isChanged ? ' as you first wrote it. This form adds another' : ''}`,
      )
    },
  })

  const loadedEntry = useRequest(
    afterPendingChanges(section.read),
    user_id && entryId ? queryFor(entryId) : undefined,
  )
  const entry = loadedEntry.data && section.entryIn(loadedEntry.data)
  const {status} = entryId
    ? failedIfMissing(loadedEntry, entry)
    : {status: student ? lastPost.search.status : ('loading' as const)}

  const stored = saved ?? (entry ? section.answersFrom(entry) : initial)
  const answers: Answers = {...stored, ...changes}

  /** Reads the entry to change, or the list to add one. The entry may be one that a lost post has added. */
  async function selectEntry(): Promise<Outcome<unknown>> {
    if (entryId) return dispatch(section.read(queryFor(entryId)))
    const {lastTry} = lastPost
    const found = lastTry && !lastTry.addedId ? await findAdded(lastTry) : undefined
    if (found?.done === false) return found
    const addedId = found?.data ?? lastTry?.addedId
    const selected = await dispatch(section.read(queryFor(addedId)))
    if (selected.done) {
      const idsBefore = lastTry?.idsBefore ?? section.idsIn(selected.data, query)
      lastPost.remember({idsBefore, answers: changes, addedId})
    }
    return selected
  }

  const goBack = () => navigation.goBack()

  /** Saves or deletes, and leaves the form if that succeeds. */
  const change = <Data>(
    work: () => Promise<Outcome<Data>>,
    leave = goBack,
    staysOpen?: (data: Data) => boolean,
  ) => {
    if (isDone.current || !user_id) return
    return run(async () => {
      const outcome = await changeProfile(section.read, async () => {
        const outcome = await work()
        if (outcome.done) await wait(delayMs)
        return outcome
      })
      if (!outcome.done) return fail(outcome)
      const isOpen = isHere()
      if (!staysOpen?.(outcome.data) && isOpen) {
        // Ignores further taps during the closing transition.
        isDone.current = true
        leave()
      }
      // If another page has covered the form of a new entry meanwhile, it's empty when the student comes back.
      if (entryId || hasAnswers(initial) || isOpen) setSaved(answers)
      setChanges()
      lastPost.forget()
    })
  }

  return {
    entryName,
    isNew: !entryId,
    status,
    reload: entryId ? loadedEntry.reload : lastPost.search.reload,
    stored,
    answers,
    answer: (changed: Answers) => setChanges(before => ({...before, ...changed})),
    save: (form: object) =>
      change(
        async () => {
          const selected = await selectEntry()
          return selected.done ? dispatch(section.save({user_id, ...form})) : selected
        },
        leave,
        onSaved,
      ),
    remove: () =>
      change(async () => {
        const removed = await dispatch(section.remove({user_id, [idName]: entryId, ...deleteFields}))
        // A 404 means success: an earlier delete may have worked, although its response was lost.
        const isGone = !removed.done && removed.answer?.status === 404
        return isGone ? {done: true, data: undefined} : removed
      }),
    discard() {
      setChanges()
      lastPost.forget()
    },
    isBusy,
    problem,
  }
}
