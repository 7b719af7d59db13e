import {articles} from '../data/articles'
import type {CollegeRecord} from '../data/colleges'
import {colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {exams, slugOf} from '../data/exams'
import {dateText} from '../days'
import {open, Refusal, service} from '../service'
import {table, webPage} from '../webPage'
import {newsPage} from './newsSite'

const bySlug = new Map([...colleges, ...collegesAbroad].map(({row}) => [slugOf(row.displayName), row]))
const rupees = new Intl.NumberFormat('en-IN', {style: 'currency', currency: 'INR', maximumFractionDigits: 0})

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
    `${photo ? `<img src="${photo}" alt="">` : ''}
    <p class="facts">${facts.join(' · ')}</p>
    ${links?.length ? '<p><a href="#exams">Exams</a></p>' : ''}
    <h2>Courses and fees</h2>${table(offers)}
    ${links?.length ? `<h2 id="exams">Exams that count</h2><ul>${links.join('')}</ul>` : ''}`,
  )
}

const examPage = (facts: [string, string][]) => `<p><a href="#results">Results</a></p>
  <h2>At a glance</h2>${table(facts)}
  <h2>On the day</h2><p>Bring the admit card and a photo. Watches and phones stay outside.</p>
  <h2 id="results">Results</h2><p>They come by mail, and on this page in the same hour.</p>`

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
  app.get<{Params: {slug: string}}>('/news/:slug', open, async ({params}, reply) =>
    reply.type('text/html').send(newsPage(params.slug)),
  )
  app.get<{Params: {id: string}}>('/articles/:id', open, async ({params}, reply) => {
    const article = articles.find(({article_id}) => `${article_id}` === params.id)
    if (!article) throw new Refusal(404, 'There is no such article.')
    return reply
      .type('text/html')
      .send(webPage(article.title, `<img src="${article.image}" alt=""><p>By ${article.author}</p>`))
  })
  app.get<{Params: {slug: string}}>('/exams/:slug', open, async ({params}, reply) => {
    const exam = exams.find(({row}) => row.url?.endsWith(`/${params.slug}`))?.row
    if (!exam) throw new Refusal(404, 'There is no such exam.')
    const facts: [string, string | number | undefined][] = [
      ['Date', exam.event_start_date && dateText(exam.event_start_date)],
      ['Held', exam.frequency],
      ['By', exam.conducting_body],
      ['Seats', exam.seat],
    ]
    const known = facts.filter((fact): fact is [string, string] => fact[1] != null)
    return reply.type('text/html').send(webPage(exam.exam_name, examPage(known)))
  })
})
