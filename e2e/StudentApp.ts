import type {BrowserContext, Locator, Page, Request} from 'playwright-core'
import type {Account} from '../sandbox/accounts'
import type {controls} from '../sandbox/controls'

export const PHONE = {
  viewport: {width: 375, height: 812},
  hasTouch: true,
  isMobile: true,
  // Chromium's headless shell refuses the clipboard otherwise.
  permissions: ['clipboard-read', 'clipboard-write'],
}
/** The timeout for whatever a test waits for, in milliseconds. Long enough for a busy machine. */
export const TIMEOUT = 60_000

interface Start {
  /** Starts with a student signed in. A record overrides fields of the default account. */
  signedIn?: boolean | Partial<Account>
  /** Skips the onboarding slides. */
  onboarded?: boolean
  /** Shows the coach marks of the home page and the e-library. */
  isFirstVisit?: boolean
  /** The deep link that opens the app. */
  link?: string
  /** By default, the splash ends at once. "held" shows it until `endSplash`, and "timed" as long as on a phone. */
  splash?: 'held' | 'timed'
}

/**
 * Replaces the splash's timers. While it is held, those of half a second or more wait, the one that changes the logo
 * never fires, and the clock stands still, since the logo depends on it, too. Then timers fire at once as long as the
 * splash's words show, except for that of the logo.
 */
const controlSplash = (isHeld: boolean) => `{
  const {setTimeout} = window
  const {now} = Date
  const openedAt = now()
  let isHeld = ${isHeld}
  const held = []
  window.endSplash = () => {
    isHeld = false
    for (const run of held) run()
  }
  Date.now = () => (isHeld ? openedAt : now())
  const isOnSplash = () => document.body?.textContent.includes('A Career is a life')
  window.setTimeout = (run, delay, ...rest) => {
    if (!isHeld || !(delay >= 500)) return setTimeout(run, delay < 3000 && isOnSplash() ? 0 : delay, ...rest)
    if (delay < 3000) held.push(() => run(...rest))
  }
}`

/** Signs in over HTTP, since the sandbox completes the URLs of each answer with its own address. */
async function signIn(origin: string, fields: Partial<Account>): Promise<ReturnType<typeof controls.signIn>> {
  const headers = {'content-type': 'application/json'}
  const answer = await fetch(`${origin}/sandbox/sign-in`, {
    method: 'POST',
    headers,
    body: JSON.stringify(fields),
  })
  return answer.json()
}

/** The browser's time for touches, even if the tests' clock was moved. */
const secondsNow = () => (performance.timeOrigin + performance.now()) / 1000

/** The app in a browser, with what a student does in it. */
export class StudentApp {
  constructor(
    readonly context: BrowserContext,
    readonly page: Page,
    readonly origin: string,
  ) {
    page.on('request', request => this.pending.add(request))
    page.on('requestfinished', request => this.pending.delete(request))
    page.on('requestfailed', request => this.pending.delete(request))
  }
  private pending = new Set<Request>()

  async open({signedIn, onboarded, isFirstVisit, link, splash}: Start = {}) {
    const {origin} = this
    if (splash !== 'timed') await this.page.addInitScript(controlSplash(splash === 'held'))
    // The same entries as the app stores after a sign-in.
    const stored: Record<string, string> = {}
    if (signedIn || onboarded) stored.OnBoardingScreenStatus = 'true'
    if (!isFirstVisit) Object.assign(stored, {isCoachMarkShown: 'true', isElibraryCoachMarkShown: 'true'})
    if (signedIn) {
      const {user, login} = await signIn(origin, signedIn === true ? {} : signedIn)
      const {decrypt_user_id, user_session_data, cookies} = login
      stored.user_obj = JSON.stringify({...user_session_data, ...cookies, decrypt_user_id})
      stored.user_details = JSON.stringify(user)
    }
    const origins = [{origin, localStorage: Object.entries(stored).map(([name, value]) => ({name, value}))}]
    await this.context.setStorageState({cookies: [], origins})
    await this.page.goto(link ? `${origin}/?${new URLSearchParams({link})}` : origin)
  }

  /** Opens a page of the web site by a deep link while the app runs. */
  openLink = (page: string) =>
    this.page.evaluate(url => {
      const {recorded} = window as unknown as {recorded: {call: string; args: ((event: object) => void)[]}[]}
      recorded.findLast(({call}) => call === 'links.onLink')?.args[0]?.({url})
    }, `https://www.quillora.example/${page}`)

  /** Finds the first visible control or text with exactly this name. */
  find(text: string) {
    const exact = {exact: true}
    return this.page
      .getByRole('button', {name: text, ...exact})
      .or(this.page.getByRole('link', {name: text, ...exact}))
      .or(this.page.getByRole('tab', {name: text, ...exact}))
      .or(this.page.getByLabel(text, exact))
      .or(this.page.getByText(text, exact))
      .filter({visible: true})
      .first()
  }

  /** Taps, after a pause if the last tap was at the same place: the app ignores the second half of a double tap. */
  async tap(what: string | Locator) {
    const target = typeof what === 'string' ? this.find(what) : what
    const place = await this.placeOf(target)
    const last = this.taps.findLast(tap => Math.hypot(place.x - tap.x, place.y - tap.y) < 24)
    if (last) await this.page.waitForTimeout(Math.max(0, last.time + 500 - Date.now()))
    await target.tap()
    this.taps.push({...place, time: Date.now()})
  }
  private taps: {x: number; y: number; time: number}[] = []

