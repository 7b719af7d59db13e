/*
 * Supplies the filter sheet with sources for articles and books, whose options depend on the user
 * as well as on the selection. Each request therefore waits for the user first and then reads the
 * shortlist from the store. The answer goes back to the caller and isn't dispatched here.
 */
import {findUser} from '#/core/currentUser'
import {mapUserDetailAndShortlistParams} from '#/core/userParams'
import {ArticleService} from '#/services/ArticleService'
import {ELibraryService} from '#/services/ELibraryService'
import type {RootState} from '#/store/appStore'
import {FilterSheet, type FilterSheetProps} from './FilterSheet'
import type {FilterSource} from './useFilterDraft'

type ReadingPage = 'ArticleListing' | 'BookListing' | 'BookListingMyReads'

/** What the options of books and articles depend on besides the selection. */
const aboutUser = async (getState: () => RootState) =>
  mapUserDetailAndShortlistParams(await findUser(), getState().dashboardCommonReducer.shortListEntitiesData)

const SOURCES: Record<ReadingPage, FilterSource> = {
  ArticleListing: {
    answer: state => state.articleReducer.filterListingData,
    isLoading: state => state.articleReducer.filterListingLoading,
    // The user's parameters are spread last, so they win over a selection that has the same key.
    ask: selection => async (_, getState) =>
      ArticleService.getArticleFilterRepo({...selection, ...(await aboutUser(getState))}),
  },
  BookListing: {
    answer: state => state.elibraryReducer.filterListingData,
    isLoading: state => state.elibraryReducer.filterListingLoading,
    ask: selection => async (_, getState) =>
      ELibraryService.getEBookFilterRepo({...selection, ...(await aboutUser(getState))}),
  },
  BookListingMyReads: {
    // Own fields in the slice that both book listings share, so neither shows the other's filters.
    answer: state => state.elibraryReducer.myReadsFilterData,
    isLoading: state => state.elibraryReducer.myReadsFilterLoading,
    ask: selection => async (_, getState) =>
      ELibraryService.getEBookFilterRepo({...selection, ...(await aboutUser(getState)), my_reads: 1}),
  },
}

/** All filters of the listings of books and articles. */
export const AllFilterView = (props: FilterSheetProps<ReadingPage>) => (
  <FilterSheet {...props} source={SOURCES[props.pageType]} />
)
