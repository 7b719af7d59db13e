import type {OptionsQuery, ProfileAnswers, TertiaryQuery} from '#/services/AppApi'
import type {AppDispatch} from '#/store/appStore'
import {
  clearAreaOfInterestFieldResponse,
  clearAspiringStreamFieldResponse,
  clearDegreePursuingFieldResponse,
  clearEducationInterestFieldResponse,
  clearEducationLevelFieldResponse,
  clearInterestedInFieldResponse,
  clearLocationFieldReponse,
  clearPassingYearFieldResponse,
  clearTargetYearFieldResponse,
  clearWorkExperienceFieldResponse,
  getAreaOfInterestField,
  getAspiringStreamField,
  getDegreePursuingField,
  getEducationInterestField,
  getEducationLevelField,
  getInterestedInField,
  getLocationField,
  getPassingYearField,
  getTargetedCountriesField,
  getTargetYearField,
  getWorkExperienceField,
  type KnownValues,
} from '#/store/signUpFields'
import type {ScreenRequest} from '#/store/useRequest'
import type {ProfileFieldDef, SelectedField} from './profileFields'

const answerTo = (answers: SelectedField[] | undefined, name: string) =>
  answers?.find(({field}) => field === name)

/* ---- Answers in a post ---- */

const REQUEST_KEYS: Partial<Record<string, (answer: SelectedField) => ProfileAnswers>> = {
  name: ({value}) => ({name: value}),
  email: ({value}) => ({email: value}),
  mobile: ({value}) => ({mobile: value}),
  // The server expects the year, not the id of its option.
  passing_year: ({value}) => ({passing_year: value}),
  aspiring_stream: ({id}) => ({aspiring_stream: id}),
  education_interest: ({id, domain_id, is_group}) => ({
    degree_interested: id,
    domain_id,
    is_group,
    education_interest: true,
  }),
  degree_pursue: ({id}) => ({degree_pursue: id}),
  interested_in: ({values = []}) => ({interested_in: values.map(({preference_id}) => preference_id)}),
  work_experience: ({id}) => ({work_experience: id?.toString()}),
  target_year: ({id}) => ({target_year: id}),
  location: ({location_id}) => ({location: location_id}),
  country: ({id, values}) => ({country: values ? values.map(option => option.id) : id}),
  education_level: ({id}) => ({education_level: id}),
  passport: ({id}) => ({passport: id ? 1 : 0}),
  checkbox_id: ({id, status}) => ({checkbox_id: id, checkbox_status: !!status}),
}

/** Returns the payload for an answer. A key without a value isn't sent, but overrides an older value. */
export const getFieldValue = (answer?: SelectedField) => answer && REQUEST_KEYS[answer.field]?.(answer)

/** Whether every field has an answer. The interests may stay empty. */
export const checkFieldsValidation = (fields?: ProfileFieldDef[], answers?: SelectedField[]) =>
  !!fields &&
  !!answers &&
  fields.every(({name}) => name === 'interested_in' || answerTo(answers, name) !== undefined)

/* ---- Headings ---- */

/** Returns the label of a picker, which depends on the student's level of education. */
export function getFieldLabel(
  {name, label}: Pick<ProfileFieldDef, 'name' | 'label'>,
  answers?: SelectedField[],
  known?: KnownValues,
) {
  const level = Number(answerTo(answers, 'education_level')?.id ?? known?.education_level ?? 0)
  switch (name) {
    case 'passing_year':
      if (level === 13) return '12th Passed In'
      return level ? `${level}th ${label}` : label
    case 'aspiring_stream':
      if (level === 11) return 'Class 11th Stream'
      return level ? 'Stream Interest for Class 11th' : 'Stream Interest'
    case 'education_interest':
      return level && level <= 10 ? 'College Education Stream' : 'Course interest for College'
    case 'degree_pursue':
      if (level >= 17 && level <= 21) return `UG ${label}`
      if (level >= 22 && level <= 25) return 'UG Degree Completed'
      return level >= 26 && level <= 28 ? `PG ${label}` : 'PG Degree Completed'
    default:
      return label
  }
}

/** Returns the month's name in English, whatever the device's language is. */
export const getCurrentMonth = () => new Date().toLocaleString('en-US', {month: 'long'})

/* ---- Options ---- */

/** Returns the query for a field's options. */
export const getInputFieldsParams = (
  {name}: Pick<ProfileFieldDef, 'name'>,
  known?: KnownValues,
  answers?: SelectedField[],
  level?: {id?: SelectedField['id']},
): OptionsQuery => ({
  current_url: known?.current_url,
  education_level: known?.education_level ?? level?.id ?? answerTo(answers, 'education_level')?.id,
  field: name,
  user_id: known?.user_id,
  user_uuid: known?.user_uuid,
  domain_id: known?.domain_id,
  // The levels also depend on the target domain.
  ...(name === 'education_level' && {user_domain_id: known?.user_domain_id}),
})

/** Returns the query for the server's optional question. */
export const getTertiaryCheckboxParams = (known?: KnownValues, answers?: SelectedField[]): TertiaryQuery => ({
  state_id: known?.state_id,
  level_id: known?.education_level ?? answerTo(answers, 'education_level')?.id,
  education_stream: known?.education_stream ?? answerTo(answers, 'education_stream')?.value,
  aspiring_stream: known?.aspiring_stream ?? answerTo(answers, 'aspiring_stream')?.id,
  target_year: known?.target_year ?? answerTo(answers, 'target_year')?.id,
})

const FETCHES: Partial<Record<string, ScreenRequest<OptionsQuery, unknown>>> = {
  passing_year: getPassingYearField,
  aspiring_stream: getAspiringStreamField,
  education_interest: getEducationInterestField,
  degree_pursue: getDegreePursuingField,
  interested_in: getInterestedInField,
  area_of_interest: getAreaOfInterestField,
  work_experience: getWorkExperienceField,
  target_year: getTargetYearField,
  location: getLocationField,
  country: getTargetedCountriesField,
  education_level: getEducationLevelField,
}

/** Loads the options of a field, if it has any. */
export function actionDispatch(name: string | undefined, query: OptionsQuery, dispatch: AppDispatch) {
  const fetch = FETCHES[name ?? '']
  if (fetch) dispatch(fetch(query))
}

const CLEARS: Partial<Record<string, typeof clearLocationFieldReponse>> = {
  passing_year: clearPassingYearFieldResponse,
  aspiring_stream: clearAspiringStreamFieldResponse,
  education_interest: clearEducationInterestFieldResponse,
  degree_pursue: clearDegreePursuingFieldResponse,
  interested_in: clearInterestedInFieldResponse,
  area_of_interest: clearAreaOfInterestFieldResponse,
  work_experience: clearWorkExperienceFieldResponse,
  target_year: clearTargetYearFieldResponse,
  location: clearLocationFieldReponse,
  education_level: clearEducationLevelFieldResponse,
}

export function clearFieldResponseData(dispatch: AppDispatch, fields: ProfileFieldDef[] = []) {
  for (const {name} of fields) {
    const clear = CLEARS[name]
    if (clear) dispatch(clear())
  }
}
