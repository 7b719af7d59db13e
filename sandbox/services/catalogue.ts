import {articles} from '../data/articles'
import type {CollegeRecord} from '../data/colleges'
import {colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {exams, slugOf} from '../data/exams'
import {news} from '../data/news'
import {open, Refusal, service} from '../service'
import {webPage} from '../webPage'

const bySlug = new Map([...colleges, ...collegesAbroad].map(({row}) => [slugOf(row.displayName), row]))
const rupees = new Intl.NumberFormat('en-IN', {style: 'currency', currency: 'INR', maximumFractionDigits: 0})

const STYLE = `<style>
  img {width: 100%; border-radius: 12px; display: block}
  table {width: 100%; border-collapse: collapse; font-size: 14px}
  td {padding: 10px 0; border-bottom: 1px solid #e6e4f2; vertical-align: top}
  td:last-child {text-align: right; white-space: nowrap; padding-left: 12px}
  h2 {font-size: 18px; margin: 28px 0 4px}
  .facts {color: #6b6890}
</style>`
const table = (rows: [string, string][]) =>
  `<table>${rows.map(([name, value]) => `<tr><td>${name}</td><td>${value}</td></tr>`).join('')}</table>`

function collegePage({
  displayName,
  city,
  state,
  college_image,
  ownership,
  courses,
  exams,
  ...rest
}: CollegeRecord) {
  const facts = [`${city}, ${state}`, ownership, `Founded in ${rest.establishment_year}`]
  const offers = courses.map(({degree, branches, fee}): [string, string] => [
    `<b>${degree}</b><br>${branches.join(', ')}`,
    `${rupees.format(fee)}<br>a year`,
  ])
  const [photo] = [college_image ?? []].flat()
  const links = exams?.map(({exam_name, exam_slug}) => `<li><a href="${exam_slug}">${exam_name}</a></li>`)
  return webPage(
    displayName,
    `${STYLE}${photo ? `<img src="${photo}" alt="">` : ''}
    <p class="facts">${facts.join(' · ')}</p>
    <h2>Courses and fees</h2>${table(offers)}
    ${links?.length ? `<h2 id="exams">Exams that count</h2><ul>${links.join('')}</ul>` : ''}`,
  )
}

/** Nobody has written the texts of the news and articles: their pages tell what they are about. */
const reading = (title: string, image: string | undefined, text: string) =>
  webPage(title, `${STYLE}${image ? `<img src="${image}" alt="">` : ''}<p>${text}</p>`)

/** The pages of colleges, exams, news and articles, on the web sites that the app opens them from. */
export const catalogue = service(['www', 'studyabroad'], app => {
  const college = (slug: string) => {
    const found = bySlug.get(slug)
    if (!found) throw new Refusal(404, 'There is no such college.')
    return found
  }
  app.get<{Params: {slug: string}}>('/colleges/:slug', open, async ({params}, reply) =>
    reply.type('text/html').send(collegePage(college(params.slug))),
  )
  app.get<{Params: {slug: string}}>('/apply/:slug', open, async ({params}, reply) => {
    const {displayName} = college(params.slug)
    return reply
      .type('text/html')
      .send(
        webPage(`Apply to ${displayName}`, '<p>The college takes applications on this page of its own.</p>'),
      )
  })
  app.get<{Params: {slug: string}}>('/news/:slug', open, async ({params}, reply) => {
    const item = news.find(({slug}) => slug === params.slug)
    if (!item) throw new Refusal(404, 'There is no such news.')
    return reply.type('text/html').send(reading(item.title, `/media/${item.image}`, item.summary))
  })
  app.get<{Params: {id: string}}>('/articles/:id', open, async ({params}, reply) => {
    const article = articles.find(({id}) => `${id}` === params.id)
    if (!article) throw new Refusal(404, 'There is no such article.')
    return reply.type('text/html').send(reading(article.title, article.image, `By ${article.author}`))
  })
  app.get<{Params: {slug: string}}>('/exams/:slug', open, async ({params}, reply) => {
    const exam = exams.find(({row}) => row.url?.endsWith(`/${params.slug}`))?.row
    if (!exam) throw new Refusal(404, 'There is no such exam.')
    const facts: [string, string | number | undefined][] = [
      ['Next date', exam.event_start_date],
      ['Held', exam.frequency],
      ['By', exam.conducting_body],
      ['Seats', exam.seat],
    ]
    const known = facts.filter((fact): fact is [string, string] => fact[1] != null)
    return reply.type('text/html').send(webPage(exam.exam_name, STYLE + table(known)))
  })
})
