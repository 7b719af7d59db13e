/*
 * Reads the news menu, the home page and the paged lists of articles through one shared client. A
 * category's slug goes into the listing query, and the reply's pagination tells which page to ask
 * for next.
 */
import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {NEWS_BASE_URL} from '#/core/serviceUrls'
import type {Pagination} from './ListingServices'

export interface News {
  title: string
  /** The article's path on the news site. */
  slug: string
  image?: string
  updated: string
  live_blog?: boolean
  sub_heading?: string
  category_relation_name?: string
}
export interface NewsListingRecord {
  page_heading: string
  news_listing: News[]
  pagination: Pagination
}

interface NewsMenuLink {
  name: string
  url: string
}
/**
 * Menus are two levels deep: the links in `sub_menu` have no submenu of their own.
 */
export interface NewsMenuEntry extends NewsMenuLink {
  sub_menu?: NewsMenuLink[]
}
/** A category within a section. "All" is the whole section. */
export interface NewsSubCategoryChip {
  name: string
  /** The slug for requesting its news, such as "school" or "school/boards". */
  url: string
  selected?: boolean
}
export interface NewsHeaderFooter {
  header_footer: {menu: NewsMenuEntry[]}
}

type NewsHomeKey =
  | 'latest'
  | 'featured_news'
  | 'college_university'
  | 'school'
  | 'policies'
  | 'workplace'
  | 'opinion'
  | 'study_abroad'
export interface NewsHomeRecord {
  /**
   * Any section can be absent, so read it as `home_page_listing.school?.news`. A new section needs
   * its key in `NewsHomeKey` first.
   */
  home_page_listing: Partial<Record<NewsHomeKey, {name: string; news: News[]}>>
}

const news = backend(NEWS_BASE_URL)

export const NewsRequests = {
  // The query accepts any parameter name, so the compiler won't catch a misspelt one.
  getNewsHeader: (query?: Record<string, number | string>) =>
    news.get<{data: NewsHeaderFooter}>(APP_URLS.NEWS_HEADER, query),
  getNewsHome: (query?: Record<string, number | string>) =>
    news.get<{data: NewsHomeRecord}>(APP_URLS.NEWS_HOME, query),
}

export const ListingNews = {
  getNewsListingRepo: (query: {slug: string; Domain: 'news_domain'; page?: number}) =>
    news.get<{data: NewsListingRecord}>(APP_URLS.NEWS_LISTING, query),
}
