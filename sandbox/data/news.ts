import {dayOf} from '../../src/platform/days'
import {Chance} from '../chance'
import {DAY, dateText} from '../days'
import {picture} from '../media'
import {type CollegeRecord, colleges} from './colleges'
import {type ExamRecord, exams, slugOf} from './exams'
import {HEADLINES} from './headlines'
import {streamNames, studies} from './studies'

interface NewsSection {
  title: string
  /** What its reports are marked with, where that differs. */
  badge?: string
  topics: string[]
}
/** The news site's categories by their addresses, and what each is divided into. */
export const newsCategories = {
  'college-university': {
    title: 'Colleges',
    topics: ['Admission', 'On Campus', 'Research and innovation', 'Award and Accreditions'],
  },
  'exam-news': {title: 'Exams', topics: ['Colleges Entrance Exams', 'Competitive Exams']},
  school: {
    title: 'School',
    badge: 'Schools',
    topics: ['School Boards', 'School Results', 'Other School News'],
  },
  policies: {title: 'Policies', topics: []},
  workplace: {
    title: 'Workplace',
    badge: 'WorkPlace',
    topics: ['Job Trends', 'Internship and Apprenticeship', 'Upskilling'],
  },
  opinion: {title: 'Opinion', topics: []},
  'study-abroad': {title: 'Study abroad', badge: 'Study Abroad', topics: []},
} satisfies Record<string, NewsSection>
export type NewsCategory = keyof typeof newsCategories

interface Report {
  title: string
  summary: string
  text: string
  category: NewsCategory
  /** The part of the category that it stands in. */
  topic?: string
  /** The field of study that it is about. */
  stream?: number
  /** What it is about, unless its title says so. */
  image?: string
  /** Where there is more on it. */
  link?: [address: string, text: string]
}
type Told = [title: string, summary: string, text: string]

/* ---- Exams: every date of theirs is news on its day ---- */

const SHOWN_DAYS = 80
const LIVE = 4

/** `on` tells the day of another event around the same exam. */
type OnExam = (name: string, exam: ExamRecord, on: (type: string) => string) => Told
const ON_DATES: Record<string, OnExam> = {
  'Application Start Date': (name, {exam_name, conducting_body}, on) => [
    `${name}: registration is open`,
    `Forms for the ${exam_name} can be filled in until ${on('Application End Date')}.`,
    `The exam is held on ${on('Exam Date')}. ${conducting_body ?? 'The organisers'} asks for a photo, a signature and the marks of the last class. Whoever makes a mistake can correct the form once, in the week after the last day.`,
  ],
  'Application End Date': (name, _, on) => [
    `${name}: last day to register`,
    'The form and the fee have to arrive before midnight.',
    `The page is slow in the evening, so don’t leave it until then. Admit cards follow on ${on('Admit Card Date')}, the exam on ${on('Exam Date')}.`,
  ],
  'Admit Card Date': (name, _, on) => [
    `${name}: admit cards are out`,
    'Candidates find theirs with their application number and date of birth.',
    `Print it in colour, and check the centre and the spelling of your name today. The exam is on ${on('Exam Date')}; gates close half an hour before it begins.`,
  ],
  'Exam Date': (name, {plan: {stream}}, on) => {
    const [first = 'Reasoning', second = 'English'] = studies.find(({id}) => id === stream)?.subjects ?? []
    return [
      `${name}: how hard was the paper?`,
      `${first} took most of the time, say students, while ${second} was fair.`,
      `Teachers call it a balanced paper with few surprises. Good attempts lie a little above last year’s. The results are expected on ${on('Result Date')}.`,
    ]
  },
  'Result Date': (name, {plan: {category}}, on) => [
    `${name}: results are out`,
    'Score cards can be downloaded with the roll number.',
    category === 'Entrance' && on('Counselling Date')
      ? `Counselling begins on ${on('Counselling Date')}. Until then, make a list of colleges: three that are a little out of reach, four that fit, and two that are safe.`
      : 'Whoever doubts the mark can ask for a second look within a week. Keep the score card: it cannot be downloaded after six months.',
  ],
  'Counselling Date': (name, {seat}) => [
    `${name}: seats are being given out`,
    `The first round of counselling has begun${seat ? `, for ${seat.toLocaleString('en-IN')} seats` : ''}.`,
    'Fill in as many choices as you would really accept, the dearest first. A seat that is not confirmed within three days goes to the next on the list.',
  ],
}

const latest = dayOf(new Date(Date.now() - SHOWN_DAYS * DAY))
const onExams = exams
  .flatMap(({row}) =>
    row.dates.map(({day, type, aim}) => {
      const on = (other: string) => {
        const date = row.dates.find(date => date.type === other && date.aim === aim)
        return date ? dateText(date.day) : ''
      }
      const name = `${row.short_name ?? row.exam_name} ${aim.slice(0, 4)}`
      const [title, summary, text] = ON_DATES[type]?.(name, row, on) ?? ['', '', '']
      const report: Report = {
        title,
        summary,
        text,
        category: 'exam-news',
        topic: row.plan.category === 'Entrance' ? 'Colleges Entrance Exams' : 'Competitive Exams',
        stream: row.plan.stream,
        image: picture('photo', `${streamNames.get(row.plan.stream ?? 0) ?? ''} exam, ${title}`),
        link: [`${row.url}`, `All dates of ${row.short_name ?? 'the exam'}`],
      }
      // They go online in the morning.
      const time = new Date(`${day}T09:00:00`).getTime()
      return {...report, day, time}
    }),
  )
  .filter(({day, time}) => day > latest && time <= Date.now())
  .sort((a, b) => b.time - a.time)
  .slice(0, 70)
  .map((report, place) => ({...report, isLive: place < LIVE}))

