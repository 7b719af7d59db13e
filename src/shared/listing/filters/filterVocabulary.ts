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

/** The ids of the selected options, by the type of their group. */
export type FilterSelection = Record<string, FilterId[]>

/** The type of the group with the sort orders, and of the chip that opens all groups. */
export const SORT = 'sort_by'
export const ALL_FILTERS = 'all_filter'

/* ---- Labels ---- */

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
/** Returns what a listing lists, such as "Colleges". */
export const getCtaLabel = (pageType?: string) => ROWS[pageType as PageType] ?? ''

/* ---- Amounts ---- */

const LAKH = 100_000
const UNITS = [
  [100 * LAKH, ' Cr'],
  [LAKH, ' Lakhs'],
  [1000, ' K'],
] as const

/** Formats 1500000 as "15 Lakhs" and 12000000 as "1.2 Cr". */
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
 * Makes the options ("buckets") for a range of fees. The id of a bucket is its upper limit, or both limits abroad. The
 * last bucket has no upper limit: its id is the highest fee, with "0-" before it abroad.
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

/** Adds the flag without which the server doesn't recognise the bucket without an upper limit. */
export const withFeeFlag = <Request extends ListingRequest>({
  feeFlag,
  ...request
}: Request): ListingRequest =>
  [request.fee].flat().some(id => id != null && typeof id !== 'boolean' && isTopFee(id))
    ? {...request, feeFlag: 1}
    : request

/* ---- Answers of the filter services ---- */

/** Returns the groups that have options. The answer is a list of groups, or a record by type. */
export function filterGroups(data?: FilterMap | FilterGroup[] | null, pageType?: PageType): FilterGroup[] {
  const groups = Array.isArray(data)
    ? listOf(data)
    : Object.entries(data ?? {}).map(([type, options]) => ({
        type,
        label: '',
        data: type === 'fee' ? feeOptions(data as FilterMap, pageType) : options,
      }))
  return groups.flatMap(({type, label, data}) => {
    const options = listOf(data as FilterItem[]).flatMap(normaliseOption)
    return type && options.length
      ? [{type, label: label || getFilterLabel(type) || convertToPascalCase(type), data: options}]
      : []
  })
}
const feeOptions = ({fee, request_fee}: FilterMap, pageType?: PageType) =>
  Number(fee?.min) && Number(fee?.max)
    ? getFeeList({min: Number(fee?.min), max: Number(fee?.max)}, request_fee, pageType)
    : []

/** Drops an option without an id or a label, and normalises the others: servers mix numbers and texts. */
function normaliseOption(option: FilterItem): FilterItem[] {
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

/** Returns the groups that have a chip above a listing, in the order of the types. */
export const listingChips = (groups: FilterGroup[], types: readonly string[]): FilterGroup[] =>
  types.flatMap(type => {
    if (type === ALL_FILTERS) return {type, label: 'All Filters', data: []}
    const group = groups.find(group => group.type === type)
    return group ? {...group, label: type === SORT ? 'Sort' : group.label} : []
  })

export const selectedIds = (options: FilterItem[]) =>
  options.filter(option => option.is_selected).map(({id}) => id)

/** Returns the selected ids of each group. Groups without any are left out. */
export const selectionOf = (groups: FilterGroup[]): FilterSelection =>
  Object.fromEntries(
    groups.map(({type, data}) => [type, selectedIds(data)] as const).filter(([, ids]) => ids.length > 0),
  )

/* ---- Choosing ---- */

/** Returns the group with exactly these options selected. */
export const selecting = (group: FilterGroup, ids: FilterId[]): FilterGroup => ({
  ...group,
  data: group.data.map(option => ({...option, is_selected: ids.includes(option.id)})),
})
/** The same, among all groups. */
export const withSelected = (groups: FilterGroup[], key: string, ids: FilterId[]) =>
  groups.map(group => (group.type === key ? selecting(group, ids) : group))

/** Groups that allow one option at a time. */
export const isSingleChoice = (key: string, pageType?: PageType) =>
  ['fee', 'entity_type', 'country', SORT].includes(key) || (key === 'stream' && pageType === 'CollegeListing')

/** Adds an id to a selection, or removes it. */
export const toggled = (ids: FilterId[], id: FilterId, isSingle: boolean) => {
  if (ids.includes(id)) return ids.filter(other => other !== id)
  return isSingle ? [id] : [...ids, id]
}

/* ---- What counts as a filter ---- */

/** Parameters that don't count as filters. */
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

/** These ids stand for all streams, and so don't count as a filter. */
const ALL_STREAMS = ['16', '18']
const isEveryStream = (key: string, value: unknown) => key === 'stream' && ALL_STREAMS.includes(String(value))

/** Whether a value is one of the page's own filters, such as its category, which the student hasn't chosen. */
const isFixed = (value: unknown, fixed: unknown) => `${value}` === `${fixed}`

/** Counts the active options of a group. For the chip `ALL_FILTERS`, counts all that the student has chosen. */
export function countActive(request: ListingRequest | null | undefined, key: string, fixed?: ListingRequest) {
  const counted = Object.entries(request ?? {}).filter(
    ([name, value]) =>
      !isEveryStream(name, value) &&
      (key === ALL_FILTERS
        ? !ExcludeStickyFilters.includes(name) && !isFixed(value, fixed?.[name])
        : name === key),
  )
  return counted.flatMap(([, value]) => value ?? []).length
}

export interface ChosenFilter {
  key: string
  id: FilterId
  label: string
}
/** Returns the options that the student has chosen, group by group. */
export const chosenFilters = (groups: FilterGroup[], fixed?: ListingRequest): ChosenFilter[] =>
  groups
    .filter(({type, data}) => type !== SORT && !isFixed(selectedIds(data), fixed?.[type]))
    .flatMap(({type, data}) =>
      data
        .filter(({id, is_selected}) => is_selected && !isEveryStream(type, id))
        .map(({id, label}) => ({key: type, id, label})),
    )
