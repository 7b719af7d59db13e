import assert from 'node:assert/strict'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

const heading = (app: StudentApp, name: string) => app.webPage.getByRole('heading', {name}).waitFor()
const tapIn = (app: StudentApp, text: string) => app.tap(app.webPage.getByText(text, {exact: true}))

/** Opens a page of one of the sandbox's web sites, and waits for its heading. */
async function openPage(app: StudentApp, path: string, name: string) {
  await app.open({signedIn: true, link: app.origin + path})
  await heading(app, name)
}
const openAboutUs = (app: StudentApp) => openPage(app, '/www.quillora.com/about-us', 'About us')

test('a web page gets the login’s cookies with its first request, and its own header is removed', async ({
  app,
  sandbox,
}) => {
  await openAboutUs(app)
  const [first] = sandbox.requests('/about-us')
  assert.match(`${first?.address}`, /\?DevicePlatform=app$/)
  const cookies = `${first?.headers.cookie}`.split('; ').map(cookie => cookie.split('=')[0])
  const names = ['qlr_jwt_access', 'sessionid', 'session_id', 'cdn_access']
  assert.deepEqual(cookies, [...names, 'admission_form_display', 'device-platform'])
  for (const part of ['header', '.breadCrumb', '.footer'])
    await app.webPage.locator(part).waitFor({state: 'detached'})

  await tapIn(app, 'Apply now')
  const reports = await app.page.evaluate('JSON.stringify(recorded)')
  assert.match(`${reports}`, /"apply_now",\{"source":"about_us"/)

  // The end of the session removes the cookies.
  sandbox.expireLogins()
  await app.restart()
  await app.see('Enter mobile number')
  assert.deepEqual(await app.context.cookies(), [])
})

test('links in a web page open a screen, another page, another window, or nothing', async ({
  app,
  sandbox,
}) => {
  await openAboutUs(app)
  await tapIn(app, 'Advertisement')
  await tapIn(app, 'Who we are')
  const team = app.webPage.getByText('Our team')
  await app.until(() => team.evaluate(element => element.getBoundingClientRect().top <= innerHeight))
  assert.equal(app.context.pages().length, 1)

  const outside = app.context.waitForEvent('page')
  await tapIn(app, 'Loans from our partner')
  assert.match((await outside).url(), /\/partner\.com\/loans$/)
  await app.page.bringToFront()

  await tapIn(app, 'Your last order')
  await heading(app, 'Your order')
  await tapIn(app, 'Who sells this?')
  await heading(app, 'About us')
  await tapIn(app, 'Your last order')
  await tapIn(app, 'Pay now')
  await heading(app, 'Payment of order 12')
  await tapIn(app, 'Pay ₹499')
  await heading(app, 'Payment received')

  await openAboutUs(app)
  await tapIn(app, 'All colleges')
  await app.see('Best Indian Colleges')
  assert.equal(sandbox.requests('/www.quillora.com/colleges').length, 0)
})

test('a college’s card opens its web page, which links to the page of an exam', async ({app}) => {
  await app.open({signedIn: true, link: `${app.origin}/www.quillora.com/colleges`})
  await app.see('Best Indian Colleges')
  const name = `${await app.page
    .getByRole('link', {name: /, [A-Z]/})
    .first()
    .textContent()}`
  await app.tap(name)
  await heading(app, name)
  const exam = app.webPage.getByRole('listitem').first()
  const examName = `${await exam.textContent()}`
  await app.tap(exam.getByRole('link'))
  await heading(app, examName)
  await app.tap('Back')
  await heading(app, name)
  await app.tap('Back')
  await app.see('Best Indian Colleges')
})

test('a web page that fails or times out shows an error, and can be retried or left', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: '/about-us', status: 500, times: 1})
  await app.open({signedIn: true, link: `${app.origin}/www.quillora.com/about-us`})
  await app.see('Something went wrong')
  await app.tap('Try again')
  await heading(app, 'About us')

  sandbox.addFault({path: '/terms-of-use', hang: true})
  await app.page.clock.install()
  await tapIn(app, 'What we expect of you')
  await app.find('Loading').waitFor()
  await app.page.clock.runFor(30_000)
  await app.see('Something went wrong')

  await app.loseConnection()
  await app.see('No internet connection')
  sandbox.clearFaults()
  await app.regainConnection()
  await heading(app, 'Terms of use')
  await app.tap('Back')
  await app.see('Colleges in India')
})

