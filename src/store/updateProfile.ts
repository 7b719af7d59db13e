import {AppApi, type LoginAnswer} from '#/services/AppApi'
import {loginAnswer} from './loginAnswer'
import {group, lean, requestSlice, type} from './requestSlice'

const slice = requestSlice('updateProfileReducer', 'UpdateProfile', {
  update: {
    ...group('updateProfile'),
    clear: 'clearUpdateProfileData',
    holds: type<LoginAnswer>(),
    shape: lean,
  },
})

export const updateProfileReducer = slice.reducer
export const {clearUpdateProfileData} = slice.actions

export const postUpdateProfile = slice.request('update', {
  call: AppApi.postUpdateProfileRepo,
  takes: loginAnswer,
  onlyNewest: true,
  // Leaves out the rest of the answer: its request headers contain the login.
  otherwise: answer => ({response: answer && {status: answer.status, data: answer.data}}),
})
