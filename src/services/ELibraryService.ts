import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {API_HEADER_ASYNC} from '#/core/headers'
import {BASE_URL_EBOOKS} from '#/core/serviceUrls'
import type {FilterGroup, ListingRequest} from './ListingServices'
import {paramsSerializer} from './paramsSerializer'

export interface Book {
  id: number
  title: string
  image_url?: string
  pdf_url?: string
  /** The book's page on the web site, which is what gets shared; `url` where it is missing. */
  ebook_url?: string
  url?: string
  /** The user already has the book. Its detail says so in `user_download_ebook`. */
  is_downloaded?: boolean
  user_download_ebook?: boolean
  total_downloads?: number
  subscription_type?: string
  description?: string
  toc?: string[]
  entity_id_name?: string
  domain_name?: string
}
export interface BookShelf {
  key: number | string
  value: string
  data: Book[]
}
export interface BookPage {
  results: Book[]
  pagination: {count?: number; next?: number | string | null; current_page: number}
}
export interface BookReviews {
  helpful_count?: number
  review_flag?: {flag_name: string; count: number}[]
  reviews?: {
    results?: BookReview[]
    next_page?: number | null
    current: number
    total_rows?: number
  }
}
export interface BookReview {
  suggestion?: string | null
  created?: string
  user?: {name?: string; profile_image?: string}
}
export interface CategoryKeyword {
  id: number
  keyword: string
}
export interface NewBookReview {
  ebook_id: number
  user_id: number | null
  vote: 0 | 1
  suggestion: string | null
  tell_us: string[]
}
export interface BookQuery {
  ebook_id: number
  user_id?: number
  page?: number
}

const ebooks = backend(BASE_URL_EBOOKS)
const serialized = {paramsSerializer}

export const ELibraryService = {
  getEBookLandingRepo: (query: ListingRequest) =>
    ebooks.get<{data: BookShelf[]}>(APP_URLS.EBOOK_LANDING, query, serialized),
  getEBookListingRepo: (query: ListingRequest) =>
    ebooks.get<{data: BookPage}>(APP_URLS.EBOOK_LISTING, query, serialized),
  getEBookFilterRepo: (query: ListingRequest) =>
    ebooks.get<{data: FilterGroup[]}>(APP_URLS.EBOOK_FILTER, query, serialized),
  getEBookDetailRepo: (query: BookQuery) =>
    ebooks.get<{data: Book}>(APP_URLS.EBOOK_DETAIL, query, serialized),
  getEbookReviewRepo: (query: BookQuery) =>
    ebooks.get<{data: BookReviews}>(APP_URLS.EBOOK_REVIEW, query, serialized),
  postEbookReviewRepo: ({body}: {body: NewBookReview}) =>
    ebooks.post<{data?: object}>(APP_URLS.EBOOK_REVIEW, body),
  getEbookRelevantRepo: (query: BookQuery) =>
    ebooks.get<{data: Book[]}>(APP_URLS.EBOOK_RELEVANT_LIST, query, serialized),
  getEbookTrandingRepo: (query: BookQuery) =>
    ebooks.get<{data: Book[]}>(APP_URLS.EBOOK_TRENDING_LIST, query, {
      ...serialized,
      headers: API_HEADER_ASYNC,
    }),
  getEbookCategoryRepo: (query: BookQuery) =>
    ebooks.get<{data: CategoryKeyword[]}>(APP_URLS.EBOOK_CATEGORIES, query, serialized),
  /** Has the book mailed to the user, which also puts it among their reads. */
  getEbookDownloadMailer: (query: BookQuery) =>
    ebooks.get<{data?: object}>(APP_URLS.EBOOK_DOWNLOAD_MAILER, query, serialized),
}
