/** Converts between the questionnaires and the payloads of their services. */
import {failed} from '#/core/backend'
import {isRecord, isSet} from '#/core/records'
import {type IdpQuestion, type IdpQuestionnaire, IdpService, type IdpUtmQuery} from '#/services/IdpService'
import {type Answer, type Form, optionsOf, type Question, question} from './questionnaire'

/** The query of all posts. */
export const IDP_UTM: IdpUtmQuery = {
  idp: 1,
  utm_medium: 'Long_form',
  utm_campaign: 'Long_Form_App',
  utm_source: 'Long_Form_App',
}

/** Returns a random parameter, since a cached answer would lack the latest taps. */
export const cacheBuster = () => ({ms: Math.random()})

/** Throws if a service has failed: some answer with an empty record instead of rejecting. */
export async function orThrow<Result>(request: Promise<Result>) {
  const answer = await request
  if (failed(answer)) throw new Error('The questionnaire service didn’t answer.')
  return answer
}

export const SUBMITTED = 2

/** Loads the student's pending questionnaire. */
export const readRecord = async (uid?: number) =>
  parseRecord(await orThrow(IdpService.getCollegeIdpData({uid, ...cacheBuster()})))

/** Returns the server's steps, and the fields that are part of every post. */
export function parseRecord(record?: Partial<IdpQuestionnaire>) {
  if (!Array.isArray(record?.idp)) throw new Error('There is no questionnaire.')
  const {idp_type, idp_form_id, user_location_form} = record
  // Keeps malformed entries as empty ones, since some questionnaires find their steps by index.
  const entries = (record.idp as unknown[]).map(
    entry => (isRecord(entry) ? entry : {}) as Partial<IdpQuestion>,
  )
  const head: Omit<Form, 'questions'> = {idp_type, idp_form_id, isLocal: isSet(user_location_form)}
  return {head, entries}
}

/** Converts one step of the server. */
export function questionOf(entry?: Partial<IdpQuestion> | null): Question {
  const {entity, question: text, value, selected, max_limit} = entry ?? {}
  return {...question(optionsOf(value), {text, isAnswered: selected}), entity, isLimited: isSet(max_limit)}
}

/** Keeps the first question of each name. */
export const questionsByName = (questions: [name: string, question: Question][]) =>
  Object.fromEntries(
    questions.filter(([name], place) => questions.findIndex(([other]) => other === name) === place),
  )

/** Returns 1 for a selected option, 0 for a deselected one. */
export const action = ({isOn}: Answer): 0 | 1 => (isOn ? 1 : 0)

/** Returns a record with one field, whose name TypeScript knows. */
export const field = <Name extends string, Value>(name: Name, value: Value) =>
  ({[name]: value}) as Record<Name, Value>

/** Returns the payload for a selected or deselected option: its id in a list, under `key` or `unselected_key`. */
export const selectionChange = <Key extends string>(key: Key, {option, isOn, form, uid}: Answer) => ({
  ...field(isOn ? key : (`unselected_${key}` as const), [`${option.id}`]),
  idp_form_id: form.idp_form_id,
  idp_type: form.idp_type,
  uid,
})
