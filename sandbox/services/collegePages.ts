import {today} from '../../src/platform/days'
import {type CollegeRecord, collegeChoices, colleges, SORTS} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {datesOf} from '../data/events'
import {slugOf} from '../data/exams'
import {streamNames, studies} from '../data/studies'
import {dateText} from '../days'
import type {Candidate} from '../filters'
import {SeededRandom} from '../random'
import {HttpError, publicRoute, type Query, service} from '../service'
import {card, chips, links, rupees, script, table, webPage} from '../webPage'

const all = [...colleges, ...collegesAbroad]
const bySlug = new Map(all.map(college => [slugOf(college.row.displayName), college]))
const pageOf = ({overview_url}: CollegeRecord) => `/www.quillora.com/${overview_url}`

/** The first salary of graduates by stream, in lakh rupees a year. */
const SALARIES: Record<number, number> = {
  1: 6.4,
  2: 8.2,
  3: 9.1,
  4: 6.1,
  5: 5.6,
  6: 4.2,
  7: 4,
  8: 3.5,
  9: 3.8,
  10: 4.6,
  11: 3.3,
  12: 4.9,
  13: 3.7,
  14: 3.9,
  19: 3.2,
}

function factsOf({college_id, ownership, courses, rating, fame, ...rest}: CollegeRecord) {
  const {between, chance} = new SeededRandom(`jobs after ${college_id}`)
  const salary = (SALARIES[courses[0]?.stream ?? 0] ?? 4) * (0.7 + fame * 0.8 + chance() * 0.2)
  return [
    ['Owner', ownership],
    ['Founded', rest.establishment_year],
    ['Rated by students', rating && `${rating} of 5`],
    ['NIRF ranking', rest.nirf_ranking],
    ['Quillora ranking', rest.rank_qlr],
    ['QS ranking', rest.qs_ranking],
    ['Cheapest course', `${rupees(Math.min(...courses.map(({fee}) => fee)))} a year`],
    // Only for colleges in India, since the salaries are in rupees.
    ['Half of the graduates earn', college_id > 5000 ? undefined : `over ₹${salary.toFixed(1)} lakh`],
    ['With a job after six months', `${Math.round(50 + fame * 35) + between(0, 8)} %`],
  ]
}

const OPINIONS: [string, ...string[]] = [
  'The first semester is hard, and the seniors help you through it. Ask them for their notes.',
  'Small classes and teachers who answer their mail. The canteen could be better.',
  'The library is open until midnight before exams. That saved me twice.',
  'Good laboratories, old computers. You learn to share.',
  'I came for the fees and stayed for the people. The festival in spring is the best of the city.',
  'Companies come, but mostly for the first fifty of the list. Begin with projects in the second year.',
  'The hostel is simple and clean. Bring a fan.',
  'Attendance is strict. In return nobody falls behind.',
  'The professors know the industry, and two of them got me my internship.',
  'A long bus ride from the station, but green and quiet once you are there.',
]
const WRITERS: [string, ...string[]] = [
  'Priya',
  'Rohan',
  'Sana',
  'Vikram',
  'Meera',
  'Aditya',
  'Farah',
  'Joseph',
]

/** Returns a description of the college. */
function portrait({displayName, city, state, courses, ...college}: CollegeRecord) {
  const {one} = new SeededRandom(`portrait of ${displayName}`)
  const year = Number(college.establishment_year)
  const [main] = courses
  const {jobs = []} = studies.find(({id}) => id === main?.stream) ?? {}
  const taught = courses.flatMap(({branches}) => branches)
  const fitting = jobs.filter(({branch}) => taught.includes(branch))
  const [first, second] = (fitting.length > 1 ? fitting : jobs).map(({career}) => career)
  return [
    year < 1950
      ? one(
          `It has taught since ${year}, and its old buildings are known all over ${city}.`,
          `Four generations of ${city} have studied here.`,
        )
      : year > 2000
        ? one(
            `It is a young college: the first students came in ${year}.`,
            `Since ${year} it has grown from one house to a whole campus.`,
          )
        : one(
            `It began in ${year} with two classrooms in the centre of ${city}.`,
            `Founded in ${year}, it is one of the established names in ${city}.`,
          ),
    college.fame > 0.7
      ? one(
          'Students come from all over the country, and places go fast.',
          'Few colleges are asked for more often.',
        )
      : one(
          `Most of its students are from ${state}.`,
          'It is small enough for everybody to know each other by name.',
        ),
    one(
      `Many graduates in ${streamNames.get(main?.stream ?? 0)} become ${first} or ${second}.`,
      `The most popular subject is ${main?.branches[0]}.`,
      `Its former students work as ${first} and ${second}.`,
    ),
  ].join(' ')
}

