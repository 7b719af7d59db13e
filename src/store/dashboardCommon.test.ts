import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from './appStore'
import {CLEAR_STATE, clearState} from './clearState'
import {
  clearShortlistData,
  postShortlistSuccess,
  readDiscoverFilters,
  readShortlist,
  shortListEntitiesData,
} from './dashboardCommon'

const server = recordingServer()

function setUp() {
  const store = createAppStore()
  const read = () => store.dispatch(readShortlist({user_id: 7}))
  const readFilters = () => store.dispatch(readDiscoverFilters({user_id: 7}))
  return {store, read, readFilters, shown: () => store.getState().dashboardCommonReducer}
}
const saved = (...indian_college: number[]) => ({data: {response_json: {indian_college}}})

test('a failed request doesn’t remove the last shortlist', async () => {
  const {store, read, shown} = setUp()
  server.answer = {body: saved(1, 2)}
  expect(await read()).toEqual({done: true, data: {indian_college: [1, 2]}})
  expect(shown()).toMatchObject({
    shortListEntitiesLoading: null,
    shortListEntitiesData: {indian_college: [1, 2]},
  })

  for (const answer of [{status: 500}, 'none'] as const) {
    server.answer = answer
    expect((await read()).done).toBe(false)
    expect(shown()).toMatchObject({
      shortListEntitiesLoading: null,
      shortListEntitiesData: {indian_college: [1, 2]},
      shortListEntitiesErro: expect.any(String),
    })
  }

  server.answer = {body: {data: {}}}
  expect((await read()).done).toBe(true)
  expect(shown()).toMatchObject({shortListEntitiesData: null, shortListEntitiesErro: null})

  server.answer = {body: saved(3)}
  await read()
  store.dispatch(shortListEntitiesData())
  expect(shown().shortListEntitiesData).toBeNull()
})

test('a shortlist and filters that arrive after a log-out are dropped', async () => {
  const {store, read, readFilters, shown} = setUp()
  const start = shown()
  let release = () => {}
  const loggedOut = new Promise<void>(resolve => {
    release = resolve
  })
  server.answer = async () => {
    await loggedOut
    return {body: saved(1)}
  }
  const reads = Promise.all([read(), readFilters()])
  store.dispatch(clearState(CLEAR_STATE))
  release()
  const dropped = {done: false, dropped: true}
  expect(await reads).toEqual([dropped, dropped])
  expect(shown()).toBe(start)
})

test('a failed request doesn’t remove the last filters, and clearing the calendar’s result doesn’t either', async () => {
  const {store, readFilters, shown} = setUp()
  const filters = {news: [{value: 'exam-news', title: 'Exams'}]}
  server.answer = {body: {data: filters}}
  expect(await readFilters()).toEqual({done: true, data: filters})
  server.answer = {status: 500}
  expect((await readFilters()).done).toBe(false)

  const outcome = {
    screen: 'College',
    hasEvents: true,
    allHaveEvents: false,
    totalSelectedEvents: 3,
    totalAvailableEvents: 1,
    totalNotAvailable: 2,
  } as const
  store.dispatch(postShortlistSuccess(outcome))
  expect(shown()).toMatchObject({discoverFiltersData: filters, postShortlistSuccessData: outcome})
  store.dispatch(clearShortlistData())
  expect(shown()).toMatchObject({discoverFiltersData: filters, postShortlistSuccessData: null})
})
