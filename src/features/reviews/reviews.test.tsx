import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {endLoginScope} from '#/core/loginScope'
import {UserAuthService} from '#/core/loginStore'
import {createStack} from '#/navigation/createStack'
import {navigationRef} from '#/navigation/navToScreen'
import {APP_SCREENS} from '#/navigation/routes'
import {TestApp} from '#/navigation/TestApp'
import {type PickedPhoto, pickPhotos} from '#/platform/photos'
import {recorded} from '#/platform/recorder'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {WriteReview} from './editor/WriteReview'
import {DetailReview} from './preview/DetailReview'
import {ReviewSubmitted} from './ReviewSubmitted'
import {StartReview} from './start/StartReview'
import {VerifiedReview} from './VerifiedReview'

jest.mock('#/platform/photos')

const server = recordingServer()

/** The college service's answers, by method and the start of the path. */
let backend: Record<string, ServerAnswer | Promise<ServerAnswer>>
beforeEach(async () => {
  await UserAuthService.saveUserDetails({id: 7, name: 'Asha'})
  backend = {}
  server.answer = ({method, address}) => {
    const [, path = ''] = address.match(/institution\/([\w-]+)/) ?? []
    return backend[`${method} ${path}`] ?? {body: {data: null}}
  }
})
// Pending requests must not leak into the next test.
afterEach(() => act(() => server.settled()))

const page = (screen: ComponentType<never>) => screen as ComponentType<object>
const Stack = createStack(APP_SCREENS.START_REVIEW, {
  [APP_SCREENS.START_REVIEW]: page(StartReview),
  [APP_SCREENS.WRITE_REVIEW]: page(WriteReview),
  [APP_SCREENS.VERIFIED_REVIEW]: page(VerifiedReview),
  [APP_SCREENS.DETAIL_REVIEW]: page(DetailReview),
  [APP_SCREENS.REVIEW_SUBMITTED]: page(ReviewSubmitted),
})
async function start() {
  render(
    <TestApp>
      <Stack />
    </TestApp>,
  )
  await act(() => server.settled())
}
const open = (name: string, params: object = {}) =>
  act(async () => (navigationRef.navigate as (name: string, params: object) => void)(name, params))
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', {name}))
const sent = (method: string) => server.requests.filter(request => request.method === method)

test.each(['WriteReview', 'VerifiedReview', 'DetailReview'])(
  '%s without a review id sends no request, and "Back" works',
  async name => {
    await start()
    await open(name, {url: '/reviews/draft/5'})
    await screen.findByText('Something went wrong')
    press('Back')
    await screen.findByText('Review your college')
    expect(server.requests.filter(({address}) => address.includes('-reviews'))).toEqual([])
  },
)

test('a deep link to another college replaces the choice on a page that is already open', async () => {
  const colleges = [
    {id: 1, name: 'Asha College'},
    {id: 2, name: 'Usha College'},
  ]
  backend['GET search'] = {body: {data: {colleges}}}
  await start()
  for (const {id, name} of colleges) {
    await open('StartReview', {college_id: `${id}`})
    await screen.findByRole('button', {name: `Select your college: ${name}`})
  }
})

test('a course that is chosen before the college stays if the college offers it', async () => {
  const colleges = [
    {id: 1, name: 'Asha College'},
    {id: 2, name: 'Usha College'},
  ]
  const law = {id: 5, course_name: 'LLB'}
  const listing = (...options: object[]) => ({
    body: {data: {colleges, course_list: [{label: 'Degrees', options}]}},
  })
  server.answer = ({address}) => (address.includes('college_id=2') ? listing() : listing(law))
  await start()
  const tap = async (field: string, option: string) => {
    press(new RegExp(`^Select your ${field}: `))
    fireEvent.press(await screen.findByRole('radio', {name: option}))
  }
  const pick = async (field: string, option: string) => {
    await tap(field, option)
    await act(() => server.settled())
  }
  await pick('course', 'LLB')
  screen.getByRole('button', {name: 'Select your course: LLB'})
  await tap('college', 'Asha College')
  // Also while the college's courses are loading.
  screen.getByRole('button', {name: 'Select your course: LLB'})
  await act(() => server.settled())
  screen.getByRole('button', {name: 'Select your course: LLB'})
  await pick('college', 'Usha College')
  screen.getByRole('button', {name: 'Select your course: Search course'})
  // The choice was cleared, not only hidden.
  await pick('college', 'Asha College')
  screen.getByRole('button', {name: 'Select your course: Search course'})
})

const names = {college_course__college__name: 'Asha College', college_course__course_name: 'LLB'}
const drafts = (...ids: number[]) => ({
  body: {data: {user_draft_reviews: ids.map(id => ({id, ...names})), review_data: {}}},
})
const years = () =>
  sent('POST').flatMap(({body}) => (body as {graduation_year?: number}).graduation_year ?? [])
