import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {navigationRef} from '#/navigation/navToScreen'
import type {ScreenProps} from '#/navigation/routes'
import {OnlyScreen, TestApp} from '#/navigation/TestApp'
import {keyValueStore} from '#/platform/keyValueStore'
import type {BookReviews} from '#/services/ELibraryService'
import {recordingServer} from '#/services/recordingServer'
import {BookCard} from '#/shared/books/BookCard'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {ReadMoreText} from '#/ui/ReadMoreText'
import {BooksListingScreen} from './BooksListingScreen'
import {BookStudentReviews} from './book/BookStudentReviews'
import {EbookReviewsList} from './EbookReviewsList'
import {EbookCoachmark} from './landing/EbookCoachmark'
import {MyReadsScreen} from './MyReadsScreen'
import {WriteReviewScreen} from './WriteReviewScreen'

// Unit tests have no layout.
jest.mock('#/ui/frameOf', () => ({frameOf: async () => ({x: 16, y: 400, width: 110, height: 32})}))

const server = recordingServer()
const BOOK = {id: 1, title: 'Physics'}
const NOWHERE = {current: null}

const open = (page: ComponentType<never>, params: object = {}) =>
  render(
    <TestApp>
      <OnlyScreen component={page} params={params} />
    </TestApp>,
  )

const flags = (informative: number, relevant: number, updated: number) => [
  {flag_name: 'Informative', count: informative},
  {flag_name: 'Informative', count: 99},
  {flag_name: 'Relevant', count: relevant},
  {flag_name: 'Updated Content', count: updated},
]
const texts = (...suggestions: (string | null)[]) => ({
  current: 1,
  results: suggestions.map(suggestion => ({suggestion})),
})
const QUESTION = 'Is this book helpful for you?'

test.each<[about: string, reviews: BookReviews, isOwn: boolean, shown: (string | RegExp)[]]>([
  [
    'no reviews, and the student lacks the book',
    {helpful_count: 3, review_flag: flags(3, 3, 3), reviews: texts()},
    false,
    [],
  ],
  ['no reviews yet', {reviews: texts()}, true, ['No reviews yet', QUESTION]],
  ['only votes', {reviews: texts(null, '')}, true, [QUESTION]],
  ['an empty answer', {}, true, [QUESTION]],
  [
    'many found it helpful, none wrote',
    {helpful_count: 4, reviews: texts()},
    false,
    ['Students Reviews', '4 students found this helpful', /^No reviews yet Download the book/],
  ],
  [
    'only large numbers count',
    {helpful_count: 0, review_flag: flags(4, 2, 5)},
    false,
    ['Students Reviews', '4 students found this informative', '5 students found the content updated'],
  ],
  [
    'five texts among votes',
    {reviews: texts('a', null, 'b', 'c', 'd', 'e')},
    false,
    ['a', 'b', 'c', 'd', 'e'],
  ],
  [
    'a sixth text',
    {reviews: texts('a', 'b', 'c', 'd', 'e', 'f')},
    false,
    ['a', 'b', 'c', 'd', 'e', 'View All'],
  ],
])('the reviews of a book: %s', (_, reviews, isOwn, shown) => {
  open(() => <BookStudentReviews book={BOOK} reviews={reviews} isOwn={isOwn} />)
  for (const text of shown) screen.getByText(text)
  const said = screen.queryAllByText(/./).map(({props}) => [props.children].flat().join(''))
  expect(said.filter(text => text !== 'Page')).toHaveLength(shown.length)
})

test('a page of My Reads with only duplicates leads to the next, and all requests are for My Reads', async () => {
  await UserAuthService.saveUserDetails({id: 7})
  const pages: Record<string, object> = {
    1: {results: [{id: 1, title: 'Physics'}], pagination: {count: 2, next: 2}},
    2: {results: [{id: '1', title: 'Physics'}, null, {title: 'Lost'}], pagination: {count: '2', next: '3'}},
    3: {results: [{id: 2, title: 'Chemistry'}], pagination: {count: 2, next: ''}},
  }
  const queryOf = (address: string) => Object.fromEntries(new URL(address).searchParams)
  server.answer = ({address}) => ({
    body: {data: address.includes('ebook-filter') ? [] : pages[queryOf(address).page ?? 1]},
  })
  open(MyReadsScreen, {category_id: 4, pageUrl: '/ebooks'})
  await screen.findByText('Showing 2 results')
  fireEvent(screen.getByText('Physics'), 'endReached')
  await screen.findByText('Chemistry')
  expect(screen.getAllByText('Physics')).toHaveLength(1)
  screen.getByRole('button', {name: 'Read Now: Chemistry'})

  const queries = server.requests
    .filter(({address}) => address.includes('/ebooks/'))
    .map(({address}) => queryOf(address))
  const usual = {content_category: '4', limit: '15', sort_by: '1', my_reads: '1', user_id: '7'}
  expect(queries).toEqual(expect.arrayContaining([usual, {...usual, page: '2'}, {...usual, page: '3'}]))
  for (const query of queries) expect(query).toMatchObject(usual)
})

test.each([
  ['a category', BooksListingScreen],
  ['My Reads', MyReadsScreen],
])('"Clear filters" keeps the category of %s', async (_, Listing) => {
  await UserAuthService.saveUserDetails({id: 7})
  const degree = {id: 3, value: 'B.Sc', label: 'B.Sc', is_selected: false}
  server.answer = ({address}) => {
    const results = address.includes('degree=') ? [] : [BOOK]
    return {
      body: {
        data: address.includes('ebook-filter')
          ? [{type: 'degree', label: 'Degree', data: [degree]}]
          : {results, pagination: {count: results.length}},
      },
    }
  }
  open(Listing as ComponentType<never>, {category: 'Science', category_id: 4})
  fireEvent.press(await screen.findByRole('button', {name: 'Degree'}))
  fireEvent.press(screen.getByRole('checkbox', {name: 'B.Sc'}))
  fireEvent.press(screen.getByRole('button', {name: 'Apply'}))
  fireEvent.press(await screen.findByRole('button', {name: 'Clear filters'}))
  await screen.findByText('Physics')
  const last = server.requests.filter(({address}) => address.includes('ebooks/listing')).at(-1)
  expect(last?.address).toContain('content_category=4&')
  expect(last?.address).not.toContain('degree')
})

