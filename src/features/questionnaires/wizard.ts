import {observable} from '#/core/observable'
import {wait} from '#/core/timing'
import type {IdpOption} from '#/services/IdpService'
import {showProblem} from '#/ui/notices'
import {createAnswers, uidOfStudent} from './answers'
import {type Ask, type Form, type Questionnaire, questionIn, type Step} from './questionnaire'
import {hasSomethingToAsk, isOpenIn, type Problem, stepAfter, stepRefusal, stepsOf} from './stepRules'

const LOADING = 'Loading...'
const CONNECTION_FAILED = 'The connection failed. Nothing is lost: please try again.'
const TOO_MANY = '*Cannot select more options'
const SUBMITTING = 'Generating the best recommendations for you..'
/** The loader stays while the home page slides in. */
const LEAVING_MS = 2000

interface WizardState {
  /** What the loader says while it stands in the place of the page. */
  loader?: string
  /** Nothing could be read. */
  hasFailed: boolean
  form: Form
  /** Those that have something to ask. */
  steps: Step[]
  /** The name of the step that shows. */
  current?: string
  /** Why the student can't go on. */
  refusal?: Problem
  /** An option too many was tapped, so many times by now. */
  tooMany?: Problem & {count: number}
  /** The questions whose options are on their way. */
  awaited: string[]
  /** What was chosen since the screen opened, in that order. */
  chosenNow: {of: string; option: IdpOption}[]
}
type Changes = Partial<WizardState>

/** Leads one student through a questionnaire. */
export function createWizard(questionnaire: Questionnaire, leave: () => void) {
  const {rereadsAt, submitsItselfAt = []} = questionnaire
  const answers = createAnswers(questionnaire, () => change())
  let isBusy = false

  const {getState, subscribe, update} = observable<WizardState>({
    loader: LOADING,
    hasFailed: false,
    form: answers.form(),
    steps: [],
    awaited: [],
    chosenNow: [],
  })
  function change(changes?: Changes) {
    const form = answers.form()
    const awaited = answers.awaited()
    const steps = stepsOf(questionnaire, form, awaited).filter(hasSomethingToAsk)
    update({...changes, form, awaited, steps})
  }

  /** Does one thing at a time, under the loader. What comes out of it shows when the loader goes. */
  async function once(work: () => Promise<Changes | undefined>) {
    if (isBusy) return
    isBusy = true
    change({loader: LOADING, hasFailed: false, refusal: undefined, tooMany: undefined})
    const changes = await work()
    isBusy = false
    change({...changes, loader: undefined})
  }

  /**
   * Next and Submit come after everything that was tapped before. If some of that was lost, the student sees it first.
   * Every step counts then: the one that shows may have lost its questions.
   */
  const move = (
    kind: 'next' | 'submit',
    work: (form: Form, steps: Step[], step?: Step) => Changes | Promise<undefined>,
  ) =>
    once(async () => {
      try {
        const isAllSaved = await answers.areSaved().catch(() => false)
        if (!isAllSaved) return
        if (rereadsAt.includes(kind)) await answers.read()
        const form = answers.form()
        const steps = stepsOf(questionnaire, form)
        const step = steps.find(({name}) => name === getState().current)
        return await work(form, steps, step)
      } catch {
        showProblem(CONNECTION_FAILED)
      }
    })

  async function send(form: Form, report?: Questionnaire['report']): Promise<undefined> {
    change({loader: SUBMITTING})
    const uid = await uidOfStudent()
    await questionnaire.submit(form, uid)
    // Not before: whoever has to submit twice would be counted twice.
    void report?.(form, uid)
    leave()
    await wait(LEAVING_MS)
  }

  return {
    getState,
    subscribe,

    /** Begins with the first step that lacks an answer. */
    open: () =>
      once(async () => {
        try {
          const isAllSaved = await answers.areSaved()
          const form = await answers.read()
          // The field of a score that the server refuses is gone. It would stand in the way of Submit for ever.
          if (!isAllSaved) answers.forgetAll()
          const steps = stepsOf(questionnaire, form).filter(hasSomethingToAsk)
          const first = steps.find(isOpenIn(form))
          const submitsItself = !first && submitsItselfAt.includes('opening')
          if (submitsItself) await send(form)
          const current = first ?? steps.at(-1)
          return {current: current?.name, hasFailed: !current && !submitsItself}
        } catch {
          return {hasFailed: true}
        }
      }),

    tap(ask: Ask, option: IdpOption) {
      if (isBusy) return
      const {of, isSingle, savesOnce, most = Infinity} = ask
      const {form, refusal, tooMany, chosenNow} = getState()
      const {chosen} = questionIn(form, of)
      const wasOn = chosen.includes(`${option.id}`)
      if (wasOn && savesOnce) return
      if (!wasOn && !isSingle && chosen.length >= most) {
        const count = (tooMany?.count ?? 0) + 1
        return change({tooMany: {of, count, text: TOO_MANY}})
      }
      const isOn = isSingle || !wasOn
      answers.add({ask, option, isOn})
      const others = chosenNow.filter(other => other.of !== of || other.option.id !== option.id)
      change({
        tooMany: tooMany && {...tooMany, isOver: true},
        refusal: refusal?.of === of ? {...refusal, isOver: true} : refusal,
        chosenNow: isOn ? [...others, {of, option}] : others,
      })
    },

    /** Asks again for options that were lost. */
    retry(name: string) {
      const asks = getState().steps.flatMap(step => step.asks)
      const leader = asks.findLast(({leadsTo}) => leadsTo?.lists.includes(name))
      if (leader) answers.retry(leader)
    },

    next: () =>
      move('next', (form, steps, step) => {
        if (submitsItselfAt.includes('next') && !steps.some(isOpenIn(form))) return send(form)
        const refusal = stepRefusal(questionnaire, step, form)
        const next = stepAfter(step, steps, form)
        return refusal || !next ? {refusal} : {current: next.name}
      }),

    submit: () =>
      move('submit', (form, _, step) => {
        const refusal = stepRefusal(questionnaire, step, form)
        return refusal ? {refusal} : send(form, questionnaire.report)
      }),

    type: answers.type,
    forget: answers.forget,
  }
}
export type Wizard = ReturnType<typeof createWizard>
