/*
 * Tests the useSaved hook with a real store and a local HTTP server, from the tap to the requests,
 * marks, notices and analytics. The variables saving and record hold the server's answers to a
 * save and to a read of the shortlist, and tests change them midway. open mounts the hook for one
 * kind of thing, and two calls with the same store act as two screens. Many tests wait for
 * hasRecord before they tap, so that the first shortlist record is already in the store.
 */
import {act, render, renderHook, screen, waitFor} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {endLoginScope} from '#/core/loginScope'
import {UserAuthService} from '#/core/loginStore'
import {recorded} from '#/platform/recorder'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {getEvents, getUpcomingEvents} from '#/store/calendar'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {readShortlist} from '#/store/dashboardCommon'
import {getExamListing} from '#/store/exam'
import {NoticePlace} from '#/ui/notices'
import type {SavedKind} from './savedKinds'
import {type SavingPlace, useSaved} from './useSaved'

const server = recordingServer()
const PLACE = {action_location: 'listing', url: 'colleges'}

/**
 * A promise here keeps a save pending until the test resolves it.
 */
let saving: ServerAnswer | Promise<ServerAnswer>
let record: ServerAnswer
/**
 * For example, saved(1, 5) is the answer of a shortlist with the colleges 1 and 5.
 */
const saved = (...indian_college: number[]) => ({body: {data: {response_json: {indian_college}}}})

// Runs after the beforeEach in recordingServer, which was registered first and ends the login
// scope and resets the answer. The login and the answer therefore have to be set here.
beforeEach(async () => {
  await UserAuthService.saveUserDetails({id: 7, name: 'Asha'})
  recorded.length = 0
  saving = {status: 201}
  record = saved(1)
  // Reads both variables at each request, so a test can reassign them at any time. Requests to
  // other addresses get status 200 and an empty object.
  server.answer = ({method, address}) => {
    if (!address.includes('/entity/shortlist')) return {}
    return method === 'POST' ? saving : record
  }
})

/**
 * Each call gets a new store unless one is passed in. The hook's result is returned as a function,
 * because every render replaces result.current, and a copy would go stale.
 */
function open<Kind extends SavedKind>(kind: Kind, place: SavingPlace = PLACE, store = createAppStore()) {
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  const {result} = renderHook(() => useSaved(kind, place), {wrapper})
  const hasRecord = () =>
    waitFor(() => expect(store.getState().dashboardCommonReducer.shortListEntitiesData).toBeTruthy())
  return {store, saved: () => result.current, hasRecord}
}
const posts = (path: string) =>
  server.requests.filter(({method, address}) => method === 'POST' && address.includes(path))
const college = (college_id: number) => ({college_id, displayName: `College ${college_id}`})

test('a bookmark changes on all screens at once, shows a notice, and makes the dashboard reload', async () => {
  const {store, saved: onOne, hasRecord} = open('indian_college')
  const {saved: onOther} = open('indian_college', PLACE, store)
  render(<NoticePlace />)
  await hasRecord()
  expect(onOne().has(college(1))).toBe(true)

  // The promise's executor runs at once, so take is the real resolver before the tap.
  let take = (_: ServerAnswer) => {}
  saving = new Promise(resolve => {
    take = resolve
  })
  // The tap is kept rather than awaited, since it can't finish before take is called. This leaves
  // time to check the marks while the save is pending.
  let tap: Promise<boolean | undefined> | undefined
  act(() => {
    tap = onOne().toggle(college(5))
  })
  // Both screens show the mark before the server has answered, but the dashboard isn't marked as
  // out of date until the save is accepted.
  expect([onOne(), onOther()].map(screen => screen.has(college(5)))).toEqual([true, true])
  expect(store.getState().editProfileReducer.isUpdate).toBe(false)

  // Set before the save is answered, so that a read of the shortlist after it includes college 5.
  record = saved(1, 5)
  await act(async () => {
    take({status: 201})
    expect(await tap).toBe(true)
  })
  expect(screen.getByText('College shortlisted! Find it in My Activities')).toBeTruthy()
  expect(store.getState().editProfileReducer.isUpdate).toBe(true)
  expect(posts('/entity/shortlist').map(({body}) => body)).toEqual([
    {user_id: '7', entity_type: 'indian_college', entity_id: '5', status: '1'},
  ])
  const counted = {action: 'college-shortlist', action_location: 'listing', url: 'colleges'}
  // The statistics may arrive later than the answer to the save, hence the wait.
  await waitFor(() =>
    expect(posts('cta-update')).toMatchObject([{body: {...counted, uid: 7, shortlisted: true}}]),
  )
  expect(JSON.stringify(recorded)).toContain('"indian_college_shortlist",{"college_name":"College 5"}')

  await act(() => onOther().toggle(college(1)))
  expect(onOne().has(college(1))).toBe(false)
  expect(screen.getByText('College removed from shortlist')).toBeTruthy()
})

