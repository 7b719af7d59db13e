import {type ArticleDetail, type ArticlePage, ArticleService} from '#/services/ArticleService'
import type {FilterGroup} from '#/services/ListingServices'
import {group, requestSlice, type} from './requestSlice'
import {body} from './requests'

const slice = requestSlice(
  'articleReducer',
  'ArticleReducer',
  {
    listing: {
      ...group('articleListing'),
      clear: 'clearArticleListingData',
      holds: type<{data: ArticlePage}>(),
    },
    filters: {
      ...group('filterListing'),
      error: 'articleFilterError',
      clear: 'clearFilterData',
      holds: type<{data: FilterGroup[]}>(),
    },
    detail: {
      ...group('articleDetail'),
      clear: 'clearArticleDetailData',
      holds: type<{data: ArticleDetail}>(),
    },
  },
  {rules: {otherwise: () => ({})}},
)

export const articleReducer = slice.reducer
export const {clearArticleListingData, clearFilterData, clearArticleDetailData} = slice.actions

export const getArticleListingData = slice.request('listing', {
  call: ArticleService.getArticleListRepo,
  takes: body,
})
export const getArticleFilterData = slice.request('filters', {
  call: ArticleService.getArticleFilterRepo,
  takes: body,
})
export const getArticleDetailData = slice.request('detail', {
  call: ArticleService.getArticleDetailRepo,
  takes: body,
})
