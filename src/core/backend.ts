/**
 * Sends requests to one of the product's backends. The members of a service are short functions on it:
 *
 *   const ebooks = backend(BASE_URL_EBOOKS)
 *
 *   export const ELibraryService = {
 *     getEBookListingRepo: (query: ListingRequest) =>
 *       ebooks.get<{data: BookPage}>(APP_URLS.EBOOK_LISTING, query, {paramsSerializer}),
 *     postEbookReviewRepo: ({body}: {body: NewBookReview}) =>
 *       ebooks.post<{data?: object}>(APP_URLS.EBOOK_REVIEW, body),
 *   }
 *
 * The headers are built for each request, so that they have the current login. After a log-out, a pending request never
 * settles for its caller, unless it has `outlivesLogin`.
 */
import type {AxiosRequestConfig} from 'axios'
import {API_HEADER, type HeaderSet} from './headers'
import {type HttpAnswer, http} from './http'
import {untilLogOut} from './loginScope'

interface Extras
  extends Pick<AxiosRequestConfig, 'params' | 'paramsSerializer' | 'timeout' | 'onUploadProgress'> {
  headers?: () => Promise<HeaderSet>
  /** The body of a DELETE. */
  data?: object
  /** For data that belong to the device rather than to the student. */
  outlivesLogin?: boolean
}

export function backend(baseURL: string, defaultHeaders: () => Promise<HeaderSet> = API_HEADER) {
  const send = async <Body>(
    request: AxiosRequestConfig,
    {headers = defaultHeaders, outlivesLogin, ...extras}: Extras = {},
  ): Promise<HttpAnswer<Body>> => {
    const answer = headers().then(headers => http.request({baseURL, ...request, ...extras, headers}))
    return outlivesLogin ? answer : untilLogOut(answer)
  }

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

/** Answers an empty record instead of rejecting. `failed` tells that record from an empty answer. */
export const emptyOnError = <Answer>(request: Promise<Answer>): Promise<Partial<Answer>> =>
  request.catch(() => NO_ANSWER)
/** Returns the body of an answer, or that empty record. */
export const bodyOf = <Body>(request: Promise<HttpAnswer<Body>>) =>
  emptyOnError(request.then(answer => answer.data))
export const failed = (answer: unknown) => answer === NO_ANSWER
