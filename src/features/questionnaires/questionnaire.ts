/**
 * A questionnaire is declared as data: how it loads, its steps in order, and what it posts. `createWizard` runs it, and
 * `QuestionnaireScreen` shows it. school/ is the best one to read first.
 */
import type {ComponentType} from 'react'
import {isRecord, isSet, listOf, textOf} from '#/core/records'
import type {IdpOption} from '#/services/IdpService'
import type {Wizard} from './wizard'

/** The state of a question. */
export interface Question {
  /** The server's name for it, if answers have to include it. */
  entity?: string
  text?: string
  /** Undefined until they are loaded. */
  options?: IdpOption[]
  /** The ids of the chosen options, in the order of the taps. */
  chosen: string[]
  /** Whether the server has an answer. Taps don't change it. */
  isAnswered: boolean
  /** The server limits how many options can be chosen. */
  isLimited?: boolean
  /** The options failed to load. */
  hasFailed?: boolean
}

/** The server's state of a questionnaire. */
export interface Form {
  idp_type?: string
  idp_form_id?: number
  /** This variant asks mainly about the student's home state. */
  isLocal?: boolean
  questions: Record<string, Question>
}

/** The props of a component that shows options. */
export interface Choices {
  /** Chosen options have `selected` set. */
  options: IdpOption[]
  onPress: (option: IdpOption) => void
  /** Only one option can be chosen. */
  isSingle?: boolean
  /** A bold heading above the options. */
  title?: string
}

export interface Answer {
  option: IdpOption
  /** False if the tap has deselected the option. */
  isOn: boolean
  /** The server's state after this answer. */
  form: Form
  uid?: number
}

/** How a step asks a question. */
export interface Ask {
  /** The question's key in `Form.questions`. */
  question: string
  /** A line above the options. */
  line?: string
  look: ComponentType<Choices>
  title?: string
  /** The look needs all options, but shows only a few of them. */
  showsFew?: boolean
  /** Also lists the chosen options above, where they can be removed. */
  showsChosen?: boolean
  /** Adds a field with this label that searches the options, and lists the chosen ones. */
  search?: string
  /** That field has a magnifier on the left instead of an arrow on the right. */
  searchIcon?: boolean
  isSingle?: boolean
  /** The most options that can be chosen. */
  max?: number
  /** Rejects if the answer wasn't saved. Without it, only `submit` sends the answer. */
  save?: (answer: Answer) => Promise<unknown>
  /** Questions that are saved in the same request, once all of them have an answer. */
  savedWith?: string[]
  /** Tapping the chosen option again does nothing. */
  ignoresSecondTap?: boolean
  /** The error if it isn't answered. The default doesn't name the question. */
  errorIfMissing?: string
  /** Counts as answered as soon as an option is chosen, whatever `isAnswered` says. */
  isAnsweredLocally?: boolean
  /** The questions whose options depend on this answer, and how they load. */
  dependents?: {
    questions: string[]
    load: (form: Form, uid?: number) => Promise<Record<string, Question>>
  }
  /** Shows the old options instead of a loader while newer ones load. */
  keepsOptionsWhileLoading?: boolean
  /** Puts it in a row with the other questions that have this, as the style `flex`. */
  flex?: number
}

export interface Step {
  name: string
  heading: string
  subheading?: string
  asks: Ask[]
  /** The questions that need an answer before the next step. The default is all questions of this step. */
  required?: string[]
  /** Whether the step still needs answers. The default checks `isAnswered` of its questions. */
  isIncomplete?: boolean
  /** "Next" skips the step if it was answered before. */
  skipIfComplete?: boolean
  /** Shows "Next" instead of "Submit": more steps follow, which depend on the answer. */
  isNeverLast?: boolean
  /** Shows the step even if it has no questions. */
  showIfEmpty?: boolean
  /** Shown below the questions. */
  foot?: ComponentType<{wizard: Wizard}>
}

export interface Questionnaire {
  read: (uid?: number) => Promise<Form>
  /** Returns all steps in order. Those without questions are skipped automatically. */
  steps: (form: Form) => Step[]
  /** Rejects if the server didn't accept it. */
  submit: (form: Form, uid?: number) => Promise<unknown>
  /** Sends the offered and chosen options to analytics, without blocking the student. */
  report?: (form: Form, uid?: number) => Promise<unknown>
  /** When to reload the server's state, to check the answers. If empty, the chosen options count instead. */
  reloadsBefore: readonly ('next' | 'submit')[]
  /** When to submit without a tap on "Submit", if every question is answered. */
  autoSubmitsOn?: readonly ('opening' | 'next')[]
}

/* ---- Records of the server ---- */

/** Returns the valid options of a list from the server, without duplicates. An option needs an id to be chosen. */
export function optionsOf(value: unknown): IdpOption[] {
  const options = listOf(value as IdpOption[]).filter(
    option => isRecord(option) && textOf(option.id) !== undefined,
  )
  return [...new Map(options.map(option => [`${option.id}`, option])).values()]
}

/** Creates a question's state from the server's options. */
export const question = (
  options: IdpOption[] | undefined,
  {text, isAnswered, isChosen = ({selected}) => isSet(selected)}: QuestionFacts = {},
): Question => ({
  text: textOf(text),
  // `chosen` counts instead.
  options: options?.map(option => ({...option, selected: false})),
  chosen: (options ?? []).filter(isChosen).map(({id}) => `${id}`),
  isAnswered: isSet(isAnswered),
})
interface QuestionFacts {
  text?: unknown
  isAnswered?: unknown
  isChosen?: (option: IdpOption) => boolean
}

/* ---- Reading a form ---- */

const NOT_LOADED: Question = {chosen: [], isAnswered: false}
export const FAILED: Question = {...NOT_LOADED, hasFailed: true}
export const questionIn = ({questions}: Form, name: string) =>
  (Object.hasOwn(questions, name) && questions[name]) || NOT_LOADED

export const isChosen = ({chosen}: Question, {id}: IdpOption) => chosen.includes(`${id}`)
/** Returns the chosen options, in the order of the list. */
export const chosenOptions = (form: Form, name: string) => {
  const state = questionIn(form, name)
  return (state.options ?? []).filter(option => isChosen(state, option))
}
