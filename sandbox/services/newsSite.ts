import {articles} from '../data/articles'
import {badgeOf, news} from '../data/news'
import {storyOf} from '../data/stories'
import {dateText} from '../days'
import {HttpError, publicRoute, type Query, service} from '../service'
import {links, webPage} from '../webPage'

function newsPage(slug: string) {
  const item = news.find(known => known.slug === slug)
  if (!item) throw new HttpError(404, 'There is no such news.')
  const {title, image, summary, text, time, category, link} = item
  const alike = news.filter(other => other.category === category)
  const place = alike.indexOf(item)
  const others = [...alike.slice(place + 1), ...alike.slice(0, place)].slice(0, 3)
  return webPage(
    title,
    `<img src="/media/${image}" alt="">
    <p class="note">${badgeOf(item)} · ${dateText(time)}</p>
    <p><b>${summary}</b></p><p>${text}</p>
    ${link ? links([link]) : ''}
    <p class="news_knowMore">Know more in our app</p>
    <h2>Read next</h2>${links(others.map(other => [`/news.quillora.com/${other.slug}`, other.title]))}`,
  )
}

function articlePage(id: string) {
  const article = articles.find(({article_id}) => `${article_id}` === id)
  if (!article) throw new HttpError(404, 'There is no such article.')
  const {title, image, author, time} = article
  return webPage(
    title,
    `${image ? `<img src="${image}" alt="">` : ''}<p class="note">${author} · ${dateText(time)}</p>${storyOf(article)}`,
  )
}

/** The pages of the news site. A report's path is its slug. */
export const newsSite = service('news', app => {
  app.get<{Params: Query}>('/:slug', publicRoute, async ({params}, reply) =>
    // The front page exists only in the app.
    params.slug ? reply.type('text/html').send(newsPage(params.slug)) : reply.callNotFound(),
  )
})

/** The news and articles on the main web site. */
export const magazine = service('www', app => {
  const pages = {news: newsPage, articles: articlePage}
  for (const [path, page] of Object.entries(pages))
    app.get<{Params: Query}>(`/${path}/:name`, publicRoute, async ({params}, reply) =>
      reply.type('text/html').send(page(params.name ?? '')),
    )
})
