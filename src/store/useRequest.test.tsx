/*
 * Tests `useRequest` and `usePages` against a request whose answers the tests give by hand.
 * Sending `getBooks` adds an entry to `calls`, and its promise stays open until the test runs
 * `call(index).answer(...)`, so answers can arrive late, in another order or with an error status.
 * An index is the order of sending within the test, and counts retries, reloads and pages too.
 * `calls` and `store` are shared by the helpers and replaced before each test, so nothing carries
 * over.
 */
import {NavigationContext} from '@react-navigation/native'
import {combineReducers, configureStore} from '@reduxjs/toolkit'
import {act, renderHook} from '@testing-library/react-native'
import type {ContextType, ReactNode} from 'react'
import {Provider} from 'react-redux'
import type {HttpAnswer} from '#/core/http'
import {wait} from '#/core/timing'
import {CLEAR_STATE, clearState} from './clearState'
import {group, requestSlice, type} from './requestSlice'
import {sinceReset} from './requests'
import {usePages} from './usePages'
import {useRequest} from './useRequest'

type Query = {q: string; page?: number}
interface Call {
  query: Query
  answer: (data: unknown, status?: number) => Promise<void>
}

let calls: Call[]
// Uses the key of one of the app's slices, since the types only allow those.
const slice = requestSlice('newsReducer', 'Books', {
  books: {...group('books'), holds: type<{names: string[] | null; next?: unknown}>()},
})
const getBooks = slice.request('books', {
  call: (query: Query) =>
    new Promise<HttpAnswer>(resolve =>
      calls.push({
        query,
        // Resolves inside `act`, so that React has processed the updates that follow before the
        // next `expect`.
        answer: (data, status = 200) => act(async () => resolve({status, data})),
      }),
    ),
  takes: answer => answer.data as {names: string[] | null},
})

const slices = combineReducers({newsReducer: slice.reducer, sinceReset})
const createStore = () =>
  configureStore({
    // With `undefined` as its state, each slice returns its initial one, so `CLEAR_STATE` empties
    // the whole store. The log-out test relies on this.
    reducer: (state: ReturnType<typeof slices> | undefined, action) =>
      slices(action.type === CLEAR_STATE ? undefined : state, action),
    middleware: defaults => defaults({serializableCheck: false}),
  })
let store: ReturnType<typeof createStore>
/**
 * Reads `store` at render, so it gets the one that `beforeEach` made for the running test.
 */
const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
beforeEach(() => {
  calls = []
  store = createStore()
})
/**
 * Throws if no such request was sent, so a test fails with the index and not with a type error on
 * `undefined`.
 */
const call = (index: number) => {
  const found = calls.at(index)
  if (!found) throw new Error(`There is no request ${index}`)
  return found
}

describe('useRequest', () => {
  const open = (query?: Query) =>
    renderHook(({query}: {query?: Query}) => useRequest(getBooks, query), {wrapper, initialProps: {query}})

  test('waits for a query, and ignores stale answers', async () => {
    const {result, rerender} = open()
    // Without a query, `load` returns before it dispatches.
    expect(calls).toHaveLength(0)
    rerender({query: {q: 'a'}})
    rerender({query: {q: 'b'}})
    // The second query replaced `pendingRequest`, so `load` drops this answer and the status stays
    // "loading".
    await call(0).answer({names: ['old']})
    expect(result.current.status).toBe('loading')
    await call(1).answer({names: ['new']})
    expect(result.current).toMatchObject({status: 'ready', data: {names: ['new']}})
  })

  test('two screens with the same request don’t affect each other', async () => {
    const screens = [open({q: 'a'}), open({q: 'b'})]
    // Answered in reverse order: if the data were shared, both screens would end up with `a`.
    await call(1).answer({names: ['b']})
    await call(0).answer({names: ['a']})
    expect(screens.map(({result}) => result.current.data?.names)).toEqual([['a'], ['b']])
  })

  test('a failed request is retried when the connection comes back, and a failed reload keeps the data', async () => {
    const {result} = open({q: 'a'})
    await call(0).answer({}, 500)
    expect(result.current.status).toBe('failed')

    for (const isConnected of [false, true])
      await act(async () => {
        Object.assign(navigator, {onLine: isConnected})
        dispatchEvent(new Event(isConnected ? 'online' : 'offline'))
        await wait(0)
      })
    expect(calls).toHaveLength(2)
    await call(1).answer({names: ['loaded']})

    act(() => void result.current.reload())
    // The names belong to the same query, so `load` puts the failure next to them and the status
    // stays "ready".
    await call(2).answer({}, 500)
    expect(result.current).toMatchObject({status: 'ready', data: {names: ['loaded']}, isReloading: false})
  })

  test('out of focus no request is sent, and a pending one is repeated on the next focus', async () => {
    let isFocused = true
    const listeners: Record<string, () => void> = {}
    const navigation = {
      isFocused: () => isFocused,
      addListener(event: string, listener: () => void) {
        listeners[event] = listener
        return () => {}
      },
    } as unknown as ContextType<typeof NavigationContext>
    const move = (to: 'front' | 'back') =>
      act(() => {
        // Set before the listener runs, because `load` asks `isFocused()` and would return early
        // if that were still false.
        isFocused = to === 'front'
        listeners[isFocused ? 'focus' : 'blur']?.()
      })
    const {result} = renderHook(() => useRequest(getBooks, {q: 'a'}, {onFocus: true}), {
      wrapper: ({children}) => (
        <NavigationContext value={navigation}>{wrapper({children})}</NavigationContext>
      ),
    })

    move('back')
    // The blur set `pendingRequest` to null, so this answer is stale although no newer request
    // exists.
    await call(0).answer({names: ['out of date']})
    // Out of focus, `reload` returns without sending, so the count stays at one.
    await act(() => result.current.reload())
    expect([calls.length, result.current.status]).toEqual([1, 'loading'])
    move('front')
    await call(1).answer({names: ['fresh']})
    expect(result.current.data).toEqual({names: ['fresh']})
  })

  test('an answer that arrives after a log-out is dropped', async () => {
    const {result} = open({q: 'a'})
    act(() => void store.dispatch(clearState(CLEAR_STATE)))
    await call(0).answer({names: ['secret of the last student']})
    expect(result.current.data).toBeUndefined()
  })
})

