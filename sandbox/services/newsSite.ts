import {news} from '../data/news'
import {open, Refusal, service} from '../service'
import {webPage} from '../webPage'

/** Nobody has written the reports: their pages tell what they are about. */
export function newsPage(slug: string) {
  const place = news.findIndex(item => item.slug === slug)
  const item = news[place]
  if (!item) throw new Refusal(404, 'There is no such news.')
  const next = news[(place + 1) % news.length]
  return webPage(
    item.title,
    `<img src="/media/${item.image}" alt=""><p>${item.summary}</p>
    <p class="news_knowMore">Know more in our app</p>
    <p>Next: <a href="/news.quillora.com/${next?.slug}">${next?.title}</a></p>`,
  )
}

/** The news site, where a report's slug is its whole path. */
export const newsSite = service('news', app => {
  app.get<{Params: {slug: string}}>('/:slug', open, async ({params}, reply) =>
    reply.type('text/html').send(newsPage(params.slug)),
  )
})
