/** The options of the sign-up forms, which depend on the domain and the level of education. */
import type {FieldOption, FieldOptionGroup} from '../../src/services/AppApi'
import {classYear} from '../days'
import {abroadChoices} from './collegesAbroad'
import {degreeId, isPostgraduate, studies} from './studies'

const STUDY_ABROAD = 16
const SCHOOL = 15

const numbered = (names: string[], first = 1): FieldOption[] =>
  names.map((value, index) => ({id: first + index, value}))
const years = (first: number, count: number) =>
  Array.from({length: count}, (_, index) => ({id: first + index, value: `${first + index}`}))
const thisYear = () => new Date().getFullYear()

const classes = numbered(['Class 6', 'Class 7', 'Class 8', 'Class 9', 'Class 10', 'Class 11', 'Class 12'], 6)
const LEVELS: FieldOptionGroup[] = [
  {label: 'School', values: [...classes, {id: 13, value: 'Passed class 12'}]},
  {
    label: 'Studying for a bachelor’s degree',
    values: numbered(
      ['first', 'second', 'third', 'fourth', 'fifth'].map(year => `Bachelor’s, ${year} year`),
      17,
    ),
  },
  {label: 'Bachelor’s degree completed', values: [{id: 22, value: 'Bachelor’s completed'}]},
  {
    label: 'Postgraduate diploma',
    values: numbered(['Diploma, first year', 'Diploma, second year', 'Diploma completed'], 23),
  },
  {
    label: 'Studying for a master’s degree',
    values: numbered(
      ['first', 'second', 'third'].map(year => `Master’s, ${year} year`),
      26,
    ),
  },
  {label: 'Master’s degree completed', values: [{id: 29, value: 'Master’s completed'}]},
]
const FIRST_ABROAD_LEVEL = 11

function levels(domain: number) {
  if (domain === SCHOOL) return classes
  const first = domain === STUDY_ABROAD ? FIRST_ABROAD_LEVEL : 0
  return LEVELS.map(({label, values}) => ({
    label,
    values: values.filter(({id}) => id >= first).map(level => ({...level, parent_level_name: label})),
  }))
}

/** The number of streams in the first group. */
const POPULAR = 5
const streams = (domain: number): FieldOptionGroup[] =>
  ['Popular streams', 'More streams'].map((label, group) => ({
    label,
    values: (group === 0 ? studies.slice(0, POPULAR) : studies.slice(POPULAR)).map(({id, name}) => ({
      id,
      value: name,
      domain_id: domain === STUDY_ABROAD ? STUDY_ABROAD : 18,
      group_id: group + 1,
      group_name: label,
      is_group: false,
    })),
  }))

/** Returns the years for finishing the current class, or class 12 for students beyond it. */
const passingYears = (level: number) =>
  level > 12 ? years(classYear() - 5, 5).reverse() : years(classYear(), 2)

const FIRST_MASTERS_LEVEL = 26
const degrees = (level: number) =>
  studies
    .flatMap(study => study.degrees)
    .filter(degree => isPostgraduate(degree) === level >= FIRST_MASTERS_LEVEL)
    .map(value => ({id: degreeId(value), value}))

const INTERESTS = [
  {id: 5, value: 'Colleges in India'},
  {id: 3, value: 'Studying abroad'},
  {id: 6, value: 'Competitive exams'},
  {id: 4, value: 'Admission counselling'},
  {id: 2, value: 'Certificate courses'},
  {id: 1, value: 'Online degrees'},
].map(interest => ({...interest, preference_id: interest.id}))

type Offer = (level: number, domain: number) => FieldOption[] | FieldOptionGroup[]

/** Keyed by the names of the fields. */
export const signUpOptions: Partial<Record<string, Offer>> = {
  education_level: (_, domain) => levels(domain),
  education_interest: (_, domain) => streams(domain),
  passing_year: passingYears,
  degree_pursue: degrees,
  target_year: () => years(thisYear(), 5),
  interested_in: () => INTERESTS,
  aspiring_stream: () =>
    numbered([
      'Science with Mathematics',
      'Science with Biology',
      'Science with both',
      'Commerce with Mathematics',
      'Commerce',
      'Arts and Humanities',
    ]),
  work_experience: () =>
    numbered(['None yet', 'Up to 1 year', '1 to 3 years', '3 to 5 years', 'Over 5 years']),
  country: () => [...abroadChoices.country].map(([id, value]) => ({id, value})),
}

/** Returns the additional question for students of a level, if there is one. */
export const tertiaryQuestion = (level: number) =>
  QUESTIONS.find(({from, to}) => level >= from && level <= to)?.question ?? null

const QUESTIONS = [
  {from: 6, to: 8, question: {id: 1, text: 'Shall we tell you about olympiads and scholarships?'}},
  {from: 11, to: 13, question: {id: 2, text: 'Would you like a free call with a career counsellor?'}},
  {from: 17, to: 32, question: {id: 3, text: 'Would you take a loan for your studies?'}},
]
