import type {DashboardCollege, DashboardListing} from '../../src/services/DiscoverCommonService'
import type {College, CollegeListing, FilterId, FilterMap} from '../../src/services/ListingServices'
import {type CollegeRecord, collegeChoices, colleges, SORTS} from '../data/colleges'
import {ABROAD_SORTS, abroadChoices, collegesAbroad} from '../data/collegesAbroad'
import {examNames} from '../data/exams'
import {ALL_STREAMS, branchNames, degreeNames, streamNames} from '../data/studies'
import {type Candidate, filtersIn, search} from '../filters'
import {idsIn, page, sortItems} from '../listings'
import {picture} from '../media'
import {answer, type Query, service} from '../service'

/* ---- Fees ---- */

/** The upper ends of the app's fee ranges. One more range has no upper end. */
const FEE_STEPS = [100_000, 200_000, 300_000, 500_000, 1_000_000]
const TOP = 1_000_000

interface FeeRange {
  over: number
  upTo: number
}
/** Parses the fee filter for India: the upper end of a range, or the highest fee for the last range. */
const indianFee = ({fee = ''}: Query): FeeRange | undefined =>
  Number(fee) > TOP ? {over: TOP, upTo: Infinity} : Number(fee) > 0 ? {over: 0, upTo: Number(fee)} : undefined

/** Parses the fee filter abroad: "low-high", or "0-high" with a flag for the last range. */
function feeAbroad({fee = '', feeFlag}: Query): FeeRange | undefined {
  const [, low, high] = fee.match(/^(\d+)-(\d+)$/) ?? []
  if (!low || !high) return undefined
  if (Number(low) === 0 && feeFlag) return {over: TOP, upTo: Infinity}
  // The app's first range starts at the lowest fee, so this rounds down to a step.
  return {over: FEE_STEPS.filter(step => step <= Number(low)).at(-1) ?? 0, upTo: Number(high)}
}

/**
 * Returns the lowest and the highest fee, from which the app derives its ranges, and the chosen range. The latter has
 * to be within the former, or the app couldn't show it as chosen.
 */
function feeAnswer(fees: number[], {fee: chosen = ''}: Query, range?: FeeRange): FilterMap {
  if (!fees.length && !range) return {}
  const max = Math.max(...fees, Number(chosen.split('-').at(-1)) || 0)
  const lowest = Math.min(...fees)
  const min = range && lowest >= range.upTo ? range.over + 1 : lowest
  const isTop = range?.upTo === Infinity
  return {fee: {min, max}, request_fee: isTop ? chosen.replace(/\d+$/, `${max}`) : chosen || undefined}
}

/* ---- Colleges ---- */

interface Market {
  colleges: Candidate<CollegeRecord>[]
  /** In the order of the filter sheet. */
  choices: Record<string, ReadonlyMap<FilterId, string>>
  /** The first is the default. */
  sorts: ReadonlyMap<number, string>
  feeOf: (query: Query) => FeeRange | undefined
}

const INDIA: Market = {
  colleges,
  choices: {
    stream: streamNames,
    state: collegeChoices.state,
    city: collegeChoices.city,
    degree: degreeNames,
    branch: branchNames,
    exam: examNames,
    ownership: collegeChoices.ownership,
    entity_type: collegeChoices.entity_type,
    facility: collegeChoices.facility,
  },
  sorts: new Map([
    [SORTS.fame, 'Popularity'],
    [SORTS.nirf, 'NIRF Ranking'],
    [SORTS.quillora, 'Quillora Ranking'],
  ]),
  feeOf: indianFee,
}
const ABROAD: Market = {
  colleges: collegesAbroad,
  choices: abroadChoices,
  sorts: new Map([
    [ABROAD_SORTS.the, 'THE Ranking'],
    [ABROAD_SORTS.qs, 'QS Ranking'],
  ]),
  feeOf: feeAbroad,
}

function find({colleges, choices, feeOf}: Market, query: Query) {
  const filters = filtersIn(query, Object.keys(choices))
  // The app sends the id of the domain as the stream of some students.
  if (filters.stream && !filters.stream.some(id => choices.stream?.has(Number(id)))) {
    if (choices === INDIA.choices) filters.stream = [`${ALL_STREAMS}`]
    else delete filters.stream
  }
  const fee = feeOf(query)
  return search(
    colleges,
    filters,
    fee && {fee: value => Number(value) > fee.over && Number(value) <= fee.upTo},
  )
}

/** Returns the sort key for the requested order. */
function placesFor({sorts}: Market, {sort_by}: Query) {
  const [usual = 0] = sorts.keys()
  const sort = sorts.has(Number(sort_by)) ? Number(sort_by) : usual
  return ({places}: CollegeRecord) => places[sort] ?? 0
}

