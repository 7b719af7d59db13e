import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_BACKEND_SERVICE, BASE_URL_LISTING} from '#/core/serviceUrls'
import type {CategoryKeyword} from './ELibraryService'
import type {FilterGroup, ListingRequest} from './ListingServices'
import {paramsSerializer} from './paramsSerializer'

export interface Article {
  /** The id in the shortlist. */
  id: number
  /** The id in the request for the article's text. */
  article_id: number | string
  title: string
  main_category?: {keyword_name: string}[]
  image_url?: string
  is_premium?: number
  author_name?: string
  updated?: string
  entity_type?: string
}
export interface ArticlePage {
  results: Article[]
  pagination: {count?: number; next?: number | string | null; current_page: number}
}
export interface ArticleDetail {
  article?: {
    id: number
    title: string
    author_name?: string
    updated?: string
    synopsis?: string
    article_image?: string
    caption?: string
    /** HTML. */
    story?: string
    entity_type?: string
  }
  related_categories?: CategoryKeyword[]
  faqs?: {question: string; answer?: string[]}[]
  related_articles?: Article[]
}

const listing = backend(BASE_URL_LISTING)
const publicApi = backend(BASE_URL_BACKEND_SERVICE)

export const ArticleService = {
  getArticleListRepo: (query: ListingRequest) =>
    listing.get<{data: ArticlePage}>(APP_URLS.GET_ARTICLE_LIST, query, {paramsSerializer}),
  getArticleFilterRepo: (query: ListingRequest) =>
    listing.get<{data: FilterGroup[]}>(APP_URLS.GET_ARTICLE_FILTER, query, {paramsSerializer}),
  getArticleDetailRepo: (query: {article_id: number | string; user_id?: number}) =>
    publicApi.get<{data: ArticleDetail}>(APP_URLS.GET_ARTICLE_DETAIL, query, {paramsSerializer}),
}
