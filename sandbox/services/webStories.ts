import type {WebStoryPage} from '../../src/services/WebStoryService'
import {slugOf} from '../data/exams'
import {studies} from '../data/studies'
import {picture} from '../media'
import {open, paginate, type Query, Refusal, service} from '../service'
import {plainPage} from '../webPage'

/** Each is a title and its scenes. */
const STORIES: [title: string, ...scenes: string[]][] = [
  [
    'Your first week at college',
    'Find your room, then the canteen.',
    'Say yes to every club for a week.',
    'Call home on Sunday.',
  ],
  [
    'The morning of the exam',
    'Pack the admit card the night before.',
    'Eat what you always eat.',
    'Read every question twice.',
  ],
  ...studies.flatMap(({name}): (typeof STORIES)[number][] => [
    [
      `A day as a student of ${name}`,
      'Lectures until noon.',
      'The afternoon is for the laboratory or the library.',
      'The best ideas come on the way home.',
    ],
    [
      `${name}: three jobs you may not know`,
      'One is done outdoors.',
      'One needs a second language.',
      'One didn’t exist ten years ago.',
    ],
  ]),
]
const stories = new Map(STORIES.map(story => [slugOf(story[0]), story]))
const ON_PAGE = 12

/** Stories draw their own controls, where the page's styles and scripts don't reach. */
const SHARE = `<story-share></story-share>
<script>
  const root = document.querySelector('story-share').attachShadow({mode: 'open'})
  root.innerHTML = '<button class="i-amphtml-story-share-control i-amphtml-story-button">Share</button>'
  root.querySelector('button').onclick = () => alert('The page shares by itself.')
</script>`

/** Web stories, on the staging backend. */
export const webStories = service('staging', app => {
  app.get<{Querystring: Query}>('/api/1/webstory/app', async ({query}): Promise<WebStoryPage> => {
    const {rows, page, hasNext} = paginate([...stories], query.page, ON_PAGE)
    return {
      results: rows.map(([slug, [title]]) => ({
        id: slug,
        title,
        link: `/staging.com/webstories/${slug}`,
        images: {portrait: picture('photo', title)},
      })),
      next: hasNext ? page + 1 : null,
    }
  })

  app.get<{Params: {name: string}}>('/webstories/:name', open, async ({params}, reply) => {
    const [title, ...scenes] = stories.get(params.name) ?? []
    if (!title) throw new Refusal(404, 'There is no such story.')
    const shown = scenes.map(scene => `<p><img src="${picture('photo', scene)}" alt=""></p><p>${scene}</p>`)
    return reply
      .type('text/html')
      .send(plainPage(title, `<div class="main-container"><h1>${title}</h1>${SHARE}${shown.join('')}</div>`))
  })
})
