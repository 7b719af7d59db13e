/** The AI counsellor's answers: a date, a fee, or else the results of the search. */
import {today} from '../src/platform/days'
import {withArticle} from './data/articles'
import {type CollegeRecord, colleges} from './data/colleges'
import {collegesAbroad} from './data/collegesAbroad'
import {datesOf, isToCome} from './data/events'
import {commonName, type ExamRecord, exams, nextDate} from './data/exams'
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

/** Turns "What does B.Tech cost?" into " what does btech cost ", in which whole words can be found. */
const normalise = (text: string) =>
  ` ${text
    .toLowerCase()
    .replace(/[.’']/g, '')
    .replace(/[^a-z\d]+/g, ' ')
    .trim()} `

/** Finds the thing that a question names. The longest name wins, since "TEKNET PG" isn't TEKNET. */
function namedIn<Thing>(question: string, things: Thing[], namesOf: (thing: Thing) => string[]) {
  // Gives the length of the longest of its names that the question contains, or 0. The spaces that
  // `normalise` puts around a name make it match whole words only.
  const lengthOf = (thing: Thing) =>
    Math.max(0, ...namesOf(thing).map(name => (question.includes(normalise(name)) ? name.length : 0)))
  // The sort is stable, so things whose names are equally long keep the order of `things`. With
  // `byFame`, the best-known college therefore wins a tie.
  const named = things.map(thing => ({thing, length: lengthOf(thing)})).filter(({length}) => length > 0)
  return named.sort((a, b) => b.length - a.length)[0]?.thing
}

/** Sorts the links by how many words their titles share with the question. */
function bestFirst(links: Link[], question: string) {
  // `STOP_WORDS` is declared further down. That works because this runs only when a question is
  // answered, after the whole module has loaded.
  const shared = ({title}: Link) =>
    normalise(title)
      .split(' ')
      .filter(word => word && !STOP_WORDS.test(word) && question.includes(` ${word} `)).length
  return links.toSorted((a, b) => shared(b) - shared(a))
}

/* ---- Exams ---- */

/** Dates other than the exam's own, by the words that ask for them. */
const DATES: [asked: RegExp, type: string, happens: string][] = [
  [/ result| score| rank/, 'Result Date', 'results come out'],
  [/ admit| hall ticket/, 'Admit Card Date', 'admit cards come'],
  [/ counsel| seat/, 'Counselling Date', 'counselling begins'],
]

/** Says whether students can apply for the exam on that day. */
function formsFor({dates}: ExamRecord, mainDay: string) {
  // `mainDay` ties the application dates to the same round as the exam day. A missing date becomes
  // an empty text, which is less than any day, so it fails both comparisons below and the forms
  // count as closed.
  const on = (type: string) => dates.find(date => date.type === type && date.mainDay === mainDay)?.day ?? ''
  const [opens, closes] = [on('Application Start Date'), on('Application End Date')]
  // This must come before the check of `closes`: while the forms aren't open yet, their last day
  // is also to come, and the answer would be that students can already apply.
  if (opens > today()) return `The forms open on ${dateText(opens)} and close on ${dateText(closes)}.`
  if (closes >= today()) return `You can apply until ${dateText(closes)}.`
  // Here `mainDay` plays no part, so the forms may belong to a later round than the exam day in
  // the answer.
  const next = nextDate({dates}, 'Application Start Date')?.day
  return `The forms for it are closed.${next ? ` The next ones open on ${dateText(next)}.` : ''}`
}

/**
 * Returns undefined if no exam is named, so that `answerTo` goes on. The first match in `DATES`
 * wins: “results of teknet pg” gives the type 'Result Date' and the phrase “results come out”.
 * Without such a word, or without a coming date of that type, the answer is the exam day and the
 * state of the forms.
 */
function aboutExam(question: string): Answer | undefined {
  const exam = namedIn(
    question,
    exams.map(({row}) => row),
    row => [commonName(row), row.exam_name],
  )
  if (!exam) return undefined
  const name = commonName(exam)
  const [, type, happens] = DATES.find(([pattern]) => pattern.test(question)) ?? []
  const day = type && nextDate(exam, type)?.day
  const held = nextDate(exam, 'Exam Date')?.day ?? ''
  return {
    text: day
      ? `The next ${name} ${happens} on ${dateText(day)}.`
      : `The next ${name} is on ${dateText(held)}. ${formsFor(exam, held)}${FEES.test(question) ? ' The form tells the fee.' : ''}`,
    links: [{title: exam.exam_name, type: 'Exam', url: exam.url}, ...bestFirst(find(name), question)],
  }
}

/* ---- Colleges ---- */

const FEES = / fees? | costs? | pay | price | expensive | cheap/
/**
 * Tested on normalised questions, where spaces mark the ends of words. ` when ` is a whole word,
 * while ` apply` and ` admission` also match longer words such as “admissions”.
 */
const WHEN = / when | dates? | deadline | last day | apply | admission/
/**
 * Holds the very row objects of both lists, not copies, since `aboutFees` compares them by
 * identity to tell whether a college is abroad.
 */
const everyCollege = [...colleges, ...collegesAbroad].map(({row}) => row)
const byFame = everyCollege.toSorted((a, b) => b.fame - a.fame)

/** Returns the name without the city, which most people leave out. */
const shortName = ({displayName}: CollegeRecord) => displayName.replace(/, [^,]*$/, '')

/**
 * Lists three courses at most, those of a degree in the question if there are any. A college with
 * five courses and no degree named gets its first three, and the hint at its page.
 */
