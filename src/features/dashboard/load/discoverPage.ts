import {failed} from '#/core/backend'
import type {UserDetailsRecord} from '#/core/loginStore'
import {observable} from '#/core/observable'
import {wait} from '#/core/timing'
import type {DiscoverFilters} from '#/services/DiscoverCommonService'
import type {ProfileOverview} from '#/services/EditProfileService'
import type {AppDispatch} from '#/store/appStore'
import {storeProfile} from '#/store/editProfile'
import {type Facts, factsOf, type Records, readRecords} from '#/store/student/facts'
import {
  type BlockChoice,
  type BlockName,
  type BlockRequest,
  type ContentOf,
  FIRST,
  REQUESTS,
} from './blockRequests'
import {reuseEqual} from './reuseEqual'

export interface Block<Content> {
  /**
   * "loading" shows a skeleton. Reloads keep the status and the content until their answer. "hidden" blocks aren't for
   * this student.
   */
  status: 'loading' | 'ready' | 'failed' | 'hidden'
  content?: Content
  choice: BlockChoice
  /** The choice that the content belongs to. It differs from `choice` while a request is pending. */
  shown: BlockChoice
  /** The content of the first chip, as the last load brought it: a press on a chip doesn't change it. */
  first?: Content
}
type Blocks = {[Name in BlockName]: Block<ContentOf<Name>>}

export interface DiscoverState {
  /** Shows a skeleton of the whole page. */
  isBuilding: boolean
  /** Whether the profile failed to load, and the device has no sufficient copy of it. */
  isIncomplete: boolean
  /** The profile. Until it has loaded, the copy on the device. */
  user?: ProfileOverview
  facts: Facts
  blocks: Blocks
}

const TIMEOUT_MS = 3000
/** Whether the answer comes in time. The timeout starts when the first of the other answers has arrived. */
const inTime = (answer: Promise<unknown>, others: Promise<unknown>[]) =>
  Promise.race([
    answer.then(() => true),
    Promise.race(others)
      .then(() => wait(TIMEOUT_MS))
      .then(() => false),
  ])

const NAMES = Object.keys(REQUESTS) as BlockName[]
const requestOf = (name: BlockName) => REQUESTS[name] as BlockRequest<unknown, unknown, unknown>
const isSame = (a: BlockChoice, b: BlockChoice) => a.tab === b.tab && a.dropdown === b.dropdown

const AFTER_RECORDS = NAMES.filter(name => requestOf(name).needs === 'records')
const AFTER_FILTERS = NAMES.filter(name => requestOf(name).chips)
/** What the student reads on a block's chips and in its drop-downs. */
const labelsOf = (name: BlockName, filters: unknown) =>
  JSON.stringify(requestOf(name).chips?.(filters as DiscoverFilters), ['title', 'label', 'dropdown'])

/**
 * The state of the home page, and its loading (see blockRequests.ts). Each block shows as soon as its own request is
 * answered, ignores stale answers, and fails independently of the others.
 */
