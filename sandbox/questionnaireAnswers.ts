/** What students have answered in the questionnaires. */
import type {IdpOption} from '../src/services/IdpService'
import type {Account} from './accounts'
import {HttpError} from './service'
import {persisted} from './state'

const answers = persisted<Record<string, Record<string, string[]>>>('questionnaires', {})

const all = (user: Account) => {
  answers[user.id] ??= {}
  return answers[user.id] as Record<string, string[]>
}
export const chosen = (user: Account, question: string) => all(user)[question] ?? []
export const isAnswered = (user: Account, question: string) => chosen(user, question).length > 0

/** Keeps the whole answer to a question. */
export function answerWith(user: Account, question: string, ids: unknown[]) {
  all(user)[question] = ids.map(String)
}
/** Ticks an option, or takes the tick away. */
export function tick(user: Account, question: string, id: unknown, isOn: boolean) {
  if (id === undefined || id === null || id === '') throw new HttpError(400, 'No option is named.')
  const others = chosen(user, question).filter(other => other !== `${id}`)
  answerWith(user, question, isOn ? [...others, id] : others)
}

/** The options as the app gets them, with the student's ticks. */
export const ticked = <Option extends IdpOption>(user: Account, question: string, options: Option[]) =>
  options.map(option => ({...option, selected: chosen(user, question).includes(`${option.id}`)}))

/** No questionnaire waits for the student any more. */
export function submitted(user: Account) {
  user.admission_preference_status = 2
}
