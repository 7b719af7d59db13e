/*
 * Runs the shortlist hook with an app store against a recording server, and checks what the user
 * is shown, what is posted and which events are recorded. Each test opens the hook, waits until
 * the saved colleges are read, and then toggles bookmarks. The server's answers to a save and to a
 * read are held in two variables, which a test changes between the steps.
 */
import {act, renderHook, waitFor} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {recorded} from '#/platform/recorder'
import {type Answer, recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {useCollegeShortlist} from './useCollegeShortlist'

const server = recordingServer()
const USER = {id: 7, name: 'Asha'}

let saving: Answer
let record: Answer
const saved = (...indian_college: number[]) => ({body: {data: {response_json: {indian_college}}}})

beforeEach(() => {
  saving = {status: 201, body: {data: {entity_id: '5'}}}
  record = saved(1)
  server.answer = ({method, address}) => {
    if (!address.includes('/entity/shortlist')) return {}
    return method === 'POST' ? saving : record
  }
})

async function open() {
  const store = createAppStore()
  const {result} = renderHook(() => useCollegeShortlist('indian_college', USER), {
    wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
  })
  // Until the shortlist is read, has(1) is false, and a toggle of 1 would save it instead of
  // removing it.
  await waitFor(() => expect(result.current.has(1)).toBe(true))
  const toggle = (college_id: number) =>
    act(() => result.current.toggle({college_id, saved_college: result.current.has(college_id)}))
  return {shortlist: () => result.current, toggle}
}
const posts = (path: string) =>
  server.requests.filter(({method, address}) => method === 'POST' && address.includes(path))

test('a college is saved, counted and told of once the server has it', async () => {
  const {shortlist, toggle} = await open()
  // Emptied in place, because an imported binding can't be assigned.
  recorded.length = 0
  // The hook reads the shortlist again after a save, so the answer has to hold 5 before the
  // toggle.
  record = saved(1, 5)
  await toggle(5)
  expect(shortlist().has(5)).toBe(true)
  expect(shortlist().notice).toEqual({
    message: 'College shortlisted! Find it in My Activities',
    isGood: true,
    isShown: true,
  })
  expect(posts('/entity/shortlist').map(({body}) => body)).toEqual([
    {user_id: '7', entity_type: 'indian_college', entity_id: '5', status: '1'},
  ])
  // The hook doesn't wait for this count, so it may come after the toggle has ended.
  await waitFor(() =>
    expect(posts('cta-update')[0]?.body).toMatchObject({action: 'college-shortlist', shortlisted: true}),
  )
  expect(JSON.stringify(recorded)).toContain('indian_college_shortlist')

  record = saved(5)
  await toggle(1)
  expect(shortlist().has(1)).toBe(false)
  expect(shortlist().notice.message).toBe('College removed from shortlist')
})

test('a bookmark that the server refuses stays as it was: only the taps are counted', async () => {
  const {shortlist, toggle} = await open()
  recorded.length = 0
  for (const failure of [{status: 500}, 'none'] as const) {
    saving = failure
    await toggle(5)
    await toggle(1)
    expect([shortlist().has(5), shortlist().has(1)]).toEqual([false, true])
    expect(shortlist().notice).toMatchObject({message: 'Something went wrong', isGood: false})
  }
  // Two failures with two taps each make four.
  await waitFor(() => expect(posts('cta-update')).toHaveLength(4))
  expect(recorded).toEqual([])
})

test('a saved college stays marked when the shortlist can not be read again', async () => {
  const {shortlist, toggle} = await open()
  record = {status: 500}
  await toggle(5)
  await toggle(6)
  await toggle(1)
  // The record that was read lists 1 and neither 5 nor 6. The hook's own marks win over it for as
  // long as that record stays in the store.
  expect([5, 6, 1].map(shortlist().has)).toEqual([true, true, false])
})
