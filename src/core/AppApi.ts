import {backend} from './backend'
import {fetchUserOf, findUser, type LoginTokens} from './currentUser'
import {APP_URLS} from './endpoints'
import {DEVICE_TYPE} from './flags'
import {API_HEADER_ASYNC, API_HEADER_WEBSTORIES, USER_AUTH_ASYNC_HEADER} from './headers'
import {type HttpAnswer, http} from './http'
import {type SessionRecord, UserAuthService} from './loginStore'
import {
  AI_VERIFY_OTP,
  BASE_URL_AUTH,
  BASE_URL_BACKEND_SERVICE,
  BASE_URL_USER_DASHBOARD,
  BREVANT_AI_URL,
  BREVANT_BASE_URL,
  GOOGLE_TOKEN_URL,
  IP_LOCATION_URL,
  WEBSTORIES_URL,
} from './serviceUrls'

/* ---- Signing in ---- */

/** What the server makes of a login, a code, a sign-up or a profile update, and what it wants next. */
export interface LoginAnswer {
  /** The server has handled the request. */
  result?: boolean
  data?: {
    /** The code, or the e-mail step, was accepted. */
    otp_response?: boolean
    required_field?: string[]
    ask_update_profile?: boolean
    user_type?: string
    user_uuid?: string
    user_email?: string
    user_id?: number | string
    user_domain_id?: number | string
    user_domain_data?: {id?: number; url?: string}
    user_session_data?: SessionRecord
    cookies?: SessionRecord
    decrypt_user_id?: number | string
    form_label?: string
    user_education_level?: number
    submit?: boolean
    proceed?: boolean
  }
}

export interface OtpRefusal {
  /** `available_in`: seconds until a new code may be asked for. */
  data?: {available_in?: number | string; message?: string; contact_support_url?: string}
}
export interface BlockCheck {
  data?: {authorization?: boolean}
}
export interface BlockRefusal {
  data?: {message?: string; contact_support_url?: string}
}

/* ---- Signing up ---- */

/** A choice that a form field offers. */
export interface FieldOption {
  id: number
  value: string
  preference_id?: number
  parent_level_name?: string
  domain_id?: number
  domain_name?: string
  group_id?: number
  group_name?: string
  is_group?: boolean
}
export interface FieldOptionGroup {
  label: string
  values: FieldOption[]
}
/** The choices of one form field. */
export interface SignUpOptions<Values = FieldOption[] | FieldOptionGroup[]> {
  data?: {values?: Values}
}
export interface IpLocation {
  data?: {city?: string; state?: string; country?: string}
}
export interface UserDomainItem {
  id: number
  /** "school", "studyabroad" or "www". */
  name: string
  domain: string
  url: string
}
export interface UserDomains {
  data?: UserDomainItem[]
}
export interface TertiaryQuestion {
  data?: {id: number; text: string}
}

/* ---- The user ---- */

export interface UserDetails {
  data?: {name?: string; location?: string; ai_user_id?: string}
}

interface GoogleTokens {
  access_token?: string
  refresh_token?: string
  scope?: string
  expires_in?: number
}

/** The AI chat's page, and who it greets. */
export interface AiChatPage {
  url: string
  id?: number | string
  name?: string
  mobile?: string
  profile_picture?: string
  token?: string
}

/* ---- The app ---- */

/** The newest version in a store, as the update prompt tells it. */
export interface AppVersionRecord {
  latest_version: string | number
  version_message?: string
  force_update?: boolean
  url?: string
}
interface AppVersions {
  data?: {android?: AppVersionRecord; ios?: AppVersionRecord}
}

/* ---- The requests ---- */

type Answer<Body> = Promise<HttpAnswer<Body>>
type Query = object | undefined

const accounts = backend(BASE_URL_AUTH, USER_AUTH_ASYNC_HEADER)
const engagement = backend(BASE_URL_AUTH, API_HEADER_ASYNC)
const mainSite = backend(BREVANT_BASE_URL, USER_AUTH_ASYNC_HEADER)
const events = backend(BASE_URL_USER_DASHBOARD, USER_AUTH_ASYNC_HEADER)
const calendarSync = backend(BASE_URL_USER_DASHBOARD, API_HEADER_ASYNC)
const publicApi = backend(BASE_URL_BACKEND_SERVICE)

