/*
 * Serves public pages for courses and their lessons, and an endpoint that adds a course to the
 * signed-in user. The pages find their course by slug through courseAt, while the order finds it
 * by mapped_entity_id. A course page links to its lessons by number, and a lesson page links to
 * the next one.
 */
import {signedInUser} from '../accounts'
import {LESSONS, products} from '../data/products'
import {quizOn} from '../data/quiz'
import {answer, HttpError, publicRoute, type Query, service} from '../service'
import {card, plainPage, quiz, table} from '../webPage'

/** Returns a page with the learning site's own header. */
const page = (title: string, content: string) =>
  plainPage(
    title,
    `<div class="header ec-header-footer-section-mob">Quillora Learn</div>
<div class="header note aap-promotion-banner">Get the app</div>
<div class="main-container"><h1>${title}</h1>${content}</div>`,
  )

/**
 * The slash makes the slug match a whole last segment, so "algebra" doesn't find "linear-algebra".
 * Without an entry in LESSONS a course still opens, but its lesson addresses answer 404.
 */
function courseAt(slug = '') {
  const course = products.find(({next_url}) => next_url?.endsWith(`/${slug}`))
  if (!course) throw new HttpError(404, 'There is no such course.')
  return {...course, lessons: LESSONS[slug] ?? []}
}

/** The learning site, with the order of a course from the app. */
export const learningSite = service('learn', app => {
  app.get<{Querystring: Query}>('/api/1/premium-purchase-any-product', async request => {
    const user = signedInUser(request)
    const course = products.find(({mapped_entity_id}) => `${mapped_entity_id}` === request.query.spg_id)
    if (!course) throw new HttpError(404, 'There is no such course.')
    // The Set keeps a repeated order from adding the course twice.
    user.products = [...new Set([...(user.products ?? []), course.id])]
    return answer({})
  })

  app.get<{Params: Query}>('/courses/:slug', publicRoute, async ({params: {slug}}, reply) => {
    const {display_name, description, lessons, next_url} = courseAt(slug)
    const rows = lessons.map(({title}, place) => [
      `<a href="${next_url}/${place + 1}">Lesson ${place + 1}</a>`,
      title,
    ])
    return reply.type('text/html').send(page(display_name, `<p>${description}</p>${card(table(rows))}`))
  })
  app.get<{Params: Query}>('/courses/:slug/:lesson', publicRoute, async ({params}, reply) => {
    const {lessons, next_url} = courseAt(params.slug)
    // Lessons count from 1 in the address and from 0 in the array, so lessons[number] is already
    // the next one. With 0 or a text that is no number, the lookup finds nothing and the answer is
    // 404.
    const number = Number(params.lesson)
    const lesson = lessons[number - 1]
    if (!lesson) throw new HttpError(404, 'There is no such lesson.')
    const next = lessons[number]
      ? `<p><a href="${next_url}/${number + 1}">Next: ${lessons[number]?.title}</a></p>`
      : '<p>That was the last lesson of this week. Well done!</p>'
    return reply.type('text/html').send(
      page(
        `Lesson ${number}`,
        `<h2>${lesson.title}</h2><p>${lesson.text}</p>
        ${quiz(quizOn([lesson.subject], 2, lesson.title))}
        <h2>Go on</h2>${next}<p><a href="/partner.com/loans">How others pay for the course</a></p>`,
      ),
    )
  })
})
