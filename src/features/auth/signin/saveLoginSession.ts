import {UserAuthService} from '#/core/loginStore'
import type {LoginAnswer} from '#/services/AppApi'
import {getUserAuthData} from '#/store/userAuthCommon'

export const SESSION_NOT_SAVED = {
  heading: 'Something went wrong!',
  message: 'Faild to save user details',
  btnText: 'Login',
}

/**
 * Signs the student in on this device, with the server's last answer to the sign-in. Returns whether that worked:
 *
 *   if (await saveLoginSession(answer.data)) navToScreen(navigation, APP_SCREENS.HOME_STACK, NAV_ACTION.RESET)
 *   else setError(SESSION_NOT_SAVED)
 *
 * Stores the student's record before the login, since screens read the record as soon as there is a login. `isWanted`
 * tells whether the student is still waiting: nothing is stored if the sign-in was cancelled meanwhile.
 */
export async function saveLoginSession(data: LoginAnswer['data'], isWanted = () => true): Promise<boolean> {
  const token = data?.cookies?.qlr_jwt_access
  const session = data?.user_session_data
  if (!data || !token || !session?.session) return false

  if (!(await getUserAuthData({}, {qlr_jwt_access: token, sid: session.sid}, isWanted))) return false
  const {result} = await UserAuthService.saveUserLoginData(data)
  if (result && isWanted()) return true
  // Rolls back a sign-in that failed halfway, or was cancelled during the last step.
  await UserAuthService.logOutUesr()
  return false
}