test('back leaves a web page that isn’t HTML', async ({app, sandbox}) => {
  sandbox.addFault({path: '/about-us', body: {title: 'Plain data'}})
  await app.open({signedIn: true, link: `${app.origin}/www.quillora.com/about-us`})
  await app.webPage.getByText('Plain data').waitFor()
  await app.back()
  await app.see('Colleges in India')
})

test('on the learning site, back leads through the pages as in a browser', async ({app}) => {
  await openPage(app, '/learn.quillora.com/courses/maths-basics', 'Maths from the beginning')
  await tapIn(app, 'Lesson 1')
  await heading(app, 'Lesson 1')
  await tapIn(app, 'How others pay for the course')
  await heading(app, 'Student loans')
  await app.tap('Back')
  await heading(app, 'Lesson 1')
  await app.tap('Back')
  await heading(app, 'Maths from the beginning')
  await app.tap('Back')
  await app.see('Colleges in India')
})

test('the college predictor lists the colleges for a rank', async ({app}) => {
  await app.open({signedIn: {products: [3]}})
  await app.tap('Products')
  await app.tap('College Predictor')
  await app.webPage.getByLabel('Your rank').fill('4000')
  await tapIn(app, 'Show my colleges')
  const college = app.webPage.getByRole('listitem').first()
  const name = `${await college.textContent()}`
  await app.tap(college)
  await heading(app, name)
})

test('a product that was paid for is listed among the student’s own', async ({app}) => {
  await app.open({signedIn: true})
  await app.tap('Products')
  await app.page.getByRole('button', {name: /^SWASTET .* Companion/}).tap()
  await tapIn(app, 'Buy for ₹999')
  await heading(app, 'Your order')
  await tapIn(app, 'Pay now')
  await tapIn(app, 'Pay ₹999')
  await heading(app, 'Payment received')
  await app.tap('Back')
  // It was the only kit among the recommended products, so that their heading disappears.
  await app.dontSee('Kits for your exam')
  await app.see(/^SWASTET .* Companion/)
})

test('the sign-up links to the terms and the privacy policy, without cookies', async ({app, sandbox}) => {
  await app.open({onboarded: true})
  await app.type('Enter mobile number', '9123456780')
  await app.tap('Request OTP')
  await app.type('Digit 1 of 4', '1234')
  await app.type('Enter your full name', 'Nila Rao')
  await app.tap('Select city you live in: Select')
  await app.tap('Jaipur')
  await app.tap('Indian colleges')
  await app.tap('Next')
  await app.tap('What are you currently studying?: Select')
  await app.tap('Class 7')

  await app.tap('Terms & Conditions')
  await heading(app, 'Terms of use')
  assert.equal(sandbox.requests('/terms-of-use')[0]?.headers.cookie, undefined)
  await app.tap('Back')
  await app.tap('Privacy Policy')
  await heading(app, 'Privacy policy')
  await app.back()
  await app.find('What are you currently studying?: Class 7').waitFor()
})

test('a PDF linked in a web page opens in the reader', async ({app, sandbox}) => {
  await openAboutUs(app)
  sandbox.addFault({path: '.pdf', status: 500, times: 1})
  await tapIn(app, 'How to choose a college (PDF)')
  await app.see('Something went wrong')
  await app.tap('Try again')
  await app.see('1/3')
  await app.find('Page 1').waitFor()
  await app.scroll(700)
  await app.see('2/3')
  await app.tap('Back')
  await heading(app, 'About us')
})

test('a story’s share button opens the device’s share sheet', async ({app}) => {
  await openPage(
    app,
    '/staging.quillora.com/webstories/your-first-week-at-college',
    'Your first week at college',
  )
  const dialog = app.page.waitForEvent('dialog')
  await tapIn(app, 'Share')
  assert.match((await dialog).message(), /^Copied/)
})
