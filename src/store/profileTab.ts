import {isSet} from '#/core/records'
import {AppApi} from '#/services/AppApi'
import {ProfileTabServices} from '#/services/ProfileTabServices'
import {actions, requestSlice, type} from './requestSlice'
import {body, request} from './requests'
import {updatesToggles} from './toggles'

const slice = requestSlice('ProfileTabReducer', 'ProfileTabReducer', {
  feedback: {
    ...actions('postFeedback'),
    flag: 'postFeedbackLoader',
    data: 'postFeedbackData',
    error: 'postFeedbackError',
    clear: 'clearPostFeedbackData',
    holds: type<unknown, string>(),
    idle: false,
  },
})

export const ProfileTabReducer = slice.reducer
export const {clearPostFeedbackData} = slice.actions

export const postFeedback = slice.request('feedback', {
  call: ProfileTabServices.postFeedbackRepo,
  ok: ({data}) => Boolean(data.result && data.data),
  takes: answer => answer.data.data,
  otherwise: () => 'Failed to post feedback form',
})

/** The server only records the request, and deletes the account later. */
export const requestAccountDeletion = request({
  call: AppApi.deleteAccountRequest,
  ok: ({data}) => !!data.result,
  takes: body,
})

/** The name of the toggle for the sync with Google Calendar. */
export const CALENDAR_SYNC = 'calendar sync'
/** Whether the student's events are synced to Google Calendar. With `sync_status`, the sync is turned off. */
export const askCalendarSync = updatesToggles(
  request({call: AppApi.googleSyncStatus, takes: body}),
  (key, answer) => (key === CALENDAR_SYNC ? isSet(answer?.data?.sync_status) : undefined),
)
