import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {API_HEADER_ASYNC, API_HEADER_MULTIPART} from '#/core/headers'
import {UPLOAD_TIMEOUT} from '#/core/http'
import type {UserDetailsRecord} from '#/core/loginStore'
import {BASE_URL_USER_DASHBOARD} from '#/core/serviceUrls'

/** The wrapper of the profile's answers. */
export interface Reply<Content> {
  data: {response_json: Content}
}
/** The options of a field, with the field's name. */
export interface FieldReply<Options> {
  data: {field: string; response_json: Options}
}

export interface Option {
  id: number | string
  name: string
}
/**
 * A row of a picker: an option, possibly with sub-options, or a group of options. A group has `label` and `options`, or
 * `title` and `data`.
 */
export interface PickerRow extends Partial<Option> {
  title?: string
  label?: string
  sub_list?: Option[]
  options?: Option[]
  data?: Option[]
}

/* ---- Personal details ---- */

export interface ProfileOverview extends UserDetailsRecord {
  last_name?: string
  profile_picture?: string
  about?: string
  dob?: string
  gender?: string
  passport?: boolean | 0 | 1
  mobile_verify?: boolean
  email_verify?: boolean
  location?: UserDetailsRecord['location'] & {location_id?: number}
  media?: {linkedin_url?: string}
  /** Whether to ask how relevant a dashboard block is: colleges in India, colleges abroad, exams, articles. */
  block_feedback?: {id: number; show_status?: boolean}[]
}
export interface UserDetailUpdate {
  user_id?: number
  first_name?: string
  last_name?: string
  city?: string
  dob?: string
  gender?: string
  linkedin_url?: string
  about?: string
  passport?: 0 | 1 | null
  location_id?: Option['id']
}

export interface LocationOption extends Option {
  city_id?: number
  /** Saved cities may have this instead of `name`. */
  city_name?: string
  state_id?: number
  state_name?: string
  loc_string?: string
  selected?: boolean
  /** The title of its group in the search results. */
  label?: string
}
export interface LocationOptions {
  default_location?: LocationOption[]
  popular_cities?: LocationOption[]
  /** The search results, in groups. */
  locations?: Record<string, {label: string; options: LocationOption[]}>
}
export interface LocationQuery {
  field: 'location'
  user_id?: number
  current_location?: string
  q?: string
  education_level?: Option['id']
  interest_type?: number
}

/* ---- Education history ---- */

export interface EducationHistoryEntry {
  id?: number
  level?: Option
  display_level_name?: string
  display_course_name?: string
  display_institute_name?: string
  institution?: Option
  institution_type?: 'school' | 'college'
  stream?: Option
  aspiring_stream?: Option
  degree?: Option
  specialisation?: Option
  school_board?: Option
  passing_year?: Option
  grading_type?: Option
  /** A record for grades. */
  score?: string | {id: number; value: string}
  delete_button?: boolean
}
/** The user's lists, or the entry itself if the query has an entry's id. */
export interface EducationHistory extends EducationHistoryEntry {
  current_pursuing?: EducationHistoryEntry[]
  past_education?: EducationHistoryEntry[]
}
export interface EducationHistoryUpdate {
  user_id?: number
  education_level?: Option['id']
  passing_year?: Option['id']
  grading_type?: Option['id']
  score?: string | null
  currently_pursuing?: 1
  college?: Option['id']
  stream?: Option['id']
  degree?: Option['id']
  branch?: Option['id']
  school?: Option['id']
  board?: Option['id']
  aspiring_stream?: Option['id']
}
/** `update_preference` is set if the entry has changed the user's level, so that the preferences should be checked. */
export interface EducationHistorySaved {
  data?: {update_preference?: boolean; level?: number}
}

/* ---- Work experience ---- */

export interface WorkExperienceRole {
  id: number
  company?: Option
  designation?: Option
  department?: string
  exp_string?: string
  joining_date?: string
  leaving_date?: string | null
  current_company?: boolean
}
export interface WorkExperienceGroup {
  company: Option
  total_exp_string?: string
  detail: WorkExperienceRole[]
  delete_button?: boolean
}
export interface WorkExperienceUpdate {
  user_id?: number
  company?: Partial<Option>
  designation?: Partial<Option>
  current_company: boolean
  department: string
  joining_date: string | null
  leaving_date?: string | null
}

/* ---- Targeted exams ---- */

export interface TargetedExamEntry {
  id: number
  exam?: {id: number; exam_name: string}
  sub_exam?: {id: number; exam_name: string}
  grading_type?: {id: number; title: string}
  score?: string
  score_type?: {id: number; title: string}
  delete_button?: boolean
}
export interface TargetedExamUpdate {
  user_id?: number
  exam?: Option['id']
  sub_exam?: Option['id']
  score_type?: Option['id']
  grade_type?: Option['id']
  score?: string
}

/* ---- Education preferences ---- */

/** The ids of the interests: colleges in India, and abroad. */
export const INDIA = 5 as const
export const ABROAD = 3 as const
export type InterestType = typeof INDIA | typeof ABROAD

