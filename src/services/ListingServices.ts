import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_LISTING} from '#/core/serviceUrls'
import {paramsSerializer} from './paramsSerializer'

/* ---- Queries and filters, shared by every listing ---- */

export type FilterId = number | string

/** The query of a listing and of its filters. It is sent in this order, without the fields that have no value. */
export interface ListingRequest {
  stream?: FilterId | FilterId[]
  sort_by?: FilterId | FilterId[]
  limit?: number
  /** Missing for the first page. */
  page?: number
  featured_by_params?: number
  user_id?: number
  /** The filter groups, and any parameters of a deep link to the listing. */
  [group: string]: FilterId | FilterId[] | boolean | null | undefined
}

export interface FilterItem {
  id: FilterId
  label: string
  value: string
  /** Set by the server for the filters of the request. */
  is_selected: boolean
  total_count?: number
  /** Only for the range of fees without an upper limit. */
  feeFlag?: 1
}
/** A filter group of a listing whose filters come as a list. `type` is its key in the query. */
export interface FilterGroup {
  type: string
  label: string
  data: FilterItem[]
}
/**
 * The filter groups of a listing whose filters come as a record. The app divides `fee` into ranges; the other lists are
 * the groups.
 */
export interface FilterMap {
  fee?: {min: number; max: number}
  request_fee?: FilterId
  [group: string]: FilterItem[] | {min: number; max: number} | FilterId | undefined
}

export interface Pagination {
  current_page: number
  next_page?: number | null
}
export interface Listing<Row> {
  listing: Row[]
  pagination: Pagination
  total_records: number
}

/* ---- Colleges ---- */

export interface College {
  college_id: number
  displayName?: string | null
  city?: string
  state?: string
  college_image?: string[] | string
  /** A full address, or a path on the product's site. */
  overview_url?: string
  rating?: string
  nirf_ranking?: number | string
  rank_qlr?: number | string
  the_ranking?: number | string
  qs_ranking?: number | string
  ownership?: string
  establishment_year?: number | string
  exams?: {exam_short_name?: string; exam_name: string; exam_slug: string}[] | null
  degree_count?: number | null
  course_count?: number | null
}
export interface CollegeListing extends Listing<College> {
  featured_colleges?: College[] | null
  inline_filters?: Record<string, FilterItem[]> | null
  /** 0 if the listing can't be sorted by this ranking. */
  nirfRattingflag?: number | string
  qlrRattingflag?: number | string
}

/* ---- The requests ---- */

const listing = backend(BASE_URL_LISTING)

const colleges = (path: string) => (request: ListingRequest) =>
  listing.get<{data: CollegeListing}>(path, request, {paramsSerializer})
const filters = (path: string) => (request: ListingRequest) =>
  listing.get<{data: FilterMap}>(path, request, {paramsSerializer})

export const ListingIndianCollege = {
  getListingDataRepo: colleges(APP_URLS.GET_LISTING_INDIAN_COLLEGE),
  getFilterDataRepo: filters(APP_URLS.GET_FILTER_DATA_INDIAN_COLLEGE),
}

export const ListingStudyAbroad = {
  getListingDataRepo: colleges(APP_URLS.GET_LISTING_STUDY_ABROAD),
  getFilterDataRepo: filters(APP_URLS.GET_FILTER_DATA_STUDY_ABROAD),
}
