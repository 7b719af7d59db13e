import {signedInUser} from '../accounts'
import {answer, service} from '../service'

/** Whether a student's events also go to Google Calendar. */
export const calendarSync = service('dashboard', app => {
  app.get<{Querystring: {sync_status?: string}}>('/api/1/calender/sync-redirect', async request => {
    const user = signedInUser(request)
    if (request.query.sync_status === 'disable') user.google_calendar = false
    return answer({sync_status: !!user.google_calendar})
  })
})
