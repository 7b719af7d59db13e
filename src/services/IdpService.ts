import {backend, emptyOnError} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL, IDP_BASE_URL} from '#/core/serviceUrls'

/* ---- The questionnaires ---- */

/** An option. Its label is `name` in most lists, and one of the other texts in some. */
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

/** A step. `selected` is set once it is answered. */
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
  /** Set if the questionnaire is about the student's own state. */
  user_location_form?: boolean
  /** 2 once it has been submitted. */
  admission_preference_status?: number
  idp: Steps
}

/** For the last two types there are no questions. */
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
/** In this questionnaire and the one on certificates, the steps are found by index. */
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

/** `selected` is set once the step is answered. */
interface MedicalStep {
  selected?: boolean
}
interface MedicalDegree extends MedicalStep {
  /** 1, 2 or 3, or 0 or undefined before the first answer. */
  degree?: number
}
interface MedicalModes extends MedicalStep {
  coaching_mode?: IdpOption[]
}
interface MedicalExams extends MedicalStep {
  /** `status` is set for selected exams. */
  exams?: (IdpOption & {status?: boolean})[]
}
interface MedicalSpecialisations extends MedicalStep {
  branches?: IdpOption[]
}

/* ---- Queries and request bodies ---- */

type Id = IdpOption['id']

interface IdpQuery {
  uid?: number
  /** A random number, to bypass caches. */
  ms?: number
}
interface MedicalQuery extends IdpQuery {
  idp_form_id?: number
  degree_type?: number
  location_type?: Id
  /** The mode of coaching. */
  mode?: Id
  product_id?: number
}
/** The source of the answers, for the backend's statistics. */
export interface IdpUtmQuery {
  idp: 1
  utm_medium: string
  utm_campaign: string
  utm_source: string
  idp_form_id?: number
}

interface About {
  uid?: number
  idp_type?: string
  idp_form_id?: number
}
/** A selected option is posted under its question's name, and a deselected one under that name with "unselected_". */
type Ticks<Question extends string> = Partial<Record<Question | `unselected_${Question}`, string[]>>

export type CollegeQuestion = 'exams' | 'locations' | 'colleges_pan' | 'colleges_non_pan' | 'online_colleges'
export interface CollegeAnswer extends About, Ticks<CollegeQuestion> {
  online_college_preference?: Id
  entity?: 'submit'
  admission_preference_status?: number
}

export type SchoolQuestion =
  | 'exam'
  | 'courses'
  | 'careers'
  | 'field_of_study'
  | 'coaching_location'
  | 'coaching'
  | 'scholarship'
  | 'premimum_guidence'
/** These have a single answer, which can't be deselected. */
export type SchoolChoice = 'coaching_mode' | 'study_abroad_interested' | 'qlr_counsellor_interested'
export interface SchoolAnswer extends About, Ticks<SchoolQuestion>, Partial<Record<SchoolChoice, Id>> {
  idp?: 1
  admission_prefference_status?: number
}

export type AbroadQuestion =
  'country' | 'streams' | 'selected_exams' | 'budget' | 'loan_interested' | 'passport'
export interface AbroadAnswer extends Partial<Record<AbroadQuestion, Id>> {
  uid?: number
  /** The step's name, "submit", or "study_abroad_exam_score". */
  entity?: string
  action?: 0 | 1
  year?: number
  session?: string
  country_id?: string[]
  exam_id?: Id
  score?: string
  admission_preference_status?: number
}

export type CertificationQuestion = 'course_type' | 'degree_pg' | 'degree_ug' | 'certification_group'
export interface CertificationAnswer extends About, Partial<Record<CertificationQuestion, Id>> {
  branches?: (Id | undefined)[]
  year?: Id
  month?: Id
  ms?: number
  courses?: (Id | undefined)[]
  admission_preference_status?: number
}

/** The analytics event of a submitted college questionnaire. */
interface IdpChargedEvent {
  uid?: number
  event_name: 'Charged'
  event_data: {idp_type: 'idp'; Items: object[]}
}

/* ---- The requests ---- */

const questionnaires = backend(IDP_BASE_URL)
const mainSite = backend(BASE_URL)

/** Most members resolve to the `data` of the body. */
const read =
  <Data>(path: string) =>
  async (query: MedicalQuery) =>
    (await questionnaires.get<{data: Data}>(path, query)).data.data

const save =
  <Answer>(path: string) =>
  async (answer: Answer & {uid?: number}, query?: IdpUtmQuery) =>
    (await questionnaires.post<{data: unknown} | null>(path, answer, {params: query})).data?.data

const readQuestionnaire = read<IdpQuestionnaire | undefined>(APP_URLS.GET_COLLEGE_IDP)
const readModes = read<MedicalModes>(APP_URLS.MEDICAL_IDP_MODE)
const saveCoaching = save<{action: 0 | 1; coaching_id: Id; mode?: Id; idp_form_id?: number}>(
  APP_URLS.MEDICAL_IDP_COACHING_PREF,
)

