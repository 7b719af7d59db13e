import {failed} from '#/core/backend'
import type {UserDetailsRecord} from '#/core/loginStore'
import {observable} from '#/core/observable'
import {wait} from '#/core/timing'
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
import {unchanged} from './unchanged'

/** One block of the page. */
export interface Block<Content> {
  /**
   * While it loads, a skeleton keeps its place. Later requests leave what shows until they are answered. What isn't for
   * this student is unwanted.
   */
  status: 'loading' | 'ready' | 'failed' | 'unwanted'
  content?: Content
  /** What the student has chosen. */
  choice: BlockChoice
  /** What the content was asked with. It differs from the choice while the answer is on its way. */
  shown: BlockChoice
  /** The last answer to the first chip. */
  first?: Content
}
type Blocks = {[Name in BlockName]: Block<ContentOf<Name>>}

export interface DiscoverState {
  /** One skeleton stands for the whole page. */
  isBuilding: boolean
  /** The profile couldn't be read, and too little is known of the student without it. */
  isIncomplete: boolean
  /** The profile, or until it is there what the device has kept of it. */
  user?: ProfileOverview
  facts: Facts
  blocks: Blocks
}

const PATIENCE_MS = 3000
/** Whether the answer comes soon. Once others are there, nobody waits long for one that is stuck. */
const inTime = (answer: Promise<unknown>, others: Promise<unknown>[]) =>
  Promise.race([
    answer.then(() => true),
    Promise.race(others)
      .then(() => wait(PATIENCE_MS))
      .then(() => false),
  ])

const NAMES = Object.keys(REQUESTS) as BlockName[]
const requestOf = (name: BlockName) => REQUESTS[name] as BlockRequest<unknown, unknown, unknown>
const isSame = (a: BlockChoice, b: BlockChoice) => a.tab === b.tab && a.dropdown === b.dropdown

/**
 * The data of the home page, and the load that fills it (see blockRequests.ts). Each block shows as soon as its own
 * answer is there. Its newest request counts, and a failure stays its own.
 */
export function createDiscoverPage(dispatch: AppDispatch) {
  let records: Records = {}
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
  /** Answers whether this is still the newest of its kind. */
  function begin(what: BlockName | 'page') {
    const mine = {}
    newest[what] = mine
    return () => newest[what] === mine
  }

  function queryOf(name: BlockName, isPress = false) {
    const {facts, blocks} = getState()
    const {filters, fees, colleges, [name]: block} = blocks
    const known = {
      facts,
      filters: filters.content ?? {},
      fees: fees.content ?? [],
      collegesTab: colleges.choice.tab,
    }
    return requestOf(name).query(known, block.choice, isPress)
  }
  async function send(name: BlockName, isPress: boolean) {
    const {ask, takes} = requestOf(name)
    const answer = await ask(queryOf(name, isPress), dispatch)
    return failed(answer) ? undefined : {content: takes(answer) ?? undefined}
  }

  const isWanted = (name: BlockName) => requestOf(name).isFor?.(getState().facts) ?? true
  async function ask(name: BlockName, isPress = false) {
    const {keepsRows, endsOnFailure} = requestOf(name)
    const {choice} = getState().blocks[name]
    const counts = begin(name)
    if (!isWanted(name)) return changeBlock(name, {status: 'unwanted', content: undefined})

    // An answer in a form that nobody expects is as good as none.
    const answer = await send(name, isPress).catch(() => undefined)
    if (!counts()) return
    const {content: before, shown, first} = getState().blocks[name]
    const isEmpty = Array.isArray(answer?.content) && answer.content.length === 0
    const stays = keepsRows ? !answer || isEmpty : !answer && !endsOnFailure && isSame(shown, choice)

    if (before && stays) return changeBlock(name, {status: 'ready', shown: choice})
    if (!answer) return changeBlock(name, {status: 'failed', content: undefined, shown: choice})
    const content = unchanged(before, answer.content)
    changeBlock(name, {status: 'ready', content, shown: choice, first: choice.tab === 0 ? content : first})
  }
  const askAll = (needs: 'records' | 'filters') =>
    Object.fromEntries(
      NAMES.filter(name => requestOf(name).needs === needs && isWanted(name)).map(name => [name, ask(name)]),
    ) as Partial<Record<BlockName, Promise<void>>> & {filters: Promise<void>}

  let lastLoad = Promise.resolve()
  async function load({id}: UserDetailsRecord): Promise<void> {
    const counts = begin('page')
    ask('introData')
    const found: Records = {}
    const reading = readRecords(id, found, dispatch)
    const isRead = await inTime(Promise.all(reading), reading)
    // A newer load asks for all of this anyway.
    if (!counts()) return lastLoad
    await fill(found, counts)
    if (!isRead) void Promise.all(reading).then(() => (counts() ? fill(found, counts) : undefined))
  }

  /** Asks for the blocks. What couldn't be read of the student is as it was. */
  async function fill(found: Records, counts: () => boolean) {
    void storeProfile(found.userData)
    const {user, facts} = getState()
    const {userData = user, shortlisted = records.shortlisted, streams = records.streams} = found
    records = {userData, shortlisted, streams}
    update({
      isBuilding: false,
      isIncomplete: !found.userData && !userData?.education_level,
      user: unchanged(user, userData),
      facts: unchanged(facts, factsOf(records)),
    })
    // A skeleton of what isn't for this student would keep a place for nothing.
    for (const name of NAMES) if (!isWanted(name)) void ask(name)
    const tabs = () => getState().blocks.filters.content
    const before = tabs()
    const answers = askAll('records')
    const {filters, indianQuestionCard, abroadQuestionCard} = answers
    void inTime(filters, Object.values(answers)).then(isKnown => {
      if (!counts()) return
      askAll('filters')
      // Late tabs bring other lists. The same ones, or none, bring nothing new.
      if (!isKnown) void filters.then(() => counts() && tabs() !== before && askAll('filters'))
    })
    const cards = [indianQuestionCard, abroadQuestionCard].filter(card => card)
    if (cards.length) await Promise.race(cards)
  }

  /** Loads everything again while the page stays as it is. Ends with the first new question card, not with the last list. */
  function requestApiData() {
    const {user} = getState()
    if (user) lastLoad = load(user)
    return lastLoad
  }

  return {
    getState,
    subscribe,

    requestApiData,
    /** Builds the page anew, behind skeletons. */
    rebuild(user = getState().user) {
      const facts = factsOf({...records, userData: user})
      const blocks = changedBlocks(name => ({
        status: 'loading',
        ...(!requestOf(name).keepsChoice && {choice: FIRST}),
      }))
      update({user, facts, isBuilding: true, blocks})
      return requestApiData()
    },
    /** There is nobody to build the page for. */
    giveUp() {
      update({isBuilding: false, isIncomplete: true, blocks: changedBlocks(() => ({status: 'ready'}))})
    },

    choose(name: BlockName, choice: BlockChoice) {
      changeBlock(name, {choice})
      return ask(name, true)
    },
    /** Asks again for a block that was lost. Where others were, too, it was the connection, and everything comes back. */
    tryAgain(name: BlockName) {
      const lost = NAMES.filter(name => getState().blocks[name].status === 'failed')
      for (const name of lost) changeBlock(name, {choice: {...getState().blocks[name].choice}})
      return lost.length > 1 ? requestApiData() : ask(name, true)
    },
    /** What the block has asked for: the way to the whole list takes it along. */
    queryOf,
  }
}
export type DiscoverPage = ReturnType<typeof createDiscoverPage>
