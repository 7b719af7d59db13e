/** What the AI counsellor answers: the date or the fee that was asked for, or else what the search finds. */
import {today} from '../src/platform/days'
import {withArticle} from './data/articles'
import {type CollegeRecord, colleges} from './data/colleges'
import {collegesAbroad} from './data/collegesAbroad'
import {datesOf, isToCome} from './data/events'
import {calledName, type ExamRecord, exams, nextDate} from './data/exams'
import {degreeId, degreeNames, studies} from './data/studies'
import {dateText} from './days'
import {find} from './services/search'
import {rupees} from './webPage'

interface Link {
  title: string
  type?: string
  url?: string
}
interface Answer {
  text: string
  links: Link[]
}

/** "What does B.Tech cost?" becomes " what does btech cost ", so that whole words are found in it. */
const plain = (text: string) =>
  ` ${text
    .toLowerCase()
    .replace(/[.’']/g, '')
    .replace(/[^a-z\d]+/g, ' ')
    .trim()} `

/** Which of the things a question names. "TEKNET PG" is not TEKNET, so the longest name counts. */
function namedIn<Thing>(question: string, things: Thing[], namesOf: (thing: Thing) => string[]) {
  const lengthOf = (thing: Thing) =>
    Math.max(0, ...namesOf(thing).map(name => (question.includes(plain(name)) ? name.length : 0)))
  const named = things.map(thing => ({thing, length: lengthOf(thing)})).filter(({length}) => length > 0)
  return named.sort((a, b) => b.length - a.length)[0]?.thing
}

/** Who asks how to prepare for an exam wants to read that first. */
function bestFirst(links: Link[], question: string) {
  const shared = ({title}: Link) =>
    plain(title)
      .split(' ')
      .filter(word => word && !SMALL_WORDS.test(word) && question.includes(` ${word} `)).length
  return links.toSorted((a, b) => shared(b) - shared(a))
}

/* ---- Exams ---- */

/** What else than the exam itself may be asked for. */
const DATES: [asked: RegExp, type: string, happens: string][] = [
  [/ result| score| rank/, 'Result Date', 'results come out'],
  [/ admit| hall ticket/, 'Admit Card Date', 'admit cards come'],
  [/ counsel| seat/, 'Counselling Date', 'counselling begins'],
]

/** Whether one can still apply for the exam on that day. */
function formsFor({dates}: ExamRecord, mainDay: string) {
  const on = (type: string) => dates.find(date => date.type === type && date.mainDay === mainDay)?.day ?? ''
  const [opens, closes] = [on('Application Start Date'), on('Application End Date')]
  if (opens > today()) return `The forms open on ${dateText(opens)} and close on ${dateText(closes)}.`
  if (closes >= today()) return `You can apply until ${dateText(closes)}.`
  const next = nextDate({dates}, 'Application Start Date')?.day
  return `The forms for it are closed.${next ? ` The next ones open on ${dateText(next)}.` : ''}`
}

function aboutExam(question: string): Answer | undefined {
  const exam = namedIn(
    question,
    exams.map(({row}) => row),
    row => [calledName(row), row.exam_name],
  )
  if (!exam) return undefined
  const name = calledName(exam)
  const [, type, happens] = DATES.find(([asked]) => asked.test(question)) ?? []
  const asked = type && nextDate(exam, type)?.day
  const held = nextDate(exam, 'Exam Date')?.day ?? ''
  return {
    text: asked
      ? `The next ${name} ${happens} on ${dateText(asked)}.`
      : `The next ${name} is on ${dateText(held)}. ${formsFor(exam, held)}${FEES.test(question) ? ' The form tells the fee.' : ''}`,
    links: [{title: exam.exam_name, type: 'Exam', url: exam.url}, ...bestFirst(find(name), question)],
  }
}

/* ---- Colleges ---- */

const FEES = / fees? | costs? | pay | price | expensive | cheap/
const WHEN = / when | dates? | deadline | last day | apply | admission/
const everyCollege = [...colleges, ...collegesAbroad].map(({row}) => row)
const byFame = everyCollege.toSorted((a, b) => b.fame - a.fame)

/** Most people leave out the city that tells namesakes apart. */
const shortName = ({displayName}: CollegeRecord) => displayName.replace(/, [^,]*$/, '')

function feesAt(college: CollegeRecord, question: string) {
  const {courses} = college
  const wanted = courses.filter(({degree}) => question.includes(plain(degree)))
  const told = (wanted.length ? wanted : courses).slice(0, 3)
  const fees = told.map(({name, fee}) => `${name} ${rupees(fee)}`).join(', ')
  const isAll = wanted.length > 0 || told.length === courses.length
  return `A year at ${college.displayName}: ${fees}.${isAll ? '' : ' Its page has the other courses.'}`
}

