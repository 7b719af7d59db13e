/*
 * Exercises the dashboard's blocks and its question card from the outside: presses go in through
 * roles and texts, and results are read from the screen, the recorded requests and the recorded
 * events. One recording server is shared by the tests, and `open` sets its answers before it loads
 * a page and renders a block. A test that needs other answers afterwards replaces `server.answer`,
 * which then applies to the reloads, choices or submissions that follow. Only the date line is
 * checked without rendering.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {TestApp} from '#/navigation/TestApp'
import {recorded} from '#/platform/recorder'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {createDiscoverPage} from '../load/discoverPage'
import {DashboardQuestionCard} from '../questions/DashboardQuestionCard'
import {ANSWERS, backend, type Path} from '../testBackend'
import {DiscoverContext} from '../useDiscover'
import {AdmissionsOpenBlock} from './AdmissionsOpenBlock'
import {CollegeFeeBlock} from './CollegeFeeBlock'
import {DashboardExamsBlock, dateAndMode} from './DashboardExamsBlock'
import {DashboardStudyAbroadBlock} from './DashboardStudyAbroadBlock'
import {IndianCollegesBlock} from './IndianCollegesBlock'

// Renders the children directly, so that the tests don't depend on what is scrolled into view.
jest.mock('#/ui/OutOfSight', () => ({OutOfSight: ({children}: {children: ReactNode}) => children}))
const server = recordingServer()

/** Renders one block of a loaded page. */
async function open(block: ReactNode, answers: Partial<Record<Path, ServerAnswer>> = {}) {
  // Has to come before the rebuild, whose requests are already answered by it.
  server.answer = backend(answers)
  const store = createAppStore()
  const page = createDiscoverPage(store.dispatch)
  await page.rebuild(ANSWERS['user/detail/overview'].data.response_json)
  // Waits for the blocks' requests too, so that the first render already has the loaded rows.
  await server.settled()
  // A different key makes React discard the block with its local state, while `page` and `store`
  // stay the same objects.
  const tree = (visit: number) => (
    <TestApp store={store}>
      <DiscoverContext key={visit} value={page}>
        {block}
      </DiscoverContext>
    </TestApp>
  )
  render(tree(1))
  return {page, remount: () => screen.rerender(tree(2))}
}
/**
 * `getByRole` throws unless exactly one button matches, so a press also asserts that the button is
 * there.
 */
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', {name}))
/**
 * The bodies of the POST requests to a path, in the order in which they were sent. Reads from the
 * same path are left out.
 */
const sent = (path: string) =>
  server.requests
    .filter(({method, address}) => method === 'POST' && address.includes(path))
    .map(({body}) => body)

// An open end keeps its dash ("Jan 05 - "), and an end equal to the start is dropped, so 5 to 5
// January reads "Jan 05". Of the two modes in the fourth row, only the first one's value, "Paper",
// appears. The spaces are part of the expected text, also when there is neither date nor mode.
test.each([
  [{event_start_date: '2026-01-05', mode: [{mode_type: 'Exam', mode_value: 'Online'}]}, 'Jan 05 - | Online'],
  [{event_start_date: '2026-01-05', event_end_date: '2026-01-07'}, 'Jan 05 - Jan 07  '],
  [{event_start_date: '2026-01-05', event_end_date: '2026-01-05'}, 'Jan 05  '],
  [{mode: [{mode_type: 'Form', mode_value: 'Paper'}, {mode_value: 'Home'}]}, ' Paper'],
  [{mode: null}, ' '],
])('%j reads "%s"', (exam, line) => {
  expect(dateAndMode({exam_id: 1, exam_name: 'Test', ...exam})).toBe(line)
})

test('feedback on a block is sent once, and only thanked for when the server has accepted it', async () => {
  const FEEDBACK = 'discover/feedback'
  await open(<DashboardExamsBlock />)
  press('Yes')
  // The second tap comes before the first request is answered, and must not add another one to the
  // list checked below.
  press('Yes')
  await screen.findByText('Your feedback could not be sent.')
  expect(sent(FEEDBACK)).toEqual([{user_id: 7, block_id: 3, feedback: 1}])

  // The reasons fail to load, until a retry.
  press('No')
  await screen.findByText('We couldn’t load the options.')
  const reasons = [
    {id: 1, name: 'Too far'},
    {id: 2, name: 'Others (Please specify)'},
  ]
  // The answer is built anew for each request, so changing `result` later turns refusal into
  // acceptance without replacing the server's answer.
  let result = false
  server.answer = ({method}) => ({body: method === 'POST' ? {result} : {data: reasons}})
  fireEvent.press(screen.getByText('Try again'))
  fireEvent.press(await screen.findByRole('radio', {name: 'Others (Please specify)'}))
  // The "Others" reason needs a text, so choosing it alone doesn't enable the button.
  expect(screen.getByRole('button', {name: 'Submit'})).toBeDisabled()
  const write = (text: string) =>
    fireEvent.changeText(screen.getByPlaceholderText('Please specify reasons'), text)
  write('Too dear')
  press('Submit')
  await screen.findByText('Try again')
  // Any edit takes the failure message away, after which "Submit" can be pressed again.
  write('')
  expect(screen.queryByText('Try again')).toBeNull()
  write('Too dear')
  result = true
  press('Submit')
  await screen.findByText('Thank you for your feedback')
  // The refused attempt was posted as well, so only the last body is compared. "No" is sent as 0,
  // along with the chosen reason and its text.
  expect(sent(FEEDBACK).at(-1)).toEqual({
    user_id: 7,
    block_id: 3,
    feedback: 0,
    reason_id: 2,
    other_text: 'Too dear',
  })
  expect(screen.queryByText('Are these relevant for you?')).toBeNull()
})