export function createDiscoverPage(dispatch: AppDispatch) {
  let records: Records = {}
  let presses = 0
  const {getState, subscribe, update} = observable<DiscoverState>({
    isBuilding: true,
    isIncomplete: false,
    facts: factsOf(records),
    blocks: Object.fromEntries(
      NAMES.map(name => [name, {status: 'loading', choice: FIRST, shown: FIRST}]),
    ) as Blocks,
  })
  const changeBlock = (name: BlockName, changes: Partial<Block<unknown>>) => {
    const {blocks} = getState()
    update({blocks: {...blocks, [name]: {...blocks[name], ...changes}}})
  }
  const changedBlocks = (changes: (name: BlockName) => Partial<Block<unknown>>) =>
    Object.fromEntries(NAMES.map(name => [name, {...getState().blocks[name], ...changes(name)}])) as Blocks

  const newest: Partial<Record<BlockName | 'page', object>> = {}
  /** Makes older requests of the same kind stale. Returns a function that checks whether this one is still current. */
  function startRequest(what: BlockName | 'page') {
    const thisRequest = {}
    newest[what] = thisRequest
    return () => newest[what] === thisRequest
  }

  function queryOf(name: BlockName, isPress = false) {
    const {facts, blocks} = getState()
    const {filters, fees, colleges, [name]: block} = blocks
    const context = {
      facts,
      filters: filters.content ?? {},
      fees: fees.content ?? [],
      collegesTab: colleges.choice.tab,
    }
    return requestOf(name).query(context, block.choice, isPress)
  }
  async function send(name: BlockName, isPress: boolean) {
    const {ask, takes} = requestOf(name)
    const answer = await ask(queryOf(name, isPress), dispatch)
    return failed(answer) ? undefined : {content: takes(answer) ?? undefined}
  }

  const isForStudent = (name: BlockName) => requestOf(name).isFor?.(getState().facts) ?? true
  async function ask(name: BlockName, isPress = false) {
    const {keepsRows, clearsOnFailure} = requestOf(name)
    const {choice} = getState().blocks[name]
    const isCurrent = startRequest(name)
    if (!isForStudent(name)) return changeBlock(name, {status: 'hidden', content: undefined})

    // A malformed answer counts as a failure.
    const answer = await send(name, isPress).catch(() => undefined)
    if (!isCurrent()) return
    const {content: before, shown, first} = getState().blocks[name]
    const isEmpty = Array.isArray(answer?.content) && answer.content.length === 0
    const keepsContent = keepsRows ? !answer || isEmpty : !answer && !clearsOnFailure && isSame(shown, choice)

    const kept = isSame(shown, choice) ? shown : choice
    if (before && keepsContent) return changeBlock(name, {status: 'ready', choice: kept, shown: kept})
    if (!answer) return changeBlock(name, {status: 'failed', content: undefined, shown: choice})
    const content = reuseEqual(before, answer.content)
    const keepsFirst = choice.tab > 0 || (isPress && first)
    changeBlock(name, {status: 'ready', content, shown: choice, first: keepsFirst ? first : content})
    // Other chips begin with the first, since the index of the old choice means another one.
    if (name === 'filters' && before)
      for (const list of AFTER_FILTERS)
        if (labelsOf(list, before) !== labelsOf(list, content)) changeBlock(list, {choice: FIRST})
  }
  const askAll = (names: BlockName[]) =>
    Object.fromEntries(names.filter(isForStudent).map(name => [name, ask(name)])) as Partial<
      Record<BlockName, Promise<void>>
    > & {filters: Promise<void>}

  let lastLoad = Promise.resolve()
  async function load({id}: UserDetailsRecord): Promise<void> {
    const isCurrent = startRequest('page')
    ask('introData')
    const found: Records = {}
    const reading = readRecords(id, found, dispatch)
    const isInTime = await inTime(Promise.all(reading), reading)
    // Stale: a newer load requests all of this again.
    if (!isCurrent()) return lastLoad
    await loadBlocks(found, isCurrent)
    if (!isInTime)
      void Promise.all(reading).then(() => (isCurrent() ? loadBlocks(found, isCurrent) : undefined))
  }

  /** Requests the blocks. Records that failed to load keep their old values. */
  async function loadBlocks(found: Records, isCurrent: () => boolean) {
    void storeProfile(found.userData)
    const {user, facts} = getState()
    const {userData = user, shortlisted = records.shortlisted, streams = records.streams} = found
    records = {userData, shortlisted, streams}
    update({
      isBuilding: false,
      isIncomplete: !found.userData && !userData?.education_level,
      user: reuseEqual(user, userData),
      facts: reuseEqual(facts, factsOf(records)),
    })
    // Hides the skeletons of blocks that aren't for this student, before their requests would be due.
    for (const name of NAMES) if (!isForStudent(name)) void ask(name)
    const tabs = () => getState().blocks.filters.content
    const before = tabs()
    const answers = askAll(AFTER_RECORDS)
    const {filters, indianQuestionCard, abroadQuestionCard} = answers
    void inTime(filters, Object.values(answers)).then(isInTime => {
      if (!isCurrent()) return
      askAll(AFTER_FILTERS)
      // If the filters arrive after the timeout and have changed, the blocks that depend on them load again.
      if (!isInTime) void filters.then(() => isCurrent() && tabs() !== before && askAll(AFTER_FILTERS))
    })
    const cards = [indianQuestionCard, abroadQuestionCard].filter(card => card)
    if (cards.length) await Promise.race(cards)
  }

  /** Reloads the page while the old content shows. Resolves with the first question card, not the last block. */
  function requestApiData() {
    const {user} = getState()
    if (user) lastLoad = load(user)
    return lastLoad
  }

  return {
    getState,
    subscribe,

    requestApiData,
    /** Reloads the page behind skeletons. */
    rebuild(user = getState().user) {
      const facts = factsOf({...records, userData: user})
      const blocks = changedBlocks(name => ({
        status: 'loading',
        ...(!requestOf(name).keepsChoice && {choice: FIRST}),
      }))
      update({user, facts, isBuilding: true, blocks})
      return requestApiData()
    },
    /** Shows the page as incomplete, if the student is unknown. */
    showIncomplete() {
      update({isBuilding: false, isIncomplete: true, blocks: changedBlocks(() => ({status: 'ready'}))})
    },

    choose(name: BlockName, choice: BlockChoice) {
      changeBlock(name, {choice: {...choice, press: ++presses}})
      return ask(name, true)
    },
    /** Retries a failed block. If several have failed, it was the connection, and the whole page reloads. */
    retry(name: BlockName) {
      const failures = NAMES.filter(name => getState().blocks[name].status === 'failed')
      for (const name of failures) changeBlock(name, {choice: {...getState().blocks[name].choice}})
      return failures.length > 1 ? requestApiData() : ask(name, true)
    },
    /** Returns a block's query. "View all" opens the whole listing with it. */
    queryOf,
  }
}
export type DiscoverPage = ReturnType<typeof createDiscoverPage>
