import type {Option} from '#/services/EditProfileService'
import type {Answers, FieldAnswer, FormField} from './fieldTables'

export const optionOf = (answer: FieldAnswer): Option | undefined =>
  answer && typeof answer === 'object' && !Array.isArray(answer) && answer.id != null ? answer : undefined
export const idOf = (answer: FieldAnswer) => optionOf(answer)?.id
export const manyOf = (answer: FieldAnswer): Option[] => (Array.isArray(answer) ? answer : [])
export const textAnswer = (answer: FieldAnswer) => (typeof answer === 'string' ? answer : '')

/** A record of the server as the answer to a field; some name their options otherwise. */
export const optionFrom = (record?: {id?: Option['id']; name?: unknown} | null, name = record?.name) =>
  record?.id == null ? null : {id: record.id, name: `${name ?? ''}`}

const isGiven = (answer: FieldAnswer) =>
  Array.isArray(answer) ? answer.length > 0 : typeof answer === 'object' ? !!optionOf(answer) : !!answer

/** Whether a form holds anything that leaving it would lose. */
export const holdsValue = (answers: Answers) => Object.values(answers).some(isGiven)

const plain = (answer: FieldAnswer) =>
  isGiven(answer) ? `${idOf(answer) ?? (Array.isArray(answer) ? answer.map(({id}) => id) : answer)}` : ''

/** Whether an entry of the server is what these answers made. */
export const holdsAnswers = (entry: Answers, answers: Answers) =>
  Object.entries(answers).every(([name, answer]) => plain(entry[name]) === plain(answer))

export const isComplete = (fields: readonly FormField[], answers: Answers) =>
  fields.every(({name, required}) => !required || isGiven(answers[name]))

const SAVED: Record<FormField['backendValue'], (answer: FieldAnswer) => unknown> = {
  id: idOf,
  name: answer => optionOf(answer)?.name ?? answer,
  single: answer => (Array.isArray(answer) && answer.length === 0 ? undefined : answer),
  day: answer => (answer === '' ? undefined : answer),
  array: answer => manyOf(answer).map(({id}) => id),
}

/** The answers as they are saved. What is undefined isn't sent. */
export const savedAnswers = (fields: readonly FormField[], answers: Answers) =>
  Object.fromEntries(
    fields.map(({name, alternate_name, backendValue}) => [
      alternate_name,
      SAVED[backendValue](answers[name]),
    ]),
  )

/** The fields that a level asks for. */
export const fieldsAt = (fields: readonly FormField[], level: Option['id'] | undefined) =>
  fields.filter(({education_level}) => !education_level || education_level.includes(Number(level)))

/** The fields, some of them as the other answers want them. */
export const adapted = (fields: readonly FormField[], changes: Record<string, Partial<FormField>>) =>
  fields.map(field => ({...field, ...changes[field.name]}))
