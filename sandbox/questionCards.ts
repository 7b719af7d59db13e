/** The questions that the dashboard asks one by one. The answers become preferences. */
import type {QuestionCard, QuestionCardBody, QuestionCardOption} from '../src/services/DiscoverCommonService'
import {type Account, levelOf} from './accounts'
import {cities, popularCities} from './data/cities'
import {abroadChoices} from './data/collegesAbroad'
import {type ExamRecord, exams, examsForAbroad} from './data/exams'
import {degreeId, isPostgraduate, studies} from './data/studies'
import {setPreferences} from './preferences'
import {setShortlisted} from './shortlist'
import {persisted} from './state'

type Section = QuestionCardBody['section']
const areaOf = (section: Section) => (section === 'indian_college' ? 'indian' : 'abroad')

interface Question {
  label: string
  title: string
  options: (user: Account) => QuestionCardOption[]
  save: (answer: QuestionCardBody, user: Account) => void
}

const idsOf = ({value}: QuestionCardBody) => `${value}`.split(',').map(Number).filter(Boolean)
const options = (names: ReadonlyMap<number | string, string>) =>
  [...names].map(([id, value]) => ({id, value}))
const fieldOf = ({education_stream}: Account) =>
  studies.find(({id}) => id === Number(education_stream)) ?? studies[0]
/** Students at a college are interested in postgraduate degrees. */
const wantsPostgraduate = (user: Account) => levelOf(user) >= 17
const keyOf = (answer: QuestionCardBody, user: Account) => `stream_${answer.stream ?? fieldOf(user)?.id ?? 1}`

const examQuestion = (title: string, of: (user: Account) => {exam_id: number; short_name?: string}[]) => ({
  label: 'exams',
  title,
  options: (user: Account) =>
    of(user).map(({exam_id, short_name}) => ({id: exam_id, value: `${short_name ?? exam_id}`})),
  save: (answer: QuestionCardBody, {id}: Account) => setShortlisted(id, 'exam', idsOf(answer), true),
})

/** A question with a single answer, which is stored for the student's stream. */
const choice = (label: 'fee' | 'mode', title: string, names: [id: string, name: string][]): Question => ({
  label,
  title,
  options: () => options(new Map(names)),
  save: (answer, user) =>
    setPreferences(user.id, before => {
      const group = label === 'fee' ? 'fees' : 'modes'
      const area = areaOf(answer.section)
      const chosen = {...before[group]?.[area], [keyOf(answer, user)]: answer.value}
      return {[group]: {...before[group], [area]: chosen}}
    }),
})

const QUESTIONS: Record<Section, Question[]> = {
  indian_college: [
    examQuestion('Which exams are you preparing for?', user => {
      const home = cities.find(({city_id}) => city_id === user.location?.city_id)?.state_id
      const isElsewhere = ({plan}: ExamRecord) => !!plan.state && plan.state !== home
      return exams
        .map(({row}) => row)
        .filter(({plan}) => plan.category === 'Entrance' && plan.stream === fieldOf(user)?.id)
        .sort((a, b) => Number(isElsewhere(a)) - Number(isElsewhere(b)))
    }),
    choice('fee', 'What can you spend on a year of college?', [
      ['100000', 'Up to 1 lakh'],
      ['200000', 'Up to 2 lakh'],
      ['500000', 'Up to 5 lakh'],
      ['1000000', 'Up to 10 lakh'],
    ]),
    {
      label: 'degree',
      title: 'Which degrees interest you?',
      options: user =>
        (fieldOf(user)?.degrees ?? [])
          .filter(degree => isPostgraduate(degree) === wantsPostgraduate(user))
          .map(value => ({id: degreeId(value), value})),
      save: (answer, {id}) =>
        setPreferences(id, ({degrees}) => ({degrees: {...degrees, indian: idsOf(answer)}})),
    },
    choice('mode', 'How would you like to study?', [
      ['1', 'On campus'],
      ['2', 'By distance learning'],
      ['3', 'Online'],
    ]),
    {
      label: 'indian_location',
      title: 'Where would you like to study?',
      options: () =>
        popularCities.map(({city_id, city_name, state_id}) => ({
          id: city_id,
          value: city_name,
          city_id,
          state_id,
        })),
      save: (answer, user) =>
        setPreferences(user.id, ({places}) => ({
          places: {...places, [keyOf(answer, user)]: answer.selected_locations ?? []},
        })),
    },
  ],
  abroad_college: [
    {
      label: 'country',
      title: 'Which countries do you have in mind?',
      options: () => options(abroadChoices.country),
      save: (answer, {id}) => setPreferences(id, () => ({countries: idsOf(answer)})),
    },
    examQuestion('Which tests will you take?', () => examsForAbroad),
    {
      label: 'degree',
      title: 'What would you like to study for?',
      options: () => options(abroadChoices.degree),
      save: (answer, {id}) =>
        setPreferences(id, ({degrees}) => ({degrees: {...degrees, abroad: idsOf(answer)}})),
    },
    choice('fee', 'What can you spend on a year abroad?', [
      ['0-1000000', 'Up to 10 lakh'],
      ['0-2000000', 'Up to 20 lakh'],
      ['0-4000000', 'Up to 40 lakh'],
    ]),
  ],
}
export const isSection = (section: string): section is Section => Object.hasOwn(QUESTIONS, section)

/** The labels of the questions that each student has answered, by section. */
const answered = persisted<Record<string, string[]>>('answeredCards', {})
const keyFor = ({id}: Account, section: Section) => `${id} ${section}`

/** Returns the next question, or a card without options after the last one. */
export function nextCard(user: Account, section: Section): QuestionCard {
  const done = answered[keyFor(user, section)] ?? []
  const next = QUESTIONS[section].find(({label}) => !done.includes(label))
  return next ? {label: next.label, title: next.title, options: next.options(user)} : {options: []}
}

export function saveAnswer(user: Account, answer: QuestionCardBody) {
  const question = QUESTIONS[answer.section].find(({label}) => label === answer.card_name)
  if (!question) return false
  question.save(answer, user)
  const key = keyFor(user, answer.section)
  answered[key] = [...(answered[key] ?? []), question.label]
  return true
}
