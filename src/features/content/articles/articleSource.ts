import {wholeRecords} from '#/core/records'
import type {Article, ArticlePage} from '#/services/ArticleService'
import {ALL_FILTERS} from '#/shared/listing/filters/filterVocabulary'
import type {ListingSource} from '#/shared/listing/ListingSource'
import {getArticleFilterData, getArticleListingData} from '#/store/article'
import {aboutStudent} from '#/store/student/aboutStudent'

const PAGE_SIZE = 15

export const allArticles: ListingSource<Article, {data: ArticlePage}> = {
  pageType: 'ArticleListing',
  page: aboutStudent(getArticleListingData),
  filters: aboutStudent(getArticleFilterData),
  read: ({data}) => data && {rows: wholeRecords(data.results, 'id'), marks: data.pagination},
  idOf: ({id}) => id,
  total: ({data}) => data.pagination?.count,
  chips: [ALL_FILTERS, 'content_category', 'content_sub_category', 'college', 'exam'],
  openingQuery: params => ({...params, limit: PAGE_SIZE}),
  selectionQuery: selection => ({...selection, limit: PAGE_SIZE}),
}
