import {BaseConfig} from '#/platform/BaseConfig'
import {getUserAgent, maySendCookieHeader} from '#/platform/device'
import {DEVICE_TYPE} from './flags'
import {type SessionRecord, UserAuthService} from './loginStore'

/** A header that is null isn't sent. */
export type HeaderSet = Record<string, string | null>

const JSON_TYPE = 'application/json'
const FORM_TYPE = 'multipart/form-data'

const bearer = ({qlr_jwt_access: token}: SessionRecord = {}) => (token ? `Bearer ${token}` : null)
const cookie = ({cloudfront_cookie: name, cloudfront_cookie_value: value = ''}: SessionRecord = {}) =>
  name && maySendCookieHeader ? `${name}=${value}` : null

interface Kind {
  contentType: string
  authKey?: true
  cookie?: true
}

/** Builds the headers of one kind of request from the login that is stored at the time of the call. */
const headersOf = (kind: Kind) => async (): Promise<HeaderSet> => {
  const {cookies} = await UserAuthService.getUserCookies()
  return {
    Accept: JSON_TYPE,
    'Content-Type': kind.contentType,
    'x-api-key': BaseConfig.WEB_API_KEY,
    ...(kind.authKey && {'x-auth-key': BaseConfig.X_AUTH_KEY}),
    'device-type': DEVICE_TYPE,
    Authorization: bearer(cookies),
    ...(kind.cookie && {cookie: cookie(cookies)}),
  }
}

export const API_HEADER = headersOf({contentType: JSON_TYPE, authKey: true})
export const API_HEADER_WEBSTORIES = API_HEADER
export const API_HEADER_ASYNC = headersOf({contentType: JSON_TYPE, cookie: true})
export const API_HEADER_MULTIPART = headersOf({contentType: FORM_TYPE})
export const API_HEADER_MULTIPART_ASYNC = headersOf({contentType: FORM_TYPE, cookie: true})

/** Without a login there is no "Authorization" key, not even a null, so that callers can merge in their own. */
export async function USER_AUTH_ASYNC_HEADER(): Promise<HeaderSet> {
  const userAgent = await getUserAgent()
  const {Authorization, ...headers} = await API_HEADER()
  return {...headers, 'user-agent-key': userAgent, ...(Authorization && {Authorization})}
}
