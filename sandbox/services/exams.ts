/*
 * Serves the list of exams and the options of its filter sheet. Both routes pass the query through
 * the same search over the groups of CHOICES, so rows and options follow the same filters. The
 * list then drops excluded exams, sorts the rest, cuts out a page and adds the number of colleges
 * and the student's shortlist marks.
 */
import type {FilterMap} from '../../src/services/ListingServices'
import {collegeChoices, colleges} from '../data/colleges'
import {type ExamRecord, examChoices, exams, nextDate} from '../data/exams'
import {degreeNames, studies} from '../data/studies'
import {filtersIn, search} from '../filters'
import {idsIn, page, sortItems} from '../listings'
import {answer, type Query, service} from '../service'
import {savedBy} from '../shortlist'

/** In the order of the filter sheet. */
const CHOICES = {
  stream: new Map(studies.map(({id, name}) => [id, name])),
  education_level: examChoices.education_level,
  examination_type: examChoices.examination_type,
  mode: examChoices.mode,
  exam_category: examChoices.exam_category,
  competition_type: examChoices.competition_type,
  linguistics: examChoices.linguistics,
  state: collegeChoices.state,
  degree: degreeNames,
  classes: examChoices.classes,
}

/** The app shows the modes whose `mode_type` is in the name of the chosen order. */
const SORTS = new Map([
  [1, 'Popularity'],
  [2, 'Exam Date'],
  [3, 'Application Date'],
])
/**
 * Order 1 has no entry, so its rows keep the order in which search returns them. Order 3 goes by
 * the end of the application period.
 */
const SORTED_BY: Record<string, string> = {2: 'Exam Date', 3: 'Application End Date'}

const takers = new Map<string, number>()
for (const {row} of colleges)
  for (const {exam_slug} of row.exams ?? []) takers.set(exam_slug, (takers.get(exam_slug) ?? 0) + 1)

const find = (query: Query) => search(exams, filtersIn(query, Object.keys(CHOICES)))

export const examListing = service('listing', app => {
  app.get<{Querystring: Query}>('/api/1/exams/listing', async request => {
    const {query} = request
    // Excluded exams go before paging, so they take up no places on a page.
    const excluded = idsIn(query.exclude_id)
    const rows = find(query).rows.filter(({exam_id}) => !excluded.includes(exam_id))
    const type = SORTED_BY[query.sort_by ?? '']
    // An exam without such a date becomes the text "undefined", which sorts behind the dates, as
    // letters follow digits.
    const dayOf = (exam: ExamRecord) => `${type && nextDate(exam, type)?.day}`
    if (type) rows.sort((a, b) => dayOf(a).localeCompare(dayOf(b)))
    const saved = savedBy(request, 'exam')
    const {listing, ...rest} = page(rows, query)
    // A query with several streams, such as "1,8", equals no single id and gets the general
    // heading.
    const stream = studies.find(({id}) => `${id}` === query.stream)
    return answer({
      h1: stream ? `${stream.name} Exams in India` : 'Top Exams in India',
      listing: listing.map(({plan, dates, ...exam}) => ({
        ...exam,
        college_count: takers.get(exam.url ?? ''),
        shortlisted: saved.includes(exam.exam_id),
      })),
      ...rest,
    })
  })

  app.get<{Querystring: Query}>('/api/1/exams/filters', async ({query}) => {
    const found = find(query)
    const groups = Object.entries(CHOICES).map(([group, names]) => [group, found.options(group, names)])
    return answer<FilterMap>({sort_by: sortItems(SORTS, query), ...Object.fromEntries(groups)})
  })
})
