import type {BrowserContext, Locator, Page, Request} from 'playwright-core'
import type {Account} from '../sandbox/accounts'
import type {controls} from '../sandbox/controls'

export const PHONE = {viewport: {width: 375, height: 812}, hasTouch: true, isMobile: true}

interface Start {
  /** Signs a student in beforehand; a record gives the account other values than the usual ones. */
  signedIn?: boolean | Partial<Account>
  /** The onboarding slides were seen before. */
  onboarded?: boolean
  /** The home page and the e-library show a new student around. Others have seen that. */
  isFirstVisit?: boolean
  /** A link that opens the app. */
  link?: string
  /** Waits for as long as the splash shows on a phone. */
  seesSplash?: boolean
}

/**
 * The splash stays for four seconds, which only tests of it have to wait for. While its words show, each of its waits is
 * over at once, but for the one after which another logo takes their place.
 */
const HURRY_SPLASH = `{
  const {setTimeout} = window
  const isOnSplash = () => document.body?.textContent.includes('A Career is a life')
  window.setTimeout = (run, delay, ...rest) =>
    setTimeout(run, delay < 3000 && isOnSplash() ? 0 : delay, ...rest)
}`

/** Over the wire, where addresses become whole as in every answer. */
async function signIn(origin: string, fields: Partial<Account>): Promise<ReturnType<typeof controls.signIn>> {
  const headers = {'content-type': 'application/json'}
  const answer = await fetch(`${origin}/sandbox/sign-in`, {
    method: 'POST',
    headers,
    body: JSON.stringify(fields),
  })
  return answer.json()
}

/** The app in a browser, in the hands of a student. */
export class StudentApp {
  constructor(
    readonly context: BrowserContext,
    readonly page: Page,
    readonly origin: string,
  ) {
    page.on('request', request => this.requests.add(request))
    page.on('requestfinished', request => this.requests.delete(request))
    page.on('requestfailed', request => this.requests.delete(request))
  }
  /** What is on its way. */
  private requests = new Set<Request>()

  async open({signedIn, onboarded, isFirstVisit, link, seesSplash}: Start = {}) {
    const {origin} = this
    if (!seesSplash) await this.page.addInitScript(HURRY_SPLASH)
    // What the app itself keeps on the device after a sign-in.
    const kept: Record<string, string> = {}
    if (signedIn || onboarded) kept.OnBoardingScreenStatus = 'true'
    if (!isFirstVisit) Object.assign(kept, {isCoachMarkShown: 'true', isElibraryCoachMarkShown: 'true'})
    if (signedIn) {
      const {user, login} = await signIn(origin, signedIn === true ? {} : signedIn)
      const {decrypt_user_id, user_session_data, cookies} = login
      kept.user_obj = JSON.stringify({...user_session_data, ...cookies, decrypt_user_id})
      kept.user_details = JSON.stringify(user)
    }
    const origins = [{origin, localStorage: Object.entries(kept).map(([name, value]) => ({name, value}))}]
    await this.context.setStorageState({cookies: [], origins})
    await this.page.goto(link ? `${origin}/?${new URLSearchParams({link})}` : origin)
  }

  /** What is named or reads so, as a student would find it. */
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

  /** A person looks at what stands where they have just tapped, and then taps again: at once, it would be a double tap. */
  async tap(what: string | Locator) {
    const target = typeof what === 'string' ? this.find(what) : what
    const place = await this.placeOf(target)
    const last = this.taps.findLast(tap => Math.hypot(place.x - tap.x, place.y - tap.y) < 24)
    if (last) await this.page.waitForTimeout(Math.max(0, last.time + 500 - Date.now()))
    await target.tap()
    this.taps.push({...place, time: Date.now()})
  }
  private taps: {x: number; y: number; time: number}[] = []

  /** Where it lies once it has come to rest. */
  async placeOf(target: Locator) {
    await target.tap({trial: true})
    const {x, y, width, height} = (await target.boundingBox()) ?? {x: 0, y: 0, width: 0, height: 0}
    return {x: x + width / 2, y: y + height / 2}
  }