test('a bookmark that the server refuses is rolled back, with a notice', async () => {
  const {store, saved: bookmarks, hasRecord} = open('indian_college')
  await hasRecord()
  // Covers an error status and a connection that closes without an answer. In both rounds college
  // 5 must not stay added, nor college 1 removed.
  for (const failure of [{status: 500}, 'none'] as const) {
    saving = failure
    render(<NoticePlace />)
    await act(async () => expect(await bookmarks().toggle(college(5))).toBe(false))
    await act(() => bookmarks().toggle(college(1)))
    expect([5, 1].map(id => bookmarks().has(college(id)))).toEqual([false, true])
    expect(screen.getByText('College 1 could not be removed. Please try again.')).toBeTruthy()
    // Removes this round's notices, but not the hook. Otherwise the next round would find the text
    // in two places, and getByText would throw.
    screen.unmount()
  }
  // The server may have saved it, although its answer was lost.
  record = saved(1, 5)
  // The server still closes the connection, so the mark can't come from an accepted save, only
  // from the record. This is the fifth tap, after two rounds of two.
  await act(() => bookmarks().toggle(college(5)))
  await waitFor(() => expect(bookmarks().has(college(5))).toBe(true))
  expect(store.getState().editProfileReducer.isUpdate).toBe(true)

  // Taps are counted even if the save fails.
  await waitFor(() => expect(posts('cta-update')).toHaveLength(5))
  // Unlike the statistics, the analytics event is only sent for a save that succeeds.
  expect(recorded).toEqual([])
})

test('a saved thing stays marked until a newer shortlist record says otherwise', async () => {
  const {store, saved: bookmarks, hasRecord} = open('indian_college')
  await hasRecord()
  // Saves still succeed, but the shortlist can't be read again, so the marks have to come from the
  // taps alone.
  record = {status: 500}
  for (const id of [5, 6, 1]) await act(() => bookmarks().toggle(college(id)))
  const marks = () => [5, 6, 1].map(id => bookmarks().has(college(id)))
  expect(marks()).toEqual([true, true, false])

  // The new record lists only college 6, so college 5 loses the mark that its tap had set.
  record = saved(6)
  await act(() => store.dispatch(readShortlist({user_id: 7})))
  expect(marks()).toEqual([false, true, false])
})

test('what a page loads later counts, since another device may have changed it', async () => {
  record = {body: {data: {response_json: {indian_exam: [3]}}}}
  const exam = {exam_id: 3, exam_name: 'JEE'}
  const {store, saved: exams} = open('exam', {...PLACE, isExamListing: true})
  const {saved: webinars} = open('webinar', PLACE, store)
  const webinar = {entity_id: 8, entity_name: 'Careers'}
  const event = {id: 1, entity_type: 'webinar', ...webinar}
  const isSaved = () => [exams().has(exam), webinars().has(webinar)]
  // One body answers both pages: the exam listing reads its rows from it, and the calendar its
  // events. The flag also picks the calendar request, so that the two calls below cover
  // getUpcomingEvents as well as getEvents.
  const loadPages = async (isOn: boolean) => {
    const answer = {listing: [{...exam, shortlisted: isOn}], events: [{...event, is_shortlisted: isOn}]}
    server.answer = {body: {data: answer}}
    await act(() => store.dispatch(getExamListing({})))
    await act(() =>
      store.dispatch(isOn ? getEvents({filters: 'month'}) : getUpcomingEvents({filters: 'all'})),
    )
  }
  await act(() => exams().toggle(exam))
  await act(() => webinars().toggle(webinar))
  expect(isSaved()).toEqual([true, true])
  await loadPages(false)
  expect(isSaved()).toEqual([false, false])
  await loadPages(true)
  expect(isSaved()).toEqual([true, true])
})

