import {picture} from '../media'
import {SeededRandom} from '../random'
import {collegeNews} from './collegeNews'
import {examNews} from './examNews'
import {slugOf} from './exams'
import {HEADLINES} from './headlines'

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

export interface Report {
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

/* ---- All of them, the latest first ---- */

const written = HEADLINES.map(([category, topic, reports]) =>
  reports.map(([title, summary, text]): Report => ({category, topic, title, summary, text})),
)
const lists = [collegeNews, ...written]
/** As they would come in: the categories take turns. */
const inTurn = Array.from({length: Math.max(...lists.map(({length}) => length))}, (_, place) =>
  lists.flatMap(list => list[place] ?? []),
).flat()

const HOUR = 3_600_000
let time = Date.now()
const others = inTurn.map(report => {
  time -= new SeededRandom(report.title).between(2, 14) * HOUR
  return {...report, time, isLive: false}
})

export const news = [...examNews, ...others]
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
