/**
 * How requests go out to one of the product's services. The members of a service are short functions on its backend:
 *
 *   const listing = backend(BASE_URL_LISTING)
 *   const reviews = backend(BASE_URL_COLLEGE_SERVICE, API_HEADER_ASYNC)
 *
 *   export const Exam = {
 *     getExamListing: (query: ExamQuery) => listing.get<ExamListing>(APP_URLS.EXAM_LISTING, query, {paramsSerializer}),
 *     postShortlistExam: (entity: Entity) => dashboard.post<Shortlisted>(APP_URLS.SHORTLIST_EXAM, entity),
 *   }
 *
 * Each request gets headers of its own, so that a sign-in or a log-out shows in the very next one. An answer that comes
 * after a log-out never reaches its caller.
 */
import type {AxiosRequestConfig} from 'axios'
import {API_HEADER, type HeaderSet} from './headers'
import {type HttpAnswer, http} from './http'
import {untilLogOut} from './loginScope'

interface Extras
  extends Pick<AxiosRequestConfig, 'params' | 'paramsSerializer' | 'timeout' | 'onUploadProgress'> {
  headers?: () => Promise<HeaderSet>
  /** What a DELETE sends as its body. */
  data?: object
}

export function backend(baseURL: string, usualHeaders: () => Promise<HeaderSet> = API_HEADER) {
  const send = async <Body>(
    request: AxiosRequestConfig,
    {headers = usualHeaders, ...extras}: Extras = {},
  ): Promise<HttpAnswer<Body>> =>
    untilLogOut(headers().then(headers => http.request({baseURL, ...request, ...extras, headers})))

  return {
    get: <Body>(url: string, params?: object, extras?: Extras) =>
      send<Body>({method: 'GET', url, params}, extras),
    post: <Body>(url: string, data?: unknown, extras?: Extras) =>
      send<Body>({method: 'POST', url, data}, extras),
    put: <Body>(url: string, data?: unknown, extras?: Extras) =>
      send<Body>({method: 'PUT', url, data}, extras),
    delete: <Body>(url: string, extras?: Extras) => send<Body>({method: 'DELETE', url}, extras),
  }
}

const NO_ANSWER = Object.freeze({})

/** For members that never reject: they answer an empty record instead, and `failed` tells it from an empty answer. */
export const emptyOnError = <Answer>(request: Promise<Answer>): Promise<Partial<Answer>> =>
  request.catch(() => NO_ANSWER)
/** What was answered, of a request whose failure is told so. */
export const bodyOf = <Body>(request: Promise<HttpAnswer<Body>>) =>
  emptyOnError(request.then(answer => answer.data))
export const failed = (answer: unknown) => answer === NO_ANSWER
