import {wholeRecords} from '#/core/records'
import {convertToPascalCase} from '#/core/text'
import type {News, NewsHomeRecord, NewsListingRecord} from '#/services/NewsRequests'
import {THEME_COLORS} from '#/ui/theme'

export interface NewsHomeSection {
  slug: string
  name: string
  news: News[]
  view: 'base' | 'slider' | 'double'
  /** The colour at the top, which fades into white. */
  tint?: string
}
type Plan = Omit<NewsHomeSection, 'name' | 'news'> & {
  /** The field of the home page's answer. Missing for the news on exams, which have a request of their own. */
  key?: keyof NewsHomeRecord['home_page_listing']
}

const SECTIONS: Plan[] = [
  {slug: 'latest', key: 'latest', view: 'base'},
  {slug: 'featured-news', key: 'featured_news', view: 'slider', tint: THEME_COLORS.PURPLE_1},
  {slug: 'exam-news', view: 'double'},
  {slug: 'college-university', key: 'college_university', view: 'base'},
  {slug: 'school', key: 'school', view: 'slider', tint: THEME_COLORS.COLOR_ORANGE_9},
  {slug: 'policies', key: 'policies', view: 'double'},
  {slug: 'workplace', key: 'workplace', view: 'base'},
  {slug: 'opinion', key: 'opinion', view: 'slider', tint: THEME_COLORS.PURPLE_1},
  {slug: 'study-abroad', key: 'study_abroad', view: 'double'},
]

/** The maximum in a section. */
export const MAX_NEWS = 6

/** Returns the news of an answer that have a slug and a title. The others can't be opened or shown. */
export const newsIn = (news?: News[] | null) => wholeRecords(news, 'slug').filter(({title}) => title)

/** Returns the sections from top to bottom. The one on exams is left out if it has no news. */
export const sectionsOf = (
  home: NewsHomeRecord['home_page_listing'],
  exams?: Partial<NewsListingRecord> | null,
): NewsHomeSection[] =>
  SECTIONS.flatMap(({key, ...plan}) => {
    const news = key ? newsIn(home[key]?.news) : newsIn(exams?.news_listing).slice(0, MAX_NEWS)
    const name = key ? home[key]?.name : exams?.page_heading
    return key || news.length ? {...plan, news, name: name || convertToPascalCase(plan.slug)} : []
  })