test('a book that is downloaded while My Reads is open appears there', async () => {
  await UserAuthService.saveUserDetails({id: 7})
  let isSent = false
  server.answer = ({address}) => {
    if (address.includes('download-ebook')) isSent = true
    const results = isSent ? [{id: 1, title: 'Physics'}] : []
    return {
      body: {data: address.includes('ebook-filter') ? [] : {results, pagination: {count: results.length}}},
    }
  }
  open((page: ScreenProps<'BookMyReadsScreen'>) => (
    <>
      <MyReadsScreen {...page} />
      <BookCard book={BOOK} place={BOOK_PLACES.listing} />
    </>
  ))
  await screen.findByText('No downloads yet,')
  fireEvent.press(screen.getByRole('button', {name: 'Download: Physics'}))
  await screen.findByText('Showing 1 results')
  screen.getByRole('button', {name: 'Read Now: Physics'})
  const counted = server.requests.find(({address}) => address.includes('cta-update'))
  expect(counted?.body).toMatchObject({action: 'free_download', shortlisted: null})
})

test('reviews without a text are counted, but not shown, and a list that failed can be retried', async () => {
  let isLost = true
  server.answer = ({address}) => {
    if (isLost) return {status: 500, body: {}}
    const isSecond = address.includes('page=2')
    const results = isSecond ? [{suggestion: 'Short and good', user: null}] : [{suggestion: null}, null]
    return {body: {data: {reviews: {results, current: 1, next_page: isSecond ? null : 2, total_rows: '3'}}}}
  }
  open(EbookReviewsList, {ebook_id: 5})
  const tryAgain = await screen.findByRole('button', {name: 'Try again'})
  isLost = false
  fireEvent.press(tryAgain)
  await screen.findByText('Short and good')
  screen.getByText('Showing 3 results')
  await waitFor(() =>
    expect(server.requests).toContainEqual(
      expect.objectContaining({address: expect.stringMatching(/ebook_id=5&page=2$/)}),
    ),
  )
})

test('a review needs an opinion, and 500 characters at most', async () => {
  server.answer = () => ({body: {data: BOOK}})
  open(WriteReviewScreen, {ebook_id: 1, flag: 1})
  await screen.findByText('Physics')
  const text = screen.getByLabelText('Write your review')
  const canSend = () => !screen.getByRole('button', {name: 'Submit'}).props.accessibilityState.disabled
  const isWrong = () => text.props['aria-invalid']

  fireEvent.changeText(text, 'a'.repeat(500))
  expect([canSend(), isWrong()]).toEqual([false, false])
  fireEvent.press(screen.getByRole('checkbox', {name: 'I found this book relevant'}))
  expect(canSend()).toBe(true)
  fireEvent.changeText(text, 'a'.repeat(501))
  expect([canSend(), isWrong()]).toEqual([false, true])
  fireEvent.changeText(text, '')
  expect(canSend()).toBe(true)

  // The other vote has opinions of its own.
  fireEvent.press(screen.getByText('This book is helpful for me'))
  fireEvent.press(screen.getByRole('checkbox', {name: 'I did not find this book relevant'}))
  expect(canSend()).toBe(true)

  // The thumb that opens the form decides, whatever was chosen before.
  act(() => navigationRef.navigate('Screen', {ebook_id: 1, flag: 1}))
  screen.getByText('This book is helpful for me')
  expect(canSend()).toBe(false)
  fireEvent.press(screen.getByRole('checkbox', {name: 'I found this book informative'}))
  fireEvent.press(screen.getByRole('button', {name: 'Submit'}))
  await screen.findByText('Your response has been recorded')
  const {body} = server.requests.find(({method}) => method === 'POST') ?? {}
  expect(body).toMatchObject({vote: 1, tell_us: ['Informative']})
})

test('the tour closes even if the storage fails', async () => {
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('No room left'))
  const landmarks = {download: NOWHERE, cover: NOWHERE, viewAll: NOWHERE, myReads: NOWHERE}
  open(() => <EbookCoachmark landmarks={landmarks} book={BOOK} />)
  fireEvent.press(await screen.findByRole('button', {name: 'Skip'}))
  await waitFor(() => expect(screen.queryByText(/^Tap/)).toBeNull())
  expect(keyValueStore.setItem).toHaveBeenCalledWith('isElibraryCoachMarkShown', 'true')
})

test('a description has "Read more" only if it is cut off', () => {
  const {unmount} = render(<ReadMoreText text="Five lines" />)
  const layout = (height: number) =>
    fireEvent(screen.getByText(/lines$/), 'layout', {nativeEvent: {layout: {height}}})
  layout(110)
  expect(screen.queryByRole('button')).toBeNull()

  unmount()
  render(<ReadMoreText text="Six lines" />)
  layout(132)
  expect(screen.getByText('Six lines').props.numberOfLines).toBe(5)
  fireEvent.press(screen.getByRole('button', {name: 'Read more'}))
  expect(screen.getByText('Six lines').props.numberOfLines).toBeUndefined()
  layout(132)
  expect(screen.queryByRole('button')).toBeNull()
})
