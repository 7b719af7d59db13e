/** Which steps a student meets, where they begin, and what keeps them from going on. */
import {type Form, type Questionnaire, questionIn, type Step} from './questionnaire'

const SELECT_ONE = '*Select at least 1 to proceed'

/** All steps, with those of their questions that there are options for. `awaited` are questions whose options will come. */
export function stepsOf(questionnaire: Questionnaire, form: Form, awaited: string[] = []): Step[] {
  const isThere = (name: string) => {
    const {options, isLost} = questionIn(form, name)
    return !!options?.length || isLost || awaited.includes(name)
  }
  return questionnaire.steps(form).map(step => ({
    ...step,
    asks: step.asks.filter(({of}) => isThere(of)),
    needs: (step.needs ?? step.asks.map(({of}) => of)).filter(isThere),
  }))
}

export const hasSomethingToAsk = ({asks, stays}: Step) => stays || asks.length > 0

/** Whether the step still lacks an answer. */
export const isOpenIn = (form: Form) => (step: Step) =>
  hasSomethingToAsk(step) &&
  (step.isOpen ?? (step.stays || step.asks.some(({of}) => !questionIn(form, of).isAnswered)))

export function stepAfter(current: Step | undefined, steps: Step[], form: Form) {
  const following = steps.slice(steps.findIndex(({name}) => name === current?.name) + 1)
  return following.find(step => hasSomethingToAsk(step) && !(step.isPassedOver && !isOpenIn(form)(step)))
}

/** What is wrong with the answer to one question. */
export interface Problem {
  of?: string
  text: string
  /** The student has seen to it. */
  isOver?: boolean
}

/** Why the student can't go on from a step: the first question without an answer. */
export function stepRefusal(
  {rereadsAt}: Questionnaire,
  step: Step | undefined,
  form: Form,
): Problem | undefined {
  const {asks = [], needs = []} = step ?? {}
  const askFor = (name: string) => asks.find(({of}) => of === name)
  const isMet = (name: string) => {
    const {isAnswered, chosen} = questionIn(form, name)
    return rereadsAt.length && !askFor(name)?.goesByChoice ? isAnswered : chosen.length > 0
  }
  const unmet = needs.filter(name => !isMet(name))
  // Years wait for their months: they look answered, and the server holds neither.
  const missing = unmet.find(name => questionIn(form, name).chosen.length === 0) ?? unmet[0]
  if (missing === undefined) return
  // The answer that is missing may belong to the step before.
  const {of, refusal = SELECT_ONE} = askFor(missing) ?? asks[0] ?? {}
  return {of, text: refusal}
}
