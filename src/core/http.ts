import axios, {type AxiosError, type AxiosResponse, type InternalAxiosRequestConfig} from 'axios'
import {onConnectionReport, SETTLE_MS} from '#/platform/connection'
import {isAndroid} from './flags'
import * as services from './serviceUrls'
import {wait} from './timing'

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    /** Whether the request had a bearer token; the token itself is removed from a failed request. */
    carriedToken?: boolean
  }
}

export type HttpAnswer<Body = unknown> = Pick<AxiosResponse<Body>, 'status' | 'data'>

/** The only HTTP client. The timeout is for weak connections, where a loader would otherwise spin for ever. */
export const http = axios.create({
  withCredentials: false,
  timeout: 30_000,
  // The login is sent in a header. Otherwise axios would read the browser's cookies before each request, which is slow.
  xsrfCookieName: '',
})
/** Ten minutes, for a large picture on a weak connection. */
export const UPLOAD_TIMEOUT = 600_000

const SECRET_HEADERS = ['Authorization', 'x-api-key', 'x-auth-key', 'cookie', 'sid']

/** Resolves when Android has forgotten that it didn't find a host. */
let forgotten: Promise<void> | undefined
/** On a new connection, requests wait for that. Otherwise they would fail, too. */
let hold: typeof forgotten
onConnectionReport(isConnected => {
  hold = isConnected ? forgotten : undefined
})

http.interceptors.request.use(async config => {
  await hold
  config.carriedToken = !!config.headers.get('Authorization')
  return config
})

// Errors end up in the store and in crash reports, so they must not contain a login.
http.interceptors.response.use(undefined, (error: AxiosError) => {
  if (isAndroid && !error.response) forgotten = wait(SETTLE_MS)
  if (error.config) {
    for (const name of SECRET_HEADERS) error.config.headers.delete(name)
    delete error.config.data
  }
  delete error.request
  if (error.response) delete error.response.request
  return Promise.reject(error)
})

/** Returns the full address of a request, with or without a base URL. */
export function addressOf(config: Pick<InternalAxiosRequestConfig, 'baseURL' | 'url'>) {
  const {baseURL, url = ''} = config
  return !baseURL || /^https?:/.test(url) ? url : `${baseURL}/${url.replace(/^\//, '')}`
}

const ownServices = [
  services.BREVANT_BASE_URL,
  services.BASE_URL_AUTH,
  services.BASE_URL_COLLEGE_SERVICE,
  services.BASE_URL_LISTING,
  services.BASE_URL_EBOOKS,
  services.IDP_BASE_URL,
  services.CAREER_QNA_BASE_URL,
  services.BASE_URL_SEARCH,
  services.BASE_URL_BACKEND_SERVICE,
  services.BASE_URL_USER_DASHBOARD,
  services.BASE_URL_LEARN,
  services.NEWS_BASE_URL,
  services.WEBSTORIES_URL,
]

/** Whether a URL is on one of our own backends. Third-party services, such as Google, share this client. */
export function isOwnService(address: string) {
  return ownServices.some(base => address.startsWith(`${base}/`))
}
