/*
 * Answers the article listing, its filter options and the detail page from one set of records. The
 * records are wrapped once as candidates with facets; the listing and the filter route run the
 * same search over them, so the options belong to the same query as the results. The detail route
 * skips the search and looks its record up by article_id, but shares the item format for related
 * articles.
 */
import type {Article, ArticleDetail, ArticlePage} from '../../src/services/ArticleService'
import type {DashboardArticle} from '../../src/services/DiscoverCommonService'
import type {FilterGroup} from '../../src/services/ListingServices'
import {type ArticleRecord, articleAddress, articleCategories, articles} from '../data/articles'
import {examNames} from '../data/exams'
import {faqsOf, relatedTo, storyOf, synopsisOf} from '../data/stories'
import {studies} from '../data/studies'
import {dateText} from '../days'
import {type Candidate, filtersIn, search} from '../filters'
import {idsIn} from '../listings'
import {answer, HttpError, paginate, type Query, service} from '../service'

/**
 * The keys do three jobs: they are the query parameters to filter by, the names of the facets
 * below, and the types sent to the app. A new group needs the same key in the facets.
 */
const GROUPS = {
  content_category: {label: 'Category', names: articleCategories},
  content_sub_category: {label: 'Sub Category', names: new Map(studies.map(({id, name}) => [id, name]))},
  exam: {label: 'Exam', names: examNames},
}
const candidates: Candidate<ArticleRecord>[] = articles.map(article => ({
  row: article,
  facets: [
    {
      content_category: [article.category],
      content_sub_category: [article.stream],
      exam: article.exam ? [article.exam] : [],
    },
  ],
}))
const find = (query: Query) => search(candidates, filtersIn(query, Object.keys(GROUPS)))

/** Returns an article for the listing and for the home page, which uses other names for the category and the URL. */
function articleItem(article: ArticleRecord): Article & DashboardArticle {
  const {id, article_id, title, category, image, author, time} = article
  const categories = [{keyword_name: articleCategories.get(category) ?? ''}]
  // Both category fields hold the same single entry. Every ninth id counts as premium: 18 gives 1,
  // 20 gives 0.
  return {
    id,
    article_id,
    title,
    article_url: articleAddress(article),
    main_category: categories,
    sub_category: categories,
    image_url: image,
    is_premium: Number(id % 9 === 0),
    author_name: author,
    updated: dateText(time),
  }
}

/** The listing of articles. */
export const articleListing = service('listing', app => {
  app.get<{Querystring: Query}>('/api/1/app-article-listing', async ({query}) => {
    const {u_indian_stream, u_abroad_stream, page, limit} = query
    const excluded = idsIn(query.exclude_ids ?? query.exclude_id)
    // Either parameter may be absent, so "3" and nothing give "3,".
    const streams = idsIn(`${u_indian_stream ?? ''},${u_abroad_stream ?? ''}`)
    const isOwn = ({stream}: ArticleRecord) => Number(streams.includes(stream))
    // Articles from the student's streams come first, and the newest first within both halves. If
    // just b is in such a stream, the difference is 1 and b moves ahead, whatever the dates.
    const found = find(query)
      .rows.filter(({id}) => !excluded.includes(id))
      .sort((a, b) => isOwn(b) - isOwn(a) || b.time - a.time)
    // Pages are cut after excluding and sorting, so the total leaves out excluded articles. With
    // 25 left and a limit of 10, page 3 is the last, and next is null.
    const {rows, page: current_page, hasNext, total} = paginate(found, page, limit)
    return answer<ArticlePage>({
      results: rows.map(articleItem),
      pagination: {count: total, current_page, next: hasNext ? current_page + 1 : null},
    })
  })

  app.get<{Querystring: Query}>('/api/1/app-article-filter', async ({query}) => {
    const found = find(query)
    return answer<FilterGroup[]>(
      Object.entries(GROUPS).map(([type, {label, names}]) => ({
        type,
        label,
        data: found.options(type, names),
      })),
    )
  })
})

/** A single article, which is part of the public API. */
export const articleDetail = service(['api', 'staging'], app => {
  app.get<{Querystring: Query}>('/api/1/app-article-detail', async ({query}) => {
    // Query values are strings, so the numeric id is turned into text for the comparison.
    const article = articles.find(({article_id}) => `${article_id}` === query.article_id)
    if (!article) throw new HttpError(404, 'There is no such article.')
    const {id, title, author, time, stream, image} = article
    return answer<ArticleDetail>({
      article: {
        id,
        title,
        author_name: author,
        updated: new Date(time).toISOString(),
        synopsis: synopsisOf(article),
        article_image: image,
        caption: image && 'Drawn for this article',
        story: storyOf(article),
      },
      related_categories: studies
        .filter(study => study.id !== stream)
        .slice(0, 6)
        .map(({id, name}) => ({id, keyword: name})),
      faqs: faqsOf(article),
      related_articles: relatedTo(article).map(articleItem),
    })
  })
})
