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
  read: ({data}) =>
    data?.results === undefined ? undefined : {rows: booksIn(data.results), marks: data.pagination},
  total: ({data}) => data.pagination?.count,
  chips: [SORT, ALL_FILTERS, 'degree', 'branch'],
} satisfies Partial<Books>

const selectionQuery = (selection: ListingRequest): ListingRequest => ({
  ...selection,
  limit: PAGE_SIZE,
  sort_by: nonEmpty(selection.sort_by) ?? POPULARITY,
})

/** A category by the name that its filter has. */
const inCategory = ({category_id}: ListingRequest): ListingRequest =>
  category_id == null ? {} : {content_category: category_id}
const allOfCategory = (params: ListingRequest) => selectionQuery(inCategory(params))

/** All there are of a category. The page that opens it may ask for more than we know of. */
export const allBooks: Books = {
  ...common,
  pageType: 'BookListing',
  page: aboutStudent(getElibraryListingData),
  filters: aboutStudent(getElibraryFilterData),
  openingQuery: params => selectionQuery({...params, ...inCategory(params)}),
  resetQuery: allOfCategory,
  selectionQuery,
}

const amongReads =
  <Answer>(request: ScreenRequest<ListingRequest, Answer>): ScreenRequest<ListingRequest, Answer> =>
  query =>
    request({...query, my_reads: 1})

/** The student's own. */
export const myReads: Books = {
  ...common,
  pageType: 'BookListingMyReads',
  page: amongReads(aboutStudent(getMyReadsListingData)),
  idOf: ({id}) => id,
  /** The server needn't say of them that they are the student's. */
  read(answer) {
    const found = common.read(answer)
    return found && {...found, rows: found.rows.map(book => ({...book, is_downloaded: true}))}
  },
  filters: amongReads(aboutStudent(getMyReadsFilterData)),
  openingQuery: allOfCategory,
  resetQuery: allOfCategory,
  selectionQuery,
}
