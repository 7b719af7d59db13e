/**
 * A real HTTP server for tests: it takes every request that goes through axios, whatever its address, records it and
 * answers what the test says. Call it once at the top of a test file:
 *
 *   const server = recordingServer()
 *
 *   test('…', async () => {
 *     server.answer = {status: 201, body: {data: 7}}        // unless told otherwise: 200 and {}
 *     await Exam.getExamListing({page: 2})
 *     expect(server.requests).toMatchObject([
 *       {method: 'GET', address: `${BASE_URL_LISTING}/api/1/exams/listing?page=2`, headers: {…}, body: undefined},
 *     ])
 *   })
 *
 * `server.answer = 'none'` breaks the connection instead. A function answers each request by itself, and may answer
 * a promise, so that a test decides when and in which order answers arrive:
 *
 *   server.answer = request => (request.address.includes('q=a') ? slow : {body: 'quick'})
 *
 *   const release = server.hold()                 // every answer waits …
 *   await release('q=a', {body: 'a'})              // … for its turn; ends once that request has come and is answered
 *
 * `await server.settled()` ends when all that was set off is over. Only then can a test say that nothing happened.
 *
 * A JSON body is recorded as what it says, any other as its text. Each test starts without requests and answers.
 */
import {createServer, type IncomingHttpHeaders, type IncomingMessage, type ServerResponse} from 'node:http'
import type {AddressInfo} from 'node:net'
import axios from 'axios'
import {addressOf, http} from '#/core/http'

// The phones' own ways of sending don't exist in a test.
const adapter = jest.requireActual<typeof axios>('axios/dist/node/axios.cjs').getAdapter('http')

export interface RecordedRequest {
  method: string
  /** The whole address, query included, exactly as it was sent. */
  address: string
  headers: IncomingHttpHeaders
  body: unknown
}
export type ServerAnswer = {status?: number; body?: unknown} | 'none'

/** A request that is only there to come back. */
const PROBE = 'https://probe.example'
const roundTrip = () => http.get(PROBE)

export function recordingServer() {
  const recording = {
    requests: [] as RecordedRequest[],
    answer: {} as ServerAnswer | ((request: RecordedRequest) => ServerAnswer | Promise<ServerAnswer>),

    /** A round trip takes longer than any next step of the app. Two, since an answer may lead to another request. */
    async settled() {
      for (let quiet = 0; quiet < 2; quiet++) {
        const before = recording.requests.length
        await roundTrip()
        if (recording.requests.length > before) quiet = -1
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
  // A busy machine may pause between two requests for longer than Node usually keeps a connection.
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