test('a double tap sends one application, and "Applied" only shows when the server has accepted it', async () => {
  await UserAuthService.saveUserDetails(ANSWERS['user/detail/overview'].data.response_json)
  const campaign = {campaign_id: 1, form_name: 'Form A', btn_text: 'APPLY', stream_level: []}
  await open(<AdmissionsOpenBlock gap={0} />, {'api/tallimo': {body: {tallimo: [campaign]}}})
  expect(screen.getByText('Applications for Admissions are open')).toBeOnTheScreen()
  // Keeps the requests unanswered until `release` names their path, so both taps fall into the
  // time when the first application is still under way.
  const release = server.hold()
  press('APPLY: Form A')
  press('APPLY: Form A')
  await act(() => release('tallimo-leads', {status: 500}))
  await screen.findByText('Your application could not be sent. Please try again.')
  // After a failure the button must work again, or the student could not retry.
  expect(screen.getByRole('button', {name: 'APPLY: Form A'})).toBeEnabled()
  // Counted after the failure, which shows that the second tap was dropped and not merely queued.
  expect(sent('tallimo-leads')).toHaveLength(1)
  press('APPLY: Form A')
  await act(() => release('tallimo-leads'))
  await screen.findByText('Applied')
  await UserAuthService.logOutUesr()
})

test('a budget and an ownership can be combined, and are reported', async () => {
  // The array is shared with the recorder, so it is emptied in place instead of being replaced.
  recorded.length = 0
  await open(<CollegeFeeBlock />)
  const last = () => server.requests.at(-1)?.address
  fireEvent.press(screen.getByRole('tab', {name: 'Up to 2 lakh'}))
  // Checked before the server has settled, so the row has to be there right after the press.
  expect(screen.getByText('Cheap College')).toBeOnTheScreen()
  await act(() => server.settled())
  // The "&" matters: without it, "ownership=12" would match as well.
  expect(last()).toContain('ownership=1&')
  press('All')
  press('Private')
  await act(() => server.settled())
  // Both choices must be in the same request: the ownership doesn't reset the fee range chosen
  // before it.
  expect(last()).toMatch(/ownership=12&.*fee=200000&fee_upto=0/)
  const counted = recorded.filter(({call}) => call === 'engagement.recordEvent').map(({args}) => args[1])
  // Exactly two events are expected: one for the block as first shown, without a range, and one
  // with the chosen range. The ownership leads to no third one.
  expect(counted).toEqual([
    expect.not.objectContaining({fee_range_selected: expect.anything()}),
    expect.objectContaining({fee_range_selected: 'Up to 2 lakh'}),
  ])
})

test('a block disappears when it is no longer for the student, whatever was chosen in it', async () => {
  const {page} = await open(<IndianCollegesBlock />)
  fireEvent.press(screen.getByRole('tab', {name: 'Ranked'}))
  await act(() => server.settled())
  expect(screen.getByText('Kaveri College')).toBeOnTheScreen()
  // Only the education level differs from the loaded student, so nothing else can explain why the
  // block goes away.
  const pupil = {...ANSWERS['user/detail/overview'].data.response_json, education_level: {id: 8}}
  server.answer = backend({'user/detail/overview': {body: {data: {response_json: pupil}}}})
  await act(() => page.requestApiData())
  expect(screen.queryByText('Recommended Indian colleges')).toBeNull()
  // Lets the remaining requests end inside `act`, before the test is over.
  await act(() => server.settled())
})

test('a choice without results keeps the drop-down, also after the block was mounted again', async () => {
  const {remount} = await open(<IndianCollegesBlock />)
  // Replaced after the page has loaded, so the block starts with rows and only the choice comes
  // back empty.
  server.answer = backend({'institution/discover-listing': {body: {data: {listing: []}}}})
  press('All')
  press('Private')
  await screen.findByText('There is nothing for this choice.')
  remount()
  // The block's local state is gone by now, so the choice must have been kept outside the
  // component.
  expect(screen.getByRole('button', {name: 'Private'})).toBeOnTheScreen()
})

