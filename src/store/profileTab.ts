import {ProfileTabServices} from '#/services/ProfileTabServices'
import {actions, requestSlice, type} from './requests'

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
