import {Chance} from '../chance'
import {picture} from '../media'
import {colleges} from './colleges'
import {abroadChoices} from './collegesAbroad'
import {exams, slugOf} from './exams'
import {studies} from './studies'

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
type NewsCategory = keyof typeof newsCategories

interface Report {
  title: string
  summary: string
  category: NewsCategory
  /** The part of the category that it stands in. */
  topic?: string
  /** The field of study that it is about. */
  stream?: number
}

const year = new Date().getFullYear()

const onExams = exams.slice(0, 30).flatMap(({row: {short_name, exam_name, plan}}, index): Report[] => {
  const name = short_name ?? exam_name
  const [title, summary] = (
    [
      [
        `${name} ${year}: registration is open`,
        `Forms for the ${exam_name} can be filled in until the end of the month.`,
      ],
      [
        `${name} admit cards are out`,
        'Candidates find theirs with their application number and date of birth.',
      ],
      [`${name} answer key published`, 'Objections are taken for three days, with a fee for each question.'],
      [
        `${name} moves to a shorter paper`,
        'Two hours instead of three, and fewer questions in each section.',
      ],
    ] as const
  )[index % 4] ?? ['', '']
  const topic = plan.category === 'Entrance' ? 'Colleges Entrance Exams' : 'Competitive Exams'
  return [{title, summary, category: 'exam-news', topic, stream: plan.stream}]
})

const onColleges = colleges.slice(0, 32).map(({row: {displayName, city, courses}}, index): Report => {
  const [course] = courses
  const branch = course?.branches[0]
  return {
    category: 'college-university',
    stream: course?.stream,
    ...(index % 2
      ? {
          topic: index % 4 === 1 ? 'Admission' : 'On Campus',
          title: `${displayName} adds seats in ${branch}`,
          summary: `The college in ${city} answers the demand of the last two years.`,
        }
      : {
          topic: index % 4 ? 'Award and Accreditions' : 'Research and innovation',
          title: `New laboratories for ${branch} at ${displayName}`,
          summary: `Students in ${city} get more room for projects of their own.`,
        }),
  }
})

const onSchool = ['Mathematics', 'Physics', 'Chemistry', 'Biology', 'English', 'Hindi', 'Economics'].flatMap(
  (subject): Report[] => [
    {
      category: 'school',
      topic: 'School Results',
      title: `Class 10 and 12: new practice papers in ${subject}`,
      summary: 'The board has published them with a scheme of marks.',
    },
    {
      category: 'school',
      topic: 'School Boards',
      title: `What changes in the ${subject} syllabus next year`,
      summary: 'Two chapters go, and one on everyday uses comes in.',
    },
  ],
)

const abroad = [...abroadChoices.country.values()].map(
  (country): Report => ({
    category: 'study-abroad',
    title: `${country}: student visas are decided faster`,
    summary: 'Most applications of this summer were answered within three weeks.',
  }),
)

const onWork = studies.map(
  ({id, name}): Report => ({
    category: 'workplace',
    topic: id % 3 ? 'Job Trends' : 'Internship and Apprenticeship',
    stream: id,
    title: `More first jobs for graduates in ${name}`,
    summary: 'Companies plan to hire again on campus, a survey of four hundred of them says.',
  }),
)

const onPolicies = [
  'scholarships',
  'hostel fees',
  'credit transfer',
  'entrance exams',
  'gap years',
  'online degrees',
  'research grants',
].map(
  (matter): Report => ({
    category: 'policies',
    title: `New rules for ${matter} from next session`,
    summary: 'The ministry has published a draft, and takes comments until the end of the month.',
  }),
)

const opinions = [
  'Marks tell less than we think',
  'Let students change their course in the first year',
  'Why a small college can be the better one',
  'Coaching is no substitute for sleep',
  'What I learnt from failing an entrance exam',
  'Every campus needs a counsellor',
  'Read something that no exam asks for',
].map(
  (title): Report => ({
    category: 'opinion',
    title,
    summary: 'A teacher’s view, after thirty years of classes.',
  }),
)

const reports = [onExams, onColleges, onSchool, abroad, onWork, onPolicies, opinions]
/** As they would come in: the categories take turns. */
const inTurn = Array.from({length: Math.max(...reports.map(({length}) => length))}, (_, place) =>
  reports.flatMap(list => list[place] ?? []),
).flat()

const HOUR = 3_600_000
let time = Date.now()

/** The latest first. */
export const news = inTurn.map((report, index) => {
  time -= new Chance(report.title).between(1, 9) * HOUR
  return {
    ...report,
    id: index + 1,
    slug: slugOf(report.title),
    isLive: index % 11 === 1,
    /** Its path on the media host. */
    image: picture('photo', report.title).replace('/media/', ''),
    time,
  }
})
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
