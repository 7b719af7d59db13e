/*
 * Runs `useListing` in a real store against a recording server, and checks both the queries it
 * sends and the state it returns. `rows` and `filters` hold the server's current answers. They are
 * read when a request arrives, so a test reassigns them just before the step that should meet the
 * new answer. `open` mounts a screen that reports its listing after each render, `shows` waits
 * until the expected rows are there, and `queries` reads back what was sent.
 */
import {act, render, screen, waitFor} from '@testing-library/react-native'
import {useLayoutEffect} from 'react'
import {Provider} from 'react-redux'
import {UserAuthService} from '#/core/loginStore'
import {wait} from '#/core/timing'
import {collegesAbroad, indianColleges} from '#/features/listings/sources'
import {perParams} from '#/navigation/perParams'
import type {CollegeListing, ListingRequest} from '#/services/ListingServices'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import type {CollegeTuple} from '#/shared/colleges/records'
import {createAppStore} from '#/store/appStore'
import {selectionOf} from './filters/filterVocabulary'
import {useListing} from './useListing'

const server = recordingServer()
/**
 * Saved before each test, because the listing fails without a user. The stream 4 turns up in a
 * query once a selection names no stream.
 */
const USER = {id: 7, education_stream: 4}

/** A page with two colleges, whose ids begin at `from`. */
const page = (from: number, next?: number) => ({
  body: {
    data: {
      listing: [from, from + 1].map(college_id => ({college_id})),
      // Some services write numbers as texts.
      pagination: {current_page: `${next ? next - 1 : 9}`, next_page: next ? `${next}` : null},
      total_records: 40,
    },
  },
})
/**
 * Builds filter options whose label and value are the id as text. For example, `options([3], 2,
 * 3)` marks only 3 as selected.
 */
const options = (chosen: number[], ...ids: number[]) =>
  ids.map(id => ({id, label: `${id}`, value: `${id}`, is_selected: chosen.includes(id)}))

/**
 * A promise lets a test hold an answer back, and a function lets it choose the answer by the
 * query.
 */
type Answers =
  ServerAnswer | Promise<ServerAnswer> | ((query: URLSearchParams) => ServerAnswer | Promise<ServerAnswer>)
let rows: Answers
let filters: Answers

beforeEach(async () => {
  await UserAuthService.saveUserDetails(USER)
  rows = page(100, 2)
  filters = {body: {data: {sort_by: options([3], 2, 3, 4), state: options([], 21, 14)}}}
  server.answer = ({address}) => {
    // Matches both paths that the sources use for filters, `filters` and `filter-data`. Everything
    // else gets the rows.
    const answer = address.includes('filter') ? filters : rows
    return typeof answer === 'function' ? answer(new URL(address).searchParams) : answer
  }
})

/** The query of each request for rows. */
const queries = (path = 'listing') =>
  server.requests
    .filter(({address}) => new URL(address).pathname.endsWith(path))
    .map(({address}) => Object.fromEntries(new URL(address).searchParams))

type Listing = ReturnType<typeof useListing<CollegeTuple, {data: CollegeListing}>>
interface ScreenProps {
  route: {params: ListingRequest}
  source: typeof indianColleges
  onOpen: () => void
  onRender: (listing: Listing) => void
}
/**
 * The wrapper gives the screen the behaviour that `useListing` relies on: its parameters don't
 * change while it is open. Other parameters therefore have to open the listing anew.
 */
const Screen = perParams(({route: {params}, source, onOpen, onRender}: ScreenProps) => {
  const listing = useListing({source, params, onOpen})
  // Has no dependency list, so it reports after every render, and the last call holds the newest
  // listing.
  useLayoutEffect(() => onRender(listing))
  return null
})

