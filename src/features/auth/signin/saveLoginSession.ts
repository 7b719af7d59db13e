import {UserAuthService} from '#/core/loginStore'
import type {LoginAnswer} from '#/services/AppApi'
import {getUserAuthData} from '#/store/userAuthCommon'

/** What the error sheet says when a session could not be saved. */
export const SESSION_NOT_SAVED = {
  heading: 'Something went wrong!',
  message: 'Faild to save user details',
  btnText: 'Login',
}

/**
 * Signs the user in on this device with the answer that ended his sign-in, and tells whether that worked:
 *
 *   if (await saveLoginSession(answer.data)) navToScreen(navigation, APP_SCREENS.HOME_STACK, NAV_ACTION.RESET)
 *   else setError(SESSION_NOT_SAVED)
 *
 * The user's record is stored first: a stored login counts as signed in, and every screen then reads the record.
 * Whoever lets users leave meanwhile tells by `isWanted` whether they are still there.
 */
export async function saveLoginSession(data: LoginAnswer['data'], isWanted = () => true): Promise<boolean> {
  const token = data?.cookies?.qlr_jwt_access
  const session = data?.user_session_data
  if (!data || !token || !session?.session) return false

  if (!(await getUserAuthData({}, {qlr_jwt_access: token, sid: session.sid}, isWanted))) return false
  const {result} = await UserAuthService.saveUserLoginData(data)
  if (result && isWanted()) return true
  // Half a sign-in must not stay on the device, nor one that was called off at the last moment.
  await UserAuthService.logOutUesr()
  return false
}
