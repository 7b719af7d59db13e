/*
 * Tests the listings of colleges in India, colleges abroad and exams through one sandbox server,
 * which the tests share and close at the end. Many checks compare two answers with each other,
 * such as the count beside a filter option with the total of the listing under that option, so
 * they don't depend on exact numbers in the data.
 */
import {readSettings} from '../../src/platform/settings'
import type {CollegeListing, FilterItem, FilterMap} from '../../src/services/ListingServices'
import {createSandbox} from '../server'

const server = createSandbox()
afterAll(() => server.close())

type Query = Record<string, string | number>
async function get<Data>(path: string, query: Query) {
  const url = `/listing.com/api/1/${path}?${new URLSearchParams(Object.entries(query).map(([key, value]) => [key, `${value}`]))}`
  const answer = await server.inject({url, headers: {'x-api-key': readSettings({}).WEB_API_KEY}})
  return answer.json<{data: Data}>().data
}

/** Returns the id of a college or an exam. */
const idOf = (row: object) => Object.entries(row).find(([field]) => /^(college|exam)_id$/.test(field))?.[1]

// The tests below run once per row. The start query goes into each request, and a test's own query
// can override it.
describe.each([
  ['institution/listing', 'institution/filters', {stream: 1}],
  ['study-abroad/listing', 'study-abroad/filter-data', {}],
  ['exams/listing', 'exams/filters', {}],
])('%s', (listing, filters, start: Query) => {
  const ask = (query: Query) => get<CollegeListing>(listing, {...start, ...query})
  const askFilters = (query: Query) => get<FilterMap>(filters, {...start, ...query})
  // Leaves out the fee fields, which are no lists, and sort_by, which is no filter.
  const groupsOf = (answer: FilterMap) =>
    Object.entries(answer).filter(
      (group): group is [string, FilterItem[]] => Array.isArray(group[1]) && group[0] !== 'sort_by',
    )

  test('the count of every option is right, also with other filters', async () => {
    const choices: Query[] = [{}, {degree: 1}]
    for (const chosen of choices) {
      const groups = groupsOf(await askFilters(chosen)).filter(([, items]) => items.length > 0)
      expect(groups.length).toBeGreaterThan(3)
      for (const [group, items] of groups)
        for (const {id, label, total_count} of [items[0], items.at(-1)] as [FilterItem, FilterItem]) {
          // For the degree group, the id replaces the chosen degree. The counts of a group
          // therefore have to ignore the choice within that group, but respect those in the
          // others.
          const {total_records} = await ask({...chosen, [group]: id})
          expect([group, label, total_records]).toEqual([group, label, total_count])
        }
    }
  })

  test('several options of a group widen the result, and are marked as selected', async () => {
    const [one, other] = (await askFilters({})).degree as [FilterItem, FilterItem]
    const both = `${one.id},${other.id}`
    const {degree} = await askFilters({degree: both})
    const marked = (degree as FilterItem[]).filter(({is_selected}) => is_selected)
    expect(marked.map(({id}) => id)).toEqual(expect.arrayContaining([one.id, other.id]))
    expect(marked).toHaveLength(2)
    const {total_records} = await ask({degree: both})
    // Colleges with both degrees count once, so totals of 12 and 7 may give anything from 12 to
    // 19.
    expect(total_records).toBeGreaterThanOrEqual(Math.max(one.total_count ?? 0, other.total_count ?? 0))
  })

  test('the pages contain every row once, in every sort order', async () => {
    const {sort_by} = await askFilters({})
    const first = new Set<unknown>()
    for (const {id} of sort_by as FilterItem[]) {
      const ids: unknown[] = []
      let next: number | null | undefined = 1
      let total = 0
      while (next) {
        const {listing, pagination, total_records} = await ask({sort_by: id, page: next})
        ids.push(...listing.map(idOf))
        // ids[0] stays the first row of the first page, so this adds one id per sort order,
        // however many pages follow.
        first.add(ids[0])
        next = pagination.next_page
        total = total_records
      }
      expect(ids).toHaveLength(total)
      // The length alone would miss a row that comes twice while another is left out.
      expect(new Set(ids).size).toBe(total)
    }
    // If sort_by had no effect, all orders would begin with the same row.
    expect(first.size).toBeGreaterThan(1)
  })

  test('selected options stay listed if nothing matches, so that they can be removed', async () => {
    // No option has the id 99999, so nothing matches. The listing abroad filters by country where
    // the others use state.
    const query = {degree: 1, [listing.startsWith('study') ? 'country' : 'state']: 99999}
    expect(await ask(query)).toMatchObject({listing: [], total_records: 0, pagination: {next_page: null}})
    expect((await askFilters(query)).degree).toContainEqual(
      expect.objectContaining({id: 1, is_selected: true}),
    )
  })
})

test('the sort orders by ranking are right', async () => {
  const ranks = async (path: string, sort_by: number, field: 'nirf_ranking' | 'rank_qlr' | 'qs_ranking') =>
    (await get<CollegeListing>(path, {sort_by, limit: 40, stream: 18})).listing.map(row => Number(row[field]))
  // In this stream the first 40 ranks have to be 1 to 40 without a gap. Abroad, only the order is
  // checked.
  const upwards = Array.from({length: 40}, (_, index) => index + 1)
  expect(await ranks('institution/listing', 3, 'nirf_ranking')).toEqual(upwards)
  expect(await ranks('institution/listing', 2, 'rank_qlr')).toEqual(upwards)
  const qs = await ranks('study-abroad/listing', 1, 'qs_ranking')
  expect(qs).toEqual([...qs].sort((a, b) => a - b))
})

describe('fees', () => {
  const count = async (path: string, query: Query) => (await get<CollegeListing>(path, query)).total_records

  test('the range without an upper end stays selected when other filters change', async () => {
    const {fee} = await get<FilterMap>('institution/filters', {stream: 18})
    const top = fee?.max ?? 0
    // The server reads a fee as the range without an upper end only if it is above 1,000,000. A
    // lower maximum would be taken as an upper limit.
    expect(top).toBeGreaterThan(1_000_000)
    const all = await count('institution/listing', {stream: 18})
    const dear = await count('institution/listing', {stream: 18, fee: top})
    expect(dear).toBeGreaterThan(0)
    expect(dear).toBeLessThan(all / 2)

    // No college of this stream is in the top range, yet the answer has to keep the chosen fee as
    // its maximum, or the app couldn't show the range as chosen.
    const inArts = await get<FilterMap>('institution/filters', {stream: 8, fee: top})
    expect(inArts).toMatchObject({fee: {max: top}, request_fee: `${top}`})
    expect(await count('institution/listing', {stream: 8, fee: top})).toBe(0)
  })

  test('abroad, a flag distinguishes that range from all fees', async () => {
    const {fee} = await get<FilterMap>('study-abroad/filter-data', {})
    // The app's last range and the range of all fees look the same as text, so only feeFlag makes
    // the server look above 1,000,000.
    const range = `0-${fee?.max}`
    const all = await count('study-abroad/listing', {})
    expect(await count('study-abroad/listing', {fee: range})).toBe(all)
    const dear = await count('study-abroad/listing', {fee: range, feeFlag: 1})
    expect(dear).toBeGreaterThan(0)
    expect(dear).toBeLessThan(all)
    // With the flag, the upper end in request_fee is replaced by the current maximum, so 2,000,000
    // becomes the highest fee.
    const narrow = await get<FilterMap>('study-abroad/filter-data', {fee: '0-2000000', feeFlag: 1})
    expect(narrow.request_fee).toBe(range)
  })
})