function open(params: ListingRequest = {}, source = indianColleges) {
  const store = createAppStore()
  const onOpen = jest.fn()
  const onRender = jest.fn()
  // A function rather than a value, since each render returns a new object. Tests call it again
  // after each step, or they would read old state and use old callbacks.
  const listing = (): Listing => onRender.mock.lastCall?.[0]
  const page = (params: ListingRequest) => (
    <Provider store={store}>
      <Screen route={{params}} source={source} onOpen={onOpen} onRender={onRender} />
    </Provider>
  )
  render(page(params))
  const ids = () => listing().rows.map(({college_id}) => college_id)
  const shows = (...expected: number[]) =>
    waitFor(() => {
      // The rows alone are not enough: the filters may still be loading when the rows show.
      // Filters that failed pass too, since some tests make them fail on purpose.
      expect(ids()).toEqual(expected)
      expect(listing()).toMatchObject({status: 'ready'})
      expect(listing().filters.status).not.toBe('loading')
    })
  return {
    listing,
    // Renders the same tree with the same store, so only the parameters differ.
    reopen: (params: ListingRequest) => screen.rerender(page(params)),
    shows,
    onOpen,
  }
}

function later() {
  // A placeholder until the promise is created. The promise runs its callback at once, so `end` is
  // the real resolver before `later` returns.
  let end = (_: ServerAnswer) => {}
  const promise = new Promise<ServerAnswer>(resolve => {
    end = resolve
  })
  return {promise, end: (answer: ServerAnswer) => act(async () => end(answer))}
}
const loseAndRegainConnection = () =>
  act(async () => {
    // The event is the same both times, and only `onLine` differs. The retry belongs to the second
    // round, when the connection is back.
    for (const onLine of [false, true]) {
      Object.assign(navigator, {onLine})
      dispatchEvent(new Event('online'))
    }
    // Lets the work that the event started go on before `act` ends.
    await wait(0)
  })
const settled = () => act(() => server.settled())

test('each page is requested once, with the query of the first', async () => {
  // Links may have parameters that no listing takes.
  const link: object = {state: '14,21', page: 3, params: {}}
  const {listing, shows} = open(link as ListingRequest)
  await shows(100, 101)
  expect(queries()).toEqual([
    {state: '14,21', stream: '18', sort_by: '3', limit: '15', featured_by_params: '1'},
  ])

  rows = page(200, 3)
  // Keeps one `more` for both calls, as two quick scroll events would. The second call comes while
  // page 2 is still loading, and must not request it again.
  const {more} = listing()
  await act(async () => {
    more()
    await more()
  })
  await shows(100, 101, 200, 201)
  rows = page(300)
  await act(() => listing().more())
  await shows(100, 101, 200, 201, 300, 301)
  // The last answer had no next page, so this call sends nothing. The queries below therefore end
  // at page 3.
  await act(() => listing().more())

  expect(queries().map(({page}) => page)).toEqual([undefined, '2', '3'])
  expect(queries()[2]).toEqual({...queries()[0], page: '3'})
  expect(listing().request).not.toHaveProperty('page')
})

test('a stale page is never appended to the rows of newer filters', async () => {
  const {listing, shows} = open()
  await shows(100, 101)
  const secondPage = later()
  const oldFilter = later()
  rows = query => {
    // The second page is recognised by its `page` parameter and held back. So is the first answer
    // for state 21, while state 14 is answered at once.
    if (query.get('page')) return secondPage.promise
    return query.get('state') === '21' ? oldFilter.promise : page(500, 2)
  }
  // Not awaited, because these answers stay open until the test ends them below. Waiting here
  // would never finish.
  act(() => void listing().more())
  act(() => void listing().refine({state: [21]}, 'state'))
  act(() => void listing().refine({state: [14]}, 'state'))
  await shows(500, 501)
  // Both late answers arrive after the rows of state 14 show. Neither may replace or extend them.
  await secondPage.end(page(200, 3))
  await oldFilter.end(page(300, 2))
  await settled()
  await shows(500, 501)

  // The stale page must not block the paging of the new result.
  rows = page(600)
  await act(() => listing().more())
  await shows(500, 501, 600, 601)
  expect(queries().at(-1)).toMatchObject({state: '14', page: '2'})
})

