/**
 * A real HTTP server for tests. It gets every request that is sent with axios, to any address, records it and sends the
 * test's answer. Call it once at the top of a test file:
 *
 *   const server = recordingServer()
 *
 *   test('…', async () => {
 *     server.answer = {status: 201, body: {data: 7}}        // default: 200 and {}
 *     await Exam.getExamListing({page: 2})
 *     expect(server.requests).toMatchObject([
 *       {method: 'GET', address: `${BASE_URL_LISTING}/api/1/exams/listing?page=2`, headers: {…}, body: undefined},
 *     ])
 *   })
 *
 * `server.answer = 'none'` closes the connection without an answer. A function can answer each request differently, and
 * may return a promise, so that a test controls when and in which order answers arrive:
 *
 *   server.answer = request => (request.address.includes('q=a') ? slow : {body: 'quick'})
 *
 *   const release = server.hold()                 // holds back every answer
 *   await release('q=a', {body: 'a'})              // waits for the request with "q=a", and answers it
 *
 * `await server.settled()` resolves once no further requests are sent. Await it before checking that something didn't
 * happen.
 *
 * JSON bodies are recorded parsed, all others as text. Requests and answers are reset before each test.
 */
import {createServer, type IncomingHttpHeaders, type IncomingMessage, type ServerResponse} from 'node:http'
import type {AddressInfo} from 'node:net'
import axios from 'axios'
import {addressOf, http} from '#/core/http'
import {endLoginScope} from '#/core/loginScope'

// The tests import axios's version for phones, which can't send requests under Node.js.
const adapter = jest.requireActual<typeof axios>('axios/dist/node/axios.cjs').getAdapter('http')

export interface RecordedRequest {
  method: string
  /** The full address with its query, exactly as it was sent. */
  address: string
  headers: IncomingHttpHeaders
  body: unknown
}
export type ServerAnswer = {status?: number; body?: unknown} | 'none'

/** The address of requests that only measure a round trip. */
const PROBE = 'https://probe.example'
const roundTrip = () => http.get(PROBE)

export function recordingServer() {
  const recording = {
    requests: [] as RecordedRequest[],
    answer: {} as ServerAnswer | ((request: RecordedRequest) => ServerAnswer | Promise<ServerAnswer>),

    /** Waits for two round trips without a new request, since an answer may lead to another request. */
    async settled() {
      for (let quietTrips = 0; quietTrips < 2; quietTrips++) {
        const before = recording.requests.length
        await roundTrip()
        if (recording.requests.length > before) quietTrips = -1
      }
    },

    hold() {
      const held: {address: string; answer: (answer: ServerAnswer) => void}[] = []
      recording.answer = ({address}) => new Promise(answer => held.push({address, answer}))
      return async (part: string, answer: ServerAnswer = {}) => {
        const find = () => held.findIndex(({address}) => address.includes(part))
        while (find() < 0) await roundTrip()
        held.splice(find(), 1)[0]?.answer(answer)
      }
    },
  }
  // On a busy machine, two requests may be further apart than Node's default keep-alive timeout.
  const server = createServer({keepAliveTimeout: 60_000}, async (incoming, outgoing) => {
    const request = await read(incoming)
    if (request.address === PROBE) return send(outgoing, {})
    recording.requests.push(request)
    const {answer} = recording
    send(outgoing, typeof answer === 'function' ? await answer(request) : answer)
  })

  const clients = [http, axios].map(({interceptors}) => interceptors.request)
  beforeAll(async () => {
    await new Promise<void>(ready => server.listen(0, '127.0.0.1', ready))
    const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
    for (const client of clients)
      client.use(config =>
        Object.assign(config, {url: `${origin}/${addressOf(config)}`, baseURL: undefined, adapter}),
      )
  })
  beforeEach(() => {
    // Each test has a login of its own, which nothing from an earlier one may block.
    endLoginScope()
    recording.requests = []
    recording.answer = {}
  })
  afterAll(() => {
    for (const client of clients) client.clear()
    server.closeAllConnections()
    return new Promise(closed => server.close(closed))
  })
  return recording
}

async function read(incoming: IncomingMessage): Promise<RecordedRequest> {
  const chunks: Buffer[] = []
  for await (const chunk of incoming) chunks.push(chunk)
  const text = Buffer.concat(chunks).toString()
  const {method = '', url = '', headers} = incoming
  const isJson = headers['content-type']?.includes('json')
  return {method, address: url.slice(1), headers, body: text && isJson ? JSON.parse(text) : text || undefined}
}

function send(outgoing: ServerResponse, answer: ServerAnswer) {
  if (answer === 'none') return outgoing.destroy()
  const {status = 200, body = {}} = answer
  outgoing.writeHead(status, {'content-type': 'application/json'})
  outgoing.end(status === 204 ? undefined : JSON.stringify(body))
}
