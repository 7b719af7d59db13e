/*
 * Checks the filter helpers with small tables of inputs and expected results: fee buckets and
 * their flag, groups built from server answers, counts of active filters, and the texts shown for
 * them. The cases concentrate on limits, empty values and ids that arrive as either numbers or
 * texts.
 */
import type {FilterMap} from '#/services/ListingServices'
import {
  countActive,
  filterGroups,
  getCtaLabel,
  getFeeList,
  getFilterLabel,
  selectionOf,
  toLakhs,
  withFeeFlag,
} from './filterVocabulary'

const LAKH = 100_000

// A step gets a bucket if it is above the minimum and not above the maximum. From 1.5 to 2.5 lakh
// only 2 fits. From 20 to 30 none does, but the maximum exceeds 10 lakh, so the bucket without an
// upper limit remains, with 30 as its id.
test.each([
  ['the whole range', 0, 50, [1, 2, 3, 5, 10, 50]],
  ['both ends inside', 1.5, 2.5, [2]],
  ['an end on the last step', 0.5, 10, [1, 2, 3, 5, 10]],
  ['only above the last step', 20, 30, [30]],
  ['below the first step', 0.2, 0.9, []],
])('fees in India, %s: the id of a bucket is its upper limit', (_, min, max, ends) => {
  const buckets = getFeeList({min: min * LAKH, max: max * LAKH})
  expect(buckets.map(({id}) => id)).toEqual(ends.map(end => end * LAKH))
  expect(buckets.filter(({feeFlag}) => feeFlag).map(({label}) => label)).toEqual(
    max > 10 ? ['Above 10 lakh'] : [],
  )
})

test('abroad, the id of a bucket has both limits, and that of the last one begins with 0', () => {
  const range = {min: 50_000, max: 1_500_000}
  const selected = (fee?: string | number) =>
    getFeeList(range, fee, 'StudyAbroad').flatMap(({is_selected, label}) => (is_selected ? label : []))

  // The first lower limit is the range's minimum, and each later one is the step before.
  expect(getFeeList(range, null, 'StudyAbroad').map(({id}) => id)).toEqual([
    '50000-100000',
    '100000-200000',
    '200000-300000',
    '300000-500000',
    '500000-1000000',
    '0-1500000',
  ])
  expect(selected('100000-200000')).toEqual(['Up to 2 lakh'])
  expect(selected('0-1500000')).toEqual(['Above 10 lakh'])
  // Abroad, ids are compared by the part after the hyphen. A plain number has none, so it matches
  // no bucket.
  expect(selected(200_000)).toEqual([])
})

// The number after the last hyphen decides, and it must exceed 10 lakh: 1000000 itself still
// belongs to a bucket with a limit.
test.each([
  [{fee: [1_500_000]}, true],
  [{fee: ['0-1500000']}, true],
  [{fee: 1_000_000}, false],
  [{fee: ['500000-1000000']}, false],
  [{fee: '0-300000'}, false],
  [{fee: []}, false],
  // A stale flag, from before another bucket was chosen.
  [{fee: [100_000], feeFlag: 1}, false],
])('%j requests the bucket without an upper limit: %s', (request, isTop) => {
  expect(withFeeFlag(request)).toEqual({fee: request.fee, ...(isTop && {feeFlag: 1})})
})

test('groups come from either form of an answer, and the selection from their marks', () => {
  const option = (id: number, is_selected = false) => ({id, label: `${id}`, value: `${id}`, is_selected})
  const map: FilterMap = {
    sort_by: [option(3, true)],
    state: [option(7), option(2, true), option(1, true)],
    city: [],
    fee: {min: 1, max: 2 * LAKH},
    request_fee: `${2 * LAKH}`,
  }
  const groups = filterGroups(map, 'CollegeListing')
  expect(groups.map(({label}) => label)).toEqual(['Sort BY', 'State', 'Fee'])
  // Ids keep the order of the options, hence [2, 1]. The fee is marked although request_fee is a
  // text, because both sides are compared as texts.
  expect(selectionOf(groups)).toEqual({sort_by: [3], state: [2, 1], fee: [2 * LAKH]})

  // A minimum of 0 yields no fee options, so that group is dropped, just like the empty city.
  expect(filterGroups({...map, fee: {min: 0, max: 2 * LAKH}}).map(({type}) => type)).toEqual([
    'sort_by',
    'state',
  ])
  const list = [
    {type: 'degree', label: 'Degrees', data: [option(1)]},
    {type: 'branch', label: 'Branch', data: []},
  ]
  // A label in the answer wins: "Degrees" isn't replaced by the "Degree" of the label table.
  expect(filterGroups(list)).toEqual([list[0]])
  expect(filterGroups(null)).toEqual([])
})

test.each([
  [18, 2],
  ['16', 2],
  [14, 3],
])('with stream %s, %i filters are active', (stream, count) => {
  // Each id counts, not each parameter: state adds 2 and the empty degree none. Stream 14 adds one
  // more, while 16 and 18 add nothing, as number or as text.
  const request = {stream, sort_by: [4], state: [10, 12], degree: [], limit: 15}
  const counts = ['sort_by', 'all_filter', 'state', 'degree', 'fee'].map(key => countActive(request, key))
  expect(counts).toEqual([1, count, 2, 0, 0])
})

test('the parameters of a link count as filters, but not those about its source', () => {
  const request = {
    category: 'Law',
    category_id: 3,
    page_type: 'exam',
    pageType: 'Listing',
    utm_source: 'mail',
  }
  // The three are category, category_id and page_type. Names are matched exactly, so pageType is
  // excluded but page_type is not.
  expect(countActive(request, 'all_filter')).toBe(3)
})

test('labels', () => {
  // An unknown key gives an empty text, but an empty key gives undefined.
  expect(['entity_type', 'mode', 'exam_type', ''].map(getFilterLabel)).toEqual([
    'Institute Type',
    'Study Mode',
    '',
    undefined,
  ])
  expect(['BookListingMyReads', 'Listing', undefined].map(getCtaLabel)).toEqual(['Books', '', ''])
})

// Decimals are cut only if all of them are zeros: "15.0" becomes "15", while "1.50" stays. The
// unit is chosen by the absolute value, so negative amounts get one too.
test.each([
  [1_500_000, undefined, '15 Lakhs'],
  ['150000', 2, '1.50 Lakhs'],
  [12_000_000, undefined, '1.2 Cr'],
  [2500, undefined, '2.5 K'],
  [999, undefined, '999'],
  [-250_000, undefined, '-2.5 Lakhs'],
  ['many', undefined, ''],
  [null, undefined, ''],
])('%s is written %s: %s', (amount, decimals, text) => {
  expect(toLakhs(amount, decimals)).toBe(text)
})