test('a hidden block isn’t reported', async () => {
  recorded.length = 0
  // The first listing is already empty, which hides the block before anything was chosen.
  await open(<CollegeFeeBlock />, {'fee_upto=0': {body: {data: {listing: []}}}})
  expect(recorded.filter(({call}) => call === 'engagement.recordEvent')).toEqual([])
})

test('answers are sent in the order of the taps, and survive a reload', async () => {
  // Gives Pune id 1 and city 10, Mumbai 2 and 11, and Kochi 3 and 12. The card below also gets an
  // option with a number as its value and a null, which must not break it.
  const places = ['Pune', 'Mumbai', 'Kochi'].map((value, index) => ({
    id: index + 1,
    value,
    city_id: index + 10,
  }))
  const card = {label: 'indian_location', title: 'Where?'}
  const {page} = await open(<DashboardQuestionCard type="indian_college" />, {
    'section=indian_college': {body: {data: {...card, options: [...places, {id: 4, value: 2027}, null]}}},
  })
  const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', {name}))
  tick('Kochi')
  tick('Pune')
  tick('Mumbai')
  // The second tap on Mumbai removes it again, which leaves Kochi and then Pune: `places[2]`
  // before `places[0]`, not the order of the options.
  tick('Mumbai')
  await act(() => page.requestApiData())
  expect(screen.getByRole('checkbox', {name: 'Kochi', checked: true})).toBeOnTheScreen()
  press('Submit')
  await waitFor(() => expect(sent('question-card')).toHaveLength(1))
  expect(sent('question-card')[0]).toMatchObject({
    value: ' ',
    stream: 2,
    selected_locations: [places[2], places[0]].map(place => ({...place, selected: false})),
  })
  await act(() => server.settled())
  // After the submission, the same question starts without an answer.
  expect(screen.getByRole('checkbox', {name: 'Kochi'})).not.toBeChecked()
})

test('a slow campaign delays an answer only until a timeout, and the loader closes with the first new question', async () => {
  // Timeouts are controlled by the test, while the functions listed here stay real so that
  // promises and the server can still make progress.
  jest.useFakeTimers({doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'Date', 'performance']})
  const card = {label: 'exams', title: 'Which exams?', options: [{id: 1, value: 'TEKNET'}]}
  await open(<DashboardQuestionCard type="indian_college" />, {
    'section=indian_college': {body: {data: card}},
  })
  // The promise's executor runs at once, so `end` is already the real resolver when the server
  // starts to use `late`.
  let end = (_: ServerAnswer) => {}
  const late = new Promise<ServerAnswer>(resolve => {
    end = resolve
  })
  server.answer = backend({'api/tallimo': late, 'section=abroad_college': late})
  fireEvent.press(screen.getByRole('checkbox', {name: 'TEKNET'}))
  press('Submit')
  await act(() => server.settled())
  // The campaign is still pending, and the answer waits for it.
  expect(sent('question-card')).toEqual([])
  // Passes the time limit without ending the campaign request, so only the timeout can have let
  // the answer go.
  act(() => jest.advanceTimersByTime(3000))
  await act(() => server.settled())
  expect(sent('question-card')).toHaveLength(1)
  // The request for the other section is still open here, so the loader must not wait for all
  // questions.
  expect(screen.getByText('Which degree in India?')).toBeOnTheScreen()
  expect(screen.queryByText('Hold on, we are updating your preferences!')).toBeNull()
  // Ends the held requests before the real timers return, so that nothing is left pending after
  // the test.
  end({})
  await act(() => server.settled())
  jest.useRealTimers()
})

test('a block without chips disappears with its last row', async () => {
  const {page} = await open(<DashboardStudyAbroadBlock />)
  // Throws if the heading is missing, so the check at the end can't pass just because the block
  // never appeared.
  screen.getByText(/^Recommended colleges/)
  server.answer = backend({'study-abroad/discover-listing': {body: {data: {listing: []}}}})
  await act(async () => {
    await page.requestApiData()
    await server.settled()
  })
  expect(screen.queryByText(/^Recommended colleges/)).toBeNull()
})

test('two taps on a bookmark reload the page once', async () => {
  await open(<IndianCollegesBlock />)
  // Forgets the requests of the first load, so that the count below covers only the reload caused
  // by the bookmark.
  server.requests = []
  const bookmark = screen.getByRole('button', {name: 'Shortlist Kaveri College'})
  fireEvent.press(bookmark)
  fireEvent.press(bookmark)
  await act(() => server.settled())
  expect(server.requests.filter(({address}) => address.includes('user/intro'))).toHaveLength(1)
})
