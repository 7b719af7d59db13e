import {backend, bodyOf, emptyOnError} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {
  BASE_URL_BACKEND_SERVICE,
  BASE_URL_EBOOKS,
  BASE_URL_LISTING,
  BASE_URL_USER_DASHBOARD,
} from '#/core/serviceUrls'
import type {fetchNewsListingParams, PrimaryStreams, ShortlistIds} from '#/core/userParams'
import type {Article} from './ArticleService'
import {DashboardCommonService} from './DashboardCommonService'
import type {Reply} from './EditProfileService'
import type {Exam} from './Exam'
import type {College, ListingRequest, Pagination} from './ListingServices'
import {paramsSerializer} from './paramsSerializer'

/* ---- The dashboard's blocks ---- */

export interface DashboardIntro {
  heading: string
  description: string
}
export interface QuickLinksRecord {
  quick_links?: {url: string; icon: string; link_text: string}[]
  banners?: {banner_url: string; image: string}[]
}

export interface DashboardListing<Row> {
  listing?: Row[] | null
  /** The query of the whole listing. */
  view_all_params?: ListingRequest
  pagination?: Partial<Pagination>
}
export interface DashboardCollege extends College {
  /** The college's page. */
  url?: string
  /** The yearly fee of its best-known course, in rupees. */
  flagship_fee?: number | string
}
interface CollegeBlock {
  result?: boolean
  data: DashboardListing<DashboardCollege>
}
export interface DashboardArticle
  extends Pick<Article, 'id' | 'title' | 'image_url' | 'author_name' | 'updated'> {
  article_url?: string
  sub_category?: {keyword_name?: string}[] | null
}
export interface DashboardNews {
  id?: number
  title: string
  url: string
  page_description?: string | null
  /** A full address, or a path on the media host. */
  image_path?: string
  live_blog?: 0 | 1 | '0' | '1' | boolean
  updated?: string
  /** Day, month and year: "05-03-2024". */
  date?: string
}
export interface DashboardBookCategory {
  key: number | string
  value: string
  description?: string
  new_count?: number
  total_count?: number
}

/** Here and in the queries below, lists are comma-separated ids. */
export interface QuickLinksQuery {
  user_id?: number
  level_id?: number
  indian_primary?: number
  abroad_primary?: number
  aspiring_stream?: number
  target_year?: number
  year_of_completion?: number
  degree_id?: string
  preferred_level?: string
  country?: string
}
/** Requests a block of exams. Each of its tabs adds parameters. */
export interface ExamsQuery {
  user_id?: number
  exclude_id?: string
  sort_by?: ListingRequest['sort_by']
  origin?: string
  limit?: number
  page?: number
}
/** Requests a block of colleges. */
export interface CollegesQuery extends ExamsQuery {
  stream?: number | '' | null
  prefered_level?: string
  exam?: string
  degree?: string
  city?: string
  state?: string
  country?: string
  ownership?: number
  fee?: number | string
  fee_upto?: 0
}
type NewsQuery = Partial<ReturnType<typeof fetchNewsListingParams>>
/** The student's studies, preferences and shortlist, which the tabs of the blocks depend on. */
export interface DiscoverFiltersQuery {
  user_id?: number
  stream?: number
  indian_stream?: number
  abroad_stream?: number
  school_stream?: string
  online_stream?: string
  indian_primary?: number | null
  abroad_primary?: number
  current_level?: number
  prefered_level?: string
  origin?: 'filters'
  user_preference?: string
  exams?: string
  indian_exam?: string
  shortlisted_degrees?: string
  indian_degree?: string
  indian_branch?: string
  specializations?: string
  city?: string
  state?: string
  mode?: number | string
  fee?: number | string
  country?: string
  indian_college?: string
  abroad_college?: string
  shortlisted_abroad_colleges?: string
  article?: string
  coachings?: string
}

export interface QuestionCardQuery {
  user_id?: number
  current_level?: number
  preferred_level?: string
  section?: 'indian_college' | 'abroad_college'
  indian_stream?: number
  abroad_stream?: number
  exam?: string
  fee?: number | string
  mode?: number | string
  degree?: string
  city?: string
  state?: string
  country?: string
}
/** An option for a place also has that place's ids, which are posted with the answer. */
export interface QuestionCardOption extends ShortlistedPlace {
  id: number | string
  value: string
}
/** A card without options isn't shown. */
export interface QuestionCard {
  label?: string
  title?: string
  options?: QuestionCardOption[]
}
export interface QuestionCardBody {
  user_id?: number
  section: 'indian_college' | 'abroad_college'
  card_name?: string
  current_level?: number
  interest_type: '5' | '3'
  stream?: number
  value: string
  selected_locations?: QuestionCardOption[]
}

export interface FeedbackReason {
  id: number
  name: string
}
export interface DiscoverFeedbackBody {
  user_id?: number
  block_id: number
  feedback: 0 | 1
  reason_id?: number
  other_text?: string
}

/** A tab of a block. Its caption is the title, or the label if there is none. */
interface DiscoverTab {
  title?: string
  label?: string
}
interface TabWithChoices extends DiscoverTab {
  id: number
  dropdown?: {id: number; label: string}[]
}
export interface DiscoverFilters {
  indian_college?: TabWithChoices[]
  exam?: (TabWithChoices & {request_data?: ListingRequest})[]
  article?: (DiscoverTab & {id: number})[]
  news?: (DiscoverTab & {value: string})[]
}

