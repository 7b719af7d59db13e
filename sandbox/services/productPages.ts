import {colleges, SORTS} from '../data/colleges'
import {webinars as talks} from '../data/events'
import {exams} from '../data/exams'
import {partsOf, practiceTests, products, type SoldProduct, webinars} from '../data/products'
import {quizOn} from '../data/quiz'
import {studies} from '../data/studies'
import {DAY, dateText} from '../days'
import {picture} from '../media'
import {HttpError, publicRoute, type Query, service} from '../service'
import {card, links, quiz, rupees, script, table, webPage} from '../webPage'

/* ---- What the tools do ---- */

const LISTED = 24
/** The last rank that each college admitted, by the index of the exam. */
const lastRanks = studies.map(({id}) =>
  colleges
    .filter(({row}) => row.courses.some(({stream}) => stream === id))
    .sort((a, b) => (a.row.places[SORTS.quillora] ?? 0) - (b.row.places[SORTS.quillora] ?? 0))
    .slice(0, LISTED)
    .map(({row}, place) => ({
      name: row.displayName,
      page: `/www.quillora.com/${row.overview_url}`,
      last: Math.round(12 * (place + 1) ** 2.1) * 10,
    })),
)
const examOf = (stream: number) => exams.find(({row}) => row.plan.stream === stream)?.row
const examChoice = `<label>Your exam<select name="exam">${studies
  .map(({id}, place) => `<option value="${place}">${examOf(id)?.short_name}</option>`)
  .join('')}</select></label>`

/** Returns a form with its result below. `code` computes the result from `exam`, `number` and `data`. */
const predictor = (label: string, most: number, button: string, code: string, data: unknown) => `<form>
  ${examChoice}
  <label>${label}<input name="number" type="number" min="1" max="${most}" required></label>
  <button>${button}</button>
</form>
<div id="result"></div>
${script(
  `document.querySelector('form').onsubmit = event => {
    event.preventDefault()
    const exam = Number(event.target.exam.value)
    const number = Number(event.target.number.value)
    const answer = () => {${code}}
    document.getElementById('result').innerHTML = answer()
  }`,
  data,
)}`

const COLLEGE_PREDICTOR = predictor(
  'Your rank',
  2_000_000,
  'Show my colleges',
  `const row = ({name, page}) => '<li><a href="' + page + '">' + name + '</a></li>'
  const list = (title, colleges) => colleges.length
    ? '<h2>' + title + '</h2><ul class="links">' + colleges.map(row).join('') + '</ul>' : ''
  const safe = data[exam].filter(({last}) => last >= number * 1.2).slice(0, 5)
  const close = data[exam].filter(({last}) => last >= number * 0.8 && last < number * 1.2).slice(0, 3)
  return list('A good chance', safe) + list('Worth a try', close) ||
    '<h2>Look at the state exams, too</h2><p>The colleges that we know here closed at rank ' +
    data[exam].at(-1).last.toLocaleString('en-IN') + ' last year. Many others give out their seats by the exam of their state.</p>'`,
  lastRanks,
)

// The data is the number of students who took each exam.
const RANK_PREDICTOR = predictor(
  'Your marks, in %',
  100,
  'Show my rank',
  `const rank = data[exam] * (1 - number / 100) ** 3 + 1
  const round = value => Math.max(1, Number(value.toPrecision(2))).toLocaleString('en-IN')
  return '<h2>Between ' + round(rank * 0.9) + ' and ' + round(rank * 1.15) + '</h2>' +
    '<p>So it was last year, when ' + data[exam].toLocaleString('en-IN') + ' students took the exam.</p>' +
    '<a class="button" href="/www.quillora.com/products/college-predictor">See your colleges</a>'`,
  studies.map(({id}) => (examOf(id)?.seat ?? 5000) * 30),
)

