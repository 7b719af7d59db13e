import {APP_URLS} from './endpoints'
import {type HeaderSet, USER_AUTH_ASYNC_HEADER} from './headers'
import {type HttpAnswer, http} from './http'
import {singleFlight} from './loginScope'
import {type SessionRecord, signedIn, UserAuthService, type UserDetailsRecord} from './loginStore'
import {BASE_URL_AUTH} from './serviceUrls'

export type LoginTokens = Pick<SessionRecord, 'qlr_jwt_access' | 'sid'>

/** Loads the user whose tokens these are. They override the stored login, which may be older during a sign-in. */
export async function fetchUserOf(
  {qlr_jwt_access: token, sid}: LoginTokens,
  query?: object,
): Promise<HttpAnswer<{data?: UserDetailsRecord}>> {
  const headers: HeaderSet = {...(await USER_AUTH_ASYNC_HEADER()), sid: sid ?? null}
  if (token) headers.Authorization = `Bearer ${token}`
  const answer = await http.get(BASE_URL_AUTH + APP_URLS.GET_USER_AUTH, {params: query, headers})
  const data = answer.data?.data
  // Some answers have the record one level deeper.
  return data?.data && !data.id ? {...answer, data} : answer
}

/** Returns the signed-in student, or null if unknown. For code outside React; screens use `useStudent`. */
export const findUser = async () => signedIn.getState().student ?? checkSession()

/**
 * Asks the backend whose login is stored. If it has expired, the answer is a 401, which logs the student out as it does
 * for any request. If the phone has lost the user's record but not the login, the answer restores the record.
 */
export const checkSession = singleFlight(() => askForUser().catch(() => null))

async function askForUser(): Promise<UserDetailsRecord | null> {
  const {cookies} = await UserAuthService.getUserCookies()
  if (!cookies) return null
  const {data: user} = (await fetchUserOf(cookies, {})).data
  const now = await UserAuthService.getUserCookies()
  // Stale: the student has logged out meanwhile.
  if (!user?.id || now.cookies?.qlr_jwt_access !== cookies.qlr_jwt_access) return null
  // A stored record may hold more than the answer, since sign-up and the profile's pages write to it, too.
  const stored = signedIn.getState().student
  if (!stored) await UserAuthService.saveUserDetails(user)
  return stored ?? user
}
