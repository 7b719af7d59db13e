/** How the questionnaires' services word what they answer, and what they are sent. */
import {failed} from '#/core/backend'
import {isRecord, isSet} from '#/core/records'
import {type IdpQuestion, type IdpQuestionnaire, IdpService, type IdpUtmQuery} from '#/services/IdpService'
import {type Answer, type Form, optionsOf, type Question, question} from './questionnaire'

/** Goes with everything that its questionnaires are sent. */
export const IDP_UTM: IdpUtmQuery = {
  idp: 1,
  utm_medium: 'Long_form',
  utm_campaign: 'Long_Form_App',
  utm_source: 'Long_Form_App',
}

/** An answer kept by a cache would lack what was tapped since. */
export const uncached = () => ({ms: Math.random()})

/** For the services that answer an empty record instead of a failure. */
export async function sure<Result>(request: Promise<Result>) {
  const answer = await request
  if (failed(answer)) throw new Error('The questionnaire service didn’t answer.')
  return answer
}

export const SUBMITTED = 2

/** The questionnaire that waits for the student. */
export const readRecord = async (uid?: number) =>
  stepsIn(await sure(IdpService.getCollegeIdpData({uid, ...uncached()})))

/** A questionnaire's steps as the server sent them, and what goes with every answer. */
export function stepsIn(record?: Partial<IdpQuestionnaire>) {
  if (!Array.isArray(record?.idp)) throw new Error('There is no questionnaire.')
  const {idp_type, idp_form_id, user_location_form} = record
  // Some questionnaires know their steps by their places, so that none may be left out.
  const entries = (record.idp as unknown[]).map(
    entry => (isRecord(entry) ? entry : {}) as Partial<IdpQuestion>,
  )
  const head: Omit<Form, 'questions'> = {idp_type, idp_form_id, isLocal: isSet(user_location_form)}
  return {head, entries}
}

/** As `question`, from one step of the server's. */
export function questionOf(entry?: Partial<IdpQuestion> | null): Question {
  const {entity, question: text, value, selected, max_limit} = entry ?? {}
  return {...question(optionsOf(value), {text, isAnswered: selected}), entity, isLimited: !!max_limit}
}

/** The first question of a name counts. */
export const byName = (questions: [name: string, question: Question][]) =>
  Object.fromEntries(
    questions.filter(([name], place) => questions.findIndex(([other]) => other === name) === place),
  )

/** How most services are told whether an answer is given or taken back. */
export const action = ({isOn}: Answer): 0 | 1 => (isOn ? 1 : 0)

/** One field of a post, whose name stands in a table. */
export const field = <Name extends string, Value>(name: Name, value: Value) =>
  ({[name]: value}) as Record<Name, Value>

/** A tick or its removal: the option's id in a list, under a key that tells which of both it is. */
export const delta = <Key extends string>(key: Key, {option, isOn, form, uid}: Answer) => ({
  ...field(isOn ? key : (`unselected_${key}` as const), [`${option.id}`]),
  idp_form_id: form.idp_form_id,
  idp_type: form.idp_type,
  uid,
})
