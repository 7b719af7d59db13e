import type {DashboardArticle} from '../../src/services/DiscoverCommonService'
import {articleCategories, articles} from '../data/articles'
import {idsIn} from '../listings'
import {answer, paginate, type Query, service} from '../service'

/** Articles, which the listing service keeps too. */
export const articleListing = service('listing', app => {
  app.get<{Querystring: Query}>('/api/1/app-article-listing', async ({query}) => {
    const {content_category = '', u_indian_stream, u_abroad_stream, page, limit} = query
    const excluded = idsIn(query.exclude_ids ?? query.exclude_id)
    const categories = idsIn(content_category)
    const streams = idsIn(`${u_indian_stream ?? ''},${u_abroad_stream ?? ''}`)
    const isOwn = ({stream}: (typeof articles)[number]) => Number(streams.includes(stream))
    const found = articles
      .filter(
        ({id, category}) => !excluded.includes(id) && (!categories.length || categories.includes(category)),
      )
      .sort((a, b) => isOwn(b) - isOwn(a) || b.time - a.time)
    const {rows, page: current_page, hasNext, total} = paginate(found, page, limit)
    const results = rows.map(
      ({id, title, category, image, author, time}): DashboardArticle & {article_id: number} => ({
        id,
        article_id: id,
        title,
        article_url: `/www.quillora.com/articles/${id}`,
        sub_category: [{keyword_name: articleCategories.get(category)}],
        image_url: image,
        author_name: author,
        updated: new Date(time).toLocaleDateString('en-IN', {dateStyle: 'medium'}),
      }),
    )
    return answer({
      results,
      pagination: {count: total, current_page, next: hasNext ? current_page + 1 : null},
    })
  })
})
