import {useState} from 'react'
import {listOf, wholeRecords} from '#/core/records'
import type {ReviewSearch} from '#/services/CollegeReview'
import {type Requested, useRequest} from '#/store/useRequest'
import {getPopularCollegeData, getSearchData} from '#/store/writeReview'
import {hasSameId} from '#/ui/form/options'

type Id = number | string
/** Of what a link names, only the id is known at first. */
interface CollegeOption {
  id: Id
  name?: string
}
interface CourseOption {
  id: Id
  course_name?: string
  /** The group that it stands in. */
  label?: string
}
interface Choice {
  college?: CollegeOption
  course?: CourseOption
  year?: Id
}

const coursesIn = (answer?: ReviewSearch | null): CourseOption[] =>
  listOf(answer?.course_list).flatMap(({label, options}) =>
    wholeRecords(options, 'id').map(course => ({...course, label})),
  )
const yearsIn = (answer?: ReviewSearch | null): Id[] =>
  listOf(answer?.grad_year_range).flatMap(({year}) => year ?? [])
const optionsOf = <Option>({status, reload}: Requested<unknown>, rows: Option[]) => ({
  status,
  rows,
  retry: reload,
})

/** The server tells what a link's id stands for, and whether there is such a thing at all. */
const known = <Option extends {id: Id}>(chosen: Option | undefined, options: Option[]) =>
  chosen && options.find(option => hasSameId(option, chosen))

/** What is reviewed: a college, a course there, and the year of graduation. */
export function useReviewChoice(start: {college_id?: Id; course_id?: Id}) {
  const [choice, setChoice] = useState<Choice>({
    college: start.college_id ? {id: start.college_id} : undefined,
    course: start.course_id ? {id: start.course_id} : undefined,
  })
  const [text, setText] = useState('')
  const held = choice.college?.id
  const search = useRequest(getSearchData, {college_query: text})
  // A request of its own: what is typed in the search of colleges never touches the courses of the chosen one.
  const details = useRequest(getSearchData, held !== undefined && {college_id: held})
  const popular = useRequest(getPopularCollegeData, held !== undefined && {college_query: ''})

  const found: CollegeOption[] = wholeRecords(search.data?.colleges, 'id')
  const others: CollegeOption[] = wholeRecords(popular.data?.colleges, 'id')
  const isNearlyEmpty = held !== undefined && found.length <= 1
  const isListed = (college: CollegeOption) => [choice.college, ...found].some(one => hasSameId(one, college))

  const about = held === undefined ? search : details
  const courses = coursesIn(about.data)
  const years = yearsIn(about.data)

  const named: CollegeOption[] = wholeRecords(details.data?.colleges, 'id')
  const college =
    details.status === 'ready' && details.data?.colleges
      ? known(choice.college, named)
      : choice.college?.name
        ? choice.college
        : undefined
  // Without a college, the courses on offer change with every search.
  const isFree = held === undefined && !!choice.course?.course_name
  const course = isFree ? choice.course : known(choice.course, courses)

  return {
    college,
    course,
    year: choice.year,
    colleges: optionsOf(search, isNearlyEmpty ? [...found, ...others.filter(one => !isListed(one))] : found),
    courses: optionsOf(about, courses),
    years: optionsOf(about, years),
    searchColleges: setText,
    /** Takes the course of the college before along. One that was chosen first stays, if this college has it. */
    chooseCollege: (college?: CollegeOption) =>
      setChoice(({college: before, course, year}) => ({college, course: before ? undefined : course, year})),
    chooseCourse: (course?: CourseOption) => setChoice(before => ({...before, course})),
    chooseYear: (year?: Id) => setChoice(before => ({...before, year})),
  }
}