test('a page that fails leaves the rows, and can be retried', async () => {
  const {listing, shows} = open()
  await shows(100, 101)
  // Only the first request is a `more`. After that, `retry` has to ask for the same page again,
  // whatever kind of failure came before.
  for (const [failure, ask] of [
    [{status: 500}, 'more'],
    ['none', 'retry'],
    [{body: {data: null}}, 'retry'],
  ] as const) {
    rows = failure
    await act(() => listing()[ask]())
    // Only `paging` fails. The status stays ready, so the loaded rows remain on the screen.
    expect(listing()).toMatchObject({
      status: 'ready',
      paging: 'failed',
      rows: [{college_id: 100}, {college_id: 101}],
    })
  }
  rows = page(200)
  await loseAndRegainConnection()
  await shows(100, 101, 200, 201)
  // Page 2 is requested four times: by `more`, by two retries by hand, and by the returning
  // connection.
  expect(queries().map(({page}) => page)).toEqual([undefined, '2', '2', '2', '2'])
})

test('a first page that fails is retried with the same filters, by hand or when the connection is back', async () => {
  const {listing, shows} = open()
  await shows(100, 101)
  rows = {status: 500}
  await act(() => listing().refine({state: [21]}, 'state'))
  expect(listing().status).toBe('failed')

  await act(() => listing().retry())
  expect(listing().status).toBe('failed')
  rows = page(700)
  await loseAndRegainConnection()
  await shows(700, 701)
  // The failed query is kept with its filter, so the retry by hand and the one after reconnecting
  // both send state 21 again.
  expect(queries().map(({state}) => state)).toEqual([undefined, '21', '21', '21'])

  // Once everything is loaded, a new connection changes nothing.
  const before = server.requests.length
  await loseAndRegainConnection()
  await settled()
  expect(server.requests).toHaveLength(before)
})

test.each([
  ['with the rows', {status: 500}],
  ['alone', page(100)],
] as const)('filters that failed %s are retried when the connection is back', async (_, whatRowsGot) => {
  const answered = filters
  filters = {status: 500}
  rows = whatRowsGot
  const {listing, shows} = open()
  await waitFor(() => expect(listing().filters.status).toBe('failed'))
  filters = answered
  rows = page(100)
  await loseAndRegainConnection()
  await shows(100, 101)
  expect(listing().chips?.map(({type}) => type)).toEqual(['sort_by', 'all_filter', 'state'])
  // The failed request and a single retry. A third would mean that the filters were retried twice
  // for one reconnection.
  expect(queries('filters')).toHaveLength(2)
})

test('new parameters reload the listing, and a refresh drops the filters', async () => {
  const {listing, reopen, shows, onOpen} = open({stream: 1})
  const slow = later()
  rows = query => (query.get('stream') === '1' ? slow.promise : page(200))
  reopen({stream: 2})
  await shows(200, 201)
  // An answer for stream 1 that comes this late must leave the rows of stream 2 in place.
  await slow.end(page(100))
  await shows(200, 201)

  await act(() => listing().refine({state: [21]}, 'state'))
  await act(() => listing().refresh())
  await shows(200, 201)
  // The chosen state is gone, but the stream stays, because it came with the parameters.
  expect(queries().at(-1)).toEqual({stream: '2', sort_by: '3', limit: '15', featured_by_params: '1'})
  expect(onOpen.mock.calls.at(-1)).toEqual([USER, true])
})

test('chips show the active filters, even if the request for filters fails', async () => {
  const {listing, shows} = open()
  await shows(100, 101)
  const chip = (type: string) => listing().chips?.find(chip => chip.type === type)
  expect(listing().chips?.map(({type}) => type)).toEqual(['sort_by', 'all_filter', 'state'])

  filters = {status: 500}
  await act(() => listing().refine({state: [21]}, 'state'))
  // The request for filters failed, so this mark comes from the optimistic update of the groups
  // that were already loaded.
  expect(chip('state')?.data).toEqual(options([21], 21, 14))
  await act(() => listing().refine({sort_by: [2]}, 'sort_by'))
  // State 21 is still sent, because a chip adds its choice to the current request. `apply` below
  // starts afresh instead, so the chosen sort order 2 is lost.
  expect(queries().at(-1)).toMatchObject({state: '21', sort_by: '2'})

  // The sheet's selection replaces all filters. Without a stream, the student's own is requested.
  await act(() => listing().apply({state: [14]}, []))
  expect(queries().at(-1)).toEqual({
    state: '14',
    limit: '15',
    featured_by_params: '1',
    sort_by: '1',
    stream: '4',
  })
})

