/*
 * Logs the user in through one slot, whose answer `loginAnswer` normalises first. With
 * `onlyNewest`, callers don't get the answer to a login that was replaced or cleared.
 */
import {AppApi, type LoginAnswer} from '#/services/AppApi'
import {loginAnswer} from './loginAnswer'
import {group, requestSlice, type} from './requestSlice'

const slice = requestSlice('userLoginReducer', 'UserLogin', {
  login: {...group('userLogin'), clear: 'clearLogindata', holds: type<LoginAnswer>()},
})

export const userLoginReducer = slice.reducer
export const {clearLogindata} = slice.actions

export const postUserLogin = slice.request('login', {
  call: AppApi.userLogin,
  takes: loginAnswer,
  onlyNewest: true,
})
