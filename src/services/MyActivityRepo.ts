/*
 * Fetches a student's saved items with a single GET that returns all the lists in one record. The
 * row types borrow some fields from the listing types through `Pick`, so a type change there
 * carries over to here. The imports of those types vanish at runtime.
 */
import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_USER_DASHBOARD} from '#/core/serviceUrls'
import type {Article} from './ArticleService'
import type {Book} from './ELibraryService'
import type {Exam} from './Exam'
import type {College} from './ListingServices'

/** A saved college. Some fields have other names than in the listings. */
export interface SavedCollegeRow extends Pick<College, 'rating' | 'rank_qlr' | 'course_count' | 'exams'> {
  id: number
  name?: string
  /** "City,State". */
  location?: string
  /**
   * A list here, while `college_image` in `College` may also be a single string.
   */
  images?: string[]
  degrees_count?: number
  year_of_establishment?: number | string
  /** A full address, or a path on the product's site. */
  url?: string
  ownership?: string
}
export interface SavedExamRow
  extends Pick<Exam, 'exam_id' | 'exam_name' | 'short_name' | 'url' | 'logo' | 'examination_type'> {
  exam_logo?: string
  start_date?: string
  end_date?: string
  /**
   * Plain text here but a list of objects in `Exam`, so it can't be among the picked fields: the
   * two types would conflict.
   */
  mode?: string
  freq_of_conduct?: string
  exam_conducting_body?: string
}
export interface SavedArticleRow extends Partial<Pick<Article, 'main_category' | 'is_premium'>> {
  id: number
  title: string
  image?: string
  url?: string
  author_name?: string
  updated?: string
}
/** Everything that a student has saved, and their books. */
export interface MyActivityRecord {
  shortlisted_indian_colleges?: SavedCollegeRow[] | null
  shortlisted_abroad_colleges?: SavedCollegeRow[] | null
  shortlisted_exams?: SavedExamRow[] | null
  shortlisted_ebook?: Book[] | null
  shortlisted_articles?: SavedArticleRow[] | null
}

const dashboard = backend(BASE_URL_USER_DASHBOARD)

export const MyActivityRepo = {
  // The body's `data` may be missing, and each list in it may be missing or null, so both levels
  // need a fallback before looping.
  getMyActivityData: (query: {user_id?: number; indian_stream: 1}) =>
    dashboard.get<{data?: MyActivityRecord}>(APP_URLS.MY_ACTIVITY, query),
}
