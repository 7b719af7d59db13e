/*
 * Builds a student's calendar from bookmarks and from well-known exams and colleges of the
 * student's stream, and imitates the sync with Google. The tracked ids are worked out anew for
 * each request and turned into dated events, which the routes then count, filter or page. The sync
 * routes just switch a flag on the account. The token endpoint stands apart from this and uses no
 * account.
 */
import {readSettings} from '../../src/platform/settings'
import type {UserGoogleData} from '../../src/services/AppApi'
import type {CalendarEvent, EventPage, EventStats} from '../../src/services/CalendarEvents'
import {type Account, signedInUser} from '../accounts'
import {colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {datesOf, hasDates, isToCome, webinars} from '../data/events'
import {exams} from '../data/exams'
import {idsIn} from '../listings'
import {wantsOnlyAbroad} from '../profile'
import {answer, HttpError, paginate, publicRoute, type Query, service} from '../service'
import {shortlistOf} from '../shortlist'

const allColleges = [...colleges, ...collegesAbroad]

/**
 * Returns the exams and colleges of a student's calendar: bookmarks, and the best-known ones of the student's stream.
 */
function trackedBy(user: Account) {
  const {id, education_stream, location} = user
  // The stream may be a single value or a list, of which the first counts. If it is undefined,
  // this is NaN, which equals nothing, so just the bookmarks remain.
  const stream = Number([education_stream].flat()[0])
  // An exam without a state suits everyone; one with a state needs the student to live there.
  const ownExams = exams
    .filter(({row: {plan}}) => plan.stream === stream && (!plan.state || plan.state === location?.state_id))
    .map(({row}) => row.exam_id)
  const ownColleges = (wantsOnlyAbroad(user) ? collegesAbroad : colleges).filter(
    ({row}) => row.courses[0]?.stream === stream && hasDates(row.college_id) && row.fame > 0.75,
  )
  const saved = [...shortlistOf(id, 'indian_college'), ...shortlistOf(id, 'abroad_college')]
  // Only the suggestions are capped, at four exams and three colleges; bookmarks all stay. The Set
  // drops an id that is both suggested and bookmarked.
  return {
    exams: [...new Set([...ownExams.slice(0, 4), ...shortlistOf(id, 'exam')])],
    colleges: [...new Set([...ownColleges.slice(0, 3).map(({row}) => row.college_id), ...saved])],
  }
}

/**
 * Compares dates as text, which works because they start with the year, then the month. An event
 * without a date sorts last, as its text begins with a letter.
 */
const byDay = (a: CalendarEvent, b: CalendarEvent) =>
  `${a.event_start_date}`.localeCompare(`${b.event_start_date}`)

/** Returns all events of the student's calendar. A query may name other exams or colleges. */
export function eventsFor(user: Account, query: Query = {}) {
  const tracked = trackedBy(user)
  // Ids in the query replace the tracked ones and aren't added to them. An empty parameter counts
  // as given, too.
  const named = (name: 'exams' | 'colleges') =>
    query[name] === undefined ? tracked[name] : idsIn(query[name])
  return {
    exam: named('exams').flatMap(id => datesOf('exam', id)),
    college: named('colleges').flatMap(id => datesOf('college', id)),
    webinar: webinars(shortlistOf(user.id, 'webinar')),
  }
}

/** The student's events, and the sync with Google Calendar. */
export const calendar = service('dashboard', app => {
  app.get('/api/1/calender/event-stats', async request => {
    const user = signedInUser(request)
    const {exam, college, webinar} = eventsFor(user)
    const tracked = trackedBy(user)
    const count = (events: CalendarEvent[]) => events.filter(isToCome).length
    // The counts cover events to come, while the two lists hold whatever is tracked, even if its
    // dates are over.
    return answer<EventStats['data']>({
      upcoming_exam_events_count: count(exam),
      upcoming_college_events_count: count(college),
      upcoming_webinar_events_count: count(webinar),
      exams: exams
        .filter(({row}) => tracked.exams.includes(row.exam_id))
        .map(({row: {exam_id, short_name, exam_name}}) => ({id: exam_id, short_name, name: exam_name})),
      colleges: allColleges
        .filter(({row}) => tracked.colleges.includes(row.college_id))
        .map(({row}) => ({id: row.college_id, name: row.displayName})),
    })
  })

  app.get<{Querystring: Query}>('/api/1/calender/event-details', async request => {
    const {filters = 'all', month, page_number} = request.query
    const {exam, college, webinar} = eventsFor(signedInUser(request), request.query)
    const kinds: Record<string, CalendarEvent[]> = {exam, college, webinar}
    // "all", "month" and unknown filters have no entry in kinds, and so take the events of the
    // three kinds together.
    const events = (kinds[filters] ?? [...exam, ...college, ...webinar]).sort(byDay)
    // A month view also keeps past events and comes as one page. For "2031-03-14" the slice gives
    // "03", which matches the month as "3" or "03".
    if (filters === 'month')
      return answer<EventPage['data']>({
        events: events.filter(
          ({event_start_date}) => Number(event_start_date?.slice(5, 7)) === Number(month),
        ),
        total_pages: 1,
      })
    const {rows, pages} = paginate(events.filter(isToCome), page_number, 10)
    return answer<EventPage['data']>({events: rows, total_pages: pages})
  })

  app.get<{Querystring: {sync_status?: string}}>('/api/1/calender/sync-redirect', async request => {
    const user = signedInUser(request)
    // Any other status, or none, changes nothing and just reads the flag.
    if (request.query.sync_status === 'disable') user.google_calendar = false
    return answer({sync_status: !!user.google_calendar})
  })
  app.post<{Body: UserGoogleData}>('/api/1/calender/sync', async request => {
    // Without a token, Google refused the sync.
    if (request.body.google_access_token) signedInUser(request).google_calendar = true
    return answer({})
  })
})

const {GOOGLE_WEB_CLIENT_ID, GOOGLE_CLIENT_SECRET} = readSettings({})

/** Google’s OAuth endpoint, which exchanges a code for tokens. */
export const googleTokens = service('google', app => {
  // OAuth clients send this body as a form, which the server's own parser turns into an object.
  app.post<{Body: Query}>('/token', publicRoute, async ({body}) => {
    const {code, client_id, client_secret, grant_type, redirect_uri} = body
    const isKnown = client_id === GOOGLE_WEB_CLIENT_ID && client_secret === GOOGLE_CLIENT_SECRET
    if (!isKnown || code !== 'granted' || grant_type !== 'authorization_code' || redirect_uri !== '')
      throw new HttpError(401, 'The code was not accepted.')
    // The tokens are at the top level, as OAuth prescribes, and not in the backend's answer
    // format.
    return {
      access_token: 'sandbox-access',
      refresh_token: 'sandbox-refresh',
      scope: 'https://www.googleapis.com/auth/calendar',
      expires_in: 3599,
    }
  })
})
