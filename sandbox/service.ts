/**
 * What every service of the sandbox is made of. One file in services/ is one service, and services/all.ts lists them.
 * What several of them share has a file beside that folder, or in data/. A service reads so:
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
 * src/platform/settings.ts has the services' prefixes. The path goes without prefix and domain extension. Text in an answer
 * that begins with "/media/" or another service's prefix ("/www.quillora.com/about-us") leaves as a full address.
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

/** For pages and files that a browser opens by itself, without the app's key: `app.get('/about-us', publicRoute, …)`. */
export const publicRoute = {config: {isPublic: true}}

/** The form of every answer of the backend. */
export const answer = <Data>(data: Data, message = 'Success') => ({result: true, message, data})

/** `throw new HttpError(400, 'Enter a valid number', {available_in: 30})` answers so, in the backend's form. */
export class HttpError extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message)
  }
}

/** One page of a list, counted from 1, as the query says it. */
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