test('the notice of a failure disappears when the next try succeeds', async () => {
  const {saved} = open('webinar')
  render(<NoticePlace />)
  const webinar = {entity_id: 8, entity_name: 'Careers'}
  saving = {status: 500}
  await act(() => saved().toggle(webinar))
  expect(screen.getByRole('alert', {name: 'Careers could not be saved. Please try again.'})).toBeTruthy()
  saving = {status: 201}
  await act(() => saved().toggle(webinar))
  // A webinar has no notice for a successful save, so any alert left here would be that of the
  // failure.
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a save that is pending at log-out shows nothing to the next student', async () => {
  const {store, saved, hasRecord} = open('indian_college')
  render(<NoticePlace />)
  await hasRecord()
  let take = (_: ServerAnswer) => {}
  saving = new Promise(resolve => {
    take = resolve
  })
  await act(async () => {
    void saved().toggle(college(5))
    // The save must have reached the server before the log-out, or it wouldn't be pending. The
    // answer is sent only after the login scope has ended and the store is cleared.
    await waitFor(() => expect(posts('/entity/shortlist')).toHaveLength(1))
    endLoginScope()
    store.dispatch(clearState(CLEAR_STATE))
    take({status: 201})
    // Leaves time for requests that the late answer might cause.
    await server.settled()
  })
  // College 1 was in the first student's record, so its mark must be gone too.
  expect([5, 1].map(id => saved().has(college(id)))).toEqual([false, false])
  expect(store.getState().editProfileReducer.isUpdate).toBe(false)
  expect(screen.queryByRole('alert')).toBeNull()
  expect(recorded).toEqual([])
})

test('the flag of a thing counts until the shortlist record is loaded', async () => {
  // The record can't be loaded, which leaves the exam's own flag to decide. As the flag is set,
  // the first tap is a removal, with status "0".
  record = {status: 500}
  const {saved} = open('exam')
  const exam = {exam_id: 3, exam_name: 'JEE', id: 99, shortlisted: true}
  expect(saved().has(exam)).toBe(true)
  await act(() => saved().toggle(exam))
  expect(saved().has(exam)).toBe(false)
  expect(posts('/entity/shortlist')).toMatchObject([{body: {entity_type: 'exam', status: '0'}}])

  // The rows of the exam listing are newer than the record, until one of them is tapped.
  record = {body: {data: {response_json: {}}}}
  const {saved: listed, hasRecord: hasExams} = open('exam', {...PLACE, isExamListing: true})
  await hasExams()
  // The flag is part of the compared pair, so that a failure shows which value caused it. Only 1
  // and true count as set, as text or not; "0" and "false" don't, although they are non-empty
  // text.
  for (const flag of ['0', 'false', 0, null, '1', 'true', 1, true])
    expect([flag, listed().has({...exam, shortlisted: flag as boolean})]).toEqual([
      flag,
      /1|true/.test(`${flag}`),
    ])
  // Forgets the earlier requests, so that the checks below see only this tap.
  server.requests = []
  await act(() => listed().toggle(exam))
  // The statistics get nothing of the row but the exam's id.
  await waitFor(() => expect(posts('cta-update')).toHaveLength(1))
  // The statistics take entity_id from the id of entityDetails, so passing on the whole row would
  // count the exam as 99.
  expect(posts('cta-update')[0]?.body).not.toHaveProperty('entity_id')
  expect(listed().has(exam)).toBe(false)
  // The listing sends user_id as a number, while the college's save in the first test sends it as
  // text.
  expect(posts('/entity/shortlist').at(-1)?.body).toMatchObject({user_id: 7, status: '0'})

  // The shortlist record has no webinars.
  const {saved: webinars, hasRecord} = open('webinar')
  await hasRecord()
  const webinar = {entity_id: 8, is_shortlisted: true}
  expect(webinars().has(webinar)).toBe(true)
  await act(() => webinars().toggle(webinar))
  expect(webinars().has(webinar)).toBe(false)
})

test('a save on the dashboard marks nothing as out of date, and a private place posts no lead', async () => {
  // The place's own text replaces the article's usual notice.
  const place = {...PLACE, saved: 'Moved to My Activity', isDashboard: true, isPrivate: true} as const
  const {store, saved, hasRecord} = open('article', place)
  render(<NoticePlace />)
  await hasRecord()
  // Requests up to here belong to opening the screen. Only dashboard reads after the tap would be
  // wrong.
  const before = server.requests.length
  await act(() => saved().toggle({id: 4}))
  expect(screen.getByText('Moved to My Activity')).toBeTruthy()
  expect(store.getState().editProfileReducer.isUpdate).toBe(false)
  await waitFor(() => expect(posts('cta-update')).toMatchObject([{body: {uid: 7, entity_id: 4}}]))
  const reads = server.requests.slice(before).filter(({address}) => address.includes('/2/dashboard'))
  expect(reads).toEqual([])
})
