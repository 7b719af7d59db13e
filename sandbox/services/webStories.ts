import {picture} from '../media'
import {open, Refusal, service} from '../service'
import {plainPage} from '../webPage'

const STORIES: Record<string, [title: string, ...scenes: string[]]> = {
  'first-week': [
    'Your first week at college',
    'Find your room, then the canteen.',
    'Say yes to every club for a week.',
    'Call home on Sunday.',
  ],
  'exam-morning': [
    'The morning of the exam',
    'Pack the admit card the night before.',
    'Eat what you always eat.',
    'Read every question twice.',
  ],
}

/** Stories draw their own controls, where the page's styles and scripts don't reach. */
const SHARE = `<story-share></story-share>
<script>
  const root = document.querySelector('story-share').attachShadow({mode: 'open'})
  root.innerHTML = '<button class="i-amphtml-story-share-control i-amphtml-story-button">Share</button>'
  root.querySelector('button').onclick = () => alert('The page shares by itself.')
</script>`

/** Web stories, on the staging backend. */
export const webStories = service('staging', app => {
  app.get<{Params: {name: string}}>('/webstories/:name', open, async ({params}, reply) => {
    const [title, ...scenes] = (Object.hasOwn(STORIES, params.name) && STORIES[params.name]) || []
    if (!title) throw new Refusal(404, 'There is no such story.')
    const shown = scenes.map(scene => `<p><img src="${picture('photo', scene)}" alt=""></p><p>${scene}</p>`)
    return reply
      .type('text/html')
      .send(plainPage(title, `<div class="main-container"><h1>${title}</h1>${SHARE}${shown.join('')}</div>`))
  })
})
