import type {WebStoryPage} from '../../src/services/WebStoryService'
import {THEME_COLORS as COLOR} from '../../src/ui/theme'
import {slugOf} from '../data/exams'
import {studies} from '../data/studies'
import {topicsOf} from '../data/topics'
import {picture} from '../media'
import {HttpError, paginate, publicRoute, type Query, service} from '../service'
import {plainPage} from '../webPage'

/** Scenes of an afternoon. */
const PLACES = [
  'The afternoon is for the workshop, and for coffee.',
  'After lunch, the library is quiet until three.',
  'In the afternoon you work on a project with four others.',
  'The afternoon is free, unless there is a test tomorrow.',
  'Twice a week the class leaves the campus after lunch, and sees how others work.',
  'Two hours of exercises follow, in groups of twelve.',
  'Until four you read, best in the shade behind the library.',
  'After lunch, the seniors show what they are working on.',
]

/** Each story has a title and several scenes. */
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
  ...studies.flatMap(({name, branches: [branch = ''], careers}, place): (typeof STORIES)[number][] => [
    [
      `A day as a student of ${name}`,
      `Lectures on ${branch} until noon.`,
      PLACES[place % PLACES.length] ?? '',
      `In the evening you and a friend compare notes on ${topicsOf(branch)[0]?.name.toLowerCase()}.`,
    ],
    [
      `${name}: three jobs you may not know`,
      `Some graduates become ${careers[1]}.`,
      `Others work as ${careers[2]}.`,
      `And companies look for ${careers[3]}.`,
    ],
  ]),
]
const stories = new Map(STORIES.map(story => [slugOf(story[0]), story]))
const ON_PAGE = 12

/** Real stories have their share button in a shadow DOM, so the page's styles and scripts can't reach it. */
const SHARE = `<story-share></story-share>
<script>
  const root = document.querySelector('story-share').attachShadow({mode: 'open'})
  root.innerHTML = '<button class="i-amphtml-story-share-control i-amphtml-story-button" style="margin-bottom: 16px; padding: 6px 16px; border: 0; border-radius: 16px; font: 500 14px Poppins; background: ${COLOR.PURPLE_1}; color: ${COLOR.PURPLE_6}">Share</button>'
  root.querySelector('button').onclick = () => alert('The page shares by itself.')
</script>`

/** Web stories, which are part of the staging backend. */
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

  app.get<{Params: {name: string}}>('/webstories/:name', publicRoute, async ({params}, reply) => {
    const [title, ...scenes] = stories.get(params.name) ?? []
    if (!title) throw new HttpError(404, 'There is no such story.')
    const shown = scenes.map(scene => `<p><img src="${picture('photo', scene)}" alt=""></p><p>${scene}</p>`)
    return reply
      .type('text/html')
      .send(plainPage(title, `<div class="main-container"><h1>${title}</h1>${SHARE}${shown.join('')}</div>`))
  })
})
