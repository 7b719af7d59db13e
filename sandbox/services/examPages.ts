/*
 * Builds the HTML page of an exam from its record, the colleges that name it, books of its stream
 * and a quiz. Figures such as the number of questions and the marks are drawn from a generator
 * seeded with the exam's name, so they stay the same from one request to the next. The lookups are
 * prepared once at load, while the days left are worked out per request.
 */
import {books} from '../data/books'
import {colleges} from '../data/colleges'
import {type ExamRecord, exams, nextDate, roundsToCome} from '../data/exams'
import {quizOn} from '../data/quiz'
import {DAY, dateText} from '../days'
import {SeededRandom} from '../random'
import {HttpError, publicRoute, type Query, service} from '../service'
import {card, chips, links, quiz, table, webPage} from '../webPage'

/**
 * toSorted makes a copy, so the shared list of colleges keeps its own order.
 */
const byFame = colleges.toSorted((a, b) => b.row.fame - a.row.fame)
const bySlug = new Map(exams.map(({row}) => [row.url?.split('/').pop(), row]))

/**
 * The marks are a percentage, except after graduation, where the upper age is derived from them:
 * 50 gives 30 years.
 */
const WHO: Record<string, (marks: number) => string> = {
  School: () => 'Pupils of the classes named in the form. The school signs it.',
  Undergraduate: marks => `Whoever has passed class 12 with ${marks} %, or takes it this year.`,
  Postgraduate: marks => `Graduates of the field with ${marks} %, and students in their last year.`,
  'After graduation': marks => `Graduates of any field between 20 and ${marks - 20} years of age.`,
}
const ADVICE: [string, ...string[]] = [
  'Leave a question that takes you longer than two minutes, and come back to it at the end.',
  'Solve three old papers with a clock beside you before you read another book.',
  'Most marks are lost in the first ten minutes. Begin with what you are sure of.',
  'Keep the last week for your own mistakes, and not for new chapters.',
]

function examPage(exam: ExamRecord) {
  const {exam_name, short_name, plan, mode, conducting_body, seat, frequency} = exam
  // The draws follow one sequence. A draw added between them shifts the later ones, down to the
  // marks and the advice in the template.
  const {between, one} = new SeededRandom(`paper of ${exam_name}`)
  const name = short_name ?? 'the exam'
  const {subjects} = plan
  const questions = between(3, 6) * 5
  const right = between(2, 4)
  const wrong = one('no loss', '−1 mark', '−1 mark', '−½ mark')
  const day = nextDate(exam, 'Exam Date')?.day ?? ''
  // Rounds up, so an exam 1.5 days away shows 2 days. At 1 or less the card says that it is about
  // to begin.
  const daysLeft = Math.ceil((new Date(day).getTime() - Date.now()) / DAY)
  const held = (mode ?? []).flatMap(({mode_type, mode_value}) =>
    mode_type === 'Exam' && mode_value ? [`${mode_value}`] : [],
  )
  const rounds = roundsToCome(exam)
  const roundPart = ({mainDay, dates}: (typeof rounds)[number]) =>
    `${rounds.length > 1 ? `<h3>Exam on ${dateText(mainDay)}</h3>` : ''}${table(
      dates.map(({type, day}) => [type.replace(' Date', ''), dateText(day)]),
    )}`
  // Compares the whole url, not just its last part. The order of byFame survives the filter, so
  // the four colleges linked below are the most famous, while the heading counts them all.
  const taking = byFame
    .filter(({row}) => row.exams?.some(({exam_slug}) => exam_slug === exam.url))
    .map(({row}) => row)
  const toRead = books.filter(({row}) => row.category === plan.stream).slice(0, 2)
  // The time allows 1.5 minutes a question, rounded up to half an hour: 3 subjects of 25 questions
  // give 3.75, then 4, then 120 minutes.
  const facts = [
    ['Held', frequency],
    ['By', conducting_body],
    ['Seats', seat?.toLocaleString('en-IN')],
    ['Time', `${Math.ceil(subjects.length * questions * 0.05) * 30} minutes`],
    ['A right answer', `${right} marks`],
    ['A wrong answer', wrong],
  ]
  return webPage(
    exam_name,
    `${chips([plan.type, plan.category, ...held])}
    ${card(`<h3>${dateText(day)}</h3><p>${daysLeft > 1 ? `${daysLeft} days are left until ${name}.` : `${name} is about to begin. Good luck!`}</p>`, 'tinted')}
    <p class="chips"><a href="#dates">Dates</a><a href="#paper">The paper</a><a href="#try">Try it</a>${taking.length ? '<a href="#colleges">Colleges</a>' : ''}</p>
    <h2 id="dates">What comes next</h2>
    ${rounds.map(roundPart).join('')}
    <h2 id="paper">The paper</h2>
    ${table([...subjects.map(subject => [subject, `${questions} questions`]), ...facts])}
    <h2>Who can take it</h2><p>${WHO[plan.level]?.(between(9, 12) * 5)}</p>
    ${card(`<h3>A word of advice</h3><p>${one(...ADVICE)}</p>`)}
    <h2 id="try">Try three questions</h2>${quiz(quizOn(subjects, 3, exam_name))}
    ${taking.length ? `<h2 id="colleges">${taking.length} colleges take it</h2>${links(taking.slice(0, 4).map(({overview_url, displayName}) => [`/www.quillora.com/${overview_url}`, displayName]))}` : ''}
    ${toRead.length ? `<h2>Read for it</h2>${links(toRead.map(({row}) => [`/www.quillora.com/ebooks/${row.id}`, row.title]))}` : ''}`,
  )
}

/** The pages of exams on the web site. */
export const examPages = service('www', app => {
  app.get<{Params: Query}>('/exams/:slug', publicRoute, async ({params}, reply) => {
    const exam = bySlug.get(params.slug)
    if (!exam) throw new HttpError(404, 'There is no such exam.')
    return reply.type('text/html').send(examPage(exam))
  })
})
