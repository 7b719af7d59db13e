import {backend} from '#/core/backend'
import {fetchUserOf, findUser, type LoginTokens} from '#/core/currentUser'
import {APP_URLS} from '#/core/endpoints'
import {DEVICE_TYPE} from '#/core/flags'
import {API_HEADER_ASYNC, API_HEADER_WEBSTORIES, USER_AUTH_ASYNC_HEADER} from '#/core/headers'
import {type HttpAnswer, http} from '#/core/http'
import {type SessionRecord, UserAuthService} from '#/core/loginStore'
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
} from '#/core/serviceUrls'

/* ---- Signing in ---- */

/** Requests that an OTP is sent. */
interface OtpRequest {
  otp_action: 'send'
  otp_on: 'mobile' | 'email'
  mobile_number?: string
  isd_code?: string
  email?: string
}
/** Signs a user in with an OTP, or with an e-mail address once the number is verified. */
export interface LoginForm {
  cta_clicked: 'login'
  mobile_number?: number | string
  email?: string
  current_location?: string
  otp?: number
  otp_on?: 'mobile' | 'email'
  mobile_otp_verify?: true
  email_confirm?: true
}

/** The answer to a login, an OTP, a sign-up or a profile update. It decides on the next screen. */
export interface LoginAnswer {
  /** The server has handled the request. */
  result?: boolean
  data?: {
    /** The OTP, or the e-mail step, was accepted. */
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
  /** `available_in`: the seconds until a new OTP can be requested. */
  data?: {available_in?: number | string; message?: string; contact_support_url?: string}
}
export interface BlockCheck {
  data?: {authorization?: boolean}
}
export interface BlockRefusal {
  data?: {message?: string; contact_support_url?: string}
}

/* ---- Signing up ---- */

/** The student's answers in a form. */
export interface ProfileAnswers {
  name?: string
  email?: string
  mobile?: string
  passing_year?: string
  aspiring_stream?: number
  degree_interested?: number
  domain_id?: number
  is_group?: boolean
  education_interest?: true
  degree_pursue?: number
  interested_in?: (number | undefined)[]
  work_experience?: string
  target_year?: number
  country?: number | number[]
  education_level?: number
  passport?: 0 | 1
  /** The city's `location_id`. */
  location?: number
  checkbox_id?: number
  checkbox_status?: boolean
}
/** The answers of a form together with the data from earlier steps. */
export interface ProfileForm extends Omit<ProfileAnswers, 'location' | 'education_level'> {
  /** The profile's own value if the student hasn't chosen another city. */
  location?: object | number | string | null
  user_id?: number | string
  user_uuid?: string
  user_type?: 'new_user'
  user_name?: string
  mobile_number?: string
  country_code?: string
  state_id?: number
  current_location?: string
  user_domain_id?: number
  current_url?: string
  education_level?: number | string
  education_stream?: string
  cta_clicked?: 'login' | 'discover'
  /** The page on which the profile is completed. */
  page?: string
  certification?: false
  submit?: true
}

/** Requests the options of a form field. */
export interface OptionsQuery {
  field: string
  current_url?: string
  education_level?: number | string
  user_id?: number | string
  user_uuid?: string
  domain_id?: number
  user_domain_id?: number
  /** For cities: the search text, followed by the paging. */
  q?: string
  current_location?: string
  page_size?: number
  page_number?: number
}
/** The answers that decide whether the server adds a question to the form. */
export interface TertiaryQuery {
  state_id?: number
  level_id?: number | string
  education_stream?: string
  aspiring_stream?: number
  target_year?: number
}

/** An option of a form field. */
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
/** The options of a form field. */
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
export interface TertiaryQuestionRecord {
  data?: {id: number; text: string}
}

/* ---- The user ---- */

export interface UserDetails {
  data?: {name?: string; location?: string; ai_user_id?: string; data?: {ai_user_id?: string}}
}

/** Requests events of the calendar. Ids are comma-separated; with an empty text there are no events. */
interface EventQuery {
  filters: string
  user_id: number
  streams?: string
  preferred_education_levels?: string
  month?: number
  page_number?: number
  exams?: string
  colleges?: string
}
/** The access to the student's Google Calendar, which the backend stores. */
export interface UserGoogleData {
  with_email?: string
  google_auth_codes?: string
  google_access_token?: string
  google_refresh_token?: string
  scope?: string
  access_token_expires_in?: number
}
interface GoogleTokens {
  access_token?: string
  refresh_token?: string
  scope?: string
  expires_in?: number
}

/** The address of the AI chat's page, and the user whom it greets. */
export interface AiChatPage {
  url: string
  id?: number | string
  name?: string
  mobile?: string
  profile_picture?: string
  token?: string
}

/* ---- The app ---- */

/** The newest version in the app store, for the update prompt. */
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
type NoQuery = Record<string, never>

const accounts = backend(BASE_URL_AUTH, USER_AUTH_ASYNC_HEADER)
const engagement = backend(BASE_URL_AUTH, API_HEADER_ASYNC)
const mainSite = backend(BREVANT_BASE_URL, USER_AUTH_ASYNC_HEADER)
const events = backend(BASE_URL_USER_DASHBOARD, USER_AUTH_ASYNC_HEADER)
const calendarSync = backend(BASE_URL_USER_DASHBOARD, API_HEADER_ASYNC)
const publicApi = backend(BASE_URL_BACKEND_SERVICE)

export const AppApi = {
  /** Never rejects: resolves to the answer whatever its status, or to nothing if there is none. */
  validateOtp: (form: OtpRequest): Promise<HttpAnswer<OtpRefusal> | undefined> =>
    accounts.post<OtpRefusal>(APP_URLS.USER_OTP, form).catch(error => error.response),
  verifyOtp: (form: LoginForm) => accounts.post<LoginAnswer>(APP_URLS.USER_OTP_VERIFY, form),
  userLogin: (form: LoginForm) => accounts.post<LoginAnswer>(APP_URLS.USER_LOGIN, form),
  blockUser: (query: {mobile_number: string} | {email: string; check_otp: 1}) =>
    accounts.get<BlockCheck>(APP_URLS.CHECK_BLOCK_USER, query),
  validateEmail: (query: {email: string}) => accounts.get<unknown>(APP_URLS.VALIDATE_EMAIL, query),

  getSignupFieldsDropdownRepo: <Values = FieldOption[] | FieldOptionGroup[]>(query: OptionsQuery) =>
    accounts.get<SignUpOptions<Values>>(APP_URLS.GET_REGISTRATION_SIGNUP_DROPDOWN_FIELDS, query),
  getTertiaryCheckboxRepo: (query: TertiaryQuery) =>
    accounts.get<TertiaryQuestionRecord>(APP_URLS.GET_TERTIARY_CHECKBOX, query),
  getUserDomain: (query: {is_app: 1; user_id?: number | string}) =>
    accounts.get<UserDomains>(APP_URLS.GET_USER_DOMAINS, query),
  postSignupRepo: (form: ProfileForm) => accounts.post<LoginAnswer>(APP_URLS.POST_REGISTRATION_SIGNUP, form),
  postUpdateProfileRepo: (form: ProfileForm) =>
    accounts.post<LoginAnswer>(APP_URLS.POST_UPDATE_PROFILE, form),

  geolocation: (query: {ip?: string}) => accounts.get<IpLocation>(APP_URLS.GEO_LOCATION, query),
  getipinfoLocationRepo: (query: {ip?: string}) => mainSite.get<unknown>(APP_URLS.GET_BREVANT_IP_INFO, query),
  /** A third-party service, which gets none of our headers. The timeout is short, since the sign-in awaits it. */
  getGeoLocationExt: (): Answer<{IPv4?: string}> => http.get(IP_LOCATION_URL, {timeout: 1000}),

  getUserDetails: (query: {user_id?: number | string}) =>
    accounts.get<UserDetails>(APP_URLS.GET_USER_DETAILS, query),
  getUserAuthRepo: (query: NoQuery, tokens: LoginTokens) => fetchUserOf(tokens, query),
  deleteAccountRequest: (request: {email?: string; reason: string}) =>
    accounts.post<{result?: boolean}>(APP_URLS.DELETE_ACCOUNT_REQUEST_URL, request),
  postClevertapUserPropertiesRepo: (form: ProfileForm) =>
    engagement.post<{msg?: Record<string, unknown>}>(APP_URLS.POST_CLEVERTAP_USER_PROPERTIES, form),

  getLatestAppVersion: (query?: NoQuery) =>
    publicApi.get<AppVersions>(APP_URLS.GET_LATEST_APP_VERSION_URL, query, {
      timeout: 5000,
      outlivesLogin: true,
    }),

  eventStatus: async <Stats>() => events.get<Stats>(APP_URLS.EVENT_STATUS, await eventQuery('all')),
  eventDetails: async <Events>(filters = 'all', extra?: Partial<EventQuery>) =>
    events.get<Events>(APP_URLS.EVENT_DETAILS, {...(await eventQuery(filters)), ...extra}),

  googleSyncStatus: (query?: {sync_status?: 'disable'}) =>
    calendarSync.get<{data?: {sync_status?: boolean | 0 | 1}}>(APP_URLS.GOOGLE_CALENDAR_SYNC_STATUS, query),
  postUserGoogleData: (user: UserGoogleData) => calendarSync.post<unknown>(APP_URLS.GOOGLE_USER_AUTH, user),
  getGoogleTokens: async (fields: Record<string, string>): Promise<GoogleTokens> => {
    const headers = {'Content-Type': 'application/x-www-form-urlencoded'}
    return (await http.post(GOOGLE_TOKEN_URL, new URLSearchParams(fields).toString(), {headers})).data
  },

  /** Signs the user in to the AI chat. Returns the data for opening its page, or nothing if that fails. */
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

/** The calendar's events depend on the user's studies and preferences. */
async function eventQuery(filters: string): Promise<EventQuery> {
  const user = await findUser()
  if (!user) throw new Error('No user is signed in')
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
  const details = answer.data.data
  // Some answers have it one level deeper.
  const id = details?.ai_user_id ?? details?.data?.ai_user_id
  // The id gives access to the chat, so it isn't stored if another user has signed in meanwhile.
  if (!id || (await findUser())?.id !== user?.id) return
  await UserAuthService.saveAIAuthID(id)
  return id
}

/* ---- Web stories ---- */

/** Describes a request, so that a screen can send it with further parameters. */
const webStories = async <Body extends object>(body: Body) => ({
  url: WEBSTORIES_URL + APP_URLS.WEB_STORIES_DASHBOARD,
  method: 'GET' as const,
  header: await API_HEADER_WEBSTORIES(),
  body,
})
export const webStoriesRequest = () => webStories({count: '8', entity_type: 'all'})
export const webStoriesTagsRequest = () => webStories({get_tags: true})
