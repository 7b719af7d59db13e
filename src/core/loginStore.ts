import {keyValueStore} from '#/platform/keyValueStore'
import {onStoredElsewhere} from '#/platform/otherTabs'
import {protectedStore} from '#/platform/protectedStore'
import {setCleverTapProfile} from './analytics'
import {observable} from './observable'

/** Who is signed in, as the sign-in answer tells it: its session data, its cookies and the user's id in one record. */
export interface SessionRecord {
  /** The session's id. */
  sid?: string
  /** The name of the session's cookie. A user without one isn't signed in. */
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

/** The user as the server describes them: short at sign-in, and with the whole profile once that was loaded. */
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
  /** A request to delete the account is under way. */
  delete_account_request?: boolean | 0 | 1
}

interface StoreResult {
  result: boolean
  message: string
}
/** What was asked for, or a result that tells why it isn't there. */
type Found<Content> = Content | (StoreResult & {[Name in keyof Content]?: undefined})

const USER_OBJ = 'user_obj'
const USER_DETAILS = 'user_details'
const USER_SESSION = 'user_session'
const PUSH_NOTIFICATION = 'in_app_permission'
const AI_AUTH_ID = 'ai_auth_id'
const ONBOARDING_SCREEN_STATUS = 'OnBoardingScreenStatus'

/** These two open an account to whoever holds them. */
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

/** For what goes with the login. A log-out may come while it is on its way here, and nothing of it must stay then. */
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
 * The student who is signed in: what `user_details` holds, without a wait for the device. It changes with the stored
 * record and nowhere else. Screens read it by `useStudent`, requests by `findUser`.
 */
export const session = observable<{student?: UserDetailsRecord}>({})

/** What the app remembers of the user across starts. No member ever fails. */
export const UserAuthService = {
  /** Comes before the first screen. All tabs of a browser share one record. */
  async openSession() {
    const read = async () =>
      session.update({student: (await UserAuthService.getAsyncUserDetails()) ?? undefined})
    onStoredElsewhere(USER_DETAILS, read)
    await read()
  },

  saveUserDetails(user: UserDetailsRecord) {
    session.update({student: user})
    return save(USER_DETAILS, JSON.stringify(user))
  },

  /** Takes the data of a sign-in answer. */
  saveUserLoginData: ({user_session_data, cookies, decrypt_user_id}: LoginParts) =>
    save(USER_OBJ, JSON.stringify({...user_session_data, ...cookies, decrypt_user_id})),

  saveUserSession: (session: object, decrypt_user_id: number | string) =>
    save(USER_SESSION, JSON.stringify({...session, decrypt_user_id})),

  /** Each key goes, even when another can't. The login is first: while it is there, an answer may bring its user back. */
  async logOutUesr(): Promise<StoreResult> {
    const remove = (keys: string[]) => Promise.allSettled(keys.map(async key => storeOf(key).removeItem(key)))
    const removals = await remove(CREDENTIALS)
    session.update({student: undefined})
    removals.push(...(await remove([USER_DETAILS, PUSH_NOTIFICATION])))
    return removals.every(({status}) => status === 'fulfilled') ? LOGGED_OUT : NOT_LOGGED_OUT
  },

  getAsyncUserDetails: () => loadRecord<UserDetailsRecord>(USER_DETAILS).catch(nothing),
  /** Told when another tab of the browser has signed the student out, or somebody else in. */
  onLoginElsewhere: (listener: (isSignedIn: boolean) => void) =>
    onStoredElsewhere(USER_OBJ, login => listener(!!login)),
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

  /** Also tells the engagement service who uses the app. */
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

/** What the app remembers whoever uses it. */
export const CommonService = {
  ONBOARDING_SCREEN_STATUS,

  /** The slides are shown once for each installation. */
  setOnBoardingScreenStatus: () => save(ONBOARDING_SCREEN_STATUS, 'true').then(({result}) => result),
  /** "true" once they were shown; false when that can't be read. */
  getOnBoardingScreenStatus: () => load(ONBOARDING_SCREEN_STATUS).catch(() => false as const),
}
