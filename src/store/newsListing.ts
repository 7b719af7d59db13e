/*
 * Holds the news listing in a single slot. The last listing stays while the next one loads or if
 * it fails, and an old error stays until `clearNewsListingData`, even after a success.
 */
import {ListingNews, type NewsListingRecord} from '#/services/NewsRequests'
import {group, lean, requestSlice, type} from './requestSlice'
import {body} from './requests'

const slice = requestSlice('newsListingReducer', 'NewsListing', {
  listing: {
    ...group('newsListing'),
    error: 'newsListingFailure',
    clear: 'clearNewsListingData',
    holds: type<{data: NewsListingRecord}>(),
    shape: lean,
  },
})

export const newsListingReducer = slice.reducer
export const {clearNewsListingData} = slice.actions

export const getNewsListingData = slice.request('listing', {
  call: ListingNews.getNewsListingRepo,
  takes: body,
})
