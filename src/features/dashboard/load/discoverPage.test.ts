import {UserAuthService} from '#/core/loginStore'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {ANSWERS, backend, type Path} from '../testBackend'
import {createDiscoverPage} from './discoverPage'

const server = recordingServer()
const profile = ANSWERS['user/detail/overview'].data.response_json

async function open(changes: object = {}) {
  const overview = {body: {data: {response_json: {...profile, ...changes}}}}
  server.answer = backend({'user/detail/overview': overview})
  const page = createDiscoverPage(createAppStore().dispatch)
  await page.rebuild(profile)
  await server.settled()
  return page
}
/** The query of the last request for a path. Skips colleges by budget, which share the path of the recommended ones. */
const lastQuery = (path: Path) => {
  const isIt = (address: string) => address.includes(path) && !address.includes('fee_upto')
  const {address} = server.requests.findLast(({address}) => isIt(address)) ?? {}
  return address && Object.fromEntries(new URL(address).searchParams)
}

test('the student’s level and preferences determine which blocks load', async () => {
  const sections: Path[] = ['api/tallimo', 'section=indian_college', 'study-abroad/discover-listing']
  const askedAt = async (changes: object) => {
    server.requests = []
    await open(changes)
    return sections.map(path => !!lastQuery(path))
  }
  const level = (id: number | string) => ({education_level: {id}})
  expect(await askedAt(level(8))).toEqual([false, false, false])
  expect(await askedAt(level(9))).toEqual([false, true, true])
  expect(await askedAt(level('11'))).toEqual([false, true, true])
  expect(await askedAt(level(12))).toEqual([true, true, true])
  expect(await askedAt({user_preferences: [{id: '3'}]})).toEqual([true, false, true])
})

const OTHERS_ARE_REAL = {
  doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'Date', 'performance'],
} satisfies Parameters<typeof jest.useFakeTimers>[0]
afterEach(() => void jest.useRealTimers())

test.each([
  ['come late', {body: ANSWERS['discover/filters']}, true],
  ['never come', {status: 500}, false],
])(
  'with filters that %s, the lists load after a timeout, and again only if filters arrive',
  async (_, answer, isAgain) => {
    jest.useFakeTimers(OTHERS_ARE_REAL)
    let arrive = (_: ServerAnswer) => {}
    server.answer = backend({
      'discover/filters': new Promise<ServerAnswer>(resolve => {
        arrive = resolve
      }),
    })
    const page = createDiscoverPage(createAppStore().dispatch)
    const load = page.rebuild(profile)
    await server.settled()
    expect(lastQuery('exams/listing')).toBeUndefined()
    jest.advanceTimersByTime(3000)
    await load
    await server.settled()
    expect(lastQuery('exams/listing')).not.toHaveProperty('type')

    server.requests = []
    arrive(answer)
    await server.settled()
    expect(!!lastQuery('exams/listing')).toBe(isAgain)
  },
)

test('on a slow connection, only blocks for this student have a skeleton, and the lists wait for the filters', async () => {
  jest.useFakeTimers(OTHERS_ARE_REAL)
  let arrive = () => {}
  const others = new Promise<void>(resolve => {
    arrive = resolve
  })
  const answer = backend({
    'user/detail/overview': {body: {data: {response_json: {...profile, education_level: {id: 8}}}}},
  })
  const isRecord = /overview|entity\/shortlist|user\/streams/
  server.answer = async request => {
    if (!isRecord.test(request.address)) await others
    return answer(request)
  }
  const page = createDiscoverPage(createAppStore().dispatch)
  const load = page.rebuild(profile)
  await server.settled()
  expect(page.getState().blocks).toMatchObject({
    colleges: {status: 'hidden'},
    examListing: {status: 'loading'},
  })

  jest.advanceTimersByTime(10_000)
  await server.settled()
  expect(lastQuery('exams/listing')).toBeUndefined()
  arrive()
  await load
  await server.settled()
  expect(lastQuery('exams/listing')).toMatchObject({type: '1'})
})

