import {keyValueStore} from '#/platform/keyValueStore'
import {onStoredElsewhere} from '#/platform/otherTabs'
import {protectedStore} from '#/platform/protectedStore'
import {setCleverTapProfile} from './analytics'
import {observable} from './observable'

/** The stored login: the session data, the cookies and the user's id of the sign-in answer, merged into one record. */
export interface SessionRecord {
  /** The session's id. */
  sid?: string
  /** The name of the session's cookie. A login without one doesn't count. */
  session?: string
  sessionid?: string
  /** The bearer token of every request. */
  qlr_jwt_access?: string
  cloudfront_cookie?: string
  cloudfront_cookie_value?: string
  decrypt_user_id?: number | string
}

export type InterestArea =
  'indian_colleges' | 'study_abroad' | 'certification' | 'school' | 'competition' | 'online_degree'

/** The user as the server describes them: a few fields at sign-in, and the whole profile once that is loaded. */
export interface UserDetailsRecord {
  id: number
  name?: string
  first_name?: string
  email?: string
  username?: string
  phone_number?: string
  mobile_number?: string
  education_level?: {
    id?: number
    name?: string
    preferred_education_levels?: number[]
    old_level_id?: number
  }
  education_stream?: number | number[]
  education_stream_name?: string
  current_education_passing_year?: number
  target_year?: number
  user_preferences?: {id: number}[]
  user_interests?: Partial<Record<InterestArea, {id?: number; stream_id?: number; is_primary?: 0 | 1}[]>>
  user_domain?: number
  domain_id?: number
  domain_name?: string
  domain_details?: {domain_id?: number; name?: string; old_domain_name?: string}
  location?: {
    loc_string?: string
    city_id?: number
    city_name?: string
    state_id?: number
    state_name?: string
  }
  location_id?: number
  location_name?: string
  city?: {id: number; name: string}[]
  state?: {id: number; name: string}[]
  /** A request to delete the account is pending. */
  delete_account_request?: boolean | 0 | 1
}

interface StoreResult {
  result: boolean
  message: string
}
/** The requested content, or a result that says why it is missing. */
type Found<Content> = Content | (StoreResult & {[Name in keyof Content]?: undefined})

const USER_OBJ = 'user_obj'
const USER_DETAILS = 'user_details'
const USER_SESSION = 'user_session'
const PUSH_NOTIFICATION = 'in_app_permission'
const AI_AUTH_ID = 'ai_auth_id'
const ONBOARDING_SCREEN_STATUS = 'OnBoardingScreenStatus'

/** Either of these is enough to get into the account, so both are encrypted. */
const CREDENTIALS = [USER_OBJ, AI_AUTH_ID]
const storeOf = (key: string) => (CREDENTIALS.includes(key) ? protectedStore : keyValueStore)

const SAVED = {result: true, message: 'Data stored successfully!'}
const NOT_SAVED = {result: false, message: 'Error storing data:'}
const LOGGED_OUT = {result: true, message: 'User logout success'}
const NOT_LOGGED_OUT = {result: false, message: 'Error logout'}
const VALID = {result: true, message: 'User is valid!'}
const NOT_VALID = {result: false, message: 'User is not valid. Missing user details or session data.'}
const UNREADABLE = {result: false, message: 'Error validating user.'}

const load = (key: string) => storeOf(key).getItem(key)
const save = (key: string, value: string): Promise<StoreResult> =>
  storeOf(key)
    .setItem(key, value)
    .then(
      () => SAVED,
      () => NOT_SAVED,
    )
const nothing = () => null

/** Saves a value that belongs to the login, and removes it again if the user has logged out meanwhile. */
async function saveBesideLogin(key: string, value: string) {
  const result = await save(key, value)
  if ((await UserAuthService.getUserCookies()).cookies) return result
  await storeOf(key).removeItem(key).catch(nothing)
  return NOT_SAVED
}

async function loadRecord<Content>(key: string): Promise<Content | null> {
  const text = await load(key)
  return text ? JSON.parse(text) : null
}

/**
 * The signed-in student: a copy of the stored `user_details` that can be read synchronously. Only `UserAuthService`
 * updates it, together with the stored record. Screens read it with `useStudent`, requests with `findUser`.
 */
