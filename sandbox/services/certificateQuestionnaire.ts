import type {IdpOption, RecommendedCourse, RecommendedCourseGroup} from '../../src/services/IdpService'
import {type Account, signedInUser} from '../accounts'
import {named} from '../data/questionnaires'
import {isPostgraduate, studies} from '../data/studies'
import {picture} from '../media'
import {chosen, isAnswered, markSubmitted, setAnswer, withSelection} from '../questionnaireAnswers'
import {SeededRandom} from '../random'
import {HttpError, service} from '../service'

const FORM_ID = 4712

/** The steps in the app's order. Answers are posted under the steps' keys. */
const STEPS: [key: string, question: string, options: (user: Account) => IdpOption[]][] = [
  ['course_type', 'Goal', () => named('An online degree, A certificate, Both', 0)],
  ['degree_pg', 'Degree', () => degrees],
  ['certification_group', 'Category', () => categories],
  ['branches', 'Interests', interestsOf],
  ['year', 'Years', () => named('0 years, 1 year, 2 years, 3 years, 4 years, 5 years or more', 0)],
  [
    'month',
    'Months',
    () => Array.from({length: 12}, (_, id) => ({id, name: `${id} month${id === 1 ? '' : 's'}`})),
  ],
  ['degree_ug', 'Graduation', () => graduations],
]

const taught = studies.filter(({degrees}) => degrees.some(isPostgraduate))
const degrees = taught.map(({id, name, degrees}) => {
  const degree = degrees.find(isPostgraduate)
  return {id, name: `${degree} in ${name}`, logo: picture('photo', `${degree} ${name}`)}
})
const categories = studies.map(({id, name}) => ({id, name}))
const graduations = named(
  [...new Set(studies.flatMap(({degrees}) => degrees.filter(d => !isPostgraduate(d))))].join(', '),
)

const nameOf = (key: string) => `certificates: ${key}`

/** Returns the chosen fields of study: the ids of degrees and categories are those of their fields. */
const fieldsOf = (user: Account) =>
  ['degree_pg', 'certification_group'].flatMap(key => chosen(user, nameOf(key)).map(Number))

function interestsOf(user: Account): IdpOption[] {
  const fields = fieldsOf(user)
  return studies
    .filter(({id}) => (fields.length ? fields.includes(id) : id <= 2))
    .flatMap(({id, branches}) => branches.map((name, place) => ({id: id * 100 + place, name})))
}

const PROVIDERS = [
  'Kalpatara University',
  'Nakshatra Online',
  'Prabhasi University',
  'Gyanvardh Academy',
] as const

function course(title: string, isDegree: boolean): RecommendedCourse {
  const random = new SeededRandom(title)
  const college_name = random.one(...PROVIDERS)
  return {
    id: Math.floor(random.chance() * 1_000_000),
    name: title,
    logo: random.chance() < 0.8 ? picture('logo', college_name) : undefined,
    college_name,
    rating: random.chance() < 0.8 ? (random.between(35, 49) / 10).toFixed(1) : undefined,
    duration: isDegree ? '2 years' : `${random.between(2, 9)} months`,
    fees: `₹ ${(random.between(4, 30) * (isDegree ? 10_000 : 1_000)).toLocaleString('en-IN')}`,
  }
}

/** Returns three groups of degrees, then three of certificates. */
function recommended(user: Account): RecommendedCourseGroup[] {
  const picked = interestsOf(user).filter(({id}) => chosen(user, nameOf('branches')).includes(`${id}`))
  const subjects = (picked.length ? picked : interestsOf(user).slice(0, 2)).map(({name = ''}) => name)
  const group = (name: string, isDegree: boolean, ...titles: string[]): RecommendedCourseGroup => ({
    name,
    value: subjects.flatMap(subject => titles.map(title => course(`${title} ${subject}`, isDegree))),
  })
  return [
    group('Online degrees', true, 'Master’s in', 'PG Programme in'),
    group('Degrees while you work', true, 'Executive Master’s in'),
    group('Degrees abroad', true),
    group('Certificates for beginners', false, 'Foundations of', 'First Steps in'),
    group('Certificates for professionals', false, 'Advanced', 'Leading with'),
    group('Short workshops', false, 'A Weekend of'),
  ]
}

/** The questionnaire on certificates, which is part of the main web site. */
export const certificateQuestionnaire = service('www', app => {
  app.get('/api/get-idp', async request => {
    const user = signedInUser(request)
    const steps = STEPS.map(([key, question, options]) => ({
      entity: key,
      question,
      selected: isAnswered(user, nameOf(key)),
      value: withSelection(user, nameOf(key), options(user)),
    }))
    const courses = {entity: 'courses', question: 'Courses', selected: false, value: recommended(user)}
    return {idp_type: 'certification_idp', idp_form_id: FORM_ID, idp: [...steps, courses]}
  })

  app.post<{Body: Record<string, unknown>}>('/api/common-idp-post', async request => {
    const user = signedInUser(request)
    const {body} = request
    if (body.admission_preference_status === 2) {
      setAnswer(user, nameOf('courses'), [body.courses].flat())
      markSubmitted(user)
      return {}
    }
    const keys = STEPS.map(([key]) => key).filter(key => body[key] !== undefined)
    if (!keys.length) throw new HttpError(400, 'Something is missing.')
    for (const key of keys) setAnswer(user, nameOf(key), [body[key]].flat())
    return {}
  })
})