/* ---- The shortlist ---- */

export interface ShortlistedPlace {
  city_id?: number
  state_id?: number
  country_id?: number
}
/** Everything that the user has saved, and their preferences for each stream. A missing list means an empty one. */
export interface ShortlistRecord extends ShortlistIds {
  all_colleges?: number[]
  all_exams?: number[]
  /** The keys contain a stream's id. */
  location?: Partial<Record<'indian_location' | 'abroad_location', Record<string, ShortlistedPlace[]>>>
  fees?: Partial<Record<'indian_fees' | 'abroad_fees', Record<string, number | string>>>
  /** The keys are "stream_" and a stream's id. */
  mode?: Partial<Record<'indian_mode' | 'abroad_mode', Record<string, number | string>>>
}

export interface EntityShortlistRequest {
  user_id: number | string
  entity_type: 'indian_college' | 'abroad_college' | 'exam' | 'article' | 'webinar'
  /** One id, or several, comma-separated. */
  entity_id: string
  /** "1" adds, "0" removes. */
  status: '1' | '0'
}

/* ---- The requests ---- */

const dashboard = backend(BASE_URL_USER_DASHBOARD)
const listing = backend(BASE_URL_LISTING)
const ebooks = backend(BASE_URL_EBOOKS)
const publicApi = backend(BASE_URL_BACKEND_SERVICE)

/**
 * The requests of the dashboard's blocks. No member ever rejects, so that a failure doesn't affect the other blocks: it
 * resolves to an empty record instead (see `failed`).
 */
export const DiscoverCommonService = {
  getIntroDataRepo: (query: {user_id?: number}) =>
    bodyOf(dashboard.get<{data: DashboardIntro}>(APP_URLS.DASHBOARD_INTRO_SCREEN, query)),
  getQuickLinksRepo: (query: QuickLinksQuery) =>
    bodyOf(publicApi.get<{data: QuickLinksRecord}>(APP_URLS.DASHBOARD_BANNER_AND_QUICKLINKS, query)),
  getDiscoverStreamRepo: (query: {user_id?: number}) =>
    bodyOf(dashboard.get<Reply<{primary_ids?: PrimaryStreams}>>(APP_URLS.DASHBOARD_STREAMS, query)),

  getIndianCollegesRepo: (query: CollegesQuery) =>
    bodyOf(listing.get<CollegeBlock>(APP_URLS.GET_LISTING_INDIAN_COLLEGE_BLOCK, query)),
  getAbroadListingRepo: (query: CollegesQuery) =>
    bodyOf(listing.get<CollegeBlock>(APP_URLS.GET_LISTING_ABROAD_COLLEGE_BLOCK, query)),
  getExamListingLinksRepo: (query: ExamsQuery) =>
    bodyOf(listing.get<{data: DashboardListing<Exam> | Exam[]}>(APP_URLS.EXAM_LISTING, query)),
  getExamCategoriesLinksRepo: (query: {user_id?: number}) =>
    bodyOf(dashboard.get<{data?: unknown}>(APP_URLS.DASHBOARD_EXAM_CATEGORY, query)),
  getArticleListingRepo: (query: ListingRequest) =>
    bodyOf(
      listing.get<{data: {results?: DashboardArticle[]}}>(APP_URLS.GET_ARTICLE_LIST, query, {
        paramsSerializer,
      }),
    ),
  getNewsListingRepo: (query: NewsQuery) =>
    bodyOf(dashboard.get<{data: {results?: DashboardNews[]}}>(APP_URLS.DASHBOARD_NEWS_LISTING_DATA, query)),
  getEbooksDataRepo: (query: ListingRequest) =>
    bodyOf(
      ebooks.get<{data: DashboardBookCategory[]}>(APP_URLS.DASHBOARD_ELIBRARY, query, {paramsSerializer}),
    ),

  getQuestionCardRepo: (query: QuestionCardQuery) =>
    bodyOf(dashboard.get<{data: QuestionCard}>(APP_URLS.DASHBOARD_QUESTION_CARD_GET, query)),
  postQuestionCardRepo: (answer: QuestionCardBody) =>
    emptyOnError(dashboard.post<object>(APP_URLS.DASHBOARD_QUESTION_CARD_POST, answer)),
  getFeedbackReasonsRepo: (query: {user_id?: number; block_id: number}) =>
    bodyOf(dashboard.get<{data: FeedbackReason[]}>(APP_URLS.GET_FEEDBACK_REASONS, query)),
  postDiscoverFeedbackRepo: (feedback: DiscoverFeedbackBody) =>
    bodyOf(dashboard.post<{result: boolean}>(APP_URLS.POST_DISCOVER_FEEDBACK, feedback)),

  postShortlistedRepo: (entity: EntityShortlistRequest) =>
    emptyOnError(dashboard.post<{data: {entity_id: string}}>(APP_URLS.POST_SHORTLIST_ENTITIES, entity)),
}

/** The requests for the records in store/dashboardCommon.ts. They do reject, since the store needs the error. */
export const DiscoverRecords = {
  getShortlistedRepo: DashboardCommonService.getShortListEntitiesRepo,
  getDiscoverFiltersRepo: (query: DiscoverFiltersQuery) =>
    dashboard.get<{data?: DiscoverFilters}>(APP_URLS.DASHBOARD_FILTERS, query),
}