async function chooseYear(before: string, year: string) {
  fireEvent.press(await screen.findByRole('button', {name: `Select graduation year: ${before}`}))
  fireEvent.press(await screen.findByRole('radio', {name: year}))
}
/** Starts a review, and gets no answer. */
async function startInVain() {
  backend['GET search'] = {
    body: {
      data: {
        colleges: [{id: 1, name: 'Asha College'}],
        course_list: [{label: 'Degrees', options: [{id: 5, course_name: 'LLB'}]}],
        grad_year_range: [{year: 2026}, {year: 2027}],
      },
    },
  }
  backend['POST write-reviews'] = 'none'
  await start()
  await open('StartReview', {college_id: 1, course_id: 5})
  await chooseYear('Search year', '2026')
  press('Next')
}

test('a draft whose creation got no answer is found again, also if the list of drafts is late', async () => {
  let release = (_: ServerAnswer) => {}
  backend['GET draft-reviews'] = new Promise<ServerAnswer>(answer => {
    release = answer
  })
  await startInVain()
  await screen.findByRole('button', {name: 'Try again'})
  backend['GET draft-reviews'] = drafts(8)
  press('Try again')
  release({body: {data: null}})
  await screen.findByLabelText('Your review: College Infrastructure')
  expect(sent('GET').at(-1)?.address).toMatch(/draft-reviews\/8/)
  expect(years()).toEqual([2026])
})

test('a draft is found again, also if the first list of drafts had failed', async () => {
  backend['GET draft-reviews'] = 'none'
  await startInVain()
  await screen.findByRole('button', {name: 'Try again'})
  backend['GET draft-reviews'] = drafts(7)
  press('Try again')
  await waitFor(() => expect(years()).toEqual([2026, 2026]))
  // Only this post has arrived.
  backend['GET draft-reviews'] = drafts(7, 8)
  fireEvent.press(await screen.findByRole('button', {name: 'Try again'}))
  await screen.findByLabelText('Your review: College Infrastructure')
  expect(years()).toEqual([2026, 2026])
})

test('a draft that got no answer isn’t taken for that of another choice', async () => {
  backend['GET draft-reviews'] = drafts(7)
  await startInVain()
  // The server creates this draft, for 2026.
  backend['GET draft-reviews'] = drafts(7, 8)
  await screen.findByRole('button', {name: 'Try again'})
  await chooseYear('2026', '2027')
  press('Next')
  await waitFor(() => expect(years()).toEqual([2026, 2027]))
  await screen.findByRole('button', {name: 'Try again'})

  backend['GET draft-reviews'] = drafts(7, 8, 9)
  press('Try again')
  await screen.findByLabelText('Your review: College Infrastructure')
  expect(sent('GET').at(-1)?.address).toMatch(/draft-reviews\/9/)
  expect(years()).toEqual([2026, 2027])
})

test('"Yes" in the sheet "Edit" discards unsaved text, and a failed save keeps it', async () => {
  backend['GET draft-reviews'] = {
    body: {data: {review_data: {college_infra: 'As saved', college_name: null}}},
  }
  await start()
  const openEditor = async (review_id = 5) => {
    await open('WriteReview', {review_id})
    return screen.findByLabelText('Your review: College Infrastructure')
  }
  fireEvent.changeText(await openEditor(), 'Typed in vain')
  press('Edit')
  fireEvent.press(await screen.findByRole('button', {name: 'Yes'}))
  await waitFor(() => expect(screen.queryByText('College Infrastructure')).toBeNull())
  await act(() => server.settled())
  expect(sent('PUT')).toEqual([])

  const field = await openEditor()
  expect(field.props.value).toBe('As saved')
  backend['PUT draft-reviews'] = {status: 500}
  fireEvent.changeText(field, 'Typed for good')
  press('Back')
  await screen.findByText(/What you wrote is kept on this device/)
  expect(sent('PUT')).toMatchObject([{body: {college_infra: 'Typed for good'}}])
  expect((await openEditor()).props.value).toBe('Typed for good')
  press('Back')
  expect((await openEditor(6)).props.value).toBe('As saved')
})

test('a link that was taken back is no proof', async () => {
  await start()
  await open('VerifiedReview', {review_id: 5})
  const link = await screen.findByLabelText('Share your LinkedIn page url')
  fireEvent.changeText(link, 'linkedin.com/in/asha')
  press('Next')
  await screen.findByLabelText('Summarise your review')
  press('Back')
  fireEvent.changeText(link, '')
  press('Next')
  await screen.findByText('Please fill either of above fields to earn a verified check')
})

test('a review that unmounts after a log-out in another tab is not saved', async () => {
  backend['GET draft-reviews'] = {body: {data: {review_data: {}}}}
  await start()
  await open('WriteReview', {review_id: 9})
  fireEvent.changeText(await screen.findByLabelText('Your review: College Infrastructure'), 'Only mine')
  endLoginScope()
  press('Back')
  await screen.findByText('Review your college')
  await act(() => server.settled())
  expect(sent('PUT')).toEqual([])
})

