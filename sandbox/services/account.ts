/*
 * Takes feedback and deletion requests from the app. Feedback is appended to a persisted list,
 * while a deletion request just sets a flag on the account. The server schedules a save of the
 * state after each response.
 */
import type {FeedbackForm} from '../../src/services/ProfileTabServices'
import {signedInUser} from '../accounts'
import {answer, HttpError, service} from '../service'
import {persisted} from '../state'

const feedback = persisted<FeedbackForm[]>('appFeedback', [])

/** Feedback on the app. */
export const appFeedback = service('dashboard', app => {
  app.post<{Body: FeedbackForm}>('/api/1/dashboard/user/feedback', async request => {
    const {feedback_text: text, uid} = request.body
    // Feedback without a uid needs no login; with one, it must come from that user.
    if (uid !== undefined && uid !== signedInUser(request).id)
      throw new HttpError(403, 'Nobody speaks for others.')
    if (!text || text.length < 10 || text.length > 500)
      throw new HttpError(400, 'The text has the wrong length.')
    feedback.push(request.body)
    // The first entry gets id 1.
    return answer({id: feedback.length})
  })
})

/** Requests to delete an account. It isn't deleted at once. */
export const accountDeletion = service('auth', app => {
  app.post<{Body: {email?: string; reason?: string}}>('/api/1/cus/account-delete-request', async request => {
    const user = signedInUser(request)
    const {email, reason} = request.body
    if (email !== user.email || !reason) throw new HttpError(400, 'Something is missing.')
    user.delete_account_request = true
    return answer({})
  })
})
