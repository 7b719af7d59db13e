import type {News, NewsHeaderFooter, NewsHomeRecord, NewsListingRecord} from '../../src/services/NewsRequests'
import {slugOf} from '../data/exams'
import {badgeOf, headingOf, type NewsRecord, newsCategories, newsIn} from '../data/news'
import {page} from '../listings'
import {answer, type Query, service} from '../service'

const SITE = '/news.quillora.com'

const newsItem = (report: NewsRecord): News => ({
  title: report.title,
  slug: report.slug,
  image: report.image,
  updated: new Date(report.time).toISOString(),
  live_blog: report.isLive,
  sub_heading: report.summary,
  category_relation_name: badgeOf(report),
})

const menu = Object.entries(newsCategories).map(([slug, {title, topics}]) => ({
  name: title,
  url: `${SITE}/${slug}`,
  sub_menu: topics.map(topic => ({name: topic, url: `${SITE}/${slug}/${slugOf(topic)}`})),
}))

const ON_HOME = 10
const section = (slug: string) => ({
  name: headingOf(slug),
  news: newsIn(slug).slice(0, ON_HOME).map(newsItem),
})

/** The API of the news site. Its pages are in newsSite.ts. */
export const newsService = service('news', app => {
  app.get('/api/1/header-footer', async () => answer<NewsHeaderFooter>({header_footer: {menu}}))

  app.get('/api/1/news-homepage', async () =>
    answer<NewsHomeRecord>({
      home_page_listing: {
        latest: section('latest'),
        featured_news: section('featured-news'),
        college_university: section('college-university'),
        school: section('school'),
        policies: section('policies'),
        workplace: section('workplace'),
        opinion: section('opinion'),
        study_abroad: section('study-abroad'),
      },
    }),
  )

  app.get<{Querystring: Query}>('/api/1/news-listing', async ({query}) => {
    // The slug may be the complete URL of a page on the main web site.
    const slug = (query.slug ?? '').replace(/^.*\/news\//, '')
    const {listing, pagination} = page(newsIn(slug), {...query, limit: '10'})
    return answer<NewsListingRecord>({
      page_heading: headingOf(slug),
      news_listing: listing.map(newsItem),
      pagination,
    })
  })
})
