/**
 * Lets tests and developers read the sandbox's request log, and make it answer late or with errors.
 *
 *   GET    /sandbox/requests?path=/listing      the requests whose URL contains that, oldest first
 *   DELETE /sandbox/requests                    clears the log
 *   POST   /sandbox/faults {path, method?, status?, body?, delay?, hang?, times?}
 *   DELETE /sandbox/faults                      removes all faults, and closes the connections of hanging requests
 *   POST   /sandbox/settings {otp?, appVersion?: {latest_version?, force_update?, …}}
 *   POST   /sandbox/sign-in {name?, email?, …}  creates an account and signs it in
 *   POST   /sandbox/expire-logins               invalidates every token
 *   POST   /sandbox/reset                       restores the initial state
 */
import type {FastifyInstance, FastifyReply, FastifyRequest} from 'fastify'
import {type Account, createAccount, expireLogins, logIn} from './accounts'
import {signInCases} from './signInCases'
import {resetState} from './state'
import {userRecord} from './userRecord'

interface LoggedRequest {
  method: string
  /** The path and query, as they were sent. */
  address: string
  headers: Record<string, string | string[] | undefined>
  body: unknown
  status: number
}
interface Fault {
  /** A part of the URL. */
  path: string
  method?: string
  status?: number
  body?: unknown
  /** The delay before the answer, in milliseconds. */
  delay?: number
  /** Never answers. */
  hang?: boolean
  /** The number of requests that it applies to. The default is all. */
  times?: number
}

const DEFAULTS = {
  otp: process.env.SANDBOX_OTP || '1234',
  appVersion: {latest_version: '1.0.0', version_message: '', force_update: false},
}
export const settings = structuredClone(DEFAULTS)
interface Changes {
  otp?: string
  appVersion?: Partial<typeof DEFAULTS.appVersion>
}

let requests: LoggedRequest[] = []
/** When the log was last cleared. Requests that were pending then aren't logged. */
let clearedAt = 0
let faults: Fault[] = []
let hanging: FastifyReply[] = []

export const controls = {
  requests: (path = '') => requests.filter(({address}) => address.includes(path)),
  forgetRequests() {
    requests = []
    clearedAt = performance.now()
    return requests
  },
  addFault(fault: Fault) {
    faults.unshift({...fault})
    return faults
  },
  clearFaults() {
    faults = []
    for (const reply of hanging) reply.raw.destroy()
    hanging = []
    return faults
  },
  change({otp, appVersion}: Changes) {
    if (otp) settings.otp = otp
    Object.assign(settings.appVersion, appVersion)
    return settings
  },
  signIn(fields?: Partial<Account>) {
    const user = createAccount({...signInCases[0]?.account, ...fields})
    return {user: userRecord(user), login: logIn(user)}
  },
  expireLogins,
  reset() {
    controls.clearFaults()
    controls.forgetRequests()
    resetState()
    return controls.change(DEFAULTS)
  },
}

const isControl = (request: FastifyRequest) => request.originalUrl.startsWith('/sandbox/')

const isFile = (value: unknown) => value instanceof File
const loggable = (body: unknown) =>
  body instanceof FormData
    ? Object.fromEntries([...body].map(([field, value]) => [field, isFile(value) ? value.name : value]))
    : body

export function addControls(app: FastifyInstance) {
  // Logs before the answer is sent, so that a test which waits for the answer finds the request.
  app.addHook('onSend', async (request, reply) => {
    if (isControl(request) || performance.now() - reply.elapsedTime < clearedAt) return
    const {method, originalUrl, headers, body} = request
    requests.push({method, address: originalUrl, headers, body: loggable(body), status: reply.statusCode})
    if (requests.length > 2000) requests = requests.slice(-1000)
  })

  app.addHook('preHandler', async (request, reply) => {
    if (isControl(request)) return
    const fault = faults.find(
      ({path, method = request.method, times}) =>
        request.originalUrl.includes(path) && method === request.method && times !== 0,
    )
    if (!fault) return
    if (fault.times) fault.times--
    if (fault.delay) await new Promise(done => setTimeout(done, fault.delay))
    if (fault.hang) {
      hanging.push(reply.hijack())
      return
    }
    const {status, body} = fault
    if (!status && body === undefined) return
    reply.code(status ?? 200)
    // As a string, since fastify sends null as an empty body.
    if (body === null) return reply.type('application/json').send('null')
    return reply.send(body ?? {result: false, message: 'Out of order'})
  })

  app.get<{Querystring: {path?: string}}>('/sandbox/requests', async ({query}) =>
    controls.requests(query.path),
  )
  app.delete('/sandbox/requests', async () => controls.forgetRequests())
  app.post<{Body: Fault}>('/sandbox/faults', async ({body}) => controls.addFault(body))
  app.delete('/sandbox/faults', async () => controls.clearFaults())
  app.post<{Body: Changes}>('/sandbox/settings', async ({body}) => controls.change(body))
  app.post<{Body?: Partial<Account>}>('/sandbox/sign-in', async ({body}) => controls.signIn(body))
  app.post('/sandbox/expire-logins', async () => controls.expireLogins())
  app.post('/sandbox/reset', async () => controls.reset())
}