function collegePage({row, facets}: Candidate<CollegeRecord>) {
  const {college_id, displayName, city, state, college_image, courses} = row
  const exams = row.exams ?? []
  const {some} = new SeededRandom(`opinions on ${displayName}`)
  const writers = some(WRITERS, 2)
  const [photo] = [college_image ?? []].flat()
  const dates = datesOf('college', college_id).filter(
    ({event_start_date = ''}) => event_start_date >= today(),
  )
  const near = all.filter(other => other.row !== row && other.row.state === state).slice(0, 40)
  const offers = courses.map(({name, branches, fee}) => [
    `<b>${name}</b><br>${branches.join(', ')}`,
    `${rupees(fee)}<br>a year`,
  ])
  const facilities = facets[0]?.facility?.map(id => collegeChoices.facility.get(Number(id)) ?? '') ?? []
  const parts = {
    fees: ['Courses and fees', table(offers)],
    dates: [
      'Dates',
      dates.length
        ? table(
            dates.map(({date_type = '', event_start_date = ''}) => [
              date_type.replace(' Date', ''),
              dateText(event_start_date),
            ]),
          )
        : '<p>The college has not told its dates yet.</p>',
    ],
    exams: [
      'Exams that count',
      links(exams.map(({exam_name, exam_slug}) => [`${exam_slug}`, `${exam_name}`])),
    ],
    campus: ['On the campus', chips(facilities)],
    students: [
      'What students say',
      some(OPINIONS, 2)
        .map((words, place) =>
          card(
            `<p>“${words}”</p><p class="note">${writers[place]}, ${courses[place % courses.length]?.name}</p>`,
          ),
        )
        .join(''),
    ],
  }
  const shown = Object.entries(parts).filter(
    ([part]) => (part !== 'exams' || exams.length) && (part !== 'campus' || facilities.length),
  )
  return webPage(
    displayName,
    `${photo ? `<img src="${photo}" alt="">` : ''}
    <p class="note">${city}, ${state}</p>
    <p>${portrait(row)}</p>
    <p class="chips">${shown.map(([part, [title]]) => `<a href="#${part}">${title}</a>`).join('')}</p>
    ${card(table(factsOf(row)), 'tinted')}
    ${shown.map(([part, [title, content]]) => `<h2 id="${part}">${title}</h2>${content}`).join('')}
    <h2>More in ${state}</h2>${links(some(near, 3).map(({row}) => [pageOf(row), row.displayName]))}`,
  )
}

/* ---- Two colleges side by side ---- */

const COMPARED = 120
const compared = colleges
  .map(({row}) => row)
  .sort((a, b) => (a.places[SORTS.fame] ?? 0) - (b.places[SORTS.fame] ?? 0))
  .slice(0, COMPARED)
  .map(row => ({
    name: row.displayName,
    page: pageOf(row),
    facts: {
      City: row.city,
      Teaches: [...new Set(row.courses.map(({stream}) => streamNames.get(stream)))].join(', '),
      ...Object.fromEntries(factsOf(row)),
    },
  }))

const byName = compared.map(({name}, place) => ({name, place})).sort((a, b) => a.name.localeCompare(b.name))
const choice = (label: string, chosen: number) =>
  `<label>${label}<select>${byName
    .map(({name, place}) => `<option value="${place}"${place === chosen ? ' selected' : ''}>${name}</option>`)
    .join('')}</select></label>`

const COMPARISON = `<p>Choose two, and see what sets them apart.</p>
${choice('First college', 0)}${choice('Second college', 1)}
<div id="result"></div>
${script(
  `const fields = document.querySelectorAll('select')
  const show = () => {
    const two = [...fields].map(field => data[field.value])
    const names = [...new Set(two.flatMap(({facts}) => Object.keys(facts)))]
    const row = (tag, cells) => '<tr>' + cells.map(cell => '<' + tag + '>' + cell + '</' + tag + '>').join('') + '</tr>'
    const links = two.map(({name, page}) => '<a href="' + page + '">' + name + '</a>')
    document.getElementById('result').innerHTML = '<table class="compared">' + row('th', ['', ...links]) +
      names.map(name => row('td', [name, ...two.map(({facts}) => facts[name] || '–')])).join('') + '</table>'
  }
  fields.forEach(field => { field.onchange = show })
  show()`,
  compared,
)}`

/* ---- Applications that a college takes on a page of its own ---- */

const applyPage = ({row: {displayName, courses}}: Candidate<CollegeRecord>) =>
  webPage(
    `Apply to ${displayName}`,
    `<p>It takes two minutes. The college answers within a week.</p>
    <form>
      <label>Your name<input required autocomplete="name"></label>
      <label>Course<select>${courses
        .flatMap(({degree, branches}) => branches.map(branch => `<option>${degree} in ${branch}</option>`))
        .join('')}</select></label>
      <label>Marks in class 12, in %<input type="number" min="0" max="100" required></label>
      <button>Send application</button>
    </form>
    ${script(`const form = document.querySelector('form')
    form.onsubmit = event => {
      event.preventDefault()
      form.outerHTML = '<div class="card tinted"><h3>Your application has been sent</h3><p>Keep your mark sheets at hand: the college asks for them next.</p></div>'
    }`)}`,
  )

/** The pages of colleges on both web sites. */
export const collegePages = service(['www', 'studyabroad'], app => {
  const show = (page: (college: Candidate<CollegeRecord>) => string) => (slug: string) => {
    const found = bySlug.get(slug)
    if (!found) throw new HttpError(404, 'There is no such college.')
    return page(found)
  }
  for (const [path, page] of Object.entries({colleges: show(collegePage), apply: show(applyPage)}))
    app.get<{Params: Query}>(`/${path}/:slug`, publicRoute, async ({params}, reply) =>
      reply.type('text/html').send(page(params.slug ?? '')),
    )
  app.get('/compare-colleges', publicRoute, (_, reply) =>
    reply.type('text/html').send(webPage('Compare colleges', COMPARISON)),
  )
})
