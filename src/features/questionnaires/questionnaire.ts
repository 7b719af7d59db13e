/**
 * A questionnaire is data: what it reads, its steps in their order, and what it posts. `createWizard` leads a student
 * through it, and `QuestionnaireScreen` shows it. school/ is the one to read first.
 */
import type {ComponentType} from 'react'
import {isRecord, isSet, listOf, textOf} from '#/core/records'
import type {IdpOption} from '#/services/IdpService'
import type {Wizard} from './wizard'

/** One question, as far as somebody has asked the server for it. */
export interface Question {
  /** What the server calls it, where answers must tell. */
  entity?: string
  text?: string
  /** Missing until they are asked for. */
  options?: IdpOption[]
  /** Ids of the options, in the order in which they were chosen. */
  chosen: string[]
  /** Whether the server holds an answer. Only the server changes it. */
  isAnswered: boolean
  /** The server wants no more than a few of them. */
  isLimited?: boolean
  /** The options couldn't be loaded. */
  isLost?: boolean
}

/** What the server holds of a questionnaire. */
export interface Form {
  idp_type?: string
  idp_form_id?: number
  /** Built around the student's own state. */
  isLocal?: boolean
  questions: Record<string, Question>
}

/** What a list of options looks like. */
export interface Choices {
  /** The chosen ones are marked as `selected`. */
  options: IdpOption[]
  onPress: (option: IdpOption) => void
  /** Only one can be chosen. */
  isSingle?: boolean
  /** Stands over the options, in bold. */
  title?: string
}

export interface Answer {
  option: IdpOption
  /** False where a tap has taken an answer back. */
  isOn: boolean
  /** What the server will hold once this answer is saved. */
  form: Form
  uid?: number
}

export interface Ask {
  /** The question's name in the form. */
  of: string
  /** A line above the options. */
  line?: string
  look: ComponentType<Choices>
  title?: string
  /** What is chosen stands once more above the options, to be taken back there. */
  showsChosen?: boolean
  /** The name of a field that searches among the options. What is chosen stands below it. */
  search?: string
  /** That field has a magnifier in front, instead of the arrow behind. */
  searchIcon?: boolean
  isSingle?: boolean
  /** How many can be chosen. */
  most?: number
  /** Without it the answer stays here, for the submission to send. Rejects when it wasn't saved. */
  save?: (answer: Answer) => Promise<unknown>
  /** The answers to these are saved as one, once each has one. */
  together?: string[]
  /** The answer that is chosen already isn't sent again. */
  savesOnce?: boolean
  /** Said to whoever leaves it out, where the step asks more than this. */
  refusal?: string
  /** Whatever the server says of the question, it is answered once an option is chosen. */
  goesByChoice?: boolean
  /** Which questions depend on this answer, and how they are asked for. */
  leadsTo?: {
    lists: string[]
    load: (form: Form, uid?: number) => Promise<Record<string, Question>>
  }
  /** The options stay while newer ones are on their way. */
  staysWhileLoading?: boolean
  /** Stands in a row with its neighbours, and takes this share of the width. */
  share?: number
}

export interface Step {
  name: string
  heading: string
  subheading?: string
  asks: Ask[]
  /** The questions that must be answered before the student goes on, if not all of this step. */
  needs?: string[]
  /** Whether a student who comes back is asked again, where not every question of the step decides that. */
  isOpen?: boolean
  /** Whoever has answered it before isn't led there again. */
  isPassedOver?: boolean
  /** More steps follow, though only the answer tells which. */
  isNeverLast?: boolean
  /** It shows even when it has nothing to ask. */
  stays?: boolean
  /** Below the questions. */
  foot?: ComponentType<{wizard: Wizard}>
}

export interface Questionnaire {
  read: (uid?: number) => Promise<Form>
  /** All steps in their order. Those that have nothing to ask are left out by themselves. */
  steps: (form: Form) => Step[]
  /** Rejects when the server didn't take it. */
  submit: (form: Form, uid?: number) => Promise<unknown>
  /** Tells the engagement service what was offered and chosen. Nobody waits for it. */
  report?: (form: Form, uid?: number) => Promise<unknown>
  /** Where the server is asked anew what it holds. A questionnaire without any goes by what shows. */
  rereadsAt: readonly ('next' | 'submit')[]
  /** Where a questionnaire that lacks no answer is submitted without a further tap. */
  submitsItselfAt?: readonly ('opening' | 'next')[]
}

/* ---- Records of the server ---- */

/** Whatever the server sends in the place of a list. Without an id, an option can't be answered with. */
export function optionsOf(value: unknown): IdpOption[] {
  const options = listOf(value as IdpOption[]).filter(
    option => isRecord(option) && textOf(option.id) !== undefined,
  )
  return [...new Map(options.map(option => [`${option.id}`, option])).values()]
}

/** Adds what the server holds as chosen. */
export const question = (
  options: IdpOption[] | undefined,
  {text, isAnswered, isChosen = ({selected}) => isSet(selected)}: QuestionFacts = {},
): Question => ({
  text: textOf(text),
  options,
  chosen: (options ?? []).filter(isChosen).map(({id}) => `${id}`),
  isAnswered: isSet(isAnswered),
})
interface QuestionFacts {
  text?: unknown
  isAnswered?: unknown
  isChosen?: (option: IdpOption) => boolean
}

/* ---- Reading a form ---- */

const NOT_ASKED: Question = {chosen: [], isAnswered: false}
export const LOST: Question = {...NOT_ASKED, isLost: true}
export const questionIn = ({questions}: Form, name: string) =>
  (Object.hasOwn(questions, name) && questions[name]) || NOT_ASKED

export const isChosenIn = ({chosen}: Question, {id}: IdpOption) => chosen.includes(`${id}`)
/** The chosen options, in the order of the list. */
export const chosenIn = (form: Form, name: string) => {
  const asked = questionIn(form, name)
  return (asked.options ?? []).filter(option => isChosenIn(asked, option))
}
