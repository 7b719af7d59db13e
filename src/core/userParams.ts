/** Makes the parameters of personalised queries from the user's stored records. All functions are pure. */
import type {InterestArea, UserDetailsRecord} from './loginStore'
import {listOf} from './records'

/** The ids of `user_preferences`. */
export const USER_PREFERANCE = {
  PROFESSIONAL_DEGREE: 1,
  CERTIFICATION: 2,
  RECOMMENDED_STUDY_ABROAD: 3,
  STUDY_ABROAD_COUNTRIES: 3,
  ADMISSION_COUNSELING: 4,
  RECOMMENDED_INDIAN_COLLEGE: 5,
  COMPITATION: 6,
  POPULAR_SCHOOL: 7,
} as const

/**
 * The server may send either form, and this module passes ids on as they come. A comparison with a
 * number therefore needs a conversion first, as `prefers` does.
 */
type Id = number | string
/**
 * Records that haven't been loaded may come in either form. The functions below treat the two
 * alike through `?.`, `??` or `== null`.
 */
type Missing = null | undefined

/* ---- The shortlist ---- */

const EXAM_LISTS = {
  indian: ['indian_exam', 'indian_sub_exam'],
  abroad: ['abroad_exam', 'abroad_sub_exam'],
  other: ['other_exam', 'other_sub_exam'],
  coaching: ['coaching_exam', 'coaching_sub_exam'],
} as const
/** Together these lists hold every saved exam. */
export const ALL_EXAM_LISTS = Object.values(EXAM_LISTS).flat()
/**
 * `as const` keeps the literal names, from which `ShortlistKey` is built. The order here is also
 * the order of the ids in `shortlistedDegreeList`.
 */
const DEGREE_LISTS = ['indian_degrees', 'abroad_degrees', 'online_degrees', 'other_degrees'] as const
const SPECIALIZATION_LISTS = [
  'indian_specializations',
  'abroad_specializations',
  'online_specializations',
  'other_specializations',
] as const

/**
 * Derived from the constants above, so a list name added there becomes a valid key here without
 * another edit. The names written out below belong to lists that aren't merged with others.
 */
type ShortlistKey =
  | (typeof EXAM_LISTS)[keyof typeof EXAM_LISTS][number]
  | (typeof DEGREE_LISTS)[number]
  | (typeof SPECIALIZATION_LISTS)[number]
  | 'shortlisted_articles'
  | 'shortlisted_coachings'
  | 'shortlisted_country'
  | 'indian_college'
  | 'abroad_college'
/** The ids of everything that the user has saved, by list. */
export type ShortlistIds = Partial<Record<ShortlistKey, Id[] | null>>

/** Returns the shortlist's ids as comma-separated texts, for queries. */
export function shortlistConstants(shortlist: ShortlistIds | Missing) {
  // For a single list. A missing or null list gives undefined, not an empty text, so a query can
  // leave the parameter out.
  const joined = (key: ShortlistKey) => present(shortlist?.[key])?.join()
  // Joins several lists into one text and drops repeated ids, keeping the first place of each.
  // With `indian_exam` [4, 9] and `indian_sub_exam` [9, 12], the result is '4,9,12'. The number 9
  // and the text '9' count as different ids. The result is a text even if all the lists are
  // missing.
  const merged = (keys: readonly ShortlistKey[]) =>
    [...new Set(keys.flatMap(key => listOf(shortlist?.[key])))].join()

  // Some lists appear twice: `indian_degrees` is part of `shortlistedDegreeList` and also stands
  // alone in `shortlistedIndianDegreeList`. `excludedCoachingExamList` holds exams, whereas
  // `excludedCoachingList` holds the coachings themselves.
  return {
    excludedExamList: merged(ALL_EXAM_LISTS),
    excludedIndianExamList: merged(EXAM_LISTS.indian),
    excludedAbroadExamList: merged(EXAM_LISTS.abroad),
    excludedOtherExamList: merged(EXAM_LISTS.other),
    excludedCoachingExamList: merged(EXAM_LISTS.coaching),
    shortlistedDegreeList: merged(DEGREE_LISTS),
    excludedSpecializationsList: merged(SPECIALIZATION_LISTS),
    excludedArticleList: joined('shortlisted_articles'),
    excludedCoachingList: joined('shortlisted_coachings'),
    excludedIndianCollegesList: joined('indian_college'),
    excludedAbroadCollegesList: joined('abroad_college'),
    shortlistedIndianDegreeList: joined('indian_degrees'),
    shortlistedAbroadDegreeList: joined('abroad_degrees'),
    shortlistedCountryList: joined('shortlisted_country'),
    excludedIndianSpecialisations: joined('indian_specializations'),
  }
}

/* ---- The user's studies ---- */

