import type {UserDetailsRecord} from '#/core/loginStore'
import type {FilterGroup, FilterMap, ListingRequest} from '#/services/ListingServices'
import type {Page} from '#/store/usePages'
import type {ScreenRequest} from '#/store/useRequest'
import type {PageType} from './filters/filterVocabulary'

/**
 * What makes a listing: where its rows and filters come from, and how its queries begin. With a card and a heading it is
 * a screen:
 *
 *   const books = useListing({source: allBooks, params: route.params, onOpen: …})
 *
 *   <ListingPage listing={books} heading="All books" renderCard={book => <BookCard book={book} />} … />
 */
export interface ListingSource<Row, Answer> {
  /** Names what is listed, in the header and on the filters' button. */
  pageType: PageType
  page: ScreenRequest<ListingRequest, Answer>
  /** Takes the rows out of an answer, and what it says about further pages (see store/usePages.ts). */
  read: (answer: Answer, page: number) => Page<Row> | undefined
  /** Tells the rows apart, where the server may send one again on a later page. */
  idOf?: (row: Row) => unknown
  /** How many there are on all pages. */
  total: (first: Answer) => unknown
  filters: ScreenRequest<ListingRequest, {data?: FilterMap | FilterGroup[] | null} | null | undefined>
  /** The filters above the rows. All others are found behind `ALL_FILTERS`. */
  chips: readonly string[]
  /** The groups as the student is offered them, where the first page has a say in that. */
  offered?: (groups: FilterGroup[], first?: Answer) => FilterGroup[]
  opening: (params: ListingRequest, user: UserDetailsRecord) => ListingRequest
  /**
   * What stays of the parameters when the listing begins anew, by a refresh or without filters. Unless told, a refresh is
   * as the listing was opened, and without filters nothing stays. Parameters of which something stays say what the page
   * itself is, and count as no filters.
   */
  renewed?: (params: ListingRequest) => ListingRequest
  /** The query of a whole selection, from the filter sheet or a strip. */
  completed: (selection: ListingRequest, user?: UserDetailsRecord) => ListingRequest
}
