import {BASE_URL, STUDY_ABROAD_BASE_URL} from '#/core/serviceUrls'
import type {FilterId} from '#/services/ListingServices'
import type {CollegePageType, CollegeTuple} from './records'

/* ---- Rankings ---- */

/** Formats "1" as "1st" and "101 - 150" as "101-150th". Returns an empty text if there is no number. */
export function getFormatedRank(rank: string) {
  const numbers = rank.split('-').map(part => Number.parseInt(part, 10))
  const last = numbers.at(-1) ?? Number.NaN
  if (numbers.length > 2 || numbers.some(Number.isNaN)) return ''
  return numbers.length === 2 ? `${numbers.join('-')}th` : `${last}${ordinalEnding(last)}`
}
const ordinalEnding = (number: number) => {
  const isTeen = number % 100 >= 11 && number % 100 <= 13
  return (!isTeen && ['', 'st', 'nd', 'rd'][number % 10]) || 'th'
}

/** Names the product's own rating, which is a place in its ranking or a grade. */
export function formatRatingLabel(rating: number | string = '') {
  if (rating === '') return ''
  return Number.parseInt(String(rating), 10) ? 'Ranking' : 'Rating'
}

const QUILLORA = 2

type Label = [name: string, detail: string]
const rank =
  (by: string) =>
  (value: string): Label | undefined => {
    const place = getFormatedRank(value)
    return place ? [`Rank ${place}`, ` by ${by}`] : undefined
  }
/** The rankings, the best known first, and under which sort orders each may show. */
const RANKINGS = [
  {field: 'nirf_ranking', fits: sort => sort !== undefined && sort !== QUILLORA, label: rank('NIRF')},
  {field: 'rank_qlr', fits: () => true, label: value => [`Quillora ${formatRatingLabel(value)} `, value]},
  {field: 'the_ranking', fits: sort => sort !== undefined && sort !== 1, label: rank('THE')},
  {field: 'qs_ranking', fits: () => true, label: rank('QS')},
] as const satisfies {
  field: keyof CollegeTuple
  fits: (sort?: number) => boolean
  label: (value: string) => Label | undefined
}[]

/** Returns the ranking that a card shows: the first that the college has and that fits the sort order. */
export function rankOf(college: CollegeTuple, sortedBy?: FilterId) {
  // Servers send ids as numbers or as texts.
  const sort = sortedBy === undefined ? undefined : Number(sortedBy)
  for (const {field, fits, label} of RANKINGS) {
    const value = college[field]
    const text = value && fits(sort) && label(String(value))
    if (text) return text
  }
}

/* ---- Addresses ---- */

/** Returns "engineering.example" for "https://engineering.example.com/page". */
export const getSubDomainFromUrl = (url?: string | null) =>
  url?.match(/^(?:https?:\/\/)?([^/]*)\.[^./]*(?:\/|$)/)?.[1] ?? 'www'

const SITES = {indianCollegeListing: BASE_URL, studyAbroadListing: STUDY_ABROAD_BASE_URL}

/** Returns the address of a college's page. Only pages on the product's own site have sections. */
export function collegePageUrl({overview_url}: CollegeTuple, pageType?: CollegePageType, section = '') {
  if (!overview_url || /^https?:\/\//.test(overview_url)) return overview_url
  return `${pageType ? SITES[pageType] : BASE_URL}/${overview_url.replace(/^\//, '')}${section}`
}

/* ---- Counts ---- */

export const pluralise = (count: number, thing: string) => `${count} ${thing}${count < 2 ? '' : 's'}`