  /** By an eager finger, whose second tap meets what the first has opened, on a machine however slow. */
  async doubleTap(text: string) {
    const {x, y} = await this.placeOf(this.find(text))
    const touch = await this.context.newCDPSession(this.page)
    const start = Date.now() / 1000
    for (const timestamp of [start, start + 0.2]) {
      await touch.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: [{x, y}], timestamp})
      await touch.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: [], timestamp})
      await this.page.waitForTimeout(200)
    }
    await touch.detach()
    this.taps.push({x, y, time: Date.now()})
  }

  /** What stands in the web page that a screen shows. */
  get webPage() {
    return this.page.frameLocator('iframe[title="Web page"] >> visible=true')
  }

  /** Fills the field with that label or placeholder, letter by letter. */
  async type(field: string, text: string) {
    const input = this.page
      .getByLabel(field)
      .or(this.page.getByPlaceholder(field))
      .filter({visible: true})
      .first()
    await input.fill('')
    await input.pressSequentially(text)
  }

  see = (text: string | RegExp) => this.text(text).waitFor()
  dontSee = (text: string | RegExp) => this.text(text).waitFor({state: 'hidden'})
  private text = (text: string | RegExp) => this.page.getByText(text).filter({visible: true}).first()

  /** Ends when every answer has come and the page has dealt with it. Only then can a test say that nothing happened. */
  async settled() {
    for (let isQuiet = false; !isQuiet; ) {
      const before = this.requests.size
      await this.page.evaluate(
        () => new Promise<void>(rest => requestAnimationFrame(() => requestIdleCallback(() => rest()))),
      )
      isQuiet = before + this.requests.size === 0
    }
  }

  /** The backend does once what it is asked there, but its answer gets lost. */
  loseAnswer = (path: string) =>
    this.page.route(
      `**/${path}`,
      async route => {
        await route.fetch()
        await route.abort()
      },
      {times: 1},
    )

  /** What is sent there stays on its way until the test lets it arrive. */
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

  async scrollUntil(isThere: () => Promise<boolean> | boolean) {
    for (let turns = 0; turns < 200; turns++) {
      if (await isThere()) return
      await this.scroll(1500)
      await this.page.waitForTimeout(60)
    }
    throw new Error('Scrolled to no end')
  }

  /** A finger that goes down the screen, as it does to refresh a list at its top. */
  pullDown = () => this.drag([187, 300], [187, 600])
  /** A finger that goes across it, as it does to turn a page. */
  swipe = (to: 'left' | 'right') =>
    to === 'left' ? this.drag([300, 400], [60, 400]) : this.drag([60, 400], [300, 400])

  /** At the end of its way the finger goes on moving a little until `meanwhile` is over. */
  async drag([fromX, fromY]: [number, number], [toX, toY]: [number, number], meanwhile = async () => {}) {
    const touch = await this.context.newCDPSession(this.page)
    const move = (type: 'touchStart' | 'touchMove' | 'touchEnd', part?: number) =>
      touch.send('Input.dispatchTouchEvent', {
        type,
        touchPoints:
          part === undefined ? [] : [{x: fromX + (toX - fromX) * part, y: fromY + (toY - fromY) * part}],
      })
    const STEPS = 15
    await move('touchStart', 0)
    for (let step = 1; step <= STEPS; step++) await move('touchMove', step / STEPS)
    let isHeld = true
    const end = meanwhile().finally(() => {
      isHeld = false
    })
    for (let step = 0; isHeld; step++) await move('touchMove', step % 2 ? 1 : 1.1)
    await end
    await move('touchEnd')
    await touch.detach()
  }

  back = () => this.page.goBack()
  restart = () => this.page.reload()
  loseConnection = () => this.context.setOffline(true)
  regainConnection = () => this.context.setOffline(false)
}