/** The members with `emptyOnError` never reject. `failed` tells their empty record from an answer. */
export const IdpService = {
  getCollegeIdpData: (query: IdpQuery) => emptyOnError(readQuestionnaire(query)),
  postCollegeIdpData: (answer: CollegeAnswer, params: IdpUtmQuery) =>
    emptyOnError(questionnaires.post(APP_URLS.POST_COLLEGE_IDP, answer, {params})),
  postClevertap: (event: IdpChargedEvent, params: IdpUtmQuery) =>
    emptyOnError(mainSite.post(APP_URLS.POST_CLEVERTAP_IDP_DATA, event, {params})),
  postSchoolIdpData: (answer: SchoolAnswer, params: IdpUtmQuery) =>
    questionnaires.post(APP_URLS.POST_SCHOOL_IDP, answer, {params}),
  postStudyAbroadIdpData: (answer: AbroadAnswer, params: IdpUtmQuery) =>
    questionnaires.post(APP_URLS.POST_STUDY_ABROAD, answer, {params}),

  getMedicalIdpDegreeData: read<MedicalDegree>(APP_URLS.MEDICAL_IDP_DEGREE),
  postMedicalIdpDegreeData: save<{degree_type: Id; action_type: 1}>(APP_URLS.MEDICAL_IDP_DEGREE),
  getMedicalIdpModeData: (query: MedicalQuery) => emptyOnError(readModes(query)),
  getMedicalIdpExamData: read<MedicalExams>(APP_URLS.MEDICAL_IDP_EXAM),
  postMedicalIdpExamData: save<{action: 0 | 1; selected_exams: Id}>(APP_URLS.MEDICAL_IDP_EXAM),
  getMedicalIdpLocationData: read<MedicalStep>(APP_URLS.MEDICAL_IDP_PREFFERED_LOCATION),
  postMedicalIdpLocationData: save<{preffered_location: Id}>(APP_URLS.MEDICAL_IDP_PREFFERED_LOCATION),
  getMedicalIdpCoachingLocationData: read<{value?: IdpOption[]}>(APP_URLS.MEDICAL_IDP_COACHING_LOCATION),
  postMedicalIdpCoachingLocationData: save<{action: 0 | 1; location: Id; idp_form_id?: number}>(
    APP_URLS.MEDICAL_IDP_COACHING_LOCATION,
  ),
  getMedicalIdpCoachingPrefData: read<{coaching?: IdpOption[]}>(APP_URLS.MEDICAL_IDP_COACHING_PREF),
  postMedicalIdpCoachingPrefData: (...answer: Parameters<typeof saveCoaching>) =>
    emptyOnError(saveCoaching(...answer)),
  getMedicalIdpCoachingListData: read<MedicalStep>(APP_URLS.MEDICAL_COACHING_LIST),
  postMedicalIdpCoachingListData: save<{action: 0 | 1; coaching_id: Id}>(APP_URLS.MEDICAL_COACHING_LIST),
  getMedicalIdpProductData: read<MedicalStep>(APP_URLS.MEDICAL_IDP_PRODUCT),
  postMedicalIdpProductData: save<{action: Id; product_id: number; source_url: string}>(
    APP_URLS.MEDICAL_IDP_PRODUCT,
  ),
  getMedicalIdpSpecializationData: read<MedicalSpecialisations>(APP_URLS.MEDICAL_IDP_OTHER_SPECIALIZATION),
  postMedicalSpecialisationData: save<{action: 0 | 1; branch_ids: Id}>(
    APP_URLS.MEDICAL_IDP_OTHER_SPECIALIZATION,
  ),
  getMedicalIdpInstituteData: read<MedicalStep>(APP_URLS.MEDICAL_IDP_PREFFERED_INSTITUTE),
  postMedicalIdpInstituteData: save<{institute: string[]}>(APP_URLS.MEDICAL_IDP_PREFFERED_INSTITUTE),
  getMedicalIdpCollegesData: read<{colleges?: IdpOption[]}>(APP_URLS.MEDICAL_IDP_COLLEGES),
  postMedicalIdpSubmit: save<object>(APP_URLS.MEDICAL_IDP_SUBMIT),
  postMedicalIdpUserCreateData: save<{ms: number}>(APP_URLS.MEDICAL_IDP_USER_CREATE),

  getCertificationIdpData: (query: IdpQuery) =>
    mainSite.get<CertificationQuestionnaire>(APP_URLS.GET_CERTIFICATION_IDP, query),
  postCertificationIdpData: (answer: CertificationAnswer) =>
    mainSite.post(APP_URLS.POST_CERTIFICATION_IDP, answer),
}