export const AppApi = {
  /** Never rejects: a refusal is an answer like any other, and no answer at all is nothing. */
  validateOtp: (form: object): Promise<HttpAnswer<OtpRefusal> | undefined> =>
    accounts.post<OtpRefusal>(APP_URLS.USER_OTP, form).catch(error => error.response),
  verifyOtp: (form: object) => accounts.post<LoginAnswer>(APP_URLS.USER_OTP_VERIFY, form),
  userLogin: (form: object) => accounts.post<LoginAnswer>(APP_URLS.USER_LOGIN, form),
  blockUser: (query: object) => accounts.get<BlockCheck>(APP_URLS.CHECK_BLOCK_USER, query),
  validateEmail: (query: object) => accounts.get<unknown>(APP_URLS.VALIDATE_EMAIL, query),

  getSignupFieldsDropdownRepo: <Values = FieldOption[] | FieldOptionGroup[]>(query: object) =>
    accounts.get<SignUpOptions<Values>>(APP_URLS.GET_REGISTRATION_SIGNUP_DROPDOWN_FIELDS, query),
  getTertiaryCheckboxRepo: (query: object) =>
    accounts.get<TertiaryQuestion>(APP_URLS.GET_TERTIARY_CHECKBOX, query),
  getUserDomain: (query: object) => accounts.get<UserDomains>(APP_URLS.GET_USER_DOMAINS, query),
  postSignupRepo: (form: object) => accounts.post<LoginAnswer>(APP_URLS.POST_REGISTRATION_SIGNUP, form),
  postUpdateProfileRepo: (form: object) => accounts.post<LoginAnswer>(APP_URLS.POST_UPDATE_PROFILE, form),

  geolocation: (query: object) => accounts.get<IpLocation>(APP_URLS.GEO_LOCATION, query),
  getipinfoLocationRepo: (query: object) => mainSite.get<unknown>(APP_URLS.GET_BREVANT_IP_INFO, query),
  /** An outside service, which gets none of our headers. Sign-in waits for it, but not for long. */
  getGeoLocationExt: (): Answer<{IPv4?: string}> => http.get(IP_LOCATION_URL, {timeout: 1000}),

  getUserDetails: (query: object) => accounts.get<UserDetails>(APP_URLS.GET_USER_DETAILS, query),
  getUserAuthRepo: (query: Query, tokens: LoginTokens) => fetchUserOf(tokens, query),
  deleteAccountRequest: (request: {email?: string; reason: string}) =>
    accounts.post<{result?: boolean}>(APP_URLS.DELETE_ACCOUNT_REQUEST_URL, request),
  postClevertapUserPropertiesRepo: (form: object) =>
    engagement.post<{msg?: Record<string, unknown>}>(APP_URLS.POST_CLEVERTAP_USER_PROPERTIES, form),

  /** The splash screen waits for it: a slow answer counts as none. */
  getLatestAppVersion: (query?: Query) =>
    publicApi.get<AppVersions>(APP_URLS.GET_LATEST_APP_VERSION_URL, query, {timeout: 5000}),

  eventStatus: async <Stats>() => events.get<Stats>(APP_URLS.EVENT_STATUS, await eventQuery('all')),
  eventDetails: async <Events>(filters = 'all', extra?: Query) =>
    events.get<Events>(APP_URLS.EVENT_DETAILS, {...(await eventQuery(filters)), ...extra}),

  googleSyncStatus: (query?: {sync_status?: 'disable'}) =>
    calendarSync.get<{data?: {sync_status?: boolean | 0 | 1}}>(APP_URLS.GOOGLE_CALENDAR_SYNC_STATUS, query),
  postUserGoogleData: (user: object) => calendarSync.post<unknown>(APP_URLS.GOOGLE_USER_AUTH, user),
  getGoogleTokens: async (fields: Record<string, string>): Promise<GoogleTokens> => {
    const headers = {'Content-Type': 'application/x-www-form-urlencoded'}
    return (await http.post(GOOGLE_TOKEN_URL, new URLSearchParams(fields).toString(), {headers})).data
  },

  /** Signs the user in at the AI chat site. Answers what its page is opened with, or nothing when that fails. */
  async brevantAI(): Promise<AiChatPage | undefined> {
    try {
      const auth_id = (await UserAuthService.getAIAuthID()) ?? (await fetchAiId())
      if (!auth_id) return
      const headers = {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        'device-type': DEVICE_TYPE,
      }
      const answer = await http.post<Partial<AiChatPage>>(AI_VERIFY_OTP, {auth_id}, {headers})
      if (answer.status === 200) return {url: BREVANT_AI_URL, ...answer.data}
    } catch {}
  },
}

/** The calendar's events depend on what the user studies and wants to. */
async function eventQuery(filters: string) {
  const user = await findUser()
  if (!user) throw new Error('Nobody is signed in')
  return {
    filters,
    user_id: user.id,
    streams: user.education_stream?.toString(),
    preferred_education_levels: user.education_level?.preferred_education_levels?.toString(),
  }
}

async function fetchAiId() {
  const user = await findUser()
  const answer = await AppApi.getUserDetails({user_id: user?.id})
  const id = answer.data.data?.ai_user_id
  // It opens the chat to whoever holds it, and somebody else may have signed in meanwhile.
  if (!id || (await findUser())?.id !== user?.id) return
  await UserAuthService.saveAIAuthID(id)
  return id
}

/* ---- Web stories ---- */

/** A request that a screen sends by itself, with further fields in the query. */
const webStories = async <Body extends object>(body: Body) => ({
  url: WEBSTORIES_URL + APP_URLS.WEB_STORIES_DASHBOARD,
  method: 'GET' as const,
  header: await API_HEADER_WEBSTORIES(),
  body,
})
export const webStoriesRequest = () => webStories({count: '8', entity_type: 'all'})
export const webStoriesTagsRequest = () => webStories({get_tags: true})