function feesAt(college: CollegeRecord, question: string) {
  const {courses} = college
  const matching = courses.filter(({degree}) => question.includes(normalise(degree)))
  const listed = (matching.length ? matching : courses).slice(0, 3)
  const fees = listed.map(({name, fee}) => `${name} ${rupees(fee)}`).join(', ')
  const isAll = matching.length > 0 || listed.length === courses.length
  return `A year at ${college.displayName}: ${fees}.${isAll ? '' : ' Its page has the other courses.'}`
}

/**
 * Takes the first closing date to come, in the order that `datesOf` gives.
 */
function datesAt(college: CollegeRecord) {
  const last = datesOf('college', college.college_id)
    .filter(isToCome)
    .find(({date_type}) => date_type === 'Application End Date')
  return last
    ? `You can apply to ${college.displayName} until ${dateText(`${last.event_start_date}`)}.`
    : `There are no dates of ${college.displayName} yet.`
}

/**
 * Looks for full names first, so that a name with its city beats the short name of another
 * college. A college's first word counts only in questions about fees or dates, since it may be an
 * everyday word in others. Fees go before dates if the question has words for both.
 */
function aboutCollege(question: string): Answer | undefined {
  const isAboutOne = FEES.test(question) || WHEN.test(question)
  const college =
    namedIn(question, byFame, ({displayName}) => [displayName]) ??
    namedIn(question, byFame, college => [
      shortName(college),
      // "What does Chitravan cost?" means the best-known college of that name.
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

/**
 * Needs a word about fees and at least one of degree, field of study and place. Otherwise, or if
 * no course fits, it returns undefined and the search takes over.
 */
function aboutFees(question: string): Answer | undefined {
  if (!FEES.test(question)) return undefined
  const degree = namedIn(question, [...degreeNames.values()], name => [name])
  const study = namedIn(question, studies, ({name}) => [name])
  // Each place has a second name: “UK” for the United Kingdom, or “Delhi” for a name like “New
  // Delhi”.
  const place = namedIn(question, places, name => [name, SHORT[name] ?? name.replace('New ', '')])
  if (!degree && !study && !place) return undefined
  // Without a place, only the rows of `colleges` count, so fees abroad don't widen the range.
  const candidates = place
    ? everyCollege.filter(({city, state}) => city === place || state === place)
    : colleges.map(({row}) => row)
  const isAbroad = collegesAbroad.some(({row}) => row === candidates[0])
  // A degree outranks a field of study, and with neither, every course counts. The numeric sort is
  // needed for the positions below, since the default one compares numbers as text.
  const fees = candidates
    .flatMap(({courses}) => courses)
    .filter(course => (degree ? course.degree === degree : !study || course.stream === study.id))
    .map(({fee}) => fee)
    .sort((a, b) => a - b)
  if (!fees.length) return undefined
  // Picks by position in the sorted fees. Of ten, these are the places 0, 4 and 9, so five courses
  // cost the middle fee or less.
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
  // Where `find` is called, `place` is always set: without a name, only a place passes the check
  // above, and candidates abroad come only from a place.
  return {
    text: `A year of ${name ?? 'study'}${where} costs from ${lowest} to ${highest}. Half of the courses cost ${middle} or less.`,
    // The listing has no colleges abroad.
    links: name && !isAbroad ? [listing] : find(`${place}`, ['College', 'Study abroad']),
  }
}

/* ---- Everything else ---- */

/** Words that the search ignores. */
const STOP_WORDS =
  /^(a|about|all|am|an|and|any|are|at|best|book|books|can|college|colleges|do|exam|exams|find|for|from|good|have|help|hello|hi|how|i|in|is|it|me|my|need|of|on|or|please|show|some|tell|the|there|to|top|universities|university|want|what|when|where|which|who|with|you|your)$/

/** The types of results to search for, by the words of the question. */
const KINDS: [asked: RegExp, types: string[]][] = [
  [/ colleges? | universit/, ['College', 'Study abroad']],
  [/ exams? | tests? /, ['Exam']],
  [/ books? /, ['Book']],
]

/** Searches for all words together, then for one after the other until something is found. */
function search(question: string): Answer {
  const [, types] = KINDS.find(([asked]) => asked.test(question)) ?? []
  const words = question.split(' ').filter(word => word && !STOP_WORDS.test(word))
  // “Law in Delhi” leads to searches for “law delhi”, “law” and “delhi”. All of them run, and the
  // first with results wins.
  const links = [words.join(' '), ...words].map(text => find(text, types)).find(rows => rows.length > 0) ?? []
  return {
    text: links.length
      ? 'Have a look at these:'
      : 'I know colleges, exams, books and news. Ask me when an exam is, what a college costs, or for a subject and a city, such as “Law in Delhi”.',
    links,
  }
}

const MAX_LINKS = 4

/**
 * Goes from the most specific answer to the most general, and the first that isn't undefined wins.
 * `search` always returns an answer, so it must stay last.
 */
export function answerTo(asked: string) {
  const question = normalise(asked)
  const {text, links} =
    aboutExam(question) ?? aboutCollege(question) ?? aboutFees(question) ?? search(question)
  // Keeps the first link to each address. `aboutExam` puts the exam's own link in front, so a
  // search result with the same address is dropped. This comes before the cut to `MAX_LINKS`, so
  // that duplicates take no place.
  const different = links.filter(({url}, place) => links.findIndex(link => link.url === url) === place)
  return {text, links: different.slice(0, MAX_LINKS).map(({title, type, url}) => ({title, type, url}))}
}
