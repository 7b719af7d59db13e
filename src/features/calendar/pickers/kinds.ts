import type {UserDetailsRecord} from '#/core/loginStore'
import {removeEmptyKeys, textOf, wholeRecords} from '#/core/records'
import type {PrimaryStreams} from '#/core/userParams'
import type {DiscoverFilters, ExamsQuery, ShortlistRecord} from '#/services/DiscoverCommonService'
import {getCollegesAbroad, getExams, getIndianColleges, type Recommended} from '#/store/calendar'
import {factsOf} from '#/store/student/facts'
import {collegesAbroadQuery, indianCollegesQuery} from '#/store/student/queries'

export type Category = NonNullable<DiscoverFilters['exam']>[number]

/** What the query of a list depends on. */
interface QueryContext {
  user: UserDetailsRecord
  shortlist: ShortlistRecord | null
  /** The student's streams. Only colleges depend on them. */
  streams?: PrimaryStreams
  /** The exam category. Without one, the list has exams of all categories. */
  category?: Category
}
const facts = ({user, shortlist, streams}: QueryContext) =>
  factsOf({userData: user, shortlisted: shortlist, streams})

const college = {
  screen: 'College',
  filters: 'college',
  ids: 'colleges',
  action: 'college-shortlist-calendar',
  empty: 'No colleges found',
} as const

/** What can be added to the calendar, keyed by the shortlist's `entity_type`. */
export const TRACKABLE_KINDS = {
  indian_college: {
    ...college,
    request: getIndianColleges,
    query: (context: QueryContext) => removeEmptyKeys(indianCollegesQuery(facts(context))),
  },
  abroad_college: {
    ...college,
    request: getCollegesAbroad,
    query: (context: QueryContext) => removeEmptyKeys(collegesAbroadQuery(facts(context))),
  },
  exam: {
    screen: 'Exam',
    filters: 'exam',
    ids: 'exams',
    action: 'exam-shortlist-calendar',
    empty: 'No exams available to display.',
    request: getExams,
    query: (context: QueryContext): ExamsQuery => ({
      user_id: context.user.id,
      sort_by: 1,
      limit: 18,
      origin: 'dashboard',
      // A category brings its own query, which may override the limit.
      ...(context.category ? context.category.request_data : {exclude_id: facts(context).excludedExamList}),
    }),
  },
} as const
export type Kind = keyof typeof TRACKABLE_KINDS

/** A college or an exam to choose. */
export interface Trackable {
  id: string
  label: string
  /** The name for the statistics. */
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
        // Many colleges share an abbreviation, so they show their full names.
        label: (row.exam_name ? short || full : full || short) ?? '',
        name: short || full || '',
        logo: textOf(row.logo),
      }
    }),
    'id',
  ).filter(({id, label}) => id && label)