type StreamArea = 'indian_colleges' | 'study_abroad' | 'online_degree'
/** The main stream of each area, and in `relevent_ids` the streams of the other areas that are closest to it. */
export type PrimaryStreams = Partial<
  Record<StreamArea, {id?: number; relevent_ids?: Partial<Record<StreamArea, number>>} | null>
>

/**
 * An area without a stream falls back to the one that is closest to another area's. Only `indianPrimaryStream` and
 * `abroadPrimaryStream` have no fallback.
 */
export function getPrimaryStreams(streams: PrimaryStreams | Missing) {
  // Finds an area's stream, or else the related one that another area names for it. If
  // `study_abroad` is null and `indian_colleges` is {id: 5, relevent_ids: {study_abroad: 8}}, the
  // stream for `study_abroad` is 8.
  const streamOf = (area: StreamArea, first: StreamArea, second: StreamArea) => {
    const own = streams?.[area]
    // An area's own entry settles the result even if it has no id. Likewise `second` counts only
    // if the entry of `first` is missing, not if that entry merely lacks a related stream for this
    // area.
    return own ? own.id : (streams?.[first] ?? streams?.[second])?.relevent_ids?.[area]
  }
  // The two values without a fallback differ when there is no stream: the Indian one becomes null,
  // as an id of 0 would, while the abroad one stays undefined.
  return {
    indianPrimaryStream: streams?.indian_colleges?.id || null,
    indianPrimaryStreamRelv: streamOf('indian_colleges', 'online_degree', 'study_abroad'),
    abroadPrimaryStream: streams?.study_abroad?.id,
    abroadPrimaryStreamRelv: streamOf('study_abroad', 'indian_colleges', 'online_degree'),
    onlineDegreePrimaryStream: streamOf('online_degree', 'indian_colleges', 'study_abroad'),
  }
}

/** As `listOf`, but a missing list stays undefined, so that queries omit it. */
const present = <Item>(list: readonly Item[] | Missing) => (list ? listOf(list) : undefined)

/** Returns the stream of the user's primary interest in an area. */
export const primaryStream = (user: UserDetailsRecord | Missing, area: InterestArea) =>
  listOf(user?.user_interests?.[area]).find(({is_primary}) => is_primary === 1)?.stream_id

/**
 * Flattens the user's record into single values, with lists as comma-separated texts. Works
 * without a user, too: the values are then undefined and the `fetchShow…` flags false.
 */
export function userDataConstants(user: UserDetailsRecord | Missing) {
  // Destructuring null or undefined would throw, hence the empty object.
  const {education_level: level, user_interests: interests, user_preferences: preferences} = user ?? {}
  // The server may send ids as text.
  const prefers = (id: number) =>
    present(preferences)?.some(preference => Number(preference.id) === id) ?? false

  // `aspiringStream` is the `id` of the first school interest, whereas `schoolPrimaryStream` is
  // the `stream_id` of the one marked as primary. Preferences with the ids 1 and '3' give '1,3' as
  // `userPreferences` and switch on the flags for degrees and for studies abroad.
  return {
    targetYear: user?.target_year,
    currentLevel: level?.id,
    oldLevelId: level?.old_level_id,
    preferredLevel: present(level?.preferred_education_levels)?.join(),
    completionYear: user?.current_education_passing_year,
    aspiringStream: present(interests?.school)?.[0]?.id,
    userPreferences: present(preferences)
      ?.map(({id}) => id)
      .join(),
    indianPrimaryStream: primaryStream(user, 'indian_colleges'),
    abroadPrimaryStream: primaryStream(user, 'study_abroad'),
    onlineDegreePrimaryStream: primaryStream(user, 'online_degree'),
    certificationPrimaryStream: primaryStream(user, 'certification'),
    schoolPrimaryStream: primaryStream(user, 'school'),
    competitionPrimaryStream: primaryStream(user, 'competition'),
    fetchShowIndianStatus: prefers(USER_PREFERANCE.RECOMMENDED_INDIAN_COLLEGE),
    fetchShowAbroadStatus: prefers(USER_PREFERANCE.RECOMMENDED_STUDY_ABROAD),
    fetchShowDegreeStatus: prefers(USER_PREFERANCE.PROFESSIONAL_DEGREE),
    fetchShowCertificationStatus: prefers(USER_PREFERANCE.CERTIFICATION),
    fetchShowCompititionStatus: prefers(USER_PREFERANCE.COMPITATION),
    fetchShowSchoolStatus: prefers(USER_PREFERANCE.POPULAR_SCHOOL),
    fetchShowAdmissionStatus: prefers(USER_PREFERANCE.ADMISSION_COUNSELING),
  }
}

/* ---- Queries ---- */

