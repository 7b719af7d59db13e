import {findUser} from '#/core/currentUser'
import {observable} from '#/core/observable'
import {textOf} from '#/core/records'
import {wait} from '#/core/timing'
import {countEndedSessions} from '#/navigation/logOut'
import type {IdpOption} from '#/services/IdpService'
import {saveQueue} from '#/store/saveQueue'
import {showProblem} from '#/ui/notices'
import {type Ask, type Form, LOST, type Questionnaire, questionIn, type Step} from './questionnaire'
import {hasSomethingToAsk, isOpenIn, refusalOf, stepAfter, stepsOf} from './stepRules'

const LOADING = 'Loading...'
const CONNECTION_FAILED = 'The connection failed. Nothing is lost: please try again.'
const SUBMITTING = 'Generating the best recommendations for you..'
/** The loader stays while the home page slides in. */
const LEAVING_MS = 2000

/** Each notice takes the place of the one before, so that the last has to count them all. */
const tellLost = (what: string, lost: number) =>
  showProblem(`${lost > 1 ? `${lost} answers` : what} couldn’t be saved. Please try again.`)

interface Tap {
  ask: Ask
  option: IdpOption
  isOn: boolean
}

export interface WizardState {
  /** What the loader says while it stands in the place of the page. */
  loader?: string
  /** Nothing could be read. */
  hasFailed: boolean
  /** What the server holds, with the taps that are on their way. */
  form: Form
  /** Those that have something to ask. */
  steps: Step[]
  /** The name of the step that shows. */
  current?: string
  /** Why the student can't go on. */
  refusal?: string
  /** How often an option too many was tapped since the last one that there was room for. */
  refusedTaps: number
  /** The questions whose options are on their way. */
  awaited: string[]
  /** What was chosen since the screen opened, in that order. */
  chosenNow: {of: string; option: IdpOption}[]
}

const EMPTY: Form = {questions: {}}
const uidOfStudent = async () => (await findUser())?.id

let savesOfStudent = saveQueue()
let session = countEndedSessions()

/** Outlives the screen: whoever comes back must find what they tapped last. The next student has nothing to do with it. */
function queueOfSession() {
  if (session !== countEndedSessions()) savesOfStudent = saveQueue()
  session = countEndedSessions()
  return savesOfStudent
}

function apply(form: Form, {ask: {of, isSingle}, option, isOn}: Tap): Form {
  const asked = questionIn(form, of)
  const id = `${option.id}`
  const others = isSingle ? [] : asked.chosen.filter(other => other !== id)
  const chosen = isOn ? [...others, id] : others
  return {...form, questions: {...form.questions, [of]: {...asked, chosen}}}
}

/**
 * Leads one student through a questionnaire.
 *
 * A tap shows at once and is saved behind the taps before it. What shows is always what the server holds with the taps
 * on their way on top, so one that gets lost takes only itself back.
 */
