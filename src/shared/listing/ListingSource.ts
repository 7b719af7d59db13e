import type {UserDetailsRecord} from '#/core/loginStore'
import type {FilterGroup, FilterMap, ListingRequest} from '#/services/ListingServices'
import type {Page} from '#/store/usePages'
import type {ScreenRequest} from '#/store/useRequest'
import type {PageType} from './filters/filterVocabulary'

/**
 * What defines a listing: the requests for its rows and filters, and its queries. With a card and a heading, it makes a
 * screen:
 *
 *   const books = useListing({source: allBooks, params: route.params, onOpen: …})
 *
 *   <ListingPage listing={books} heading="All books" renderCard={book => <BookCard book={book} />} … />
 */
export interface ListingSource<Row, Answer> {
  /** Names what is listed, in the header and on the filters' button. */
  pageType: PageType
  page: ScreenRequest<ListingRequest, Answer>
  /** Picks the rows and the paging fields from an answer (see store/usePages.ts). */
  read: (answer: Answer, page: number) => Page<Row> | undefined
  /** Identifies a row, if the server may repeat it on a later page. */
  idOf?: (row: Row) => unknown
  /** The number of rows on all pages. */
  total: (first: Answer) => unknown
  filters: ScreenRequest<ListingRequest, {data?: FilterMap | FilterGroup[] | null} | null | undefined>
  /** The filter groups with a chip above the rows. The chip `ALL_FILTERS` opens the sheet with all groups. */
  chips: readonly string[]
  /** Adapts the filter groups to the first page's answer. */
  offeredGroups?: (groups: FilterGroup[], first?: Answer) => FilterGroup[]
  /** Makes the query that the listing opens with. */
  openingQuery: (params: ListingRequest, user: UserDetailsRecord) => ListingRequest
  /**
   * Makes the query for a refresh and for "Clear filters", if the page has filters of its own, such as a category. They
   * stay, and don't count as chosen. By default both use `openingQuery`, and "Clear filters" drops all parameters.
   */
  resetQuery?: (params: ListingRequest) => ListingRequest
  /** Makes the query for a selection that replaces all filters, from the filter sheet or a strip. */
  selectionQuery: (selection: ListingRequest, user?: UserDetailsRecord) => ListingRequest
}
