import {picture} from '../media'
import {SeededRandom} from '../random'
import {collegeNews} from './collegeNews'
import {examNews} from './examNews'
import {slugOf} from './exams'
import {HEADLINES} from './headlines'

interface NewsSection {
  title: string
  /** The badge of its reports, if it isn't the title. */
  badge?: string
  topics: string[]
}
/** The news site's categories by their slugs. */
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
  /** The topic within the category. */
  topic?: string
  /** The related field of study. */
  stream?: number
  /** The URL of the picture. The default is drawn from the title. */
  image?: string
  /** A link to further information. */
  link?: [address: string, text: string]
}

/* ---- All of them, the latest first ---- */

const written = HEADLINES.map(([category, topic, reports]) =>
  reports.map(([title, summary, text]): Report => ({category, topic, title, summary, text})),
)
const lists = [collegeNews, ...written]
/** Takes one report of each category in turn. */
const mixed = Array.from({length: Math.max(...lists.map(({length}) => length))}, (_, place) =>
  lists.flatMap(list => list[place] ?? []),
).flat()

const HOUR = 3_600_000
let time = Date.now()
const others = mixed.map(report => {
  time -= new SeededRandom(report.title).between(2, 14) * HOUR
  return {...report, time, isLive: false}
})

export const news = [...examNews, ...others]
  .sort((a, b) => b.time - a.time)
  .map((report: Report & {time: number; isLive: boolean}, index) => ({
    ...report,
    id: index + 1,
    slug: slugOf(report.title),
    /** The path on the media host. */
    image: (report.image ?? picture('photo', report.title)).replace('/media/', ''),
  }))
export type NewsRecord = (typeof news)[number]

/** Returns the reports of a category or topic by its path, like "school" or "school/school-boards". */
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
/** Returns the text of a report's badge. */
export function badgeOf({category, topic}: Report) {
  const {title, badge = title}: NewsSection = newsCategories[category]
  return topic ?? badge
}
