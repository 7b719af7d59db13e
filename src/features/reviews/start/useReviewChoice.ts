import {useState} from 'react'
import {listOf, wholeRecords} from '#/core/records'
import type {ReviewSearch} from '#/services/CollegeReview'
import {type Requested, useRequest} from '#/store/useRequest'
import {getPopularCollegeData, getSearchData} from '#/store/writeReview'
import {hasSameId} from '#/ui/form/options'

type Id = number | string
/** For a college from a deep link, only the id is known at first. */
interface CollegeOption {
  id: Id
  name?: string
}
interface CourseOption {
  id: Id
  course_name?: string
  /** The heading of its group in the list. */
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

/** Returns the server's record of the chosen option. A deep link brings only an id, which may not exist. */
const findListed = <Option extends {id: Id}>(chosen: Option | undefined, options: Option[]) =>
  chosen && options.find(option => hasSameId(option, chosen))

/** The choice of what to review: a college, one of its courses, and the year of graduation. */
export function useReviewChoice(start: {college_id?: Id; course_id?: Id}) {
  const [choice, setChoice] = useState<Choice>({
    college: start.college_id ? {id: start.college_id} : undefined,
    course: start.course_id ? {id: start.course_id} : undefined,
  })
  const [collegeQuery, setCollegeQuery] = useState('')
  const collegeId = choice.college?.id
  const search = useRequest(getSearchData, {college_query: collegeQuery})
  // A separate request, so that typing in the college search doesn't change the courses of the chosen college.
  const details = useRequest(getSearchData, collegeId !== undefined && {college_id: collegeId})
  const popular = useRequest(getPopularCollegeData, collegeId !== undefined && {college_query: ''})

  const matches: CollegeOption[] = wholeRecords(search.data?.colleges, 'id')
  const popularColleges: CollegeOption[] = wholeRecords(popular.data?.colleges, 'id')
  const isListed = (college: CollegeOption) =>
    [choice.college, ...matches].some(one => hasSameId(one, college))
  // Suggests popular colleges if the student looks for another college and finds one at most.
  const suggestions =
    collegeId !== undefined && matches.length <= 1 ? popularColleges.filter(one => !isListed(one)) : []

  const courseRequest = collegeId === undefined ? search : details
  const courses = coursesIn(courseRequest.data)
  const years = yearsIn(courseRequest.data)

  const detailed: CollegeOption[] = wholeRecords(details.data?.colleges, 'id')
  const college =
    details.status === 'ready' && details.data?.colleges
      ? findListed(choice.college, detailed)
      : choice.college?.name
        ? choice.college
        : undefined
  // Until the college's courses are loaded, the chosen one may be missing in the list, but still shows.
  const isUnchecked = details.status === 'loading' && !!choice.course?.course_name
  const course = isUnchecked ? choice.course : findListed(choice.course, courses)

  return {
    college,
    course,
    year: choice.year,
    isComplete: details.status === 'ready' && !!college && !!course && !!choice.year,
    colleges: optionsOf(search, [...matches, ...suggestions]),
    courses: optionsOf(courseRequest, courses),
    years: optionsOf(courseRequest, years),
    searchColleges: setCollegeQuery,
    /** Clears the course, unless it was chosen before any college. Then it stays if the college offers it. */
    chooseCollege: (college?: CollegeOption) =>
      setChoice(({college: before, course, year}) => ({college, course: before ? undefined : course, year})),
    chooseCourse: (course?: CourseOption) => setChoice(before => ({...before, course})),
    chooseYear: (year?: Id) => setChoice(before => ({...before, year})),
  }
}