export const signedIn = observable<{student?: UserDetailsRecord}>({})

/** What the device stores about the user. No member ever rejects. */
export const UserAuthService = {
  /** Must end before the first screen renders. Also follows the browser's other tabs, which share the stored record. */
  async loadStudent() {
    const read = async () =>
      signedIn.update({student: (await UserAuthService.getAsyncUserDetails()) ?? undefined})
    onStoredElsewhere(USER_DETAILS, read)
    await read()
  },

  saveUserDetails(user: UserDetailsRecord) {
    signedIn.update({student: user})
    return save(USER_DETAILS, JSON.stringify(user))
  },

  /** Takes the data of a sign-in answer. */
  saveUserLoginData: ({user_session_data, cookies, decrypt_user_id}: LoginParts) =>
    save(USER_OBJ, JSON.stringify({...user_session_data, ...cookies, decrypt_user_id})),

  /** The app itself doesn't call this. */
  saveUserSession: (session: object, decrypt_user_id: number | string) =>
    save(USER_SESSION, JSON.stringify({...session, decrypt_user_id})),

  /**
   * Removes every key, even if one can't be removed. The login goes first: while it is stored, a pending session check
   * may save the user's record again.
   */
  async logOutUesr(): Promise<StoreResult> {
    const remove = (keys: string[]) => Promise.allSettled(keys.map(async key => storeOf(key).removeItem(key)))
    const removals = await remove(CREDENTIALS)
    signedIn.update({student: undefined})
    removals.push(...(await remove([USER_DETAILS, PUSH_NOTIFICATION])))
    return removals.every(({status}) => status === 'fulfilled') ? LOGGED_OUT : NOT_LOGGED_OUT
  },

  getAsyncUserDetails: () => loadRecord<UserDetailsRecord>(USER_DETAILS).catch(nothing),
  /** Calls `listener` when another tab of the browser logs out or signs in. */
  onLoginElsewhere: (listener: (isSignedIn: boolean) => void) =>
    onStoredElsewhere(USER_OBJ, login => listener(!!login)),
  /** The app itself doesn't call this. */
  getUserSession: () => loadRecord<SessionRecord>(USER_SESSION).catch(nothing),

  async checkUserLogin(): Promise<StoreResult> {
    const found = await UserAuthService.getUserCookies()
    if (!found.cookies) return found
    return found.cookies.session ? VALID : NOT_VALID
  },

  async getDecryptUserId(): Promise<Found<{decrypt_user_id: number}>> {
    try {
      const user = await loadRecord<UserDetailsRecord>(USER_DETAILS)
      return user ? {decrypt_user_id: user.id} : NOT_VALID
    } catch {
      return UNREADABLE
    }
  },

  async getUserCookies(): Promise<Found<{cookies: SessionRecord}>> {
    try {
      const cookies = await loadRecord<SessionRecord>(USER_OBJ)
      return cookies ? {cookies} : NOT_VALID
    } catch {
      return UNREADABLE
    }
  },

  /** Saves the user's record, and identifies the user to the engagement service. */
  getSaveUserAuthData(user: UserDetailsRecord) {
    setCleverTapProfile(user)
    return UserAuthService.saveUserDetails(user)
  },

  setNotificationStatus: (isOn: 'true' | 'false') => saveBesideLogin(PUSH_NOTIFICATION, isOn),
  getNotificationStatus: () => load(PUSH_NOTIFICATION).catch(nothing),

  saveAIAuthID: (id: string) => saveBesideLogin(AI_AUTH_ID, id),
  getAIAuthID: () => load(AI_AUTH_ID).catch(nothing),
}

/** The parts of a sign-in answer's data that make the login. */
interface LoginParts {
  user_session_data?: SessionRecord
  cookies?: SessionRecord
  decrypt_user_id?: number | string
}

/** What the device stores independently of the user. */
export const CommonService = {
  ONBOARDING_SCREEN_STATUS,

  /** The onboarding slides are shown once per installation. */
  setOnBoardingScreenStatus: () => save(ONBOARDING_SCREEN_STATUS, 'true').then(({result}) => result),
  /** "true" once they were shown; false if that can't be read. */
  getOnBoardingScreenStatus: () => load(ONBOARDING_SCREEN_STATUS).catch(() => false as const),
}