/** Returns a form to book a call on one of the next working days. */
function counselling() {
  const days = [1, 2, 3, 4, 5]
    .map(ahead => new Date(Date.now() + ahead * DAY))
    .filter(date => date.getDay() !== 0)
    .slice(0, 3)
  const times = days.flatMap(day => ['11 am', '5 pm'].map(time => `${dateText(day.getTime())}, ${time}`))
  return `<form>
    <label>When shall we call you?<select name="time">${times.map(time => `<option>${time}</option>`).join('')}</select></label>
    <label>What is it about?<input name="topic" placeholder="Choosing a branch" required></label>
    <button>Book the call</button>
  </form>
  ${script(`document.querySelector('form').onsubmit = event => {
    event.preventDefault()
    const note = document.createElement('div')
    note.className = 'card tinted'
    note.textContent = 'Your call is booked: ' + event.target.time.value + '. We ring the number of your account.'
    event.target.replaceWith(note)
  }`)}`
}

const kitPage = (kit: SoldProduct) => `<h2>What is in it</h2>
  ${table(partsOf(kit).product_type.map(({name, display_name}) => [`${display_name}`, IN_KIT[name ?? ''] ?? '']))}
  <a class="button" href="/www.quillora.com/order-summary/${kit.id}">Buy for ${rupees(kit.price ?? 0)}</a>`
const IN_KIT: Record<string, string> = {
  Webinar: 'one each month',
  Almanac: 'printed, 160 pages',
  Ebook: 'three, to keep',
  'Practice tests': 'with your result at once',
}

const TOOLS: Record<string, () => string> = {
  'college-predictor': () => COLLEGE_PREDICTOR,
  'rank-predictor': () => RANK_PREDICTOR,
  counselling,
}

/* ---- Their pages ---- */

function productPage(slug: string) {
  const isMeant = ({landing_url}: {landing_url?: string}) => landing_url?.endsWith(`/${slug}`)
  const product = products.find(isMeant)
  if (product) {
    const content = TOOLS[slug]?.() ?? kitPage(product)
    return webPage(product.display_name, `<p>${product.description}</p>${content}`)
  }
  const test = practiceTests.find(isMeant)
  if (!test) throw new HttpError(404, 'There is no such product.')
  const questions = quizOn(['Physics', 'Chemistry', 'Mathematics'], 9, slug)
  return webPage(`${test.title}`, `<p>${test.description}</p>${quiz(questions)}`)
}

/** Finds a webinar among those of the calendar and of the kits. */
function findWebinar(id: string) {
  const talk = talks([]).find(({entity_id}) => `${entity_id}` === id)
  const {entity_name: title = '', description: about, event_start_date: webinar_start_date} = talk ?? {}
  if (talk) return {title, logo: picture('photo', title), about: `<p>${about}</p>`, webinar_start_date}
  const webinar = [1, 2, 3].flatMap(webinars).find(known => `${known.id}` === id)
  if (!webinar) throw new HttpError(404, 'There is no such webinar.')
  return {...webinar, about: `<h3>${webinar.author_name}</h3><p>${webinar.author_desination}</p>`}
}

function webinarPage(id: string) {
  const {title, logo, about, webinar_start_date = ''} = findWebinar(id)
  const isOver = new Date(webinar_start_date).getTime() < Date.now()
  const time = new Date(webinar_start_date).toLocaleTimeString('en-IN', {timeStyle: 'short'})
  return webPage(
    title,
    `<img src="${logo}" alt="">
    ${card(about)}
    <p>${dateText(webinar_start_date)}, ${time}. One hour, the second half of it for your questions.</p>
    ${
      isOver
        ? '<iframe src="/partner.com/embed/lesson" height="200" title="Recording"></iframe>'
        : `<button onclick="this.textContent = 'We will remind you an hour before'">Remind me</button>`
    }
    <h2>${isOver ? 'Go on from here' : 'Until then'}</h2>${links([
      ['/www.quillora.com/ebooks', 'Books to read'],
      ['/www.quillora.com/questions/ask', 'Ask a question'],
    ])}`,
  )
}

/** The pages of products and webinars on the web site. */
export const productPages = service('www', app => {
  for (const [path, page] of Object.entries({products: productPage, webinars: webinarPage}))
    app.get<{Params: Query}>(`/${path}/:name`, publicRoute, async ({params}, reply) =>
      reply.type('text/html').send(page(params.name ?? '')),
    )
})