/* ---- Colleges ---- */

type OnCollege = (college: CollegeRecord, branch: string, luck: Chance) => [topic: string, ...Told]
const ON_COLLEGES: OnCollege[] = [
  ({displayName, city}, branch, {between}) => [
    'Admission',
    `${displayName} adds ${between(3, 12) * 10} seats in ${branch}`,
    `Twice as many had applied as the college in ${city} could take.`,
    'The new seats are given out in the second round of counselling. The fee is the same as for all others, and a third of them is kept for students from the state.',
  ],
  ({displayName, establishment_year}, branch, {between}) => [
    'Research and innovation',
    `${displayName} opens a centre for ${branch}`,
    `${between(4, 14)} researchers will work there, and students from the second year on.`,
    `It is the largest change since the college was founded in ${establishment_year}. Companies from the region pay for a part of it, and bring their questions along.`,
  ],
  ({displayName, city}, branch) => [
    'On Campus',
    `Students of ${displayName} win a national contest`,
    `Their project in ${branch} took eight months and many nights.`,
    `Ninety teams had come to the final. The prize money goes into a workshop on the campus in ${city}, which will be open to other colleges on Saturdays.`,
  ],
  ({displayName}, branch, {between}) => [
    'Award and Accreditions',
    `${displayName} gets a better grade for its teaching`,
    `The committee praises small classes, and ${branch} above all.`,
    `It spent three days on the campus and spoke with ${between(6, 20) * 10} students. What it misses are longer hours in the library. The grade holds for five years.`,
  ],
  ({displayName, city}, _, {between}) => [
    'On Campus',
    `A new hostel at ${displayName}`,
    `${between(12, 45) * 10} more students can live on the campus from next session.`,
    `Until now every second one had to look for a room in ${city}. The house has its own kitchen on every floor, and a roof that makes its electricity.`,
  ],
  ({displayName}, branch, {between}) => [
    'Admission',
    `${displayName} pays the fees of its ${between(10, 50)} best`,
    `Whoever leads the list in ${branch} studies free of charge for a year.`,
    'Nobody has to apply for it: the rank in the entrance exam decides. The scholarship goes on as long as the marks stay in the upper tenth.',
  ],
]
const FROM_EACH_STREAM = 5
const famous = colleges.map(({row}) => row).sort((a, b) => b.fame - a.fame)
const onColleges = studies.flatMap(({id: stream}) =>
  famous
    .filter(({courses}) => courses[0]?.stream === stream)
    .slice(0, FROM_EACH_STREAM)
    .map((college, place): Report => {
      const branch = college.courses[0]?.branches[0] ?? ''
      const tell = ON_COLLEGES[(stream + place) % ON_COLLEGES.length] as OnCollege
      const [topic, title, summary, text] = tell(college, branch, new Chance(college.displayName))
      return {
        category: 'college-university',
        topic,
        stream,
        title,
        summary,
        text,
        image: picture('college', college.displayName),
        link: [`/www.quillora.com/${college.overview_url}`, college.displayName],
      }
    }),
)

/* ---- All of them, the latest first ---- */

const written = HEADLINES.map(([category, topic, reports]) =>
  reports.map(([title, summary, text]): Report => ({category, topic, title, summary, text})),
)
const lists = [onColleges, ...written]
/** As they would come in: the categories take turns. */
const inTurn = Array.from({length: Math.max(...lists.map(({length}) => length))}, (_, place) =>
  lists.flatMap(list => list[place] ?? []),
).flat()

const HOUR = 3_600_000
let time = Date.now()
const others = inTurn.map(report => {
  time -= new Chance(report.title).between(2, 14) * HOUR
  return {...report, time, isLive: false}
})

export const news = [...onExams, ...others]
  .sort((a, b) => b.time - a.time)
  .map((report: Report & {time: number; isLive: boolean}, index) => ({
    ...report,
    id: index + 1,
    slug: slugOf(report.title),
    /** Its path on the media host. */
    image: (report.image ?? picture('photo', report.title)).replace('/media/', ''),
  }))
export type NewsRecord = (typeof news)[number]

/** The reports of a category or of one of its parts, as the site's addresses name them: "school", "school/school-boards". */
export function newsIn(slug: string) {
  const [section = '', part] = slug.split('/')
  if (section === 'latest') return news
  if (section === 'featured-news') return news.filter(({id}) => id % 5 === 2)
  return news.filter(({category, topic = ''}) => category === section && (!part || slugOf(topic) === part))
}
const sections: Partial<Record<string, NewsSection>> = {
  ...newsCategories,
  latest: {title: 'Latest news', topics: []},
  'featured-news': {title: 'Featured news', topics: []},
}
export function headingOf(slug: string) {
  const [section = '', part] = slug.split('/')
  const {title = 'News', topics = []} = sections[section] ?? {}
  return topics.find(topic => slugOf(topic) === part) ?? title
}
/** What a report is marked with. */
export function badgeOf({category, topic}: Report) {
  const {title, badge = title}: NewsSection = newsCategories[category]
  return topic ?? badge
}
