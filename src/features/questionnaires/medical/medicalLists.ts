import {emptyOnError, failed} from '#/core/backend'
import {isSet} from '#/core/records'
import {IdpService as service} from '#/services/IdpService'
import {cacheBuster} from '../payloads'
import {
  chosenOptions,
  FAILED,
  type Form,
  optionsOf,
  type Question,
  question,
  questionIn,
} from '../questionnaire'
import {collegePref, counselling, location} from './medicalChoices'

/** The degree without questions on coaching. */
const HEALTH_SCIENCES = '2'

export const FREE_COUNSELLING = 533711
export const PAID_COUNSELLING = 119929

/** Loads the questions of a degree's steps. A list that fails doesn't affect the others. */
export async function loadTrack(degree: string, idp_form_id?: number, uid?: number) {
  const query = {uid, ...cacheBuster()}
  const about = {...query, degree_type: Number(degree)}
  const hasCoaching = degree !== HEALTH_SCIENCES
  const ifCoaching = <Data>(request: () => Promise<Data>) =>
    hasCoaching ? emptyOnError(request()) : undefined
  const [exams, branches, place, modes, free, paid, types, colleges] = await Promise.all([
    emptyOnError(service.getMedicalIdpExamData(about)),
    emptyOnError(service.getMedicalIdpSpecializationData(query)),
    emptyOnError(service.getMedicalIdpLocationData(query)),
    ifCoaching(() => service.getMedicalIdpModeData({uid, idp_form_id})),
    ifCoaching(() => service.getMedicalIdpProductData({...query, product_id: FREE_COUNSELLING})),
    ifCoaching(() => service.getMedicalIdpProductData({...query, product_id: PAID_COUNSELLING})),
    ifCoaching(() => service.getMedicalIdpInstituteData(query)),
    ifCoaching(() => service.getMedicalIdpCoachingListData(about)),
  ])
  const questionFrom = (options: unknown, answer?: {selected?: boolean}) =>
    question(optionsOf(options), {isAnswered: answer?.selected})
  return {
    modes: failed(modes) ? FAILED : questionFrom(modes?.coaching_mode, modes),
    free: questionFrom(counselling, free),
    paid: questionFrom(counselling, paid),
    exams: failed(exams)
      ? FAILED
      : question(optionsOf(exams?.exams), {
          isAnswered: exams?.selected,
          isChosen: ({selected, status}: {selected?: boolean; status?: boolean}) =>
            isSet(selected) || isSet(status),
        }),
    branches: failed(branches) ? FAILED : questionFrom(branches?.branches, branches),
    location: questionFrom(location, place),
    types: questionFrom(collegePref, types),
    // The options depend on the location, and load later.
    colleges: question(undefined, {isAnswered: colleges?.selected}),
  }
}

export async function loadPlaces(form: Form, uid?: number): Promise<Record<string, Question>> {
  if (!questionIn(form, 'institutes').chosen.length) return {places: question([])}
  const {idp_form_id} = form
  const answer = await service.getMedicalIdpCoachingLocationData({uid, idp_form_id, ...cacheBuster()})
  return {places: question(optionsOf(answer?.value))}
}

export async function loadInstitutes(form: Form, uid?: number) {
  const mode = chosenOptions(form, 'modes')[0]?.id
  const query = {uid, mode, idp_form_id: form.idp_form_id, ms: Math.random() * 300}
  const institutes = question(optionsOf((await service.getMedicalIdpCoachingPrefData(query))?.coaching))
  const places = await loadPlaces({...form, questions: {institutes}}, uid)
  return {institutes, ...places}
}

export async function loadColleges(form: Form, uid?: number) {
  const location_type = chosenOptions(form, 'location')[0]?.id
  const answer = await service.getMedicalIdpCollegesData({uid, location_type, ...cacheBuster()})
  return {colleges: question(optionsOf(answer?.colleges))}
}
