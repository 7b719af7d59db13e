import {pushSignupEvent} from '#/core/analytics'
import type {LoginTokens} from '#/core/currentUser'
import {UserAuthService} from '#/core/loginStore'
import {
  AppApi,
  type BlockCheck,
  type BlockRefusal,
  type ProfileForm,
  type UserDetails,
  type UserDomains,
} from '#/services/AppApi'
import {actions, fields, group, lean, requestSlice, type} from './requestSlice'
import {recordBody, serverBody} from './requests'

const slice = requestSlice('userAuthCommonReducer', 'UserAuthCommon', {
  blockUser: {
    ...group('blockUser'),
    error: 'blockUserFailure',
    clear: 'clearBlockUserData',
    holds: type<BlockCheck, BlockRefusal>(),
  },
  address: {
    ...group('geoLocationExt'),
    clear: 'clearLocationExtData',
    holds: type<{IPv4?: string}>(),
  },
  details: {...group('userDetails'), clear: 'clearUserDetailsData', holds: type<UserDetails>()},
  domains: {...group('userDomain'), clear: 'clearDomainData', holds: type<UserDomains>(), shape: lean},
  properties: {
    ...fields('clevertapUserProps'),
    ...actions('postClevertapUserProp'),
    idle: false,
  },
})

export const userAuthCommonReducer = slice.reducer
export const {clearBlockUserData, clearLocationExtData, clearUserDetailsData, clearDomainData} = slice.actions

export const getBlockUser = slice.request('blockUser', {
  call: AppApi.blockUser,
  takes: recordBody,
  failed: serverBody,
  onlyNewest: true,
})
export const getGeoLocationExt = slice.request('address', {
  call: AppApi.getGeoLocationExt,
  takes: recordBody,
  failed: () => ({error: 'something went wrong!'}),
})
export const getUserDetails = slice.request('details', {
  call: AppApi.getUserDetails,
  takes: recordBody,
  onlyNewest: true,
})
export const getUserDomains = slice.request('domains', {call: AppApi.getUserDomain, takes: recordBody})
export const postClevertapUserProperties = slice.request('properties', {
  // Reports the sign-up here, since its last page may reset the store before this answer arrives.
  async call(form: ProfileForm) {
    const answer = await AppApi.postClevertapUserPropertiesRepo(form)
    if (answer.status === 200) pushSignupEvent(answer, form)
    return answer
  },
  takes: recordBody,
})

/**
 * Stores the record of the user who is signing in, and answers whether that worked. The login itself is saved only
 * afterwards, so its tokens are passed along. Nothing is stored if the sign-in was cancelled meanwhile (`isWanted`).
 */
export async function getUserAuthData(
  query: Record<string, never>,
  tokens: LoginTokens,
  isWanted = () => true,
) {
  try {
    const answer = await AppApi.getUserAuthRepo(query, tokens)
    const user = answer.data.data
    if (answer.status !== 200 || !user?.id || !isWanted()) return false
    return (await UserAuthService.getSaveUserAuthData(user)).result
  } catch {
    return false
  }
}
