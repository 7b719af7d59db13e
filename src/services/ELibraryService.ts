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
  /** The book's page on the web site, for sharing. `url` is the fallback. */
  ebook_url?: string
  url?: string
  /** The user has already downloaded the book. Its detail page has `user_download_ebook` instead. */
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
const options = {paramsSerializer}

export const ELibraryService = {
  getEBookLandingRepo: (query: ListingRequest) =>
    ebooks.get<{data: BookShelf[]}>(APP_URLS.EBOOK_LANDING, query, options),
  getEBookListingRepo: (query: ListingRequest) =>
    ebooks.get<{data: BookPage}>(APP_URLS.EBOOK_LISTING, query, options),
  getEBookFilterRepo: (query: ListingRequest) =>
    ebooks.get<{data: FilterGroup[]}>(APP_URLS.EBOOK_FILTER, query, options),
  getEBookDetailRepo: (query: BookQuery) => ebooks.get<{data: Book}>(APP_URLS.EBOOK_DETAIL, query, options),
  getEbookReviewRepo: (query: BookQuery) =>
    ebooks.get<{data: BookReviews}>(APP_URLS.EBOOK_REVIEW, query, options),
  postEbookReviewRepo: ({body}: {body: NewBookReview}) =>
    ebooks.post<{data?: object}>(APP_URLS.EBOOK_REVIEW, body),
  getEbookRelevantRepo: (query: BookQuery) =>
    ebooks.get<{data: Book[]}>(APP_URLS.EBOOK_RELEVANT_LIST, query, options),
  getEbookTrandingRepo: (query: BookQuery) =>
    ebooks.get<{data: Book[]}>(APP_URLS.EBOOK_TRENDING_LIST, query, {
      ...options,
      headers: API_HEADER_ASYNC,
    }),
  getEbookCategoryRepo: (query: BookQuery) =>
    ebooks.get<{data: CategoryKeyword[]}>(APP_URLS.EBOOK_CATEGORIES, query, options),
  /** Sends the book to the user by e-mail. The server also adds it to their books. */
  getEbookDownloadMailer: (query: BookQuery) =>
    ebooks.get<{data?: object}>(APP_URLS.EBOOK_DOWNLOAD_MAILER, query, options),
}
