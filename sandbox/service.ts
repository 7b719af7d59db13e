/**
 * How to write a service of the sandbox. Each has a file in services/, and services/all.ts lists them. Code that
 * several of them use is beside that folder, or in data/. An example:
 *
 *   export const exams = service('listing', app => {
 *     app.get<{Querystring: {page?: string}}>('/api/1/exams/listing', ({query}) =>
 *       answer({exams: paginate(allExams, query.page).rows}),
 *     )
 *     app.post<{Body: {exam_id: number}}>('/api/1/exams/shortlist', request => {
 *       const user = signedInUser(request)
 *       …
 *     })
 *   })
 *
 * The services' prefixes are in src/platform/settings.ts. Routes are written without the prefix and its domain
 * extension. A string in an answer that starts with "/media/" or another service's prefix
 * ("/www.quillora.com/about-us") is sent as a complete URL.
 */
import type {FastifyInstance} from 'fastify'

declare module 'fastify' {
  interface FastifyContextConfig {
    isPublic?: boolean
  }
}

export interface Service {
  prefixes: string[]
  routes: (app: FastifyInstance) => void
}
export const service = (prefix: string | string[], routes: Service['routes']): Service => ({
  prefixes: [prefix].flat(),
  routes,
})

export type Query = Record<string, string>

/** Needs no API key, for pages and files that a browser opens by itself: `app.get('/about-us', publicRoute, …)`. */
export const publicRoute = {config: {isPublic: true}}

/** Wraps data in the backend's answer format. */
export const answer = <Data>(data: Data, message = 'Success') => ({result: true, message, data})

/** Throw it to answer with an error status: `throw new HttpError(400, 'Enter a valid number', {available_in: 30})`. */
export class HttpError extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message)
  }
}

/** Returns one page of a list. Pages are counted from 1. */
export function paginate<Row>(rows: Row[], page: string | number = 1, size: string | number = 10) {
  const number = Math.max(1, Math.trunc(Number(page)) || 1)
  const length = Math.min(100, Math.max(1, Math.trunc(Number(size)) || 10))
  const pages = Math.ceil(rows.length / length)
  return {
    rows: rows.slice((number - 1) * length, number * length),
    page: number,
    pages,
    total: rows.length,
    hasNext: number < pages,
  }
}
