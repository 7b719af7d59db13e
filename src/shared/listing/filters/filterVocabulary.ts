import {isSet, listOf, textOf} from '#/core/records'
import {convertToPascalCase} from '#/core/text'
import type {FilterGroup, FilterId, FilterItem, FilterMap, ListingRequest} from '#/services/ListingServices'

/** The listing that a filter belongs to. */
export type PageType =
  | 'CollegeListing'
  | 'StudyAbroad'
  | 'ExamListing'
  | 'ArticleListing'
  | 'BookListing'
  | 'BookListingMyReads'
  | 'NewsListing'

/** The chosen options of each group, in the order in which the group lists them. */
export type FilterSelection = Record<string, FilterId[]>

/** The group that sorts, and the chip that stands for all groups. */
export const SORT = 'sort_by'
export const ALL_FILTERS = 'all_filter'

/* ---- Words ---- */

const FILTER_LABELS: Record<string, string | undefined> = {
  entity_type: 'Institute Type',
  state: 'State',
  country: 'Country',
  city: 'City',
  ownership: 'Ownership',
  stream: 'Stream',
  fee: 'Fee',
  degree: 'Degree',
  level: 'Education Level',
  branch: 'Branch',
  exam: 'Exam',
  examination_type: 'Exam Type',
  exam_category: 'Exam Category',
  competition_type: 'Competition Type',
  linguistics: 'Linguistics',
  mode: 'Study Mode',
  gender: 'Gender Diversity',
  facility: 'Facility',
  relate_to: 'Top Institution',
  sort_by: 'Sort BY',
  education_level: 'Education Level',
  credential: 'Credential',
  classes: 'Classes',
  category: 'Category',
  sub_category: 'Sub Category',
  college: 'College',
  language: 'Language',
  preferred_interest: 'Preferred Interest',
  preferred_education_level: 'Education Level',
  indian_college_streams: 'Stream',
  content_sub_category: 'Sub Category',
  content_category: 'Category',
}
export const getFilterLabel = (key?: string) => (key ? (FILTER_LABELS[key] ?? '') : undefined)

const SHEET_TITLES: Record<string, string | undefined> = {sort_by: 'Sort By', fee: 'Select Fee'}
export const getBottomSheetFilterLabel = (key: string) => SHEET_TITLES[key] ?? ''

const ROWS: Record<PageType, string> = {
  CollegeListing: 'Colleges',
  StudyAbroad: 'Colleges',
  ExamListing: 'Exams',
  NewsListing: 'News',
  BookListing: 'Books',
  BookListingMyReads: 'Books',
  ArticleListing: 'Articles',
}
/** What a listing lists. */
export const getCtaLabel = (pageType?: string) => ROWS[pageType as PageType] ?? ''

/* ---- Amounts ---- */

const LAKH = 100_000
const UNITS = [
  [100 * LAKH, ' Cr'],
  [LAKH, ' Lakhs'],
  [1000, ' K'],
] as const

/** 1500000 is "15 Lakhs", 12000000 "1.2 Cr". */
export function toLakhs(amount?: number | string | null, decimals = 1) {
  if (amount == null || amount === '') return ''
  const number = Number(amount)
  if (Number.isNaN(number)) return ''
  const unit = UNITS.find(([size]) => Math.abs(number) >= size)
  if (!unit) return String(number)
  const [size, name] = unit
  return ((number / size).toFixed(decimals) + name).replace(/\.0+(?=\D|$)/, '')
}

const FEE_STEPS = [1, 2, 3, 5, 10].map(lakhs => lakhs * LAKH)
const TOP_FEE = 10 * LAKH

/**
 * The choices within a range of fees. Abroad a bucket is known by both its ends, in India by the upper one; the
 * bucket without an upper end goes by the highest fee there is, and abroad by "0-" and that.
 */
export function getFeeList(
  {min, max}: {min: number; max: number},
  requestFee?: FilterId | null,
  pageType?: PageType | '',
): FilterItem[] {
  const isAbroad = pageType === 'StudyAbroad'
  const upperEnd = (id: FilterId) => (isAbroad ? String(id).split('-')[1] : String(id))
  const bucket = (id: FilterId, name: string) => ({
    id,
    label: name,
    value: name,
    is_selected: requestFee != null && upperEnd(requestFee) === upperEnd(id),
  })

  const steps = FEE_STEPS.filter(step => min < step && step <= max)
  const buckets: FilterItem[] = steps.map((step, index) =>
    bucket(isAbroad ? `${steps[index - 1] ?? min}-${step}` : step, `Up to ${step / LAKH} lakh`),
  )
  if (max > TOP_FEE)
    buckets.push({...bucket(isAbroad ? `0-${max}` : max, `Above ${TOP_FEE / LAKH} lakh`), feeFlag: 1})
  return buckets
}

const isTopFee = (id: FilterId) => Number(String(id).split('-').at(-1)) > TOP_FEE

/** The server takes the bucket without an upper end for what it is only when the request says so. */
export const withFeeFlag = <Request extends ListingRequest>({
  feeFlag,
  ...request
}: Request): ListingRequest =>
  [request.fee].flat().some(id => id != null && typeof id !== 'boolean' && isTopFee(id))
    ? {...request, feeFlag: 1}
    : request

