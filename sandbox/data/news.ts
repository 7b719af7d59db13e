import {Chance} from '../chance'
import {picture} from '../media'
import {colleges} from './colleges'
import {abroadChoices} from './collegesAbroad'
import {exams, slugOf} from './exams'
import {studies} from './studies'

/** The news site's categories, by the names in their addresses. */
export const newsCategories = {
  'college-university': 'Colleges',
  exams: 'Exams',
  school: 'School',
  'study-abroad': 'Study abroad',
  workplace: 'Workplace',
} as const
export type NewsCategory = keyof typeof newsCategories

interface Report {
  title: string
  summary: string
  category: NewsCategory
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
  return [{title, summary, category: 'exams', stream: plan.stream}]
})

const onColleges = colleges.slice(0, 32).map(({row: {displayName, city, courses}}, index): Report => {
  const [course] = courses
  const branch = course?.branches[0]
  return {
    category: 'college-university',
    stream: course?.stream,
    ...(index % 2
      ? {
          title: `${displayName} adds seats in ${branch}`,
          summary: `The college in ${city} answers the demand of the last two years.`,
        }
      : {
          title: `New laboratories for ${branch} at ${displayName}`,
          summary: `Students in ${city} get more room for projects of their own.`,
        }),
  }
})

const onSchool = ['Mathematics', 'Physics', 'Chemistry', 'Biology', 'English', 'Hindi', 'Economics'].flatMap(
  (subject): Report[] => [
    {
      category: 'school',
      title: `Class 10 and 12: new practice papers in ${subject}`,
      summary: 'The board has published them with a scheme of marks.',
    },
    {
      category: 'school',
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
    stream: id,
    title: `More first jobs for graduates in ${name}`,
    summary: 'Companies plan to hire again on campus, a survey of four hundred of them says.',
  }),
)

const reports = [onExams, onColleges, onSchool, abroad, onWork]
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
