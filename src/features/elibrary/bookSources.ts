import type {Book, BookPage} from '#/services/ELibraryService'
import type {ListingRequest} from '#/services/ListingServices'
import {ALL_FILTERS, SORT} from '#/shared/listing/filters/filterVocabulary'
import type {ListingSource} from '#/shared/listing/ListingSource'
import {nonEmpty} from '#/shared/listing/listingQuery'
import {
  getElibraryFilterData,
  getElibraryListingData,
  getMyReadsFilterData,
  getMyReadsListingData,
} from '#/store/elibrary'
import {aboutStudent} from '#/store/student/aboutStudent'
import type {ScreenRequest} from '#/store/useRequest'
import {booksIn} from './booksIn'

type Books = ListingSource<Book, {data: BookPage}>

const PAGE_SIZE = 15
const POPULARITY = 1

const common = {
  read: ({data}) => data && {rows: booksIn(data.results), marks: data.pagination},
  total: ({data}) => data.pagination?.count,
  chips: [SORT, ALL_FILTERS, 'degree', 'branch'],
} satisfies Partial<Books>

const selectionQuery = (selection: ListingRequest): ListingRequest => ({
  ...selection,
  limit: PAGE_SIZE,
  sort_by: nonEmpty(selection.sort_by) ?? POPULARITY,
})

/** Converts the category to the parameter of its filter. */
const inCategory = ({category_id}: ListingRequest): ListingRequest =>
  category_id == null ? {} : {content_category: category_id}
const categoryQuery = (params: ListingRequest) => selectionQuery(inCategory(params))

/** The books of a category. Keeps all other parameters, since links may have some that the app doesn't know. */
export const allBooks: Books = {
  ...common,
  pageType: 'BookListing',
  page: aboutStudent(getElibraryListingData),
  filters: aboutStudent(getElibraryFilterData),
  openingQuery: params => selectionQuery({...params, ...inCategory(params)}),
  resetQuery: categoryQuery,
  selectionQuery,
}

const onlyMyReads =
  <Answer>(request: ScreenRequest<ListingRequest, Answer>): ScreenRequest<ListingRequest, Answer> =>
  query =>
    request({...query, my_reads: 1})

/** The books that the student has downloaded. */
export const myReads: Books = {
  ...common,
  pageType: 'BookListingMyReads',
  page: onlyMyReads(aboutStudent(getMyReadsListingData)),
  idOf: ({id}) => id,
  /** Sets the flag, since the server may leave it out here. */
  read(answer) {
    const found = common.read(answer)
    return found && {...found, rows: found.rows.map(book => ({...book, is_downloaded: true}))}
  },
  filters: onlyMyReads(aboutStudent(getMyReadsFilterData)),
  openingQuery: categoryQuery,
  resetQuery: categoryQuery,
  selectionQuery,
}
