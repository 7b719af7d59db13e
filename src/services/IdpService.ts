import {backend, emptyOnError} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL, IDP_BASE_URL} from '#/core/serviceUrls'

/* ---- The questionnaires, as the screens read them ---- */

/** One choice. Most lists name it by `name`, some by one of the other labels. */
export interface IdpOption {
  id: number | string
  selected?: boolean
  name?: string
  short_name?: string
  exam_short_name?: string
  value?: string
  logo?: string
  image?: string
  form_id?: number
}

/** One step; `selected` once the server holds an answer to it. */
export interface IdpQuestion<Value = IdpOption[]> {
  entity: string
  question: string
  selected?: boolean
  max_limit?: number
  value: Value
}

interface Questionnaire<Type, Steps> {
  idp_type: Type
  idp_form_id?: number
  /** Set when the questionnaire is built around the student's own state. */
  user_location_form?: boolean
  /** 2 once it has been submitted. */
  admission_preference_status?: number
  idp: Steps
}

/** The last two types mean that there is nothing to ask. */
type StepByStep = 'college_idp' | 'mba_idp' | 'school_idp' | 'medical_idp' | 'no-action' | 'virtual_fair_idp'

export type IdpQuestionnaire =
  | Questionnaire<StepByStep, IdpQuestion[]>
  | Questionnaire<'study_abroad_idp', StudyAbroadSteps>
  | CertificationQuestionnaire

export interface StudyAbroadYear extends IdpOption {
  target_year?: number
}
export interface StudyAbroadExam extends IdpOption {
  score_range?: boolean
  score_range_value?: {min_score: number; max_score: number}
}
interface StudyAbroadExams {
  english_exam?: StudyAbroadExam[]
  apptitude_exam?: StudyAbroadExam[]
}
/** These two questionnaires know their steps by position. */
type StudyAbroadSteps = [
  countries: IdpQuestion,
  year: IdpQuestion<StudyAbroadYear[]>,
  exams: IdpQuestion<StudyAbroadExams>,
  fields: IdpQuestion,
  unread: IdpQuestion,
  unread: IdpQuestion,
  loan: IdpQuestion,
  passport: IdpQuestion,
  budget: IdpQuestion,
]

export interface RecommendedCourse {
  id: number
  name: string
  logo?: string
  college_name?: string
  rating?: string
  duration?: string
  fees?: string
}
export interface RecommendedCourseGroup {
  name: string
  value: RecommendedCourse[]
}
type CertificationQuestionnaire = Questionnaire<
  'certification_idp',
  [
    goal: IdpQuestion,
    degree: IdpQuestion,
    category: IdpQuestion,
    interests: IdpQuestion,
    years: IdpQuestion,
    months: IdpQuestion,
    graduation: IdpQuestion,
    courses: IdpQuestion<RecommendedCourseGroup[]>,
  ]
>

/** What the medical questionnaire's steps share: whether the server holds an answer. */
interface MedicalStep {
  selected?: boolean
}
interface MedicalDegree extends MedicalStep {
  /** 1, 2 or 3; 0 or nothing before the first answer. */
  degree?: number
}
interface MedicalModes extends MedicalStep {
  coaching_mode?: IdpOption[]
}
interface MedicalExams extends MedicalStep {
  /** `status` is set on an exam that the server holds as chosen. */
  exams?: (IdpOption & {status?: boolean})[]
}
interface MedicalSpecialisations extends MedicalStep {
  branches?: IdpOption[]
}

/* ---- The requests ---- */

const questionnaires = backend(IDP_BASE_URL)
const mainSite = backend(BASE_URL)

/** Most members answer what the body holds under `data`. */
const read =
  <Data>(path: string) =>
  async (query: object) =>
    (await questionnaires.get<{data: Data}>(path, query)).data.data

const save = (path: string) => async (answer: object, query?: object) =>
  (await questionnaires.post<{data: unknown} | null>(path, answer, {params: query})).data?.data