test('the preview skips malformed fields, limits the title, and rolls back a failed deletion', async () => {
  const media = {media_type: 'review_image', media_url: 'https://media.example/reviews/100%.jpg'}
  const review_media = [null, {}, {id: 7, ...media}, {id: 8, ...media, media_type: 'auth_image'}]
  backend['GET preview-reviews'] = {
    body: {
      data: {
        review_data: {title: 'Worth it', infra_rating: '80', placements: 5, campus_life: null, review_media},
      },
    },
  }
  backend['DELETE preview-reviews'] = {status: 500}
  await start()
  await open('DetailReview', {review_id: 5})
  const title = await screen.findByDisplayValue('Worth it')
  screen.getByLabelText('College infrastructure: 4 of 5 stars')
  screen.getByText('Good')
  screen.getByText('5')

  fireEvent.changeText(title, '  Many  words ')
  fireEvent.changeText(title, 'x'.repeat(61))
  screen.getByText('Title should not exceed 60 characters')
  expect(title.props.value).toBe('  Many  words ')

  press('Remove 100%.jpg')
  expect(screen.queryByText('100%.jpg')).toBeNull()
  await screen.findByText('The picture could not be removed. Please try again.')
  screen.getByText('100%.jpg')
  expect(sent('DELETE')[0]?.address).toMatch(/preview-reviews\/5\?media_id=7&reviewId=5&s3_delete=true$/)
})

test('a student who leaves while the review is being sent is told that it failed', async () => {
  backend['PUT preview-reviews'] = {status: 500}
  await start()
  await open('DetailReview', {review_id: 5})
  fireEvent.changeText(await screen.findByLabelText('Summarise your review'), 'Worth it')
  press('Submit your review')
  press('Back')
  await screen.findByText('Review your college')
  await screen.findByText(/^Something went wrong. Please submit your review again./)
})

test('after a submit without an answer, the other steps find out whether the review can still be changed', async () => {
  backend['PUT preview-reviews'] = 'none'
  const drafts = (id: number) => ({body: {data: {user_draft_reviews: [{id}]}}})
  const submitAndGoBack = async () => {
    await open('DetailReview', {review_id: 4})
    fireEvent.changeText(await screen.findByLabelText('Summarise your review'), 'Worth it')
    press('Submit your review')
    await screen.findByText(/^Something went wrong. Please submit your review again./)
    press('Back')
  }
  await start()
  await open('VerifiedReview', {review_id: 4})
  backend['GET draft-reviews'] = drafts(4)
  await submitAndGoBack()
  await screen.findByText('Earn a verified check on your review')
  backend['GET draft-reviews'] = drafts(3)
  await submitAndGoBack()
  await screen.findByText(/^Review submitted successfully/)
  expect(navigationRef.canGoBack()).toBe(false)

  // The thanks for the last review don't show again during the next one.
  press('Write another review')
  await screen.findByText('Review your college')
  expect(navigationRef.canGoBack()).toBe(false)

  // A link to the last review must not close the next one, and shows only the thanks.
  backend['GET draft-reviews'] = {body: {data: {review_data: {}}}}
  await open('WriteReview', {review_id: 5})
  recorded.length = 0
  await open('DetailReview', {review_id: 4})
  await screen.findByText(/^Review submitted successfully/)
  const events = JSON.stringify(recorded)
  expect(events).toContain('write_review_submit_success')
  expect(events).not.toContain('write_review_rating_summary')
  press('Back')
  await screen.findByLabelText('Your review: College Infrastructure')
})

test('a submitted review can no longer be changed, even if the student left before the answer', async () => {
  await start()
  await open('VerifiedReview', {review_id: 6})
  await open('DetailReview', {review_id: 6})
  fireEvent.changeText(await screen.findByLabelText('Summarise your review'), 'Worth it')
  const release = server.hold()
  press('Submit your review')
  press('Back')
  await waitFor(() => expect(screen.getByRole('button', {name: 'Next'})).toBeDisabled())
  await release('preview-reviews')
  await screen.findByText('Your review has been submitted.')
  screen.getByText(/^Review submitted successfully/)
  expect(screen.queryByText('Earn a verified check on your review')).toBeNull()
})

test.each([
  ['VerifiedReview', 'Next'],
  ['DetailReview', 'Submit your review'],
])('%s waits for photos that the phone still fetches', async (name, button) => {
  let release = (_: PickedPhoto[]) => {}
  jest.mocked(pickPhotos).mockReturnValue(
    new Promise(picked => {
      release = picked
    }),
  )
  await start()
  await open(name, {review_id: 5})
  fireEvent.press(await screen.findByRole('button', {name: /^Click to upload/}))
  expect(screen.getByRole('button', {name: button})).toBeDisabled()
  await act(async () => release([]))
  expect(screen.getByRole('button', {name: button})).toBeEnabled()
})
