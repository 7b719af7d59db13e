import type {News, NewsMenuEntry} from '#/services/NewsRequests'
import {inTwoLines} from '#/ui/DashboardHorizontalScroll'
import {sectionsOf} from './newsSections'
import {slugIn, subCategoriesOf} from './newsSlugs'

jest.mock('#/platform/BaseConfig', () => ({
  BaseConfig: {NEWS_BASE_URL: 'https://news.example', URL_DOMAIN_EXTENSION: '.net'},
}))

const report = (slug: string) => ({slug, title: slug, updated: ''}) as News
const nothing = null as never

test('every section has a fixed place, even if the server has no news for it', () => {
  const slugs = (...answer: Parameters<typeof sectionsOf>) => sectionsOf(...answer).map(({slug}) => slug)
  expect(slugs({})).toHaveLength(8)
  expect(slugs({latest: nothing, school: {name: nothing, news: [nothing]}}, null)).not.toContain('exam-news')
  const exams = {page_heading: 'Exams', news_listing: [...'abcdefgh'].map(report)}
  expect(slugs({}, exams).indexOf('exam-news')).toBe(2)
  expect(sectionsOf({}, exams)[2]?.news).toHaveLength(6)
})

test('a section’s chips come from the site’s menu', () => {
  const boards = {name: 'Boards', url: 'https://news.example.net/school/boards'}
  const menu = [
    {name: 'School', url: 'https://news.example.net/school', sub_menu: []},
    nothing,
    {name: 'Odd', url: 7, sub_menu: [boards]},
    {name: 'Schools', url: 'https://news.example.net/school', sub_menu: [nothing, boards]},
  ].filter(Boolean) as object[] as NewsMenuEntry[]
  expect(subCategoriesOf(menu, 'school')).toEqual([
    {name: 'All', url: 'school'},
    {name: 'Boards', url: 'school/boards'},
  ])
  expect(subCategoriesOf(menu, 'opinion')).toHaveLength(1)
  expect(slugIn('https://news.example.net/exams/entrance?utm_source=mail')).toBe('exams/entrance')
})

test('the second row continues the first', () => {
  // Columns of two: a over d, b over e, c alone.
  expect(inTwoLines([...'abcde'])).toEqual([...'adbec'])
  expect(inTwoLines(['a'])).toEqual(['a'])
})