export function createWizard(questionnaire: Questionnaire, leave: () => void) {
  const {rereadsAt, submitsItselfAt = []} = questionnaire
  const saves = queueOfSession()
  let held = EMPTY
  let taps: Tap[] = []
  /** Questions whose options are being asked for. */
  let loading: string[] = []
  /** With which answer the dependent questions were loaded. */
  let loadedWith: Record<string, string> = {}
  let isBusy = false

  const {getState, setState, subscribe} = observable<WizardState>({
    loader: LOADING,
    hasFailed: false,
    form: EMPTY,
    steps: [],
    refusedTaps: 0,
    awaited: [],
    chosenNow: [],
  })
  function change(changes: Partial<WizardState> = {}) {
    const form = taps.reduce(apply, held)
    const awaited = [...loading, ...taps.flatMap(({ask}) => ask.leadsTo?.lists ?? [])]
    const steps = stepsOf(questionnaire, form, awaited).filter(hasSomethingToAsk)
    setState({...getState(), ...changes, form, awaited, steps})
  }

  /* ---- The server ---- */

  const answerTo = (name: string) => questionIn(held, name).chosen.join()

  async function read() {
    held = await questionnaire.read(await uidOfStudent())
    loadedWith = Object.fromEntries(Object.keys(held.questions).map(name => [name, answerTo(name)]))
  }

  async function save(tap: Tap) {
    const {ask, option, isOn} = tap
    const {together = []} = ask
    const before = taps.slice(0, taps.indexOf(tap) + 1)
    const mine = before.filter(other => other === tap || together.includes(other.ask.of))
    const form = mine.reduce(apply, held)
    const isWhole = together.every(name => questionIn(form, name).chosen.length > 0)
    if (!ask.save || !isWhole) return
    await ask.save({option, isOn, form, uid: await uidOfStudent()})
    held = form
    await end(mine, ask)
  }

  /** These taps are no longer on their way. */
  async function end(ended: Tap[], ask: Ask) {
    taps = taps.filter(tap => !ended.includes(tap))
    const isNewest = !taps.some(({ask: {of}}) => of === ask.of)
    if (isNewest) await loadWhatFollows(ask)
    change()
  }

  /** Asks for the questions that depend on an answer. Those that belong to it already stay as they are. */
  async function loadWhatFollows({of, leadsTo}: Ask) {
    if (!leadsTo) return
    const answer = answerTo(of)
    const before = loadedWith[of] ?? ''
    const stays = (name: string) => answer === before && !!questionIn(held, name).options
    const missing = leadsTo.lists.filter(name => !stays(name))
    // The first answer may be the one that was lost.
    if (!missing.length || !(answer || before)) return
    loading = missing
    change()
    const questions = await leadsTo.load(held, await uidOfStudent()).catch(() => undefined)
    const found = Object.entries(questions ?? Object.fromEntries(missing.map(name => [name, LOST])))
    const fresh = found.filter(([name]) => !stays(name))
    held = {...held, questions: {...held.questions, ...Object.fromEntries(fresh)}}
    if (questions) loadedWith[of] = answer
    loading = []
  }

  async function send(form: Form, report?: Questionnaire['report']): Promise<undefined> {
    change({loader: SUBMITTING})
    const uid = await uidOfStudent()
    await questionnaire.submit(form, uid)
    // Not before: whoever has to submit twice would be counted twice.
    void report?.(form, uid)
    leave()
    await wait(LEAVING_MS)
  }

  /* ---- What the student does ---- */

  /** Every step counts here: the one that shows may have lost its questions. */
  function now() {
    const form = taps.reduce(apply, held)
    const steps = stepsOf(questionnaire, form)
    return {form, steps, step: steps.find(({name}) => name === getState().current)}
  }

  type Changes = Partial<WizardState> | undefined

  /** Does one thing at a time, under the loader. What comes out of it shows when the loader goes. */
  async function once(work: () => Promise<Changes>) {
    if (isBusy) return
    isBusy = true
    change({loader: LOADING, hasFailed: false, refusal: undefined, refusedTaps: 0})
    const changes = await work()
    isBusy = false
    change({...changes, loader: undefined})
  }

  /** Next and Submit come after everything that was tapped before. If some of that was lost, the student sees it first. */
  const move = (work: () => Promise<Changes>) =>
    once(async () => {
      try {
        const isAllSaved = await saves.idle().catch(() => false)
        return isAllSaved ? await work() : undefined
      } catch {
        showProblem(CONNECTION_FAILED)
      }
    })

  return {
    getState,
    subscribe,

    /** Begins with the first step that lacks an answer. */
    open: () =>
      once(async () => {
        try {
          const isAllSaved = await saves.idle()
          await read()
          // The field of a score that the server refuses is gone. It would stand in the way of Submit for ever.
          if (!isAllSaved) saves.dropAll()
          const steps = stepsOf(questionnaire, held).filter(hasSomethingToAsk)
          const first = steps.find(isOpenIn(held))
          const submitsItself = !first && submitsItselfAt.includes('opening')
          if (submitsItself) await send(held)
          const current = first ?? steps.at(-1)
          return {current: current?.name, hasFailed: !current && !submitsItself}
        } catch {
          return {hasFailed: true}
        }
      }),

    tap(ask: Ask, option: IdpOption) {
      if (isBusy) return
      const {form, refusedTaps, chosenNow} = getState()
      const {chosen} = questionIn(form, ask.of)
      const wasOn = chosen.includes(`${option.id}`)
      if (wasOn && ask.savesOnce) return
      const calm = ask.calms ? {refusal: undefined} : {}
      if (!wasOn && !ask.isSingle && chosen.length >= (ask.most ?? Infinity))
        return change({refusedTaps: refusedTaps + 1, ...calm})
      const tap = {ask, option, isOn: ask.isSingle || !wasOn}
      taps = [...taps, tap]
      const {of} = ask
      const others = chosenNow.filter(other => other.of !== of || other.option.id !== option.id)
      change({refusedTaps: 0, ...calm, chosenNow: tap.isOn ? [...others, {of, option}] : others})
      saves.add(
        () => save(tap),
        lost => {
          tellLost(`“${textOf(option.name) ?? 'Your answer'}”`, lost)
          return end([tap], ask)
        },
      )
    },

    /** Asks again for options that were lost. */
    retry(name: string) {
      const asks = getState().steps.flatMap(step => step.asks)
      const leader = asks.findLast(({leadsTo}) => leadsTo?.lists.includes(name))
      if (leader) saves.add(() => end([], leader))
    },

    next: () =>
      move(async () => {
        if (rereadsAt.includes('next')) await read()
        const {form, steps, step} = now()
        if (submitsItselfAt.includes('next') && !steps.some(isOpenIn(form))) return send(form)

        const refusal = refusalOf(questionnaire, step, form)
        const next = stepAfter(step, steps, form)
        return refusal || !next ? {refusal} : {current: next.name}
      }),

    submit: () =>
      move(async () => {
        if (rereadsAt.includes('submit')) await read()
        const {form, step} = now()
        const refusal = refusalOf(questionnaire, step, form)
        if (refusal) return {refusal}
        return send(form, questionnaire.report)
      }),

    /** What is typed is saved once the typing rests. */
    type: (name: string, post: (uid?: number) => Promise<unknown>) =>
      saves.settle(
        name,
        async () => post(await uidOfStudent()),
        lost => tellLost('Your score', lost),
      ),
    forget: saves.drop,
  }
}
export type Wizard = ReturnType<typeof createWizard>
