import {failed} from '#/core/backend'
import type {HttpAnswer} from '#/core/http'
import {isSet, listOf} from '#/core/records'
import {AppApi} from '#/services/AppApi'
import type {EventKind, EventPage, EventStats} from '#/services/CalendarEvents'
import {type DashboardCollege, DiscoverCommonService as discover} from '#/services/DiscoverCommonService'
import type {Exam} from '#/services/Exam'
import {bookmarkOf} from './dashboardCommon'
import {group, requestSlice, tidy, type} from './requestSlice'
import {body, hasData, request} from './requests'
import {updatesToggles} from './toggles'

type Colleges = Awaited<ReturnType<typeof discover.getIndianCollegesRepo>>
type Exams = Awaited<ReturnType<typeof discover.getExamListingLinksRepo>>

/** One page of recommended colleges or exams. */
export interface Recommended {
  rows: (DashboardCollege | Exam)[]
  hasNext: boolean
}

const slice = requestSlice('calendarReducer', 'CalendarReducer', {
  // Several screens use the last counts, so they stay during a reload and after one that fails.
  stats: {...group('eventStats'), holds: type<EventStats>(), shape: tidy},
})

export const calendarReducer = slice.reducer

/** The query depends on the student's profile, so `updateProfile` runs before it. */
export const getEventStats = slice.request('stats', {
  call: async (updateProfile: () => Promise<unknown>) => {
    await updateProfile()
    return AppApi.eventStatus<EventStats>()
  },
  ok: hasData,
  takes: body,
})

/** The ids that the student tracks, separated by commas. With an empty string, no events are requested. */
interface Tracked {
  exams?: string
  colleges?: string
}

function isSavedWebinar(bookmark: string, answer: EventPage) {
  const webinar = listOf(answer.data?.events).find(
    ({entity_type, entity_id}) => entity_type === 'webinar' && bookmarkOf('webinar', entity_id) === bookmark,
  )
  return webinar && isSet(webinar.is_shortlisted)
}
/** Events without paging: one month's, or those of the entries that were just added. */
export const getEvents = updatesToggles(
  request({
    call: ({filters, ...query}: {filters: 'month' | EventKind; month?: number} & Tracked) =>
      AppApi.eventDetails<EventPage>(filters, query),
    ok: hasData,
    takes: body,
  }),
  isSavedWebinar,
)
/** Upcoming events, page by page. */
export const getUpcomingEvents = updatesToggles(
  request({
    call: ({filters, page = 1, ...query}: {filters: 'all' | EventKind; page?: number} & Tracked) =>
      AppApi.eventDetails<EventPage>(filters, {page_number: page, ...query}),
    ok: hasData,
    takes: body,
  }),
  isSavedWebinar,
)

/* ---- What can be added: the dashboard's recommendations ---- */

/** Adapts the dashboard's service for `request`: it resolves to the body only, or to an empty record after a failure. */
const toAnswer =
  <Query extends {page?: number}, Body extends object>(ask: (query: Query) => Promise<Body>) =>
  async (query: Query) => {
    const data = await ask({page: 1, ...query})
    return failed(data) ? undefined : {status: 200, data}
  }

/** For colleges, another page follows unless the answer says otherwise. */
const colleges = {
  ok: ({data}: HttpAnswer<Colleges>) => !!data?.result && Array.isArray(data.data?.listing),
  takes: ({data: {data}}: HttpAnswer<Colleges>): Recommended => ({
    rows: listOf(data?.listing),
    hasNext: !!data?.pagination && data.pagination.next_page !== null,
  }),
}
export const getIndianColleges = request({call: toAnswer(discover.getIndianCollegesRepo), ...colleges})
export const getCollegesAbroad = request({call: toAnswer(discover.getAbroadListingRepo), ...colleges})

/** Some answers have the rows in `data`, others one level deeper. */
const examsIn = ({data}: HttpAnswer<Exams>) => (Array.isArray(data?.data) ? {listing: data.data} : data?.data)
export const getExams = request({
  call: toAnswer(discover.getExamListingLinksRepo),
  ok: (answer: HttpAnswer<Exams>) => Array.isArray(examsIn(answer)?.listing),
  takes: (answer: HttpAnswer<Exams>): Recommended => {
    const {listing, pagination} = examsIn(answer) ?? {}
    return {rows: listOf(listing), hasNext: Number(pagination?.next_page) > 0}
  },
})
