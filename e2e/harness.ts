/**
 * Runs browser tests, which read like what a student does:
 *
 *   test('a student asks for a code', async ({app, sandbox}) => {
 *     await app.open({onboarded: true})
 *     await app.type('Enter mobile number', '9876543210')
 *     await app.tap('Request OTP')
 *     await app.see('Verify Mobile Number')
 *     assert.equal(sandbox.requests('/otp-send').length, 1)
 *   })
 *
 * Each test file starts its own sandbox and browser, which emulates a phone with a touch screen. Both are reset for
 * each test. `sandbox` is the controls of sandbox/controls.ts. A test also fails on an uncaught error in the page. A
 * failed test leaves a screenshot in .cache/e2e/.
 */
import {AssertionError} from 'node:assert/strict'
import path from 'node:path'
import {after, before, test as nodeTest} from 'node:test'
import {type Browser, chromium} from 'playwright-core'
import {controls} from '../sandbox/controls'
import {createSandbox} from '../sandbox/server'
import {clockOffset, moveClock} from '../scripts/moveClock.cjs'
import {getBrowser} from './browser'
import {PHONE, StudentApp, TIMEOUT} from './StudentApp'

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

export function test(
  name: string,
  run: (phone: {app: StudentApp; sandbox: typeof controls}) => Promise<void>,
) {
  nodeTest(name, {timeout: 300_000}, async () => {
    controls.reset()
    const context = await browser.newContext(PHONE)
    context.setDefaultTimeout(TIMEOUT)
    if (clockOffset) await context.addInitScript(moveClock, clockOffset)
    const page = await context.newPage()
    const errors: Error[] = []
    page.on('pageerror', error => errors.push(error))
    page.on('dialog', dialog => dialog.accept())
    try {
      await run({app: new StudentApp(context, page, origin), sandbox: controls})
      if (errors[0]) throw errors[0]
    } catch (error) {
      // For `assert.ok`, Node.js quotes the code at the compiled position, which is another line of this file.
      if (error instanceof AssertionError && error.generatedMessage && error.operator === '==')
        error.stack = error.stack?.replace(error.message, 'Expected something truthy')
      const screenshot = path.join('.cache', 'e2e', `${name.replace(/\W+/g, '-')}.png`)
      // Without a page there is no screenshot, but still the error.
      await page.screenshot({path: screenshot}).catch(() => {})
      console.log(`Screenshot: ${screenshot}`)
      for (const {message} of errors) console.log(`Uncaught error in the page: ${message}`)
      throw error
    } finally {
      await context.close()
    }
  })
}
