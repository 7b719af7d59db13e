import {fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {Text} from 'react-native'
import {UserAuthService} from '#/core/loginStore'
import {OnlyScreen, TestApp} from '#/navigation/TestApp'
import type {Book, BookPage} from '#/services/ELibraryService'
import {recordingServer} from '#/services/recordingServer'
import {getElibraryFilterData, getElibraryListingData} from '#/store/elibrary'
import {aboutStudent} from '#/store/student/aboutStudent'
import {ListingPage} from './ListingPage'
import type {ListingSource} from './ListingSource'
import {useListing} from './useListing'

const server = recordingServer()

const allBooks: ListingSource<Book, {data: BookPage}> = {
  pageType: 'BookListing',
  page: aboutStudent(getElibraryListingData),
  read: ({data}) => ({rows: data.results, marks: data.pagination}),
  total: ({data}) => data.pagination.count,
  filters: aboutStudent(getElibraryFilterData),
  chips: ['sort_by', 'all_filter', 'degree'],
  openingQuery: params => ({...params, limit: 15}),
  selectionQuery: selection => ({...selection, limit: 15}),
}

const NO_PARAMS = {}
function BooksScreen() {
  const books = useListing({source: allBooks, params: NO_PARAMS, onOpen: () => {}})
  return (
    <ListingPage
      listing={books}
      page_source="ebook_listing"
      heading="All books"
      renderCard={book => <Text>{book.title}</Text>}
    />
  )
}

test('a new listing takes a source, a card and a heading, and its filters may come as a list', async () => {
  await UserAuthService.saveUserDetails({id: 7})
  const group = (type: string, label: string, ...names: string[]) => ({
    type,
    label,
    data: names.map((value, id) => ({id, value, label: value, is_selected: false})),
  })
  server.answer = ({address}) => ({
    body: {
      data: address.includes('filter')
        ? [group('degree', 'Degrees', 'B.Sc', 'M.Sc'), group('branch', 'Branches', 'Botany')]
        : {results: [{id: 1, title: 'Physics'}, null], pagination: {count: 2, next: null}},
    },
  })
  render(
    <TestApp>
      <OnlyScreen component={BooksScreen} />
    </TestApp>,
  )
  for (const text of ['All books', 'Showing 2 results', 'Physics']) await screen.findByText(text)

  fireEvent.press(await screen.findByRole('button', {name: 'Degrees'}))
  fireEvent.press(screen.getByRole('checkbox', {name: 'M.Sc'}))
  fireEvent.press(screen.getByRole('button', {name: 'Apply'}))
  await screen.findByRole('button', {name: 'Degrees (1)'})
  await waitFor(() => {
    const queries = server.requests
      .filter(({address}) => address.includes('/ebooks/listing'))
      .map(({address}) => Object.fromEntries(new URL(address).searchParams))
    expect(queries).toMatchObject([
      {limit: '15', user_id: '7'},
      {limit: '15', degree: '1', user_id: '7'},
    ])
  })
})