/** Returns the user's parameters for the listings of books and articles and for the dashboard. */
export function mapUserDetailAndShortlistParams(
  user: UserDetailsRecord | Missing,
  shortlist: ShortlistIds | Missing,
) {
  // Spreading null or undefined adds nothing, so a missing record leaves out its keys altogether.
  // The two halves share no key, so their order doesn't matter.
  return {...(user && userQuery(user)), ...(shortlist && shortlistQuery(shortlist))}
}

/**
 * In contrast to `userDataConstants`, the lists stay arrays here, and an area's streams are those
 * of all its interests, not just the primary one.
 */
function userQuery({id, education_level, user_interests, user_preferences}: UserDetailsRecord) {
  // The empty array makes `flatMap` drop interests without a stream: the `stream_id` values 4,
  // null and 9 give [4, 9]. If the area has no list at all, the result is undefined.
  const streams = (area: InterestArea) =>
    present(user_interests?.[area])?.flatMap(({stream_id}) => stream_id ?? [])
  return {
    user_id: id,
    u_indian_stream: streams('indian_colleges'),
    u_abroad_stream: streams('study_abroad'),
    u_certification_stream: streams('certification'),
    u_school_stream: streams('school'),
    u_competition_stream: streams('competition'),
    u_online_degree_stream: streams('online_degree'),
    u_current_education_level: education_level?.id,
    u_user_preference: present(user_preferences)?.map(preference => preference.id),
    u_preferred_education_level: present(education_level?.preferred_education_levels),
  }
}

/**
 * Renames some of the texts of `shortlistConstants` to the parameters of the query. What is called
 * excluded there is sent as shortlisted here.
 */
function shortlistQuery(shortlist: ShortlistIds) {
  const lists = shortlistConstants(shortlist)
  // Degrees, exams and specializations come from merged lists and are texts even if nothing is
  // saved. The others are undefined if their list is missing.
  return {
    shortlisted_degrees: lists.shortlistedDegreeList,
    shortlisted_indian_colleges: lists.excludedIndianCollegesList,
    shortlisted_abroad_colleges: lists.excludedAbroadCollegesList,
    shortlisted_exams: lists.excludedExamList,
    shortlisted_specializations: lists.excludedSpecializationsList,
    shortlisted_coachings: lists.excludedCoachingList,
    shortlisted_country: lists.shortlistedCountryList,
  }
}

/** For the dashboard's block of colleges that are admitting. Domains and levels are the main site's ids. */
export const fetchRightHandBlockParams = (
  level: number | Missing,
  uid: Id | Missing,
  domain: number | Missing,
) => ({
  uid,
  inventory_type: 'right_block',
  entity_type: 'right_block_dashoboard',
  utm_source: 'Right Block Dashboard',
  utm_medium: 'Right Hand Block',
  action_location: 'RHB_',
  adm_domain_id: domain,
  adm_level: admissionLevel(level, domain),
  entity_id: 1,
  dashboard: true,
})
/**
 * The domain decides first: if it is missing or at least 13, the result is 23 whatever the level.
 * With domain 5, level 12 gives 1 and level 13 gives 2.
 */
function admissionLevel(level: number | Missing, domain: number | Missing) {
  // The check for null is needed, since comparing a missing domain with 13 gives false and would
  // lead on to the level.
  if (domain == null || domain >= 13) return 23
  // A missing level counts as a low one and gives 1.
  return level != null && level > 12 ? 2 : 1
}

/**
 * `stream` is the Indian primary stream or, if that is missing or 0, the abroad one: undefined and
 * 7 give 7. Both are also sent under their own names.
 */
export const fetchNewsListingParams = (
  user_id: Id | Missing,
  current_level: number | Missing,
  news_type: Id | Missing,
  indian_primary: number | Missing,
  abroad_primary: number | Missing,
  user_preference: string | Missing,
  prefered_level?: string | null,
) => ({
  user_id,
  current_level,
  news_type,
  origin: 'dashboard',
  itemsOnPage: 10,
  user_preference,
  indian_primary,
  stream: indian_primary || abroad_primary,
  prefered_level,
  abroad_primary,
  limit: 18,
})

interface ExamTab {
  /**
   * Spread after the common parameters, so it may replace `origin`, `exclude_id` or `sort_by`, but
   * before `limit`, which stays 18. A tab index outside the list adds nothing.
   */
  request_data?: Record<string, unknown>
}
/** The chosen tab adds parameters of its own. */
export const getExamListingParams = (
  user_id: number | undefined,
  exclude_id: string | undefined,
  tabs: ExamTab[] | Missing,
  tab = 0,
  sortOptions?: {id: Id}[] | null,
  sort = 0,
) => ({
  user_id,
  origin: 'dashboard',
  exclude_id,
  sort_by: sortOptions?.[sort]?.id,
  ...tabs?.[tab]?.request_data,
  limit: 18,
})