test('the next page has the sort order of the first, even if the chips show another', async () => {
  // No option is marked, and the order 1 that `apply` requests is not among 2, 3 and 4. The chip
  // then falls back to 4, while the next page must still send 1, or its rows would not continue
  // the first page.
  filters = {body: {data: {sort_by: options([], 2, 3, 4)}}}
  const {listing, shows} = open()
  await shows(100, 101)
  await act(() => listing().apply({}, []))
  await shows(100, 101)
  await act(() => listing().more())
  expect(queries().map(({sort_by}) => sort_by)).toEqual(['3', '1', '1'])
  expect(listing().sort?.id).toBe(4)
})

test.each([
  ['deselected', 1, []],
  ['not offered', 0, [3]],
])('if the sort order is %s, the default shows and is requested', async (_, nirfRattingflag, sort_by) => {
  // The flag comes with the rows, not with the filters. `useListing` hands the first answer to the
  // source, which can then decide which sort orders to offer.
  rows = {body: {data: {...page(100).body.data, nirfRattingflag}}}
  filters = query => ({
    body: {data: {sort_by: options([Number(query.get('sort_by'))], 2, 3, 4), state: options([], 21, 14)}},
  })
  const {listing, shows} = open()
  await shows(100, 101)
  await act(() => listing().refine({sort_by}, 'sort_by'))
  expect(listing()).toMatchObject({sort: {id: 4}, request: {sort_by: [4]}})
  // Changing another filter sends the whole request, which shows that the default 4 is really
  // requested and not just displayed.
  await act(() => listing().refine({state: [21]}, 'state'))
  expect(queries().at(-1)).toMatchObject({state: '21', sort_by: '4'})
  // The sheet of all filters begins with what shows.
  expect(selectionOf(listing().filters.groups ?? [])).toMatchObject({sort_by: [4]})
})

test('a refresh that fails leaves the rows and the filters', async () => {
  const {listing, shows} = open()
  await shows(100, 101)
  await act(() => listing().refine({state: [21]}, 'state'))
  rows = {status: 500}
  await act(() => listing().refresh())
  await shows(100, 101)
  // The filters are reloaded only after the rows of a refresh have arrived, so a failure leaves
  // state 21 selected.
  expect(listing().request.state).toEqual([21])
})

test('abroad, every request for the highest fees has the flag', async () => {
  filters = query => ({
    body: {data: {fee: {min: 50_000, max: 2_500_000}, request_fee: query.get('fee') ?? undefined}},
  })
  // The link's sort order and limit are not used: the queries below have 2 and 15.
  const {listing, shows} = open({sort_by: 1, limit: 30}, collegesAbroad)
  await shows(100, 101)
  await act(() => listing().refine({fee: ['0-2500000']}, 'fee'))
  await act(() => listing().more())
  // This range ends below the maximum of 2,500,000, so the flag of the previous selection must not
  // be carried over.
  await act(() => listing().refine({fee: ['50000-100000']}, 'fee'))
  expect(queries()).toEqual([
    {sort_by: '2', limit: '15'},
    {sort_by: '2', limit: '15', fee: '0-2500000', feeFlag: '1'},
    {sort_by: '2', limit: '15', fee: '0-2500000', feeFlag: '1', page: '2'},
    {sort_by: '2', limit: '15', fee: '50000-100000'},
  ])
  // Three requests for four queries, since loading the second page doesn't reload the filters.
  expect(queries('filter-data').map(({feeFlag}) => feeFlag)).toEqual([undefined, '1', undefined])
})

test('without a student the listing fails, and can be retried', async () => {
  await UserAuthService.logOutUesr()
  const {listing, shows} = open()
  await waitFor(() => expect(listing().status).toBe('failed'))
  expect(server.requests).toEqual([])
  await UserAuthService.saveUserDetails(USER)
  // Here `retry` only looks for the student. Once the user is known, the changed id opens the
  // listing.
  await act(() => listing().retry())
  await shows(100, 101)
})
