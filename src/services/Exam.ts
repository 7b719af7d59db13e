/*
 * Reads exam lists, their filters and brochures, and posts bookmarks, through three clients that
 * differ in base address. The list and its filters take the same `ListingRequest`, so one query
 * object can drive both calls. Replies wrap the payload in `data` inside the body, so a caller
 * reaches a listing through `.data.data`.
 */
import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_BACKEND_SERVICE, BASE_URL_LISTING, CAREER_QNA_BASE_URL} from '#/core/serviceUrls'
import type {EntityShortlistRequest} from './DiscoverCommonService'
import type {FilterMap, Listing, ListingRequest} from './ListingServices'
import {paramsSerializer} from './paramsSerializer'

export interface Exam {
  exam_id: number
  exam_name: string
  short_name?: string
  logo?: string
  url?: string
  shortlisted?: boolean
  event_type?: string
  event_start_date?: string
  event_end_date?: string
  /**
   * Can be null as well as missing. A destructuring default covers only the missing case, so null
   * needs its own check.
   */
  mode?: {mode_type?: string; mode_value?: string}[] | null
  examination_type?: {name?: string}[]
  frequency?: string
  conducting_body?: string
  college_count?: number
  seat?: number
}
export interface ExamListing extends Listing<Exam> {
  h1?: string
}

const listing = backend(BASE_URL_LISTING)
const dashboard = backend(CAREER_QNA_BASE_URL)
const publicApi = backend(BASE_URL_BACKEND_SERVICE)

/**
 * Shares its name with the interface above: a type position gets the row, an expression gets these
 * requests.
 */
export const Exam = {
  getExamListing: (query: ListingRequest) =>
    listing.get<{data: ExamListing}>(APP_URLS.EXAM_LISTING, query, {paramsSerializer}),
  getExamFilter: (query: ListingRequest) =>
    listing.get<{data: FilterMap}>(APP_URLS.EXAM_FILTER, query, {paramsSerializer}),
  /** No screen uses this: `useSaved` posts the bookmarks. */
  postShortlistExam: (entity: EntityShortlistRequest) =>
    dashboard.post<{data: {entity_id: number | string}}>(APP_URLS.SHORTLIST_EXAM, entity),
  getExamDownloadBrochure: (query: {exam_id: number; user_id?: number; guide_type: 'exam'}) =>
    publicApi.get<object>(APP_URLS.GET_EXAM_BROCHURE_DOWNLOAD, query, {paramsSerializer}),
}
