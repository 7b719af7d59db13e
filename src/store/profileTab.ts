import {AppApi} from '#/services/AppApi'
import {ProfileTabServices} from '#/services/ProfileTabServices'
import {actions, requestSlice, type} from './requestSlice'
import {body, request} from './requests'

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

/** The server takes the wish now, and deletes the account later. */
export const requestAccountDeletion = request({
  call: AppApi.deleteAccountRequest,
  ok: ({data}) => !!data.result,
  takes: body,
})

/** Whether the student's events also go to Google Calendar. With `sync_status` it ends that. */
export const askCalendarSync = request({call: AppApi.googleSyncStatus, takes: body})
