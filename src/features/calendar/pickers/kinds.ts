import type {UserDetailsRecord} from '#/core/loginStore'
import {removeEmptyKeys, textOf, wholeRecords} from '#/core/records'
import type {PrimaryStreams} from '#/core/userParams'
import type {DiscoverFilters, ExamsQuery, ShortlistRecord} from '#/services/DiscoverCommonService'
import {getCollegesAbroad, getExams, getIndianColleges, type Recommended} from '#/store/calendar'
import {factsOf} from '#/store/student/facts'
import {collegesAbroadQuery, indianCollegesQuery} from '#/store/student/queries'

export type Category = NonNullable<DiscoverFilters['exam']>[number]

/** What a list is asked with. */
interface Known {
  user: UserDetailsRecord
  shortlist: ShortlistRecord | null
  streams: PrimaryStreams
  /** Of exams. Without any, all of them come in one list. */
  category?: Category
}
const facts = ({user, shortlist, streams}: Known) =>
  factsOf({userData: user, shortlisted: shortlist, streams})

const college = {
  screen: 'College',
  filters: 'college',
  ids: 'colleges',
  action: 'college-shortlist-calendar',
  empty: 'No colleges found',
} as const

/** What can be added to the calendar, by the names that the shortlist has for it. */
export const TRACKABLE_KINDS = {
  indian_college: {
    ...college,
    request: getIndianColleges,
    query: (about: Known) => removeEmptyKeys(indianCollegesQuery(facts(about))),
  },
  abroad_college: {
    ...college,
    request: getCollegesAbroad,
    query: (about: Known) => removeEmptyKeys(collegesAbroadQuery(facts(about))),
  },
  exam: {
    screen: 'Exam',
    filters: 'exam',
    ids: 'exams',
    action: 'exam-shortlist-calendar',
    empty: 'No exams available to display.',
    request: getExams,
    query: (about: Known): ExamsQuery => ({
      user_id: about.user.id,
      sort_by: 1,
      limit: 18,
      origin: 'dashboard',
      // A category says itself what it wants, even how many.
      ...(about.category ? about.category.request_data : {exclude_id: facts(about).excludedExamList}),
    }),
  },
} as const
export type Kind = keyof typeof TRACKABLE_KINDS

/** A college or an exam to choose. */
export interface Trackable {
  id: string
  label: string
  /** As the reports know it. */
  name: string
  logo?: string
}

type Row = Partial<
  Record<'id' | 'college_id' | 'exam_id' | 'displayName' | 'exam_name' | 'short_name' | 'logo', unknown>
>
export const choicesIn = ({rows}: Recommended): Trackable[] =>
  wholeRecords(
    rows.map((row: Row) => {
      const full = textOf(row.displayName ?? row.exam_name)
      const short = textOf(row.short_name)
      return {
        id: textOf(row.id ?? row.college_id ?? row.exam_id) ?? '',
        // Many colleges go by the same few letters.
        label: (row.exam_name ? short || full : full || short) ?? '',
        name: short || full || '',
        logo: textOf(row.logo),
      }
    }),
    'id',
  ).filter(({id, label}) => id && label)