test('a chip has its own query and drop-down, and stays chosen after a reload', async () => {
  const page = await open()
  expect(lastQuery('institution/discover-listing')).toMatchObject({sort_by: '1', ownership: '11'})
  await page.choose('colleges', {tab: 1})
  expect(lastQuery('institution/discover-listing')).toMatchObject({sort_by: '2', ownership: '21', city: ''})
  await page.choose('colleges', {tab: 1, dropdown: 1})

  expect(lastQuery('app-article-listing')).toMatchObject({exclude_ids: '8', content_category: '1'})
  await page.choose('articles', {tab: 1})
  expect(lastQuery('app-article-listing')).toMatchObject({exclude_id: '8', content_category: '2'})

  server.requests = []
  await page.requestApiData()
  await server.settled()
  expect(lastQuery('institution/discover-listing')).toMatchObject({sort_by: '2', ownership: '22'})
  expect(lastQuery('app-article-listing')).toMatchObject({content_category: '2'})
  // A rebuild resets the chip of the articles, but not that of the colleges.
  await page.rebuild()
  await server.settled()
  expect(page.getState().blocks).toMatchObject({colleges: {choice: {tab: 1}}, articles: {choice: {tab: 0}}})

  // Other chips begin with the first.
  await page.choose('examListing', {tab: 1})
  const {data} = ANSWERS['discover/filters']
  const exam = [{id: 3, title: 'Abroad', request_data: {type: 3}}, ...data.exam]
  server.answer = backend({'discover/filters': {body: {data: {...data, exam}}}})
  await page.requestApiData()
  await server.settled()
  expect(page.getState().blocks).toMatchObject({
    colleges: {choice: {tab: 1}},
    examListing: {choice: {tab: 0}},
  })
  expect(lastQuery('exams/listing')).toMatchObject({type: '3'})
})

test('a stale answer is ignored, and a failed request doesn’t leave another chip’s rows', async () => {
  const page = await open()
  const exam = (exam_name: string) => ({body: {data: [{exam_id: 1, exam_name}]}})
  const release = server.hold()
  const first = page.choose('examListing', {tab: 1})
  const second = page.choose('examListing', {tab: 0})
  await release('type=1', exam('Newer'))
  await second
  await release('type=2', exam('Older'))
  await first
  expect(page.getState().blocks.examListing).toMatchObject({
    content: [{exam_name: 'Newer'}],
    choice: {tab: 0},
  })

  // Only the news keep their old rows.
  server.answer = {status: 500}
  await Promise.all([page.choose('examListing', {tab: 1}), page.choose('news', {tab: 1})])
  const {examListing, news} = page.getState().blocks
  expect(examListing).toMatchObject({status: 'failed', content: undefined})
  expect(news).toMatchObject({status: 'ready', content: [{title: 'Exam moved'}]})
})

test('the latest news at the top of the page change with a load, but not with a press on a chip', async () => {
  const page = await open()
  server.answer = backend({'side-panel/news': {body: {data: {results: [{title: 'Exam over'}]}}}})
  await page.choose('news', {tab: 0})
  expect(page.getState().blocks.news).toMatchObject({
    content: [{title: 'Exam over'}],
    first: [{title: 'Exam moved'}],
  })
  await page.requestApiData()
  await server.settled()
  expect(page.getState().blocks.news.first).toMatchObject([{title: 'Exam over'}])
})

test('a failed reload keeps the old content, and equal parts stay the same objects', async () => {
  const page = await open()
  const before = page.getState().blocks
  server.answer = {status: 500}
  await page.rebuild()
  await server.settled()
  expect(page.getState()).toMatchObject({isBuilding: false, isIncomplete: false})
  expect(page.getState().blocks.examListing.content).toBe(before.examListing.content)
  // A failed press on the chosen chip isn't a new list, which would start at its first card.
  await page.choose('examListing', {tab: 0})
  const {choice, shown} = page.getState().blocks.examListing
  expect(shown).toBe(before.examListing.shown)
  expect(choice).toBe(shown)

  server.answer = backend({
    'exams/listing': {
      body: {data: [{exam_id: 2, exam_name: 'New'}, ANSWERS['exams/listing'].data.listing[0]]},
    },
  })
  await page.requestApiData()
  await server.settled()
  const {colleges, examListing} = page.getState().blocks
  expect(colleges.content).toBe(before.colleges.content)
  expect(examListing.content?.[1]).toBe(before.examListing.content?.[0])
})

test('the profile is only stored if it belongs to the signed-in student', async () => {
  const stored = async () => (await UserAuthService.getAsyncUserDetails())?.name
  await UserAuthService.saveUserLoginData({user_session_data: {session: 'session_id'}})
  await UserAuthService.saveUserDetails({id: 8, name: 'Kabir'})
  await open()
  expect(await stored()).toBe('Kabir')
  await UserAuthService.saveUserDetails({id: 7, name: 'Nila'})
  await open()
  expect(await stored()).toBe('Asha')
})
