/*
 * Holds the news header and footer in one slot and the news home in another. Both are `lean`: old
 * data stay during a request and after a failure.
 */
import {type NewsHeaderFooter, type NewsHomeRecord, NewsRequests} from '#/services/NewsRequests'
import {group, lean, requestSlice, type} from './requestSlice'
import {innerData} from './requests'

const slice = requestSlice('newsReducer', 'NewsData', {
  header: {
    ...group('newsHeaderFooter'),
    error: 'newsHeaderFooterFailure',
    clear: 'clearNewsHeaderFooterData',
    holds: type<NewsHeaderFooter>(),
    shape: lean,
  },
  home: {...group('newsHome'), error: 'newsHomeFailure', holds: type<NewsHomeRecord>(), shape: lean},
})

export const newsReducer = slice.reducer
export const {clearNewsHeaderFooterData} = slice.actions

export const getNewsHeaderData = slice.request('header', {call: NewsRequests.getNewsHeader, takes: innerData})
/**
 * A caller whose request was replaced by a newer one is told so, and doesn't get its stale answer.
 */
export const getNewsHomeData = slice.request('home', {
  call: NewsRequests.getNewsHome,
  takes: innerData,
  onlyNewest: true,
})
