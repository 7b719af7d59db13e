/*
 * Checks how a request ends and what it leaves in the store, against a real store that holds a
 * two-group slice and the `sinceReset` reducer. `setUp` connects that store to a service whose
 * promises stay pending until a test settles them through `calls`. Calls are recorded as they are
 * made, so the index in `calls` is the order of dispatch, however the answers are ordered. After
 * settling a call, a test awaits the outcome or `settled()` before it reads `books()`, because the
 * thunk goes on asynchronously.
 */
import {combineReducers, configureStore} from '@reduxjs/toolkit'
import type {HttpAnswer} from '#/core/http'
import {full, lean, requestSlice, type} from './requestSlice'
import {body, request, sinceReset, somethingWentWrong} from './requests'

/** A service whose pending calls the test answers itself, in any order. */
function manualService() {
  const calls: {
    args: unknown[]
    answer: (answer: HttpAnswer<string>) => void
    fail: (error: Error) => void
  }[] = []
  // The promise executor runs at once, so the entry is in `calls` as soon as the service is
  // called, and a test can answer it right after the dispatch.
  const call = (...args: unknown[]) =>
    new Promise<HttpAnswer<string>>((answer, fail) => calls.push({args, answer, fail}))
  return {calls, call}
}

function setUp() {
  const service = manualService()
  const slice = requestSlice(
    'books',
    'Books',
    {
      search: {
        holds: type<string>(),
        flag: 'searching',
        data: 'found',
        error: 'searchError',
        loading: 'searching',
        success: 'found',
        failure: 'notFound',
        clear: 'clearSearch',
        shape: lean,
      },
      upload: {
        holds: type<string[]>(),
        flag: 'uploading',
        data: 'uploaded',
        error: 'uploadError',
        success: 'uploadDone',
        failure: 'uploadFailed',
        shape: full,
        idle: false,
        start: [],
        sideBySide: true,
        // Appends, so the stored list shows the order in which answers came in: 'two' answered
        // before 'one' gives ['two', 'one'].
        merge: (before: string[], added: string[]) => [...before, ...added],
      },
    },
    {state: {stale: false}, actions: {setStale: (_: object, stale: boolean) => ({stale})}},
  )
  // `sinceReset` has to be in the store under this name, since `ask` compares
  // `getState().sinceReset` from before and after the call to detect a reset.
  const slices = combineReducers({books: slice.reducer, sinceReset})
  const store = configureStore({
    // An undefined state makes each reducer fall back to its initial state. For `sinceReset` that
    // is a newly created object, and this change of identity is what marks the reset.
    reducer: (state: ReturnType<typeof slices> | undefined, action) =>
      slices(action.type === 'RESET' ? undefined : state, action),
  })
  const search = slice.request('search', {call: service.call, takes: body, onlyNewest: true})
  const upload = slice.request('upload', {
    call: service.call,
    // Wrapped in an array because `merge` joins lists. With `ok` set to 204 alone, a 200 would
    // count as a failure for this request.
    takes: answer => [answer.data],
    ok: [204],
    failed: error => (error as Error).message.toUpperCase(),
  })
  const start = slice.initialState
  return {slice, store, search, upload, start, ...service, books: () => store.getState().books}
}
/**
 * `setImmediate` fires after the queued promise callbacks have run, so by then `ask` has handled
 * the answers given so far.
 */
const settled = () => new Promise(resolve => setImmediate(resolve))

test('a request resolves to its data or its error, also after another 2xx status or a lost connection', async () => {
  const {store, search, start, calls, books} = setUp()

  const first = store.dispatch(search('physics'))
  expect(books()).toMatchObject({searching: true})
  calls[0]?.answer({status: 200, data: 'a'})
  expect(await first).toEqual({done: true, data: 'a'})
  expect(books()).toEqual({...start, found: 'a'})

  const other2xx = store.dispatch(search('chemistry'))
  // The promise resolves, but 204 isn't in the default `[200]`, so the error comes from
  // `otherwise` and not from `failed`. The data 'a' of the earlier search stays next to the error.
  calls[1]?.answer({status: 204, data: ''})
  expect(await other2xx).toMatchObject({done: false, error: somethingWentWrong()})
  expect(books()).toEqual({...start, found: 'a', searchError: {error: 'Something went wrong'}})

  const lost = store.dispatch(search('biology'))
  // A rejection ends in the catch block, where the default `failed` takes the message of the
  // error. It isn't an axios error, so the outcome has no answer.
  calls[2]?.fail(new Error('Network Error'))
  expect(await lost).toMatchObject({done: false, error: 'Network Error'})
  expect(books()).toEqual({...start, found: 'a', searchError: 'Network Error'})
})

test('a request without a slot has the same outcomes, and doesn’t change the store', async () => {
  const {store, call, calls, start, books} = setUp()
  const search = request({call, takes: body})
  const ends = ['physics', 'chemistry', 'biology'].map(text => store.dispatch(search(text)))
  calls[0]?.answer({status: 200, data: 'a'})
  calls[1]?.answer({status: 204, data: ''})
  calls[2]?.fail(new Error('Network Error'))
  // `toEqual` ignores undefined properties, so the third outcome matches although it carries
  // `answer: undefined`.
  expect(await Promise.all(ends)).toEqual([
    {done: true, data: 'a'},
    {done: false, error: somethingWentWrong(), answer: {status: 204, data: ''}},
    {done: false, error: 'Network Error'},
  ])
  // Compares identity: without a slot `ask` has nothing to dispatch here, so the state is still
  // the very object that the slice started with.
  expect(books()).toBe(start)
})