  /** Returns the element's centre, once it has stopped moving. */
  async placeOf(target: Locator) {
    await target.tap({trial: true})
    const {x, y, width, height} = (await target.boundingBox()) ?? {x: 0, y: 0, width: 0, height: 0}
    return {x: x + width / 2, y: y + height / 2}
  }

  /**
   * Taps twice at the same place, so that the second tap hits what the first has opened. The timestamps make it a
   * double tap, also on a slow machine.
   */
  async doubleTap(text: string) {
    const {x, y} = await this.placeOf(this.find(text))
    const touch = await this.context.newCDPSession(this.page)
    const start = secondsNow()
    for (const timestamp of [start, start + 0.2]) {
      await touch.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: [{x, y}], timestamp})
      await touch.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: [], timestamp})
      await this.page.waitForTimeout(200)
    }
    await touch.detach()
    this.taps.push({x, y, time: Date.now()})
  }

  /** The embedded web page of the current screen. */
  get webPage() {
    return this.page.frameLocator('iframe[title="Web page"] >> visible=true')
  }

  /**
   * Fills the field with that label or placeholder, letter by letter. A date is written 2027-03-01, and set as a whole:
   * a date field would put single keys into the wrong parts.
   */
  async type(field: string, text: string) {
    const input = this.page
      .getByLabel(field)
      .or(this.page.getByPlaceholder(field))
      .filter({visible: true})
      .first()
    const isDate = (await input.getAttribute('type')) === 'date'
    await input.fill(isDate ? text : '')
    if (!isDate) await input.pressSequentially(text)
  }

  see = (text: string | RegExp) => this.text(text).waitFor()
  dontSee = (text: string | RegExp) => this.text(text).waitFor({state: 'hidden'})
  private text = (text: string | RegExp) => this.page.getByText(text).filter({visible: true}).first()

  /** Waits for something that `see` can't, such as a request in the sandbox's log. */
  async until(isTrue: () => Promise<boolean> | boolean) {
    for (const end = Date.now() + TIMEOUT; !(await isTrue()); await this.page.waitForTimeout(50))
      if (Date.now() > end) throw new Error('This never became true')
  }

  /** Waits until no request is pending and the page is idle. Only then can a test assert that nothing happened. */
  settled = () =>
    this.until(async () => {
      const before = this.pending.size
      await this.page.evaluate(
        () => new Promise<void>(done => requestAnimationFrame(() => requestIdleCallback(() => done()))),
      )
      return before + this.pending.size === 0
    })

  /** Lets the next request to this path reach the backend, but drops the response. */
  loseAnswer = (path: string) =>
    this.page.route(
      `**/${path}`,
      async route => {
        await route.fetch()
        await route.abort()
      },
      {times: 1},
    )

  /** Delays the next request to this path until the test calls the function that this returns. */
  async holdBack(path: string) {
    let release = () => {}
    const isReleased = new Promise<void>(done => {
      release = done
    })
    await this.page.route(
      `**/${path}`,
      async route => {
        await isReleased
        await route.continue()
      },
      {times: 1},
    )
    return release
  }

  async scroll(by: number) {
    await this.page.mouse.move(187, 400)
    await this.page.mouse.wheel(0, by)
  }

  scrollUntil = (isDone: () => Promise<boolean> | boolean) =>
    this.until(async () => {
      const result = await isDone()
      if (!result) await this.scroll(1500)
      return result
    })

  /** Pulls a list down at its top, to refresh it. */
  pullDown = () => this.drag([187, 300], [187, 600])
  /** Swipes to the next or the previous page. On a busy phone, the app may see a single move. */
  swipe = (to: 'left' | 'right', moves?: number) =>
    to === 'left' ? this.drag([300, 400], [60, 400], {moves}) : this.drag([60, 400], [300, 400], {moves})

  /**
   * Drags with a finger, which then keeps moving slightly until `meanwhile` is done. The timestamps make the finger
   * equally fast on every machine, and let it rest before it is lifted: otherwise the next tap would only stop the page.
   */
  async drag(
    [fromX, fromY]: [number, number],
    [toX, toY]: [number, number],
    {moves = 15, meanwhile}: {moves?: number; meanwhile?: () => Promise<void>} = {},
  ) {
    const touch = await this.context.newCDPSession(this.page)
    const move = (type: 'touchStart' | 'touchMove', part: number, timestamp?: number) =>
      touch.send('Input.dispatchTouchEvent', {
        type,
        timestamp,
        touchPoints: [{x: fromX + (toX - fromX) * part, y: fromY + (toY - fromY) * part}],
      })
    const start = secondsNow() - 0.5
    for (let step = 0; step <= moves; step++)
      await move(step ? 'touchMove' : 'touchStart', step / moves, start + step * 0.016)
    let isHeld = !!meanwhile
    const end = meanwhile?.().finally(() => {
      isHeld = false
    })
    for (let step = 0; isHeld; step++) await move('touchMove', step % 2 ? 1 : 1.1)
    await end
    await touch.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []})
    await touch.detach()
  }

  endSplash = () => this.page.evaluate('endSplash()')
  back = () => this.page.goBack()
  restart = () => this.page.reload()
  loseConnection = () => this.context.setOffline(true)
  regainConnection = () => this.context.setOffline(false)
}
