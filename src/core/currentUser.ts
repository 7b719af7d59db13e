import {APP_URLS} from './endpoints'
import {type HeaderSet, USER_AUTH_ASYNC_HEADER} from './headers'
import {type HttpAnswer, http} from './http'
import {singleFlight} from './loginScope'
import {type SessionRecord, session, UserAuthService, type UserDetailsRecord} from './loginStore'
import {BASE_URL_AUTH} from './serviceUrls'

export type LoginTokens = Pick<SessionRecord, 'qlr_jwt_access' | 'sid'>

/** The user whom the tokens belong to. While somebody signs in, an older login may still be stored: theirs wins. */
export async function fetchUserOf(
  {qlr_jwt_access: token, sid}: LoginTokens,
  query?: object,
): Promise<HttpAnswer<{data?: UserDetailsRecord}>> {
  const headers: HeaderSet = {...(await USER_AUTH_ASYNC_HEADER()), sid: sid ?? null}
  if (token) headers.Authorization = `Bearer ${token}`
  return http.get(BASE_URL_AUTH + APP_URLS.GET_USER_AUTH, {params: query, headers})
}

/** The student who is signed in, for requests and what else isn't a screen; null when nobody can tell who it is. */
export const findUser = async () => session.getState().student ?? checkSession()

/**
 * Asks the backend whom the stored login belongs to. An expired one comes back as a 401, which ends the session wherever
 * it appears. A phone may have lost the user's record but not the login: then the answer takes its place.
 */
export const checkSession = singleFlight(() => askForUser().catch(() => null))

async function askForUser(): Promise<UserDetailsRecord | null> {
  const {cookies} = await UserAuthService.getUserCookies()
  if (!cookies) return null
  const {data: user} = (await fetchUserOf(cookies, {})).data
  const now = await UserAuthService.getUserCookies()
  // Somebody has logged out meanwhile.
  if (!user?.id || now.cookies?.qlr_jwt_access !== cookies.qlr_jwt_access) return null
  // The record that is there may tell more: sign-up and the profile's pages write to it, too.
  const known = session.getState().student
  if (!known) await UserAuthService.saveUserDetails(user)
  return known ?? user
}
