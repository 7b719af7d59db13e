import {AppApi} from '#/core/AppApi'
import {failed} from '#/core/backend'
import type {HttpAnswer} from '#/core/http'
import type {EventKind, EventPage, EventStats} from '#/services/CalendarEvents'
import {DiscoverCommonService as discover} from '#/services/DiscoverCommonService'
import {body, group, requestSlice, tidy, type} from './requests'

type CollegeRows = Awaited<ReturnType<typeof discover.getIndianCollegesRepo>>
type ExamRows = Awaited<ReturnType<typeof discover.getExamListingLinksRepo>>

const slice = requestSlice('calendarReducer', 'CalendarReducer', {
  // Several screens go by the last counts, which stay while new ones are read, and when that fails.
  stats: {...group('eventStats'), holds: type<EventStats>(), shape: tidy},
  events: {data: 'eventsData', success: 'eventsSuccess', holds: type<EventPage>()},
  colleges: {data: 'collegeRowsData', success: 'collegeRowsSuccess', holds: type<CollegeRows>()},
  exams: {data: 'examRowsData', success: 'examRowsSuccess', holds: type<ExamRows>()},
})

export const calendarReducer = slice.reducer

/** An answer without data tells nothing. */
const hasData = ({status, data}: HttpAnswer<{data?: unknown}>) => status === 200 && data?.data != null

/** The server picks by the student's profile, so it is asked when that is up to date. */
export const getEventStats = slice.request('stats', {
  call: async (upToDate: Promise<unknown>) => {
    await upToDate
    return AppApi.eventStatus<EventStats>()
  },
  ok: hasData,
  takes: body,
})

/** Ids with commas between them; an empty text asks for none. */
interface Tracked {
  exams?: string
  colleges?: string
}

/** All at once: a month's, or those of what was just added. */
export const getEvents = slice.request('events', {
  call: ({filters, ...query}: {filters: 'month' | EventKind; month?: number} & Tracked) =>
    AppApi.eventDetails<EventPage>(filters, query),
  ok: hasData,
  takes: body,
})
/** What is to come, page by page. */
export const getUpcomingEvents = slice.request('events', {
  call: ({filters, page = 1, ...query}: {filters: 'all' | EventKind; page?: number} & Tracked) =>
    AppApi.eventDetails<EventPage>(filters, {page_number: page, ...query}),
  ok: hasData,
  takes: body,
})

/* ---- What can be added: the dashboard's recommendations ---- */

/** The dashboard's service answers an empty record in place of a failure. */
const told =
  <Body extends object>(ask: (query: object) => Promise<Body>) =>
  async (query: object) => {
    const data = await ask(query)
    return failed(data) ? undefined : {status: 200, data}
  }
/** The rows are the data themselves, or lie one level deeper. */
export const examsIn = (answer: ExamRows | null) =>
  Array.isArray(answer?.data) ? answer.data : answer?.data?.listing
const isListing = ({data}: HttpAnswer<CollegeRows>) => !!data?.result && Array.isArray(data.data?.listing)

export const getIndianColleges = slice.request('colleges', {
  call: told(discover.getIndianCollegesRepo),
  ok: isListing,
  takes: body,
})
export const getCollegesAbroad = slice.request('colleges', {
  call: told(discover.getAbroadListingRepo),
  ok: isListing,
  takes: body,
})
export const getExams = slice.request('exams', {
  call: told(discover.getExamListingLinksRepo),
  ok: ({data}: HttpAnswer<ExamRows>) => Array.isArray(examsIn(data)),
  takes: body,
})
