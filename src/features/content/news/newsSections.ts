import {wholeRecords} from '#/core/records'
import {convertToPascalCase} from '#/core/text'
import type {News, NewsHomeRecord, NewsListingRecord} from '#/services/NewsRequests'

export interface NewsHomeSection {
  slug: string
  name: string
  news: News[]
  view: 'base' | 'slider' | 'double'
  /** At its top. It fades into white. */
  tint?: string
}
type Plan = Omit<NewsHomeSection, 'name' | 'news'> & {
  /** Where the home page's answer has it. The news on exams come by themselves. */
  key?: keyof NewsHomeRecord['home_page_listing']
}

const LILAC = '#F2F2F8'
const SECTIONS: Plan[] = [
  {slug: 'latest', key: 'latest', view: 'base'},
  {slug: 'featured-news', key: 'featured_news', view: 'slider', tint: LILAC},
  {slug: 'exam-news', view: 'double'},
  {slug: 'college-university', key: 'college_university', view: 'base'},
  {slug: 'school', key: 'school', view: 'slider', tint: '#FDF1EC'},
  {slug: 'policies', key: 'policies', view: 'double'},
  {slug: 'workplace', key: 'workplace', view: 'base'},
  {slug: 'opinion', key: 'opinion', view: 'slider', tint: LILAC},
  {slug: 'study-abroad', key: 'study_abroad', view: 'double'},
]

/** More can't be seen at one glance. */
export const MOST = 6

/** A report is known by its slug, and without a title nobody would open it. */
export const reportsOf = (news?: News[] | null) => wholeRecords(news, 'slug').filter(({title}) => title)

/** The page from top to bottom. Without news on exams, it does without that section. */
export const sectionsOf = (
  home: NewsHomeRecord['home_page_listing'],
  exams?: Partial<NewsListingRecord> | null,
): NewsHomeSection[] =>
  SECTIONS.flatMap(({key, ...plan}) => {
    const news = key ? reportsOf(home[key]?.news) : reportsOf(exams?.news_listing).slice(0, MOST)
    const name = key ? home[key]?.name : exams?.page_heading
    return key || news.length ? {...plan, news, name: name || convertToPascalCase(plan.slug)} : []
  })