/* ---- Answers of the filter services ---- */

/** The groups that have options, in the answer's order, whichever of its two forms the answer has. */
export function filterGroups(data?: FilterMap | FilterGroup[] | null, pageType?: PageType): FilterGroup[] {
  const groups = Array.isArray(data)
    ? listOf(data)
    : Object.entries(data ?? {}).map(([type, options]) => ({
        type,
        label: '',
        data: type === 'fee' ? feeOptions(data as FilterMap, pageType) : options,
      }))
  return groups.flatMap(({type, label, data}) => {
    const options = listOf(data as FilterItem[]).flatMap(readable)
    return type && options.length
      ? [{type, label: label || getFilterLabel(type) || convertToPascalCase(type), data: options}]
      : []
  })
}
const feeOptions = ({fee, request_fee}: FilterMap, pageType?: PageType) =>
  Number(fee?.min) && Number(fee?.max)
    ? getFeeList({min: Number(fee?.min), max: Number(fee?.max)}, request_fee, pageType)
    : []

/** An option that can be read and asked for. Servers send numbers as texts, and the other way round. */
function readable(option: FilterItem): FilterItem[] {
  const {id, is_selected, total_count} = option
  const label = textOf(option.label) || textOf(option.value)
  if (id == null || !label) return []
  return [
    {
      ...option,
      label,
      value: textOf(option.value) || label,
      is_selected: isSet(is_selected),
      total_count: Number(total_count) || undefined,
    },
  ]
}

/** The chips above a listing, in this order: each leads to its group, and one to all of them. */
export const listingChips = (groups: FilterGroup[], types: readonly string[]): FilterGroup[] =>
  types.flatMap(type => {
    if (type === ALL_FILTERS) return {type, label: 'All Filters', data: []}
    const group = groups.find(group => group.type === type)
    return group ? {...group, label: type === SORT ? 'Sort' : group.label} : []
  })

export const selectedIds = (options: FilterItem[]) =>
  options.filter(option => option.is_selected).map(({id}) => id)

/** What the options are marked with; groups without a mark are absent. */
export const selectionOf = (groups: FilterGroup[]): FilterSelection =>
  Object.fromEntries(
    groups.map(({type, data}) => [type, selectedIds(data)] as const).filter(([, ids]) => ids.length > 0),
  )

/* ---- Choosing ---- */

/** The groups with these options of one of them marked, and no others. */
export const withChosen = (groups: FilterGroup[], key: string, ids: FilterId[]) =>
  groups.map(group =>
    group.type === key
      ? {...group, data: group.data.map(option => ({...option, is_selected: ids.includes(option.id)}))}
      : group,
  )

/** Groups that allow one option at a time. */
export const isSingleChoice = (key: string, pageType?: PageType) =>
  ['fee', 'entity_type', 'country', SORT].includes(key) || (key === 'stream' && pageType === 'CollegeListing')

/** A press on an option chooses it, and a second press takes that back. */
export const toggled = (ids: FilterId[], id: FilterId, isSingle: boolean) => {
  if (ids.includes(id)) return ids.filter(other => other !== id)
  return isSingle ? [id] : [...ids, id]
}

/* ---- What counts as a filter ---- */

/** Parts of a query that no user has chosen as a filter. */
export const ExcludeStickyFilters = [
  'limit',
  'feeFlag',
  'featured_by_params',
  'sort_by',
  'user_id',
  'my_reads',
  'page_url',
  'pageUrl',
  'exclude_id',
  'pageType',
  'referrer',
  'utm_source',
  'utm_medium',
  'utm_campaign',
]

/** These streams stand for all of them, and so narrow nothing. */
const ALL_STREAMS = ['16', '18']
const isEveryStream = (key: string, value: unknown) => key === 'stream' && ALL_STREAMS.includes(String(value))

/** What the page itself is stands among its filters, but nobody has chosen it. */
const isOwn = (value: unknown, own: unknown) => `${value}` === `${own}`

/** How many options of a chip's group are in force; the chip of all filters counts all that were chosen. */
export function countInForce(request: ListingRequest | null | undefined, key: string, own?: ListingRequest) {
  const counted = Object.entries(request ?? {}).filter(
    ([name, value]) =>
      !isEveryStream(name, value) &&
      (key === ALL_FILTERS
        ? !ExcludeStickyFilters.includes(name) && !isOwn(value, own?.[name])
        : name === key),
  )
  return counted.flatMap(([, value]) => value ?? []).length
}

export interface ChosenFilter {
  key: string
  id: FilterId
  label: string
}
/** What narrows a listing, group by group. */
export const chosenFilters = (groups: FilterGroup[], own?: ListingRequest): ChosenFilter[] =>
  groups
    .filter(({type, data}) => type !== SORT && !isOwn(selectedIds(data), own?.[type]))
    .flatMap(({type, data}) =>
      data
        .filter(({id, is_selected}) => is_selected && !isEveryStream(type, id))
        .map(({id, label}) => ({key: type, id, label})),
    )