const readQuestionnaire = read<IdpQuestionnaire | undefined>(APP_URLS.GET_COLLEGE_IDP)
const readModes = read<MedicalModes>(APP_URLS.MEDICAL_IDP_MODE)
const saveCoaching = save(APP_URLS.MEDICAL_IDP_COACHING_PREF)

/** The members under `emptyOnError` never reject; `failed` tells their empty record from an answer. */
export const IdpService = {
  getCollegeIdpData: (query: object) => emptyOnError(readQuestionnaire(query)),
  postCollegeIdpData: (answer: object, params: object) =>
    emptyOnError(questionnaires.post(APP_URLS.POST_COLLEGE_IDP, answer, {params})),
  postClevertap: (event: object, params: object) =>
    emptyOnError(mainSite.post(APP_URLS.POST_CLEVERTAP_IDP_DATA, event, {params})),
  postSchoolIdpData: (answer: object, params: object) =>
    questionnaires.post(APP_URLS.POST_SCHOOL_IDP, answer, {params}),
  postStudyAbroadIdpData: (answer: object, params: object) =>
    questionnaires.post(APP_URLS.POST_STUDY_ABROAD, answer, {params}),

  getMedicalIdpDegreeData: read<MedicalDegree>(APP_URLS.MEDICAL_IDP_DEGREE),
  postMedicalIdpDegreeData: save(APP_URLS.MEDICAL_IDP_DEGREE),
  getMedicalIdpModeData: (query: object) => emptyOnError(readModes(query)),
  getMedicalIdpExamData: read<MedicalExams>(APP_URLS.MEDICAL_IDP_EXAM),
  postMedicalIdpExamData: save(APP_URLS.MEDICAL_IDP_EXAM),
  getMedicalIdpLocationData: read<MedicalStep>(APP_URLS.MEDICAL_IDP_PREFFERED_LOCATION),
  postMedicalIdpLocationData: save(APP_URLS.MEDICAL_IDP_PREFFERED_LOCATION),
  getMedicalIdpCoachingLocationData: read<{value?: IdpOption[]}>(APP_URLS.MEDICAL_IDP_COACHING_LOCATION),
  postMedicalIdpCoachingLocationData: save(APP_URLS.MEDICAL_IDP_COACHING_LOCATION),
  getMedicalIdpCoachingPrefData: read<{coaching?: IdpOption[]}>(APP_URLS.MEDICAL_IDP_COACHING_PREF),
  postMedicalIdpCoachingPrefData: (answer: object, query: object) =>
    emptyOnError(saveCoaching(answer, query)),
  getMedicalIdpCoachingListData: read<MedicalStep>(APP_URLS.MEDICAL_COACHING_LIST),
  postMedicalIdpCoachingListData: save(APP_URLS.MEDICAL_COACHING_LIST),
  getMedicalIdpProductData: read<MedicalStep>(APP_URLS.MEDICAL_IDP_PRODUCT),
  postMedicalIdpProductData: save(APP_URLS.MEDICAL_IDP_PRODUCT),
  getMedicalIdpSpecializationData: read<MedicalSpecialisations>(APP_URLS.MEDICAL_IDP_OTHER_SPECIALIZATION),
  postMedicalSpecialisationData: save(APP_URLS.MEDICAL_IDP_OTHER_SPECIALIZATION),
  getMedicalIdpInstituteData: read<MedicalStep>(APP_URLS.MEDICAL_IDP_PREFFERED_INSTITUTE),
  postMedicalIdpInstituteData: save(APP_URLS.MEDICAL_IDP_PREFFERED_INSTITUTE),
  getMedicalIdpCollegesData: read<{colleges?: IdpOption[]}>(APP_URLS.MEDICAL_IDP_COLLEGES),
  postMedicalIdpSubmit: save(APP_URLS.MEDICAL_IDP_SUBMIT),
  postMedicalIdpUserCreateData: save(APP_URLS.MEDICAL_IDP_USER_CREATE),

  getCertificationIdpData: (query: object) =>
    mainSite.get<CertificationQuestionnaire>(APP_URLS.GET_CERTIFICATION_IDP, query),
  postCertificationIdpData: (answer: object) => mainSite.post(APP_URLS.POST_CERTIFICATION_IDP, answer),
}
