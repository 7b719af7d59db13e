import {JSDOM, VirtualConsole} from 'jsdom'
import {saveAuthToLocalStorage} from './aiChat'
import {onOwnPages, PageCleanupScript, StoryShareScript} from './pageScripts'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** Opens a page in its own document, and records what it posts to the app. */
function open(body: string, {url = 'https://www.quillora.com/page', head = ''} = {}) {
  const {window} = new JSDOM(`<head>${head}</head><body>${body}</body>`, {
    url,
    runScripts: 'outside-only',
    virtualConsole: new VirtualConsole(),
  })
  const posts: string[] = []
  const scrolledTo: string[] = []
  const calls: unknown[][] = []
  Object.assign(window, {
    ReactNativeWebView: {postMessage: (text: string) => posts.push(text)},
    setTimeout,
  })
  window.Element.prototype.scrollIntoView = function scrollIntoView() {
    scrolledTo.push(this.id)
  }
  Object.assign(window.XMLHttpRequest.prototype, {
    open: (...request: unknown[]) => calls.push(request),
    setRequestHeader: (...header: unknown[]) => calls.push(header),
    send() {
      throw new Error('There is no connection.')
    },
  })
  return {
    window,
    document: window.document,
    posts,
    scrolledTo,
    calls,
    run: (script: string) => window.eval(script),
  }
}

const SITE = `<header>menu</header><div class="header">bar</div><div class="breadCrumb">crumbs</div>
  <div class="main-container" style="padding-top: 56px"><p>text</p><h2 id="fees">Fees</h2></div>
  <div class="fat_footer">links</div><div class="newfooter-3">more</div><div class="footer commonFooter">end</div>`
const words = (document: Document) =>
  [...document.querySelectorAll('body *')]
    .filter(
      ({children, style}: Element & {style?: CSSStyleDeclaration}) =>
        !children.length && style?.display !== 'none',
    )
    .map(({textContent}) => textContent)

test.each([
  ['common', ['menu', 'bar', 'text', 'Fees', 'links'], ['text', 'Fees', 'links']],
  ['external', ['menu', 'bar', 'text', 'Fees', 'links', 'more'], ['text', 'Fees', 'links']],
  ['college', ['menu', 'crumbs', 'text', 'Fees', 'more'], ['menu', 'crumbs', 'text', 'Fees', 'more']],
  ['exam', ['bar', 'text', 'Fees', 'links', 'more'], ['bar', 'text', 'Fees', 'links', 'more']],
] as const)(
  'the %s pages lose the site’s own header and footer, parts of them a second later',
  (kind, atOnce, later) => {
    const page = open(SITE, {url: 'https://www.quillora.com/page#fees'})
    page.run(PageCleanupScript[kind])
    expect(words(page.document)).toEqual(atOnce)
    jest.advanceTimersByTime(1000)
    expect(words(page.document)).toEqual(later)

    // The page is requested again, and the other steps run although that fails.
    expect(page.calls).toEqual([
      ['GET', 'https://www.quillora.com/page#fees', false],
      ['device-type', 'Android'],
    ])
    expect(page.scrolledTo).toEqual(['fees'])
  },
)

test.each([
  ['https://bank.example/otp?back=http://localhost:8080/', false],
  ['http://localhost:8080/www.quillora.com/order-summary', true],
])('payments lead through other sites, whose pages stay as they are: %s', (url, isChanged) => {
  const page = open(SITE, {url})
  const before = words(page.document)
  page.run(onOwnPages(PageCleanupScript.common))
  jest.advanceTimersByTime(1000)
  expect(words(page.document).length < before.length).toBe(isChanged)
  expect(page.calls.length > 0).toBe(isChanged)
})

test('a page posts its token and each finished request to the app', () => {
  const page = open('', {head: '<meta name="csrf-token" content="abc">'})
  page.run(PageCleanupScript.common)
  jest.advanceTimersByTime(1000)
  const request = new page.window.XMLHttpRequest()
  request.open('GET', '/more')
  request.dispatchEvent(new page.window.Event('load'))
  expect(page.posts).toEqual(['abc', 'AJAX Call Completed'])
})

test('a college’s page keeps scrolling to its anchors', () => {
  const page = open('<h2 id="fees">Fees</h2>')
  page.run(PageCleanupScript.college)
  jest.advanceTimersByTime(1000)
  expect(page.scrolledTo).toEqual([])
  page.window.location.hash = '#fees'
  page.window.dispatchEvent(new page.window.Event('hashchange'))
  expect(page.scrolledTo).toEqual(['fees'])
})

test('the app handles a story’s share button, whenever and wherever it is rendered', async () => {
  jest.useRealTimers()
  const page = open('<amp-story></amp-story>', {head: '<title>First week</title>'})
  const {document, window, posts} = page
  const ownShare = jest.fn()
  Object.assign(window.navigator, {share: ownShare})
  // Both at the start and at the end of the document.
  page.run(StoryShareScript)
  page.run(StoryShareScript)

  const root = document.querySelector('amp-story')?.attachShadow({mode: 'open'})
  if (root) root.innerHTML = '<i class="i-amphtml-story-share-control i-amphtml-story-button">Share</i>'
  const button = root?.querySelector('i')
  button?.addEventListener('click', ownShare)
  document.body.append('a change')
  await new Promise(done => setTimeout(done))
  button?.click()
  const share = (title: string, url: string) => JSON.stringify({type: 'share', data: {title, url}})
  expect(posts).toEqual([share('First week', 'https://www.quillora.com/page')])

  await window.navigator.share({title: 'By the page', url: 'https://a.example'})
  expect(posts[1]).toBe(share('By the page', 'https://a.example'))
  expect(ownShare).not.toHaveBeenCalled()
})

test('only the AI chat gets the login, with all characters intact', () => {
  const login = {name: `O'Neil "\\u2028\u2028</script>`, mobile: '98', id: 7, token: 'secret'}
  const script = `${saveAuthToLocalStorage(login)}`
  const chat = open('', {url: 'http://localhost:8080/ai/chat?DevicePlatform=app'})
  chat.run(script)
  const kept = Object.entries({...chat.window.localStorage}).map(([key, text]) => [
    key,
    JSON.parse(text).value,
  ])
  expect(Object.fromEntries(kept)).toEqual({
    name: login.name,
    mobile_number: '98',
    profile_picture: '',
    auth_id: '7',
    authToken: 'secret',
  })
  for (const url of [
    'http://localhost:8080/ai/chatter',
    'https://evil.example/?http://localhost:8080/ai/chat',
  ]) {
    const other = open('', {url})
    other.run(script)
    expect(other.window.localStorage).toHaveLength(0)
  }
  expect(saveAuthToLocalStorage({name: 'Nobody'})).toBeUndefined()
})
