/*
 * Runs the complete backend in process and checks what a client gets back: routing, the API key,
 * error pages, the state file, faults, file serving and deep links. Each test builds a server into
 * a shared variable, and one hook resets the controls and closes it. Requests are injected without
 * a network, except where a connection has to stay open. The accounts and the temporary folder
 * belong to the module, so they outlast a single server.
 */
import fs from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import type {FastifyInstance} from 'fastify'
import {readSettings} from '../src/platform/settings'
import {accounts} from './accounts'
import {controls} from './controls'
import {picture} from './media'
import {createSandbox, ownPaths} from './server'

const key = {'x-api-key': readSettings({}).WEB_API_KEY}
const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'sandbox-'))
afterAll(() => fs.rmSync(folder, {recursive: true}))

let server: FastifyInstance
// A new test has to assign the variable, because this closes whatever it holds. Closing also runs
// the server's onClose hook, which saves the state.
afterEach(async () => {
  controls.reset()
  await server.close()
})
/**
 * Headers passed in replace the key and aren't added to it, so an empty object sends a request
 * without a key.
 */
const get = (url: string, headers: Record<string, string> = key) => server.inject({url, headers})

test('a service answers under any domain extension, if the API key is right', async () => {
  server = createSandbox()
  // The extension is cut off before routing: /api.net/api/1/app-version/ becomes
  // /api/api/1/app-version/. The complete URL in the answer comes from the onSend hook, which puts
  // the origin of the injected request, localhost:80, before such paths.
  for (const base of ['/api.com', '/api.net', '/staging.in'])
    expect((await get(`${base}/api/1/app-version/`)).json()).toMatchObject({
      data: {android: {latest_version: '1.0.0', url: 'http://localhost:80/www.quillora.com/app'}},
    })
  const refused = await get('/api.com/api/1/app-version/', {})
  expect([refused.statusCode, refused.json()]).toEqual([403, expect.objectContaining({result: false})])
  expect((await get('/www.quillora.com/about-us', {})).statusCode).toBe(200)

  // In development, another server serves the app's code, and proxies these paths.
  const isOwn = (url: string) => new RegExp(ownPaths).test(url)
  expect(
    ['/google/token', '/ip/', '/api.co.in/x', '/media/x.png', '/sandbox/reset'].filter(isOwn),
  ).toHaveLength(5)
  expect(
    ['/', '/index.bundle?platform=web', '/src/features/news/a.bundle', '/assets/?a=/ip/'].find(isOwn),
  ).toBe(undefined)
})

test.each([
  ['/www.quillora.com/nowhere', 404, 'Page not found'],
  ['/www.quillora.com/colleges/nowhere', 404, 'There is no such college.'],
  // Only the app has the listings.
  [
    '/www.quillora.com/colleges',
    200,
    'href="/?link=http%3A%2F%2Flocalhost%3A80%2Fwww.quillora.com%2Fcolleges"',
  ],
])('a browser gets a page for %s, with status %s', async (address, status, words) => {
  server = createSandbox()
  const {statusCode, headers, body} = await get(address, {accept: 'text/html'})
  expect([statusCode, headers['content-type']]).toEqual([status, 'text/html'])
  expect(body).toContain(words)
  expect((await get(address)).json()).toMatchObject({result: false})
})

test('a college with a very long name has a picture', async () => {
  server = createSandbox()
  // This makes 265 characters, above the 100 that fastify accepts in a route parameter by default,
  // so the test depends on maxParamLength.
  const name = 'Trust’s University and Centre for Advanced Research, '.repeat(5)
  const {statusCode, headers} = await get(picture('college', name), {})
  expect([statusCode, headers['content-type']]).toEqual([200, 'image/png'])
})

