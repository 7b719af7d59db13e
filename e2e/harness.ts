/**
 * Browser tests that read like what a student does:
 *
 *   test('a student saves a college', async ({app, sandbox}) => {
 *     await app.open({signedIn: true})
 *     await app.tap('Colleges')
 *     await app.tap('Save Kaveri Institute of Technology')
 *     await app.see('Saved')
 *     assert.equal(sandbox.requests('/entity/shortlist').length, 1)
 *   })
 *
 * Each file has a sandbox and a browser of its own, and each test starts with both as new, on a phone with touch.
 * `sandbox` is the controls of sandbox/controls.ts. A test fails on an uncaught error in the page too; a picture of
 * what a failed test saw last is in .cache/e2e/.
 */
import path from 'node:path'
import {after, before, test as nodeTest} from 'node:test'
import {type Browser, type BrowserContext, chromium, type Page} from 'playwright-core'
import type {Account} from '../sandbox/accounts'
import {controls} from '../sandbox/controls'
import {createSandbox} from '../sandbox/server'
import {getBrowser} from './browser'

/** How long a student waits before something counts as missing. The splash alone takes four seconds. */
const PATIENCE = 15_000

let browser: Browser
let origin: string
let server: ReturnType<typeof createSandbox>

before(async () => {
  const {buildForBrowser} = await import('../scripts/project.mjs')
  server = createSandbox({app: process.env.BROWSER_BUILD || (await buildForBrowser())})
  origin = await server.listen({port: 0, host: '127.0.0.1'})
  browser = await chromium.launch({
    executablePath: getBrowser(),
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  })
})
after(async () => {
  await browser?.close()
  await server?.close()
})

interface Start {
  /** Signs a student in beforehand; a record gives the account other values than the usual ones. */
  signedIn?: boolean | Partial<Account>
  /** The onboarding slides were seen before. */
  onboarded?: boolean
  /** A link that opens the app. */
  link?: string
}

export class StudentApp {
  constructor(
    readonly context: BrowserContext,
    readonly page: Page,
  ) {}

  async open({signedIn, onboarded, link}: Start = {}) {
    // What the app itself keeps on the device after a sign-in.
    const kept: Record<string, string> = {}
    if (signedIn || onboarded) kept.OnBoardingScreenStatus = 'true'
    if (signedIn) {
      const {user, login} = controls.signIn(signedIn === true ? {} : signedIn)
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

  tap = (text: string) => this.find(text).tap()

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

  async scroll(by: number) {
    await this.page.mouse.move(187, 400)
    await this.page.mouse.wheel(0, by)
  }

  back = () => this.page.goBack()
  restart = () => this.page.reload()
  loseConnection = () => this.context.setOffline(true)
  regainConnection = () => this.context.setOffline(false)
}

export function test(
  name: string,
  run: (phone: {app: StudentApp; sandbox: typeof controls}) => Promise<void>,
) {
  nodeTest(name, {timeout: 120_000}, async () => {
    controls.reset()
    const context = await browser.newContext({
      viewport: {width: 375, height: 812},
      hasTouch: true,
      isMobile: true,
    })
    context.setDefaultTimeout(PATIENCE)
    const page = await context.newPage()
    const errors: Error[] = []
    page.on('pageerror', error => errors.push(error))
    page.on('dialog', dialog => dialog.accept())
    try {
      await run({app: new StudentApp(context, page), sandbox: controls})
      if (errors[0]) throw errors[0]
    } catch (error) {
      const picture = path.join('.cache', 'e2e', `${name.replace(/\W+/g, '-')}.png`)
      await page.screenshot({path: picture})
      console.log(`What the student saw last: ${picture}`)
      for (const {message} of errors) console.log(`Uncaught error in the page: ${message}`)
      throw error
    } finally {
      await context.close()
    }
  })
}
