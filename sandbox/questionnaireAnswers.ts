/** Students' answers to the questionnaires. */
import type {IdpOption} from '../src/services/IdpService'
import type {Account} from './accounts'
import {HttpError} from './service'
import {persisted} from './state'

const answers = persisted<Record<string, Record<string, string[]>>>('questionnaires', {})

const answersOf = (user: Account) => {
  answers[user.id] ??= {}
  return answers[user.id] as Record<string, string[]>
}
export const chosen = (user: Account, question: string) => answersOf(user)[question] ?? []
export const isAnswered = (user: Account, question: string) => chosen(user, question).length > 0

/** Replaces the answer to a question. */
export function setAnswer(user: Account, question: string, ids: unknown[]) {
  answersOf(user)[question] = ids.map(String)
}
/** Selects or deselects an option. */
export function select(user: Account, question: string, id: unknown, isOn: boolean) {
  if (id === undefined || id === null || id === '') throw new HttpError(400, 'No option is named.')
  const others = chosen(user, question).filter(other => other !== `${id}`)
  setAnswer(user, question, isOn ? [...others, id] : others)
}

/** Returns the options with their `selected` field set from the student's answer. */
export const withSelection = <Option extends IdpOption>(user: Account, question: string, options: Option[]) =>
  options.map(option => ({...option, selected: chosen(user, question).includes(`${option.id}`)}))

/** Marks the questionnaire as completed, so that the student isn't invited again. */
export function markSubmitted(user: Account) {
  user.admission_preference_status = 2
}