export interface EducationPreferenceEntry {
  education_preference_id?: number
  is_primary?: boolean
  education_interest?: Option
  degrees?: Option[]
  branches?: Option[]
  mode_of_study?: {id: number; title: string}
  target_year?: Option
  /** Cities in India, or countries. */
  preferred_cities?: (Option & Partial<LocationOption>)[]
  budget?: Option
  passing_year?: Option
  aspiring_stream?: Option
  passport?: boolean
  delete_button?: boolean
}
/** The preferences for colleges in India (5) or abroad (3), or the entry itself if the query has an entry's id. */
export interface EducationPreferenceGroup extends EducationPreferenceEntry {
  id?: number
  title?: string
  cards?: EducationPreferenceEntry[]
}
/** The names of the answers come from the form's table. */
export interface EducationPreferenceUpdate {
  user_id?: number
  education_level?: number
  interest_type: number
  update_preference?: true
  [answer: string]: unknown
}

/* ---- The requests ---- */

/** Requests a section's whole list, or only one entry if its id is given. */
export interface SectionQuery {
  user_id?: number
  education_history_id?: number
  currently_pursuing?: 1
  experience_id?: number
  targeted_exam_id?: number
  education_preference_id?: number
  education_level?: number
  interest_type?: number
}
export interface FieldQuery {
  field: string
  user_id?: number
  q?: string
  search_text?: string
  education_level?: Option['id']
  interest_type?: number
  currently_pursuing?: 0 | 1
  stream?: Option['id']
  degree?: Option['id']
  grading_type?: Option['id']
  exam_id?: Option['id']
}

const dashboard = backend(BASE_URL_USER_DASHBOARD)

const read =
  <Content>(path: string) =>
  (query: SectionQuery) =>
    dashboard.get<Reply<Content>>(path, query)
const save =
  <Form, Saved = object>(path: string) =>
  (form: Form) =>
    dashboard.post<Saved>(path, form)
/** The body has the entry's id. */
const remove =
  <EntryId extends string>(path: string) =>
  (data: {user_id?: number} & Record<EntryId, number>) =>
    dashboard.delete<object>(path, {data, headers: API_HEADER_ASYNC})
const fields = (path: string) => (query: FieldQuery) => dashboard.get<FieldReply<PickerRow[]>>(path, query)

export const EditProfileService = {
  getUserDetailOverviewRepo: (query: {user_id?: number; block_feedback?: 1}) =>
    dashboard.get<Reply<ProfileOverview>>(APP_URLS.GET_USER_DETAIL_OVERVIEW, query),
  postUserDetailUpdateRepo: save<UserDetailUpdate>(APP_URLS.POST_USER_DETAIL_UPDATE),
  postUserProfilePictureRepo: (form: FormData) =>
    dashboard.post<object>(APP_URLS.POST_USER_PROFILE_PICTURE, form, {
      headers: API_HEADER_MULTIPART,
      timeout: UPLOAD_TIMEOUT,
    }),
  getUserDetailFieldsRepo: (query: LocationQuery) =>
    dashboard.get<FieldReply<LocationOptions>>(APP_URLS.GET_USER_DETAIL_FIELDS, query),

  getEducationHistoryOverviewRepo: read<EducationHistory>(APP_URLS.GET_EDUCATION_HISTORY_OVERVIEW),
  postEducationHistoryUpdateRepo: save<EducationHistoryUpdate, EducationHistorySaved>(
    APP_URLS.POST_EDUCATION_HISTORY_UPDATE,
  ),
  delEducationHistoryRepo: remove<'education_history_id'>(APP_URLS.DEL_EDUCATION_HISTORY),
  getEducationHistoryFieldsRepo: fields(APP_URLS.GET_EDUCATION_HISTORY_FIELDS),

  getWorkExperienceOverviewRepo: read<WorkExperienceGroup[]>(APP_URLS.GET_WORK_EXPERIENCE_OVERVIEW),
  postWorkExperienceUpdateRepo: save<WorkExperienceUpdate>(APP_URLS.POST_WORK_EXPERIENCE_UPDATE),
  delWorkExperienceRepo: remove<'experience_id'>(APP_URLS.DEL_WORK_EXPERIENCE),
  getWorkExperienceFieldsRepo: fields(APP_URLS.GET_WORK_EXPERIENCE_FIELDS),

  getTargetExamOverviewRepo: read<TargetedExamEntry[]>(APP_URLS.GET_TARGET_EXAM_OVERVIEW),
  postTargetExamUpdateRepo: save<TargetedExamUpdate>(APP_URLS.POST_TARGET_EXAM_UPDATE),
  delTargetExamRepo: remove<'targeted_exam_id'>(APP_URLS.DEL_TARGET_EXAM),
  getTargetExamFieldsRepo: fields(APP_URLS.GET_TARGET_EXAM_FIELDS),

  getEducationPreferenceOverviewRepo: read<EducationPreferenceGroup[]>(
    APP_URLS.GET_EDUCATION_PREFERENCE_OVERVIEW,
  ),
  postEducationPreferenceUpdateRepo: save<EducationPreferenceUpdate>(
    APP_URLS.POST_EDUCATION_PREFERENCE_UPDATE,
  ),
  delEducationPreferenceRepo: remove<'education_preference_id' | 'interest_type_id'>(
    APP_URLS.DEL_EDUCATION_PREFERENCE,
  ),
  getEducationPreferenceFieldsRepo: fields(APP_URLS.GET_EDUCATION_PREFERENCE_FIELDS),
}
