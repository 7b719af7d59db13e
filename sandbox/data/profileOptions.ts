/** Options of the profile's forms. Those for colleges, cities, studies and exams have their own files. */
import type {Option} from '../../src/services/EditProfileService'
import {SeededRandom} from '../random'
import {cities} from './cities'
import {branchId, degreeId, isPostgraduate, studies} from './studies'

/**
 * Splits at a comma followed by a space, so a name can't contain that pair. Ids count up from
 * `first`: three names with 14 get 14, 15 and 16. Reordering names or inserting one changes the
 * ids of those after it.
 */
export const numbered = (names: string, first = 1): Option[] =>
  names.split(', ').map((name, index) => ({id: first + index, name}))
/**
 * Accepts an id as text, as forms send it: "14" finds option 14. An undefined id becomes NaN,
 * which equals nothing, so the result is undefined.
 */
export const named = (options: Option[], id: unknown) => options.find(option => option.id === Number(id))

/** The levels of education. Their ids are ordered: up to 13 is school, up to 16 a diploma, from 23 on postgraduate. */
export const levelGroups = [
  {
    label: 'School',
    options: numbered(
      'Class 1, Class 2, Class 3, Class 4, Class 5, Class 6, Class 7, Class 8, Class 9, Class 10, Class 11, Class 12, Class 12 passed',
    ),
  },
  {label: 'Diploma after class 10', options: numbered('1st Year, 2nd Year, 3rd Year', 14)},
  {label: 'Graduation', options: numbered('1st Year, 2nd Year, 3rd Year, 4th Year, 5th Year, Graduate', 17)},
  {label: 'Post graduation diploma', options: numbered('1st Year, 2nd Year, Diploma Holder', 23)},
  {label: 'Post graduation', options: numbered('1st Year, 2nd Year, 3rd Year, Postgraduate', 26)},
  {label: 'Research', options: numbered('MPhil, PhD, Post-doctorate', 30)},
]
/**
 * The groups' starting numbers must follow on from each other for ids to stay unique here. At
 * present they run from 1 to 32 without a gap.
 */
export const levels = levelGroups.flatMap(({options}) => options)

export const streams: Option[] = studies.map(({id, name}) => ({id, name}))
/**
 * A missing or unknown stream gives undefined, which the two functions below turn into an empty
 * list.
 */
const studyOf = (stream: unknown) => studies.find(({id}) => id === Number(stream))
/**
 * Must stay the id of the first option under “Post graduation diploma”. In `degreesOf` the
 * comparison with it is evaluated before the `===`: level 22 keeps the degrees that aren't
 * postgraduate, 23 the postgraduate ones, and a missing level counts as below 23.
 */
const FIRST_POSTGRADUATE_LEVEL = 23

/** Returns the degrees of a stream that students at this level study for. */
export const degreesOf = (stream: unknown, level: unknown): Option[] =>
  (studyOf(stream)?.degrees ?? [])
    .filter(degree => isPostgraduate(degree) === Number(level) >= FIRST_POSTGRADUATE_LEVEL)
    .map(name => ({id: degreeId(name), name}))
/**
 * Unlike the degrees, the branches don't depend on the student's level.
 */
export const branchesOf = (stream: unknown): Option[] =>
  (studyOf(stream)?.branches ?? []).map(name => ({id: branchId(name), name}))

export const boards = numbered('CBSE, ICSE, State board, International board, Cambridge')
export const schoolStreams = numbered(
  'Science with Mathematics, Science with Biology, Commerce, Commerce with Mathematics, Arts and Humanities',
)

/**
 * All schools draw from this one generator, city by city, so an extra draw or a new city in the
 * middle alters the names that follow.
 */
const random = new SeededRandom('schools')
const SCHOOLS = 'Public School, Model School, Senior Secondary School, Girls’ School, Academy'.split(', ')
/**
 * The cast only tells the type checker that the list has a first element, for the spread into
 * `random.one`; at run time it holds ten words.
 */
const WORDS =
  'Anvira, Tarunika, Vidyamrit, Chandravan, Jyotivan, Navodhya, Udayvani, Taradeep, Himadri, Nilavani'.split(
    ', ',
  ) as [string]
/** One or two schools for every city. */
export const schools: Option[] = cities
  .flatMap(({city_name}) =>
    random.some(SCHOOLS, random.between(1, 2)).map(form => `${random.one(...WORDS)} ${form}, ${city_name}`),
  )
  .map((name, index) => ({id: index + 1, name}))

export const gradingTypes = numbered(
  'Percentage, CGPA/10, CGPA/9, CGPA/7, CGPA/4, Grades, Percentile, Score, Marks, Rank',
)
export const grades = numbered('A1, A2, B1, B2, C1, C2, D, E')
export const scoreTypes = numbered('Expected, Actual')

export const studyModes = numbered('Full time, Part time, Distance, Online')
export const budgets = numbered('Up to 1 lakh, 1 to 3 lakh, 3 to 5 lakh, Above 5 lakh')

export const companies = numbered(
  'Anvira Software, Belvana Foods, Chitravan Media, Dhruvali Textiles, Girivani Bank, Harshvali Motors, Indravan Logistics, Kiranvali Solar, Lokmitra Foundation, Malhari Retail, Nakshatra Telecom, Omkarvan Steel, Padmavan Hospitals, Rudraksh Consulting, Saptarang Paints, Tejasvan Energy, Urmivan Shipping, Vrindali Dairy',
)
export const designations = numbered(
  'Accountant, Analyst, Data Engineer, Designer, Intern, Manager, Marketing Executive, Nurse, Research Assistant, Sales Executive, Software Engineer, Teacher, Team Lead, Trainee',
)

/** Returns years relative to the current one. */
export const years = (from: number, to: number): Option[] =>
  Array.from({length: to - from + 1}, (_, index) => {
    // The year serves as its own id. With 2030 as the current year, `years(-1, 1)` gives 2029,
    // 2030 and 2031; a `to` below `from` gives an empty list.
    const year = new Date().getFullYear() + from + index
    return {id: year, name: `${year}`}
  })