function datesAt(college: CollegeRecord) {
  const last = datesOf('college', college.college_id)
    .filter(isToCome)
    .find(({date_type}) => date_type === 'Application End Date')
  return last
    ? `You can apply to ${college.displayName} until ${dateText(`${last.event_start_date}`)}.`
    : `There are no dates of ${college.displayName} yet.`
}

function aboutCollege(question: string): Answer | undefined {
  const isAboutOne = FEES.test(question) || WHEN.test(question)
  const college =
    namedIn(question, byFame, ({displayName}) => [displayName]) ??
    namedIn(question, byFame, college => [
      shortName(college),
      // "What does Chitravan cost?" means the best known of that name.
      ...(isAboutOne ? (college.displayName.match(/^(?!University|Shrimati)\S+/) ?? []) : []),
    ])
  if (!college) return undefined
  const {displayName, overview_url, city, state, rating, courses} = college
  const rated = rating ? `, and students give it ${rating} of 5` : ''
  const cheapest = Math.min(...courses.map(({fee}) => fee))
  return {
    text: FEES.test(question)
      ? feesAt(college, question)
      : WHEN.test(question)
        ? datesAt(college)
        : `${shortName(college)} is in ${city}, ${state}${rated}. A year costs from ${rupees(cheapest)}.`,
    links: [{title: displayName, type: 'College', url: `/www.quillora.com/${overview_url}`}],
  }
}

/* ---- What a degree or a place costs ---- */

const SHORT: Record<string, string> = {'United Kingdom': 'UK', 'United States': 'USA'}
const places = [...new Set(everyCollege.flatMap(({city, state}) => [`${city}`, `${state}`]))]

function aboutFees(question: string): Answer | undefined {
  if (!FEES.test(question)) return undefined
  const degree = namedIn(question, [...degreeNames.values()], name => [name])
  const study = namedIn(question, studies, ({name}) => [name])
  const place = namedIn(question, places, name => [name, SHORT[name] ?? name.replace('New ', '')])
  if (!degree && !study && !place) return undefined
  const asked = place
    ? everyCollege.filter(({city, state}) => city === place || state === place)
    : colleges.map(({row}) => row)
  const isAbroad = collegesAbroad.some(({row}) => row === asked[0])
  const fees = asked
    .flatMap(({courses}) => courses)
    .filter(course => (degree ? course.degree === degree : !study || course.stream === study.id))
    .map(({fee}) => fee)
    .sort((a, b) => a - b)
  if (!fees.length) return undefined
  const [lowest, middle, highest] = [0, 0.5, 1].map(part =>
    rupees(fees[Math.floor((fees.length - 1) * part)] ?? 0),
  )
  const name = degree ?? study?.name
  const where = place ? ` in ${withArticle(place)}` : ''
  const listing = {
    title: `Colleges for ${name}`,
    type: 'Listing',
    url: `/www.quillora.com/colleges?${degree ? `degree=${degreeId(degree)}` : `stream=${study?.id}`}`,
  }
  return {
    text: `A year of ${name ?? 'study'}${where} costs from ${lowest} to ${highest}. Half of the courses cost ${middle} or less.`,
    // The listing has no colleges abroad.
    links: name && !isAbroad ? [listing] : find(`${place}`, ['College', 'Study abroad']),
  }
}

/* ---- Everything else ---- */

/** What people say around what they mean. */
const SMALL_WORDS =
  /^(a|about|all|am|an|and|any|are|at|best|book|books|can|college|colleges|do|exam|exams|find|for|from|good|have|help|hello|hi|how|i|in|is|it|me|my|need|of|on|or|please|show|some|tell|the|there|to|top|universities|university|want|what|when|where|which|who|with|you|your)$/

/** What is looked for, where the question says so. */
const KINDS: [asked: RegExp, types: string[]][] = [
  [/ colleges? | universit/, ['College', 'Study abroad']],
  [/ exams? | tests? /, ['Exam']],
  [/ books? /, ['Book']],
]

/** Looks up all of it together, or else one thing after the other. */
function search(question: string): Answer {
  const [, types] = KINDS.find(([asked]) => asked.test(question)) ?? []
  const words = question.split(' ').filter(word => word && !SMALL_WORDS.test(word))
  const links = [words.join(' '), ...words].map(text => find(text, types)).find(rows => rows.length > 0) ?? []
  return {
    text: links.length
      ? 'Have a look at these:'
      : 'I know colleges, exams, books and news. Ask me when an exam is, what a college costs, or for a subject and a city, such as “Law in Delhi”.',
    links,
  }
}

const MOST_LINKS = 4

export function answerTo(asked: string) {
  const question = plain(asked)
  const {text, links} =
    aboutExam(question) ?? aboutCollege(question) ?? aboutFees(question) ?? search(question)
  const different = links.filter(({url}, place) => links.findIndex(link => link.url === url) === place)
  return {text, links: different.slice(0, MOST_LINKS).map(({title, type, url}) => ({title, type, url}))}
}