describe('usePages', () => {
  // `marks` carries the server's `next`, from which the `page` of the following query is made.
  const open = (query: Query) =>
    renderHook(
      ({query}: {query: Query}) =>
        usePages({request: getBooks, query, read: ({names, next}) => ({rows: names, marks: {next}})}),
      {wrapper, initialProps: {query}},
    )

  test('each page is requested once, and a failed one only again by `retry`', async () => {
    const {result} = open({q: 'a'})
    await call(0).answer({names: ['1'], next: '2'})
    const {more} = result.current
    // Both calls use the `more` of one render, so new state can't tell the second one that page 2
    // is pending.
    act(() => {
      more()
      more()
    })
    // The first query has no page, and the mark `'2'` arrives as the number 2.
    expect(calls.map(({query}) => query.page)).toEqual([undefined, 2])
    await call(1).answer({}, 500)
    expect(result.current).toMatchObject({rows: ['1'], paging: 'failed'})
    // `onEndReached` fires repeatedly, and must not retry a failed page.
    act(() => void more())
    expect(calls).toHaveLength(2)
    act(() => void result.current.retry())
    await call(2).answer({names: ['2'], next: null})
    expect(result.current).toMatchObject({rows: ['1', '2'], paging: undefined})
    // The last page came with `next: null`, which ended the list, so this sends nothing.
    act(() => void more())
    expect(calls.map(({query}) => query.page)).toEqual([undefined, 2, 2])
  })

  test('after a page without rows, the next one loads automatically', async () => {
    const {result} = open({q: 'a'})
    // Null rows count as an empty page, and with the mark 2 the next request goes out without
    // `more`. The mark 0 then ends the list.
    await call(0).answer({names: null, next: 2})
    await call(1).answer({names: ['2'], next: 0})
    expect(result.current).toMatchObject({status: 'ready', rows: ['2']})
    expect(calls).toHaveLength(2)
  })

  test('the list ends if the server keeps announcing pages, but sends none', async () => {
    const {result} = open({q: 'a'})
    // Each empty answer sets off the next request, up to ten including the first. After that even
    // `more` sends nothing, although the last mark was 99.
    for (let index = 0; index < 10; index++) await call(index).answer({names: [], next: 99})
    expect(result.current).toMatchObject({status: 'ready', rows: []})
    act(() => void result.current.more())
    expect(calls).toHaveLength(10)
  })

  test('a stale page is never appended to the rows of a newer query', async () => {
    const {result, rerender} = open({q: 'a'})
    await call(0).answer({names: ['a1'], next: 2})
    act(() => void result.current.more())
    const before = result.current.result
    rerender({query: {q: 'b'}})
    // Call 0 is page 1 of `a`, call 1 its page 2, and call 2 page 1 of `b`. So `a2` arrives when
    // the rows of `b` are already there.
    await call(2).answer({names: ['b1'], next: 2})
    await call(1).answer({names: ['a2'], next: 3})
    expect(result.current.rows).toEqual(['b1'])
    // The list scrolls to its top when `result` changes.
    expect(result.current.result).not.toBe(before)
  })

  test('a refresh keeps the later pages if the first one is unchanged', async () => {
    const {result} = renderHook(
      () =>
        usePages({
          request: getBooks,
          query: {q: 'a'},
          read: ({names, next}) => ({rows: names, marks: {next}}),
          idOf: name => name?.toLowerCase(),
        }),
      {wrapper},
    )
    await call(0).answer({names: ['a', 'b'], next: 2})
    act(() => void result.current.more())
    await call(1).answer({names: ['c'], next: 3})

    const before = result.current.result
    act(() => void result.current.refresh())
    // `idOf` makes `A` and `a` the same row, so the first page counts as unchanged: its new text
    // shows, `c` stays and `result` keeps its identity.
    await call(2).answer({names: ['A', 'b'], next: 2})
    expect(result.current).toMatchObject({rows: ['A', 'b', 'c'], result: before})
    act(() => void result.current.more())
    // The refreshed page said `next: 2`, but page 2 is loaded already, so the mark of the last
    // page counts.
    expect(call(3).query.page).toBe(3)
    await call(3).answer({names: ['d'], next: null})

    act(() => void result.current.refresh())
    // The ids `new`, `a` differ from `a`, `b`, so the later pages are dropped and paging goes on
    // from the new mark, 2.
    await call(4).answer({names: ['new', 'a'], next: 2})
    expect(result.current.rows).toEqual(['new', 'a'])
    expect(result.current.result).not.toBe(before)
    act(() => void result.current.more())
    expect(call(5).query.page).toBe(2)
  })

  // Marks a step as a failed request: the loop below answers it with status 500.
  const LOST = 'lost'
  const top = {names: ['1', '2'], next: 2}
  // Has row `1` in common with `top`, but is another list, so a refresh that brings it discards
  // the later pages.
  const newTop = {names: ['0', '1'], next: 2}
  const second = {names: ['3', '4'], next: 3}
  // Each case has a name, steps, the expected rows as one character each, and the page that `more`
  // requests afterwards. A step is a method, a new query like `b`, or an answer to the call of
  // that index, where 0 is the first load. In "lost page, refresh", `more` is call 1 and `refresh`
  // call 2. No step sends call 3: it goes out by itself once the refresh succeeds, and brings rows
  // 3 and 4. In "two refreshes, the second lost", the older answer is ignored even though the
  // newer one failed.
  test.each<[string, (string | [call: number, answer: object | string])[], string, next: number | undefined]>(
    [
      ['page, refresh', ['refresh', 'more', [2, second], [1, top]], '1234', 3],
      ['refresh, page', ['refresh', 'more', [1, top], [2, second]], '1234', 3],
      ['refresh, page that was requested before it', ['more', 'refresh', [2, top], [1, second]], '1234', 3],
      [
        'refresh with other rows, page of the old ones',
        ['more', 'refresh', [2, newTop], [1, second]],
        '01',
        undefined,
      ],
      [
        'refresh with other rows, their next page',
        ['refresh', 'more', [1, newTop], [3, {names: ['2']}]],
        '012',
        undefined,
      ],
      ['page, refresh with other rows', ['refresh', 'more', [2, second], [1, newTop]], '01', 2],
      [
        'refresh without further pages',
        ['more', [1, second], 'refresh', [2, {names: ['1']}]],
        '1',
        undefined,
      ],
      ['lost page, refresh', ['more', 'refresh', [1, LOST], [2, top], [3, second]], '1234', 3],
      ['lost refresh, page', ['refresh', 'more', [1, LOST], [2, second]], '1234', 3],
      ['two lost refreshes', ['refresh', 'refresh', [1, LOST], [2, LOST]], '12', 2],
      ['two refreshes, the first lost', ['refresh', 'refresh', [1, LOST], [2, newTop]], '01', 2],
      ['two refreshes, the second lost', ['refresh', 'refresh', [2, LOST], [1, newTop]], '12', 2],
      [
        'refresh and page of an old query',
        ['refresh', 'more', 'b', [3, newTop], [1, top], [2, second]],
        '01',
        2,
      ],
      ['refresh of a query that is still loading', ['b', 'refresh', [1, top], [2, newTop]], '01', 2],
    ],
  )('rows and paging are right after: %s', async (_, steps, rows, next) => {
    const {result, rerender} = open({q: 'a'})
    await call(0).answer(top)
    for (const step of steps) {
      if (typeof step !== 'string') await call(step[0]).answer(step[1], step[1] === LOST ? 500 : 200)
      else if (step === 'more' || step === 'refresh') act(() => void result.current[step]())
      else rerender({query: {q: step}})
    }
    expect(result.current).toMatchObject({status: 'ready', isRefreshing: false, rows: [...rows]})
    // Counted from here, so that just the requests of this last `more` are compared. Without a
    // `next` it must send none.
    const before = calls.length
    act(() => void result.current.more())
    expect(calls.slice(before).map(({query}) => query.page)).toEqual(next ? [next] : [])
  })

  test('a duplicate row shows once', async () => {
    const read = ({names, next}: {names: string[] | null; next?: unknown}) => ({rows: names, marks: {next}})
    const {result} = renderHook(
      () => usePages({request: getBooks, query: {q: 'a'}, read, idOf: (name: string) => name}),
      {wrapper},
    )
    await call(0).answer({names: ['1', '2'], next: 2})
    act(() => void result.current.more())
    // Row `2` is on both pages, as happens when the server's list shifts between two requests.
    // `idOf` shows that it is the same one.
    await call(1).answer({names: ['2', '3'], next: null})
    expect(result.current.rows).toEqual(['1', '2', '3'])
  })
})