function listingOf(market: Market, query: Query) {
  const placeOf = placesFor(market, query)
  const found = find(market, query)
  const rows = found.rows.sort((a, b) => placeOf(a) - placeOf(b))
  const {listing, ...rest} = page(rows, query)
  return {found, answer: {listing: listing.map(collegeItem), ...rest}}
}

/* ---- What the dashboard recommends ---- */

/** The ids of the listing's `ownership` filter by those of the dashboard. */
const OWNERS: Record<string, string> = {2: '2,3', 3: '1,4'}

/** Returns colleges of the student's stream that aren't bookmarked yet. Those in the preferred states come first. */
function recommended(market: Market, site: string, query: Query) {
  const {stream = '', fee = '', ownership = '', exclude_id, state, country, sort_by, limit} = query
  const params = {stream, fee, ownership: OWNERS[ownership] ?? '', country: country ?? '', sort_by}
  const filledParams = Object.fromEntries(Object.entries(params).filter(([, value]) => value)) as Query
  const placeOf = placesFor(market, query)
  const saved = idsIn(exclude_id)
  const states = idsIn(state).map(id => market.choices.state?.get(id))
  const isNear = ({state}: CollegeRecord) => Number(states.includes(state))
  const rows = find(market, filledParams)
    .rows.filter(({college_id}) => !saved.includes(college_id))
    .sort((a, b) => isNear(b) - isNear(a) || placeOf(a) - placeOf(b))
  const {listing, pagination} = page(rows, {...query, limit: limit || '18'})
  return {
    listing: listing.map(row => ({
      ...collegeItem(row),
      id: row.college_id,
      logo: picture('exam', row.displayName),
      rating: row.rating && `${row.rating}/5`,
      flagship_fee: row.courses[0]?.fee,
      url: `/${site}.com/${row.overview_url}`,
    })),
    pagination,
    view_all_params: filledParams,
  }
}

/** Returns the fields of a college that the app gets. */
const collegeItem = ({courses, fame, places, ...row}: CollegeRecord): College => row

function filtersOf(market: Market, query: Query): FilterMap {
  const found = find(market, query)
  const groups = Object.entries(market.choices).map(([group, names]) => [group, found.options(group, names)])
  return {
    sort_by: sortItems(market.sorts, query),
    ...Object.fromEntries(groups),
    ...feeAnswer(found.values('fee').map(Number), query, market.feeOf(query)),
  }
}

const STRIPS = ['state', 'city', 'exam', 'degree', 'branch', 'ownership']
/** The options that fit into two rows. */
const STRIP_LENGTH = 10

export const listing = service('listing', app => {
  app.get<{Querystring: Query}>('/api/1/institution/listing', async ({query}) => {
    const {found, answer: rows} = listingOf(INDIA, query)
    const strips = STRIPS.map(group => {
      const items = found.options(group, INDIA.choices[group] ?? new Map())
      const chosenFirst = items.sort((a, b) => Number(b.is_selected) - Number(a.is_selected))
      return [group, chosenFirst.slice(0, STRIP_LENGTH)]
    })
    // Only colleges with pictures and many courses are sponsored.
    const sponsored = found.rows.filter(
      ({college_id, college_image, course_count}) =>
        college_id % 5 === 0 && college_image?.length && Number(course_count) > 25,
    )
    const has = (ranking: 'nirf_ranking' | 'rank_qlr') => (found.rows.some(row => row[ranking]) ? 1 : 0)
    return answer<CollegeListing>({
      ...rows,
      featured_colleges:
        query.featured_by_params === '1' ? sponsored.slice(0, 3).map(collegeItem) : undefined,
      inline_filters: Object.fromEntries(strips),
      nirfRattingflag: has('nirf_ranking'),
      qlrRattingflag: has('rank_qlr'),
    })
  })
  app.get<{Querystring: Query}>('/api/1/institution/filters', async ({query}) =>
    answer(filtersOf(INDIA, query)),
  )

  app.get<{Querystring: Query}>('/api/1/institution/discover-listing', async ({query}) =>
    answer<DashboardListing<DashboardCollege>>(recommended(INDIA, 'www', query)),
  )

  app.get<{Querystring: Query}>('/api/1/study-abroad/listing', async ({query}) =>
    answer<CollegeListing>(listingOf(ABROAD, query).answer),
  )
  app.get<{Querystring: Query}>('/api/1/study-abroad/filter-data', async ({query}) =>
    answer(filtersOf(ABROAD, query)),
  )
  app.get<{Querystring: Query}>('/api/1/study-abroad/discover-listing', async ({query}) => {
    const {listing, ...rest} = recommended(ABROAD, 'studyabroad', query)
    // This endpoint returns a single URL instead of a list.
    const rows = listing.map(row => ({...row, college_image: [row.college_image ?? []].flat()[0]}))
    return answer<DashboardListing<DashboardCollege>>({listing: rows, ...rest})
  })
})
