import axios, {type AxiosError, type AxiosResponse, type InternalAxiosRequestConfig} from 'axios'
import * as services from './serviceUrls'

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    /** Whether the request went out with a bearer token; the token itself is gone from a failed request. */
    carriedToken?: boolean
  }
}

/** An answer of the backend: its status and its body. */
export type HttpAnswer<Body = unknown> = Pick<AxiosResponse<Body>, 'status' | 'data'>

/**
 * The app's one HTTP client. On a weak connection a request may never be answered at all; after 30 seconds it
 * fails, so that no loader turns for ever.
 */
export const http = axios.create({
  withCredentials: false,
  timeout: 30_000,
  // Logins go in headers. A browser would else look for a cookie first, which holds every request back.
  xsrfCookieName: '',
})
/** A big picture on a weak connection takes longer, but not for ever: ten minutes. */
export const UPLOAD_TIMEOUT = 600_000

const SECRET_HEADERS = ['Authorization', 'x-api-key', 'x-auth-key', 'cookie', 'sid']

http.interceptors.request.use(config => {
  config.carriedToken = !!config.headers.get('Authorization')
  return config
})

// Errors travel into the store and into reports. Whoever prints one must not find a login in it.
http.interceptors.response.use(undefined, (error: AxiosError) => {
  if (error.config) {
    for (const name of SECRET_HEADERS) error.config.headers.delete(name)
    delete error.config.data
  }
  delete error.request
  if (error.response) delete error.response.request
  return Promise.reject(error)
})

/** The full address of a request, whether or not it was built with a base address. */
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

/** Outside services (Google, the AI site, IP look-ups) share the client, but know nothing of our logins. */
export function isOwnService(address: string) {
  return ownServices.some(base => address.startsWith(`${base}/`))
}
