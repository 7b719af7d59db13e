/*
 * Builds the list of articles once, when the module loads. `plans` gives each field of study seven
 * titles, and `articles` adds ids by position, and an author and an age drawn with the title as
 * the seed. A new field in the middle therefore shifts the ids of all later articles.
 */
import {DAY} from '../days'
import {picture} from '../media'
import {SeededRandom} from '../random'
import {abroadChoices} from './collegesAbroad'
import {exams} from './exams'
import {studies} from './studies'

export const articleCategories = new Map([
  [1, 'Exam preparation'],
  [2, 'Careers'],
  [3, 'College life'],
  [4, 'Study abroad'],
  [5, 'Scholarships'],
])

const AUTHORS = ['Nandini Iyer', 'Arjun Mehta', 'Farah Siddiqui', 'Joseph Mathew', 'Ritu Bansal'] as const
const countries = [...abroadChoices.country.values()]

export const withArticle = (country = '') =>
  /^United|^Netherlands/.test(country) ? `the ${country}` : country

/** The articles for each field of study. */
const plans = studies.flatMap(({id: stream, name, degrees}, place) => {
  // Without an exam for the field, the titles use the field's name, and `exam` stays undefined.
  const known = exams.find(({row}) => row.plan.stream === stream)?.row
  const exam = known?.short_name ?? name
  const titles: [category: number, title: string][] = [
    [1, `How to prepare for ${exam} in four months`],
    [2, `What you can become with a degree in ${name}`],
    [4, `${name} in ${withArticle(countries[place % countries.length])}: costs, visas and first jobs`],
    [1, `${exam}: the topics that bring most marks`],
    [3, `The first year of ${degrees[0]}: what nobody tells you`],
    [5, `Scholarships for students of ${name}, and when to apply`],
    [2, `Is ${name} right for you? Seven honest questions`],
  ]
  return titles.map(([category, title]) => ({
    stream,
    category,
    title,
    picture: picture('photo', `${name}: ${title}`),
    exam: title.includes(exam) ? known?.exam_id : undefined,
  }))
})

export const articles = plans.map(({picture, ...plan}, index) => {
  // The age is in days, and also decides about the picture: at 180 days, an article at an even
  // index has none, while one at an odd index keeps it.
  const {between, one} = new SeededRandom(plan.title)
  const age = between(1, 200)
  return {
    ...plan,
    /** Bookmarks use `id`, the article's page uses `article_id`. */
    id: index + 1,
    article_id: 4001 + index,
    author: one(...AUTHORS),
    // Some old articles have no picture.
    image: age < 170 || index % 2 ? picture : undefined,
    time: Date.now() - age * DAY,
  }
})
export type ArticleRecord = (typeof articles)[number]

export const articleAddress = ({article_id}: ArticleRecord) => `/www.quillora.com/articles/${article_id}`
