/**
 * The sandbox's own controls, for browser tests and curious developers: what it was asked, and how it misbehaves.
 *
 *   GET    /sandbox/requests?path=/listing      the requests whose address contains that, oldest first
 *   DELETE /sandbox/requests                    forgets them
 *   POST   /sandbox/faults {path, method?, status?, body?, delay?, hang?, times?}
 *   DELETE /sandbox/faults                      behaves again; requests that hang are cut off
 *   POST   /sandbox/settings {otp?, appVersion?: {latest_version?, force_update?, …}}
 *   POST   /sandbox/sign-in {name?, email?, …}  makes an account and signs it in
 *   POST   /sandbox/expire-logins               every token is refused from now on
 *   POST   /sandbox/reset                       as on the first day
 */
import type {FastifyInstance, FastifyReply, FastifyRequest} from 'fastify'
import {type Account, createAccount, expireLogins, logIn} from './accounts'
import {signInCases} from './signInCases'
import {resetState} from './state'
import {userRecord} from './userRecord'

interface LoggedRequest {
  method: string
  /** Path and query, as they were sent. */
  address: string
  headers: Record<string, string | string[] | undefined>
  body: unknown
  status: number
}
interface Fault {
  /** Part of the address. */
  path: string
  method?: string
  status?: number
  body?: unknown
  /** Milliseconds before the answer, whatever it is. */
  delay?: number
  /** No answer at all. */
  hang?: boolean
  /** How many requests it meets; unless given, all. */
  times?: number
}

const START = {
  otp: process.env.SANDBOX_OTP || '1234',
  appVersion: {latest_version: '1.0.0', version_message: '', force_update: false},
}
export const settings = structuredClone(START)
interface Changes {
  otp?: string
  appVersion?: Partial<typeof START.appVersion>
}

let requests: LoggedRequest[] = []
/** When they were last forgotten, and with them what was still on its way. */
let forgotten = 0
let faults: Fault[] = []
let hanging: FastifyReply[] = []

export const controls = {
  requests: (path = '') => requests.filter(({address}) => address.includes(path)),
  forgetRequests() {
    requests = []
    forgotten = performance.now()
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
    return controls.change(START)
  },
}

const isControl = (request: FastifyRequest) => request.originalUrl.startsWith('/sandbox/')

const isFile = (value: unknown) => value instanceof File
const readable = (body: unknown) =>
  body instanceof FormData
    ? Object.fromEntries([...body].map(([field, value]) => [field, isFile(value) ? value.name : value]))
    : body

export function addControls(app: FastifyInstance) {
  // Before the answer leaves: who acts on it finds the request here.
  app.addHook('onSend', async (request, reply) => {
    if (isControl(request) || performance.now() - reply.elapsedTime < forgotten) return
    const {method, originalUrl, headers, body} = request
    requests.push({method, address: originalUrl, headers, body: readable(body), status: reply.statusCode})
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
    // Without a text, null would leave as no body at all.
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
