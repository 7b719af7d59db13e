import type {Option} from '#/services/EditProfileService'
import type {Answers, FieldAnswer, FormField} from './fieldTables'

export const optionOf = (answer: FieldAnswer): Option | undefined =>
  answer && typeof answer === 'object' && !Array.isArray(answer) && answer.id != null ? answer : undefined
export const idOf = (answer: FieldAnswer) => optionOf(answer)?.id
export const manyOf = (answer: FieldAnswer): Option[] => (Array.isArray(answer) ? answer : [])
export const textAnswer = (answer: FieldAnswer) => (typeof answer === 'string' ? answer : '')

/** Converts a server's record to an answer. `name` is for records that have their name in another field. */
export const optionFrom = (record?: {id?: Option['id']; name?: unknown} | null, name = record?.name) =>
  record?.id == null ? null : {id: record.id, name: `${name ?? ''}`}

const isGiven = (answer: FieldAnswer) =>
  Array.isArray(answer) ? answer.length > 0 : typeof answer === 'object' ? !!optionOf(answer) : !!answer

/** Removes the point of a decimal that was not finished. */
const withoutPoint = (score: string) => score.replace(/\.$/, '')

/** Whether any field has an answer. */
export const hasAnswers = (answers: Answers) => Object.values(answers).some(isGiven)

const comparable = (answer: FieldAnswer) =>
  isGiven(answer)
    ? withoutPoint(`${idOf(answer) ?? (Array.isArray(answer) ? answer.map(({id}) => id) : answer)}`.trim())
    : ''

/**
 * Whether a server's entry has these answers. Empty ones are ignored: the form leaves "college" empty for a school, but
 * an entry has its institution in both fields.
 */
export const matchesAnswers = (entry: Answers, answers: Answers) =>
  Object.entries(answers).every(
    ([name, answer]) => !isGiven(answer) || comparable(entry[name]) === comparable(answer),
  )

export const isComplete = (fields: readonly FormField[], answers: Answers) =>
  fields.every(({name, required}) => !required || isGiven(answers[name]))

const SAVED: Record<FormField['backendValue'], (answer: FieldAnswer) => unknown> = {
  id: idOf,
  score: answer => optionOf(answer)?.name ?? (answer && withoutPoint(textAnswer(answer))),
  single: answer => (Array.isArray(answer) && answer.length === 0 ? undefined : answer),
  day: answer => (answer === '' ? undefined : answer),
  array: answer => manyOf(answer).map(({id}) => id),
}

/** Converts the answers to the payload. Undefined fields aren't sent. */
export const savedAnswers = (fields: readonly FormField[], answers: Answers) =>
  Object.fromEntries(
    fields.map(({name, alternate_name, backendValue}) => [
      alternate_name,
      SAVED[backendValue](answers[name]),
    ]),
  )

/** Returns the fields for a level of education. */
export const fieldsAt = (fields: readonly FormField[], level: Option['id'] | undefined) =>
  fields.filter(({education_level}) => !education_level || education_level.includes(Number(level)))

/** Returns the fields with some properties changed, which depend on other answers. */
export const withChanges = (fields: readonly FormField[], changes: Record<string, Partial<FormField>>) =>
  fields.map(field => ({...field, ...changes[field.name]}))