test('a malformed answer counts as a server error, not as a lost connection', async () => {
  const {slice, store, call, calls} = setUp()
  const load = slice.request('search', {call, takes: ({data}) => data.trim()})
  const outcome = store.dispatch(load())
  // `trim` on null throws inside `takes`, after the answer has come in. The catch block then finds
  // `answer` filled and passes it on, which tells this case from a lost connection.
  calls[0]?.answer({status: 200, data: null as never})
  expect(await outcome).toMatchObject({done: false, answer: {status: 200}})
})

test('of several searches only the newest is used, in whatever order they are answered', async () => {
  const {store, search, start, calls, books} = setUp()
  const outcomes = ['p', 'ph', 'phy'].map(text => store.dispatch(search(text)))

  calls[2]?.answer({status: 200, data: 'phy'})
  // Lets the newest answer reach the store first, so that the two older ones arrive late and could
  // overwrite it.
  await settled()
  calls[0]?.answer({status: 200, data: 'p'})
  calls[1]?.fail(new Error('Network Error'))
  expect(await Promise.all(outcomes)).toEqual([
    {done: false, dropped: true},
    {done: false, dropped: true},
    {done: true, data: 'phy'},
  ])
  expect(books()).toEqual({...start, found: 'phy'})
})

// The two cases are detected in different ways. A reset replaces the `sinceReset` object, while a
// clear leaves it alone, so there the slot's own `isDropped` has to report it.
test.each([
  ['a clear', (it: ReturnType<typeof setUp>) => it.store.dispatch(it.slice.actions.clearSearch())],
  ['a store reset', (it: ReturnType<typeof setUp>) => it.store.dispatch({type: 'RESET'})],
])('an answer that arrives after %s is dropped', async (_, clear) => {
  const it = setUp()
  const outcome = it.store.dispatch(it.search('physics'))
  clear(it)
  expect(it.books()).toEqual(it.start)
  it.calls[0]?.answer({status: 200, data: 'secret of the last user'})
  expect(await outcome).toEqual({done: false, dropped: true})
  expect(it.books()).toEqual(it.start)
})

test('with `sideBySide` every answer is used, and the flag stays on until the last request has ended', async () => {
  const {store, upload, calls, books} = setUp()
  for (const file of ['one', 'two', 'three']) store.dispatch(upload(file))

  calls[1]?.answer({status: 204, data: 'two'})
  await settled()
  // Two uploads are still pending, so the flag stays on although one answer is already stored.
  expect(books()).toMatchObject({uploading: true, uploaded: ['two']})
  calls[0]?.answer({status: 204, data: 'one'})
  await settled()
  expect(books()).toMatchObject({uploading: true, uploaded: ['two', 'one']})
  // The last request ends in a failure, which must also turn the flag off. Its message passes
  // through the custom `failed`, hence the capitals.
  calls[2]?.fail(new Error('refused'))
  await settled()
  expect(books()).toMatchObject({uploading: false, uploadError: 'REFUSED'})
})

test('a newer request replaces only those with the same `topic`', async () => {
  const {slice, store, call, calls, books} = setUp()
  const options = slice.request('upload', {
    call,
    // The third call shares the topic 'city' with the first and replaces it, while 'degree' is
    // left alone. This holds even though the group is `sideBySide`.
    topic: (field: string) => field,
    takes: answer => [answer.data],
  })
  for (const field of ['city', 'degree', 'city']) store.dispatch(options(field))

  // Answers in order of dispatch, so 'old cities' arrives while its replacement is still pending
  // and must be dropped all the same. The status is 200 because this request keeps the default
  // `ok`.
  for (const [index, data] of ['old cities', 'degrees', 'new cities'].entries())
    calls[index]?.answer({status: 200, data})
  await settled()
  expect(books()).toMatchObject({uploading: false, uploaded: ['degrees', 'new cities']})
})

test('`always` runs even if the slot was cleared meanwhile, but not after a store reset', async () => {
  const {slice, store, call, calls, books, start} = setUp()
  const save = slice.request('search', {
    call,
    takes: body,
    // Dispatches an action outside the `search` group, so its effect stays visible after that
    // group was cleared.
    always: dispatch => dispatch(slice.actions.setStale(true)),
  })
  store.dispatch(save())
  // After a reset `ask` skips `always`, so `stale` remains false and the state equals the initial
  // one.
  store.dispatch({type: 'RESET'})
  calls[0]?.answer({status: 200, data: 'saved'})
  await settled()
  expect(books()).toEqual(start)

  store.dispatch(save())
  // A clear isn't a reset: `always` still runs and sets `stale`, and only then is the answer
  // dropped, so `found` stays empty.
  store.dispatch(slice.actions.clearSearch())
  calls[1]?.answer({status: 200, data: 'saved'})
  await settled()
  expect(books()).toEqual({...start, stale: true})
})

test('clear actions and extra actions don’t change other groups', () => {
  const {store, slice, start, books} = setUp()
  store.dispatch(slice.actions.uploadDone(['one']))
  store.dispatch(slice.actions.setStale(true))
  store.dispatch(slice.actions.clearSearch())
  expect(books()).toEqual({...start, uploaded: ['one'], stale: true})
  const before = books()
  store.dispatch({type: 'unknown'})
  // An action that the slice doesn't know must return the same object, not an equal copy.
  expect(books()).toBe(before)
})
