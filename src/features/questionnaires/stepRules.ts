/** Decides which steps are shown, which one is next, and which answer is missing. */
import {type Form, type Questionnaire, questionIn, type Step} from './questionnaire'

const SELECT_ONE = '*Select at least 1 to proceed'

/**
 * Returns all steps, without questions that have no options. `loading` are questions whose options are still loading.
 */
export function stepsOf(questionnaire: Questionnaire, form: Form, loading: string[] = []): Step[] {
  const isAskable = (name: string) => {
    const {options, hasFailed} = questionIn(form, name)
    return !!options?.length || hasFailed || loading.includes(name)
  }
  return questionnaire.steps(form).map(step => ({
    ...step,
    asks: step.asks.filter(({question}) => isAskable(question)),
    required: (step.required ?? step.asks.map(({question}) => question)).filter(isAskable),
  }))
}

export const isShown = ({asks, showIfEmpty}: Step) => showIfEmpty || asks.length > 0

/** Whether a step lacks an answer. */
export const isIncompleteIn = (form: Form) => (step: Step) =>
  isShown(step) &&
  (step.isIncomplete ??
    (step.showIfEmpty || step.asks.some(({question}) => !questionIn(form, question).isAnswered)))

export function stepAfter(current: Step | undefined, steps: Step[], form: Form) {
  const following = steps.slice(steps.findIndex(({name}) => name === current?.name) + 1)
  return following.find(step => isShown(step) && !(step.skipIfComplete && !isIncompleteIn(form)(step)))
}

/** An error message for a question. */
export interface Problem {
  question?: string
  text: string
  /** Set once the student has changed the answer. The line keeps its space, so that the options don't move. */
  isHidden?: boolean
}

/** Returns an error for the first required question of a step without an answer. */
export function missingAnswer(
  {reloadsBefore}: Questionnaire,
  step: Step | undefined,
  form: Form,
): Problem | undefined {
  const {asks = [], required = []} = step ?? {}
  const askFor = (name: string) => asks.find(({question}) => question === name)
  const isAnsweredIn = (name: string) => {
    const {isAnswered, chosen} = questionIn(form, name)
    return reloadsBefore.length && !askFor(name)?.isAnsweredLocally ? isAnswered : chosen.length > 0
  }
  const unanswered = required.filter(name => !isAnsweredIn(name))
  // Prefers a question without a choice: years are chosen, but not saved until the months are chosen too.
  const missing = unanswered.find(name => questionIn(form, name).chosen.length === 0) ?? unanswered[0]
  if (missing === undefined) return
  // A step may require a question of the step before. Then its own first question shows the error.
  const {question, errorIfMissing = SELECT_ONE} = askFor(missing) ?? asks[0] ?? {}
  return {question, text: errorIfMissing}
}
