/*
 * Sends and checks one-time passwords, with a slot for each step. Both requests are `onlyNewest`,
 * so a caller doesn't act on an answer that a newer request has replaced.
 */
import {AppApi, type LoginAnswer, type OtpRefusal} from '#/services/AppApi'
import {loginAnswer} from './loginAnswer'
import {group, requestSlice, type} from './requestSlice'
import {body, theError} from './requests'

const slice = requestSlice('userOtpReducer', 'UserOtp', {
  send: {...group('userOtp'), clear: 'clearOtpData', holds: type<unknown, OtpRefusal>()},
  verify: {
    ...group('userOtpVerify'),
    clear: 'clearUserOtpVerifyData',
    holds: type<LoginAnswer>(),
  },
})

export const userOtpReducer = slice.reducer
export const {clearOtpData, clearUserOtpVerifyData} = slice.actions

export const callValidateOtp = slice.request('send', {
  call: AppApi.validateOtp,
  takes: body,
  onlyNewest: true,
  // Only a refusal says when the next OTP can be requested.
  otherwise: answer => (answer && [400, 401].includes(answer.status) ? answer.data : null),
})
/**
 * The answer has the form of a login's and is normalised in the same way before it is stored.
 */
export const callVerifyOtp = slice.request('verify', {
  call: AppApi.verifyOtp,
  takes: loginAnswer,
  onlyNewest: true,
  failed: theError,
})
