import type {SearchReport, SearchRow} from '../../src/services/BaseCommonService'
import {articleAddress, articles} from '../data/articles'
import {books} from '../data/books'
import {colleges, SORTS} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {exams} from '../data/exams'
import {news} from '../data/news'
import {type Query, service} from '../service'

interface Entry extends SearchRow {
  /** Further searchable text, such as the city. */
  also?: string
}

const MAIN = '/www.quillora.com'
const byFame = colleges.toSorted((a, b) => (a.row.places[SORTS.fame] ?? 0) - (b.row.places[SORTS.fame] ?? 0))

/** All searchable pages, the most important first. */
const entries: Entry[] = [
  ...exams.map(({row}) => ({title: row.exam_name, type: 'Exam', url: row.url, also: row.short_name})),
  ...byFame.map(({row}) => ({
    title: row.displayName,
    type: 'College',
    url: `${MAIN}/${row.overview_url}`,
    also: `${row.city} ${row.state}`,
  })),
  ...collegesAbroad.map(({row}) => ({
    title: row.displayName,
    type: 'Study abroad',
    url: `/studyabroad.quillora.com/${row.overview_url}`,
    also: `${row.city} ${row.state}`,
  })),
  ...articles.map(article => ({title: article.title, type: 'Article', url: articleAddress(article)})),
  ...books.map(({row}) => ({title: row.title, type: 'Book', url: `${MAIN}/ebooks/${row.id}`})),
  ...news.map(({title, slug}) => ({title, type: 'News', url: `/news.quillora.com/${slug}`})),
]
const index = entries.map(entry => ({
  entry,
  title: ` ${entry.title.toLowerCase()}`,
  text: ` ${entry.title} ${entry.also ?? ''}`.toLowerCase(),
}))

const MAX_RESULTS = 12

/** Finds entries that match the start of every word. Titles that start with the whole text come first. */
export function find(text: string, types?: string[]): SearchRow[] {
  const wanted = text.toLowerCase().trim()
  const words = wanted.split(/\s+/).map(word => ` ${word}`)
  if (!wanted) return []
  const placeOf = (title: string) => (title.startsWith(` ${wanted}`) ? 0 : title.includes(wanted) ? 1 : 2)
  return index
    .filter(
      ({text, entry}) =>
        words.every(word => text.includes(word)) && (types?.includes(`${entry.type}`) ?? true),
    )
    .sort((a, b) => placeOf(a.title) - placeOf(b.title))
    .slice(0, MAX_RESULTS)
    .map(({entry: {also: _, ...row}}, place) => ({...row, ranking: place + 1}))
}

/** Popular searches by domain. */
const POPULAR: Record<string, SearchRow[]> = {
  'Indian colleges': [
    {title: 'Colleges in India', type: 'Listing', url: `${MAIN}/colleges`},
    ...entries.filter(({type}) => type === 'Exam').slice(0, 3),
    ...entries.filter(({type}) => type === 'College').slice(0, 3),
    {title: 'Latest news', type: 'News', url: `${MAIN}/news`},
  ],
  'Study abroad': [
    {title: 'Universities abroad', type: 'Listing', url: `${MAIN}/study-abroad`},
    ...entries.filter(({type}) => type === 'Study abroad').slice(0, 5),
  ],
}

/** The search service. */
export const searchService = service('search', app => {
  app.get<{Querystring: Query}>('/api/1/popular-searches', async ({query}) => {
    const rows = POPULAR[query.domain ?? ''] ?? POPULAR['Indian colleges'] ?? []
    return {results: rows.map((row, place) => ({...row, ranking: place + 1}))}
  })

  app.get<{Querystring: Query}>('/api/1/search', async ({query: {q = ''}}) => ({
    results: [...find(q), {title: q, class: 'add-question', url: `${MAIN}/questions/ask`}],
  }))

  app.post<{Body: SearchReport}>('/api/1/search-report', async ({body}, reply) =>
    reply.code(201).send({uid: body.uid}),
  )
})
