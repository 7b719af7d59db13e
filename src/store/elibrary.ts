/*
 * Keeps the backend's e-book answers in one slice of the store, with a slot for each kind of
 * request, and exports the thunks that fill the slots and the actions that empty them. A thunk
 * marks its slot as loading, calls the service and writes the answer, but only while its request
 * is still the newest of that slot and hasn't been cleared. Beside the slots, the slice tracks
 * mailed books by id and a separate count. Posting a review and mailing a book bypass the store:
 * their callers get the result directly.
 */
import {
  type Book,
  type BookPage,
  type BookQuery,
  type BookReviews,
  type BookShelf,
  type CategoryKeyword,
  type NewBookReview,
  ELibraryService as service,
} from '#/services/ELibraryService'
import type {FilterGroup} from '#/services/ListingServices'
import {actions, fields, group, requestSlice, type} from './requestSlice'
import {body, serverAnswer} from './requests'

/**
 * The slots hold this whole envelope and not just its contents, so readers unwrap it once more:
 * the book itself is at `ebookDetailData.data`.
 */
type Body<Data> = {data: Data}
type Downloads = {downloadedBooks: Record<string, true>}

const slice = requestSlice(
  'elibraryReducer',
  'ELibraryService',
  {
    landing: {
      ...group('landingPage'),
      clear: 'clearLandingPageData',
      holds: type<Body<BookShelf[]>>(),
      idle: false,
    },
    listing: {...group('ebookListing'), clear: 'clearEbookListingData', holds: type<Body<BookPage>>()},
    filters: {
      ...fields('filterListing'),
      ...actions('ebookFilter'),
      clear: 'clearEbookFilterData',
      holds: type<Body<FilterGroup[]>>(),
    },
    myReads: {...group('myReads'), clear: 'clearMyReadsData', holds: type<Body<BookPage>>()},
    myReadsFilters: {
      ...group('myReadsFilter'),
      clear: 'clearMyReadsFilterData',
      holds: type<Body<FilterGroup[]>>(),
    },
    book: {...group('ebookDetail'), clear: 'clearEbookDetailData', holds: type<Body<Book>>()},
    bookReviews: {
      ...group('ebookReviewGet'),
      clear: 'clearEbookReviewGetData',
      holds: type<Body<BookReviews>>(),
    },
    reviews: {
      ...group('ebookReviewListing'),
      clear: 'clearEbookReviewListingData',
      holds: type<Body<BookReviews>>(),
    },
    relevant: {...group('relevantEbook'), clear: 'clearRelevantEbookData', holds: type<Body<Book[]>>()},
    trending: {...group('trendingEbook'), clear: 'clearTrendingEbookData', holds: type<Body<Book[]>>()},
    categories: {
      ...group('ebookCategories'),
      clear: 'clearEbookCategoriesData',
      holds: type<Body<CategoryKeyword[]>>(),
    },
  },
  {
    state: {
      /** The ids of the books that were mailed since the app was opened. Lists on screen don't know of them yet. */
      downloadedBooks: {} as Record<string, true>,
      /** How many of them the server has confirmed. */
      newReads: 0,
    },
    actions: {
      // Returns only the field that changes, since the slice merges it over the rest of its state.
      // Ids become strings here and in `unmarkBook`, so 5 and "5" are the same entry, and marking
      // a book twice leaves one entry.
      markBookAsDownloaded: ({downloadedBooks}: Downloads, id: Book['id']) => ({
        downloadedBooks: {...downloadedBooks, [String(id)]: true},
      }),
      unmarkBook: ({downloadedBooks: {...others}}: Downloads, id: Book['id']) => {
        // The rest pattern has already copied the entries, so this deletes from the copy and the
        // old state stays as it was. From `{5: true, 8: true}`, id 5 leaves `{8: true}`; an id
        // that isn't there removes nothing.
        delete others[String(id)]
        return {downloadedBooks: others}
      },
      // Counts calls, not books: two calls add 2 even if they are for the same book, and
      // `unmarkBook` doesn't lower the number.
      countNewRead: ({newReads}: {newReads: number}) => ({newReads: newReads + 1}),
    },
  },
)

export const elibraryReducer = slice.reducer
/**
 * Clearing a slot also drops its pending request, so an answer that arrives afterwards isn't
 * written to it.
 */
export const {
  clearLandingPageData,
  clearEbookListingData,
  clearEbookFilterData,
  clearMyReadsData,
  clearMyReadsFilterData,
  clearEbookDetailData,
  clearEbookReviewGetData,
  clearEbookReviewListingData,
  clearRelevantEbookData,
  clearTrendingEbookData,
  clearEbookCategoriesData,
  markBookAsDownloaded,
  unmarkBook,
  countNewRead,
} = slice.actions

export const getElibraryLandingPageData = slice.request('landing', {
  call: service.getEBookLandingRepo,
  takes: body,
})
export const getElibraryListingData = slice.request('listing', {
  call: service.getEBookListingRepo,
  takes: body,
})
export const getElibraryFilterData = slice.request('filters', {call: service.getEBookFilterRepo, takes: body})
/**
 * Uses the same service call as `getElibraryListingData`, but has its own slot, so neither list
 * replaces the other or cancels its request.
 */
export const getMyReadsListingData = slice.request('myReads', {
  call: service.getEBookListingRepo,
  takes: body,
})
export const getMyReadsFilterData = slice.request('myReadsFilters', {
  call: service.getEBookFilterRepo,
  takes: body,
})
export const getElibraryBookDetailData = slice.request('book', {
  call: service.getEBookDetailRepo,
  takes: body,
})
export const getEbookReviewData = slice.request('bookReviews', {
  call: service.getEbookReviewRepo,
  takes: body,
})
export const getEbookReviewListingData = slice.request('reviews', {
  call: service.getEbookReviewRepo,
  takes: body,
})
export const getElibraryRelevantData = slice.request('relevant', {
  call: service.getEbookRelevantRepo,
  takes: body,
})
export const getElibraryTrendingData = slice.request('trending', {
  call: service.getEbookTrandingRepo,
  takes: body,
})
export const getElibraryCategoriesData = slice.request('categories', {
  call: service.getEbookCategoryRepo,
  takes: body,
})

interface PostedReview {
  body: NewBookReview
  /** Called if the post got no answer, so that the server may have the review. */
  onNoAnswer?: () => void
}

/** Answers the saved review, or null if it wasn't saved. */
export async function postEbookReviewData({body, onNoAnswer}: PostedReview) {
  try {
    const {status, data} = await service.postEbookReviewRepo({body})
    return [200, 201].includes(status) ? data.data : null
  } catch (error) {
    // A refusal carries an answer, so the caller just gets null. Without an answer, the callback
    // runs before the null is returned, which lets the caller tell the two cases apart.
    if (!serverAnswer(error)) onNoAnswer?.()
    return null
  }
}

/** Has a book mailed to the user. An answer without `data` is a failure. */
export async function sendDownloadEbookMailer(book: BookQuery) {
  // Nothing is caught here, unlike in `postEbookReviewData`: if the call throws, the caller must
  // handle the rejection.
  const {status, data} = await service.getEbookDownloadMailer(book)
  return status === 200 ? data : null
}