test('the state survives a restart, and a damaged file is kept aside', async () => {
  const stateFile = path.join(folder, 'state.json')
  server = createSandbox({stateFile})
  const {user, login} = controls.signIn({name: 'Ravi'})
  const authorization = `Bearer ${login.cookies.qlr_jwt_access}`
  const askWho = () => get('/auth.com/api/1/cus/auth/user/', {...key, authorization})
  await server.close()

  // The accounts are still in memory after the close. Without this line, the name could come from
  // there and not from the file.
  delete accounts[user.id]
  server = createSandbox({stateFile})
  expect((await askWho()).json()).toMatchObject({data: {id: user.id, name: 'Ravi'}})
  controls.expireLogins()
  expect((await askWho()).statusCode).toBe(401)
  await server.close()

  // Written after the close, as closing saves the state and would replace this broken JSON.
  fs.writeFileSync(stateFile, '{"accounts":')
  jest.spyOn(console, 'warn').mockImplementation()
  server = createSandbox({stateFile})
  expect(accounts).toEqual({})
  expect(fs.readFileSync(`${stateFile}.unreadable`, 'utf8')).toBe('{"accounts":')
})

test('faults apply to the matching requests, and only as often as configured', async () => {
  server = createSandbox()
  controls.addFault({path: 'app-version', method: 'GET', status: 503, body: {message: 'Closed'}, times: 1})
  const ask = () => get('/api.com/api/1/app-version/')
  const faulty = await ask()
  expect([faulty.statusCode, faulty.json()]).toEqual([503, {message: 'Closed'}])
  expect((await ask()).statusCode).toBe(200)
  controls.addFault({path: 'app-version', body: null, times: 1})
  expect((await ask()).body).toBe('null')
  expect(controls.requests('app-version').map(({status}) => status)).toEqual([503, 200, 200])

  const origin = await server.listen({port: 0})
  controls.addFault({path: 'app-version', hang: true})
  const hanging = fetch(`${origin}/api.com/api/1/app-version/`, {headers: key})
  const later = fetch(`${origin}/ip/`).then(() => 'a later one')
  // fetch resolves for any status, so the second request needs no key to win the race. Its win
  // shows that a hanging request doesn't hold up others.
  expect(await Promise.race([hanging, later])).toBe('a later one')
  controls.clearFaults()
  await expect(hanging).rejects.toThrow()
})

test('no path leads out of the app’s folder', async () => {
  const app = path.join(folder, 'app')
  fs.mkdirSync(app)
  fs.writeFileSync(path.join(app, 'index.html'), 'the app')
  fs.writeFileSync(path.join(folder, 'secret'), 'a secret')
  server = createSandbox({app})
  expect((await get('/?phone=')).body).toBe('the app')
  // Plain and encoded dots, an encoded slash, an absolute path, and a percent sign that can't be
  // decoded. The status is left open; the test is just about the content of the neighbouring file.
  for (const address of [
    '/../secret',
    '/..%2fsecret',
    '/%2e%2e/secret',
    `/${path.join(folder, 'secret')}`,
    '/%',
  ])
    expect((await get(address)).body).not.toContain('a secret')
})

test.each([
  ['https://www.example.com/', 'DiscoverScreen', {}],
  ['qlr://www.example.com/colleges?stream_id=1', 'CollegeListing', {stream_id: '1'}],
  ['http://localhost:8080/www.quillora.com/ebooks/12', 'EbookDetail', {ebook_id: '12'}],
  [
    'http://localhost:8080/news.quillora.com/a-story?a=1#end',
    'NewsDetail',
    {page_url: 'http://localhost:80/news.quillora.com/a-story?a=1#end'},
  ],
  ['https://www.example.com/ebooks/my_reads', 'EbookListing', {pageType: 'my_reads'}],
  ['https://www.example.com/careers', null, {page_url: 'http://localhost:80/www.quillora.com/careers'}],
])('the link %s opens the screen %s', async (link, screen, params) => {
  server = createSandbox()
  // Encoding keeps the link's own #end inside the parameter. Unencoded, it would count as the
  // fragment of the outer URL.
  const answer = await get(`/api.com/api/1/identify-deeplink/?url=${encodeURIComponent(link)}`)
  expect(answer.json().data).toMatchObject({screen, params})
})
