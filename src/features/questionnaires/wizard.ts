import {observable} from '#/core/observable'
import {wait} from '#/core/timing'
import type {IdpOption} from '#/services/IdpService'
import {endProblem, showProblem} from '#/ui/notices'
import {createAnswers, uidOfStudent} from './answers'
import {type Form, type Questionnaire, questionIn, type Step} from './questionnaire'
import {isIncompleteIn, isShown, missingAnswer, type Problem, stepAfter, stepsOf} from './stepRules'

const LOADING = 'Loading...'
const CONNECTION_FAILED = 'The connection failed. Nothing is lost: please try again.'
const TOO_MANY = '*Cannot select more options'
const SUBMITTING = 'Generating the best recommendations for you..'
/** Keeps the loader during the transition to the home page. */
const LEAVING_MS = 2000

interface WizardState {
  /** The loader's text. The page is hidden while it is set. */
  loader?: string
  /** The questionnaire failed to load. */
  hasFailed: boolean
  form: Form
  /** The steps that are shown. */
  steps: Step[]
  /** The name of the current step. */
  current?: string
  /** The error for a question without an answer. */
  missing?: Problem
  /** The error for choosing too many options. `count` makes it show again after each such tap. */
  tooMany?: Problem & {count: number}
  /** The questions whose options are loading. */
  loading: string[]
  /** The options that were chosen since the screen opened, in the order of the taps. */
  chosenNow: {question: string; option: IdpOption}[]
}
type Changes = Partial<WizardState>

/** Creates the state of a questionnaire's screen, and its actions. */
export function createWizard(questionnaire: Questionnaire, leave: () => void) {
  const {reloadsBefore, autoSubmitsOn = []} = questionnaire
  const answers = createAnswers(questionnaire, () => change())
  let isBusy = false

  const {getState, subscribe, update} = observable<WizardState>({
    loader: LOADING,
    hasFailed: false,
    form: answers.form(),
    steps: [],
    loading: [],
    chosenNow: [],
  })
  function change(changes?: Changes) {
    const form = answers.form()
    const loading = answers.loadingQuestions()
    const steps = stepsOf(questionnaire, form, loading).filter(isShown)
    update({...changes, form, loading, steps})
  }

  /** Runs one action at a time behind the loader, and ignores others meanwhile. */
  async function exclusively(work: () => Promise<Changes | undefined>) {
    if (isBusy) return
    isBusy = true
    endProblem(CONNECTION_FAILED)
    change({loader: LOADING, hasFailed: false, missing: undefined, tooMany: undefined})
    const changes = await work()
    isBusy = false
    change({...changes, loader: undefined})
  }

  /**
   * Runs "Next" or "Submit" after all pending taps are saved. If one has failed, it does nothing else, so that the
   * student sees the error. Uses all steps, since the current one may have lost its questions in the reload.
   */
  const move = (
    kind: 'next' | 'submit',
    work: (form: Form, steps: Step[], step?: Step) => Changes | Promise<undefined>,
  ) => {
    const {loading} = getState()
    return exclusively(async () => {
      try {
        const isAllSaved = await answers.areSaved().catch(() => false)
        if (!isAllSaved) return
        if (reloadsBefore.includes(kind)) await answers.read()
        const form = answers.form()
        const steps = stepsOf(questionnaire, form)
        const step = steps.find(({name}) => name === getState().current)
        // The student hasn't seen yet that a list has failed, and can retry it. An empty line scrolls to it.
        const hasJustFailed = (name: string) => loading.includes(name) && questionIn(form, name).hasFailed
        const lost = step?.asks.find(({question}) => hasJustFailed(question))
        if (lost) return {missing: {question: lost.question, text: ''}}
        return await work(form, steps, step)
      } catch {
        showProblem(CONNECTION_FAILED)
      }
    })
  }

  async function send(form: Form, report?: Questionnaire['report']): Promise<undefined> {
    change({loader: SUBMITTING})
    const uid = await uidOfStudent()
    await questionnaire.submit(form, uid)
    // Only after the submit has succeeded: a retry would be counted twice.
    void report?.(form, uid)
    leave()
    await wait(LEAVING_MS)
  }

  return {
    getState,
    subscribe,

    /** Opens the first step that lacks an answer. */
    open: () =>
      exclusively(async () => {
        try {
          const isAllSaved = await answers.areSaved()
          const form = await answers.read()
          // Discards a score that the server refuses: its field no longer exists, and it would block Submit forever.
          if (!isAllSaved) answers.forgetAll()
          const steps = stepsOf(questionnaire, form).filter(isShown)
          const first = steps.find(isIncompleteIn(form))
          const isSubmitted = !first && autoSubmitsOn.includes('opening')
          if (isSubmitted) await send(form)
          const current = first ?? steps.at(-1)
          return {current: current?.name, hasFailed: !current && !isSubmitted}
        } catch {
          return {hasFailed: true}
        }
      }),

    tap(question: string, option: IdpOption) {
      const {form, steps, current, missing, tooMany, chosenNow} = getState()
      const ask = steps.find(({name}) => name === current)?.asks.find(ask => ask.question === question)
      if (isBusy || !ask) return
      const {isSingle, ignoresSecondTap, max = Infinity} = ask
      const {chosen} = questionIn(form, question)
      const wasOn = chosen.includes(`${option.id}`)
      if (wasOn && ignoresSecondTap) return
      if (!wasOn && !isSingle && chosen.length >= max) {
        const count = (tooMany?.count ?? 0) + 1
        return change({tooMany: {question, count, text: TOO_MANY}})
      }
      const isOn = isSingle || !wasOn
      answers.add({ask, option, isOn})
      const others = chosenNow.filter(other => other.question !== question || other.option.id !== option.id)
      change({
        tooMany: tooMany && {...tooMany, isHidden: true},
        missing: missing?.question === question ? {...missing, isHidden: true} : missing,
        chosenNow: isOn ? [...others, {question, option}] : others,
      })
    },

    /** Retries loading a question's options. */
    retry(name: string) {
      const asks = getState().steps.flatMap(step => step.asks)
      const parent = asks.findLast(({dependents}) => dependents?.questions.includes(name))
      if (parent) answers.retry(parent)
    },

    next: () =>
      move('next', (form, steps, step) => {
        if (autoSubmitsOn.includes('next') && !steps.some(isIncompleteIn(form))) return send(form)
        const missing = missingAnswer(questionnaire, step, form)
        const next = stepAfter(step, steps, form)
        return missing || !next ? {missing} : {current: next.name}
      }),

    submit: () =>
      move('submit', (form, _, step) => {
        const missing = missingAnswer(questionnaire, step, form)
        return missing ? {missing} : send(form, questionnaire.report)
      }),

    type: answers.type,
    forget: answers.forget,
  }
}
export type Wizard = ReturnType<typeof createWizard>
