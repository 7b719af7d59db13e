import {emptyOnError, failed} from '#/core/backend'
import {isSet} from '#/core/records'
import {IdpService as service} from '#/services/IdpService'
import {chosenIn, type Form, LOST, optionsOf, type Question, question, questionIn} from '../questionnaire'
import {uncached} from '../wording'
import {collegePref, counselling, location} from './medicalChoices'

/** The one degree that needs no coaching. */
const HEALTH_SCIENCES = '2'

export const FREE_COUNSELLING = 533711
export const PAID_COUNSELLING = 119929

/** What the steps of a track ask, and which of them the student has answered. A list that got lost takes no other along. */
export async function readTrack(degree: string, idp_form_id?: number, uid?: number) {
  const query = {uid, ...uncached()}
  const about = {...query, degree_type: Number(degree)}
  const hasCoaching = degree !== HEALTH_SCIENCES
  const unless = <Data>(request: () => Promise<Data>) => (hasCoaching ? emptyOnError(request()) : undefined)
  const [exams, branches, place, modes, free, paid, types, colleges] = await Promise.all([
    emptyOnError(service.getMedicalIdpExamData(about)),
    emptyOnError(service.getMedicalIdpSpecializationData(query)),
    emptyOnError(service.getMedicalIdpLocationData(query)),
    unless(() => service.getMedicalIdpModeData({uid, idp_form_id})),
    unless(() => service.getMedicalIdpProductData({...query, product_id: FREE_COUNSELLING})),
    unless(() => service.getMedicalIdpProductData({...query, product_id: PAID_COUNSELLING})),
    unless(() => service.getMedicalIdpInstituteData(query)),
    unless(() => service.getMedicalIdpCoachingListData(about)),
  ])
  const asked = (options: unknown, answer?: {selected?: boolean}) =>
    question(optionsOf(options), {isAnswered: answer?.selected})
  return {
    modes: failed(modes) ? LOST : asked(modes?.coaching_mode, modes),
    free: asked(counselling, free),
    paid: asked(counselling, paid),
    exams: failed(exams)
      ? LOST
      : question(optionsOf(exams?.exams), {
          isAnswered: exams?.selected,
          isChosen: ({selected, status}: {selected?: boolean; status?: boolean}) =>
            isSet(selected) || isSet(status),
        }),
    branches: failed(branches) ? LOST : asked(branches?.branches, branches),
    location: asked(location, place),
    types: asked(collegePref, types),
    // Which there are depends on the location.
    colleges: question(undefined, {isAnswered: colleges?.selected}),
  }
}

export async function readPlaces(form: Form, uid?: number): Promise<Record<string, Question>> {
  if (!questionIn(form, 'institutes').chosen.length) return {places: question([])}
  const {idp_form_id} = form
  const answer = await service.getMedicalIdpCoachingLocationData({uid, idp_form_id, ...uncached()})
  return {places: question(optionsOf(answer?.value))}
}

export async function readInstitutes(form: Form, uid?: number) {
  const mode = chosenIn(form, 'modes')[0]?.id
  const query = {uid, mode, idp_form_id: form.idp_form_id, ms: Math.random() * 300}
  const institutes = question(optionsOf((await service.getMedicalIdpCoachingPrefData(query))?.coaching))
  const places = await readPlaces({...form, questions: {institutes}}, uid)
  return {institutes, ...places}
}

export async function readColleges(form: Form, uid?: number) {
  const location_type = chosenIn(form, 'location')[0]?.id
  const answer = await service.getMedicalIdpCollegesData({uid, location_type, ...uncached()})
  return {colleges: question(optionsOf(answer?.colleges))}
}
