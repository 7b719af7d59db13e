import assert from 'node:assert/strict'
import {test} from './harness'
import {StudentApp} from './StudentApp'

async function openSettings(app: StudentApp) {
  await app.tap('Profile')
  await app.tap('Settings')
  await app.see('Log out')
}

test('a request that is pending at the log-out shows no notice on the sign-in page', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: true, link: 'https://www.quillora.example/ebooks/2'})
  const release = await app.holdBack('download-ebook*')
  await app.page
    .getByRole('button', {name: /^Download: /})
    .first()
    .tap()
  await app.tap('Back')
  await openSettings(app)
  await app.tap('Log out')
  await app.see('Enter mobile number')
  release()
  await app.until(() => sandbox.requests('download-ebook').length > 0)
  await app.settled()
  assert.equal(await app.page.getByText('Book moved to My Reads').count(), 0)
})

test('logging out applies to every browser tab, and the next student sees no data of the last one', async ({
  app,
}) => {
  await app.open({signedIn: {name: 'Rohan Das', phone_number: '9000000001', products: [2]}})
  const other = new StudentApp(app.context, await app.context.newPage(), app.origin)
  await other.page.goto(app.origin)
  await other.see(/Rohan/)
  // Browsers throttle background tabs.
  await app.page.bringToFront()
  await app.tap('Notifications, some unread')
  await app.tap('Welcome!')
  await app.back()
  await app.tap('Back')

  const releaseProfile = await app.holdBack('detail/overview*')
  const releaseProducts = await app.holdBack('myproducts*')
  await app.tap('Products')
  await openSettings(app)
  await app.tap('Log out')
  await other.see('Login/Signup')

  await app.type('Enter mobile number', '9876543210')
  await app.tap('Request OTP')
  await app.see('Verify Mobile Number')
  await app.type('Digit 1 of 4', '1234')
  await app.tap('Notifications, some unread')
  await app.see('Welcome!')
  assert.equal(await app.page.getByLabel('Unread', {exact: true}).count(), 3)
  await app.tap('Back')
  await app.tap('Products')
  await app.see('College Predictor')
  await app.tap('Profile')
  await app.see('Asha Verma')
  // Rohan's profile and products arrive only now.
  releaseProfile()
  releaseProducts()
  await app.settled()
  assert.equal(await app.page.getByText('Rohan Das').count(), 0)
  assert.match(await app.page.evaluate(() => `${localStorage.getItem('user_details')}`), /"Asha Verma"/)
  await other.tap('Profile')
  await other.see('Asha Verma')
})

test('the settings switch off the calendar’s sync, and say where to switch it on', async ({app, sandbox}) => {
  sandbox.addFault({path: 'sync-redirect', body: {data: {sync_status: 'enabled'}}, times: 1})
  await app.open({signedIn: {google_calendar: true}})
  await openSettings(app)
  const sync = (checked: boolean) =>
    app.page.getByRole('switch', {name: 'Sync with Google Calendar', checked}).waitFor()
  await sync(true)
  sandbox.addFault({path: 'sync-redirect', status: 500, times: 1})
  await app.tap('Sync with Google Calendar')
  await app.see('The sync could not be ended.')
  await sync(true)
  await app.tap('Sync with Google Calendar')
  await sync(false)
  await app.tap('Sync with Google Calendar')
  await app.see('Syncing starts in the calendar')
  await sync(false)
})

test('if the profile fails to load, it shows the name stored on the device', async ({app, sandbox}) => {
  sandbox.addFault({path: '/detail/overview', status: 500})
  await app.open({signedIn: {name: 'Meera Nair'}})
  await app.tap('Profile')
  await app.see('Meera Nair')
  await app.tap('Rate Us')
  await app.see('matters to us')
  await app.tap('Do it later')
  await app.dontSee('matters to us')
})

test('a login without stored user details loads them', async ({app}) => {
  await app.open({signedIn: {name: 'Meera Nair'}})
  await app.see('good to see you')
  await app.page.evaluate(() => localStorage.removeItem('user_details'))
  await app.restart()
  await app.tap('Profile')
  await app.see('Meera Nair')
})

test('the profile opens the AI chat, which greets the student by name and answers', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: '/verify-otp', status: 500, times: 1})
  await app.open({signedIn: {name: 'Meera Nair'}})
  await app.tap('Profile')
  await app.tap('Ask the AI counsellor')
  await app.see('The chat could not be opened.')
  await app.tap('Ask the AI counsellor')
  await app.webPage.getByText('Hello Meera Nair!').waitFor()
  await app.webPage.getByLabel('Your question').fill('Which law colleges are there?')
  await app.tap(app.webPage.getByText('Send'))
  await app.webPage.getByRole('link', {name: /Law/}).first().waitFor()
})

test('a bought kit loads its parts separately, and takes the shipping address for its almanac', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: 'product_type_id=16', status: 500, times: 1})
  await app.open({signedIn: true})
  await app.tap('Products')
  await app.tap('View kit')
  await app.see('How toppers plan')
  await app.see('Full test 1')
  // Only the e-books failed.
  await app.tap('Try again')
  await app.see('Formulas to know by heart')

  // The first status' answer is stale, and must not replace the second's.
  const releaseStreamed = await app.holdBack('*webinar_status=3*')
  await app.tap('Streamed')
  await app.tap('Live')
  await app.see('No products available')
  releaseStreamed()
  await app.settled()
  await app.see('No products available')

  await app.tap('Add Shipping Address')
  await app.type('Address (Building Number', '  ')
  await app.tap('Submit')
  await app.see('Please check the above required fields')
  await app.type('Address (Building Number', 'Flat 12, Lake View Road')
  await app.type('Pincode', '4110')
  await app.tap('Submit')
  await app.see('valid 6 digits')
  await app.tap('Close')
  await app.tap('Add Shipping Address')
  await app.see('Required to ship')
  assert.equal(await app.page.getByText('valid 6 digits').count(), 0)
  await app.type('Pincode', '411001')
  // A full pincode takes no more digits, wherever they are typed.
  await app.page.keyboard.press('Home')
  await app.page.keyboard.type('5')
  assert.equal(await app.page.getByLabel('Pincode').inputValue(), '411001')
  // If the save fails after the sheet was closed, a notice says so, and the form keeps what was typed.
  sandbox.addFault({path: '/myproducts/address', status: 500, times: 1})
  const releaseAddress = await app.holdBack('myproducts/address*')
  await app.tap('Submit')
  await app.tap('Cancel')
  releaseAddress()
  await app.see(/^Your address wasn’t saved. .*Nothing you typed is lost.$/)
  await app.tap('Add Shipping Address')
  sandbox.addFault({path: '/myproducts/address', status: 500, times: 1})
  await app.tap('Submit')
  sandbox.addFault({path: '/multiple-offering/detail', status: 500})
  await app.tap('Try again')
  await app.see('Shipping address added')
})

test('a link to a kit opens it, no section moves while another loads, and back leads to all products', async ({
  app,
  sandbox,
}) => {
  const releaseWebinars = await app.holdBack('*webinar_status=2*')
  await app.open({signedIn: true, link: 'https://www.quillora.com/products/1?userId=99'})
  await app.see('Full test 1')
  const next = app.find('Almanac and planner')
  const placeBefore = await next.boundingBox()
  releaseWebinars()
  await app.see('How toppers plan')
  assert.deepEqual(await next.boundingBox(), placeBefore)
  const [asked] = sandbox.requests('/multiple-offering').filter(({address}) => !address.includes('/detail'))
  assert.match(`${asked?.address}`, /user_id=1001&spg_id=1$/)
  await app.tap('Back')
  await app.see('List of all products')
})

test('repeated taps on a course order it once, and it opens on the learning site', async ({app, sandbox}) => {
  await app.open({signedIn: true})
  await app.tap('Products')
  sandbox.addFault({path: '/premium-purchase', status: 500, times: 1})
  await app.tap('Physics for TEKNET')
  await app.see('The course could not be opened.')
  const release = await app.holdBack('premium-purchase*')
  await app.tap('Physics for TEKNET')
  await app.tap('Physics for TEKNET')
  release()
  await app.page.frameLocator('iframe').getByText('Lesson 1').waitFor()
  assert.equal(sandbox.requests('/premium-purchase').length, 2)
  await app.back()
  await app.see('My purchased products')
})

test('feedback is kept when the page is left or the request fails, and can be sent again', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: true})
  await app.tap('Profile')
  await app.tap('Send feedback')
  await app.type('Tell us what you love', '  More mock tests, please.')
  await app.tap('Back')
  await app.tap('Send feedback')
  sandbox.addFault({path: '/user/feedback', status: 500, times: 1})
  await app.tap('Submit feedback')
  await app.see('Something went wrong')
  await app.tap('Try again')
  await app.see('Thank you for your valuable feedback')
  await app.see('Edit profile')
  await app.tap('Send feedback')
  assert.equal(await app.page.getByLabel('Tell us what you love').inputValue(), '')
  const texts = sandbox
    .requests('/user/feedback')
    .map(({body}) => (body as {feedback_text: string}).feedback_text)
  assert.deepEqual(texts, Array(2).fill('More mock tests, please.'))
})

test('an account is deleted only after a reason, a confirmation and a successful answer', async ({
  app,
  sandbox,
}) => {
  const account = {phone_number: '9876543210'}
  await app.open({signedIn: account})
  await openSettings(app)
  await app.tap('Delete account')
  await app.type('Please list your reason(s)*', 'I have found my college.')
  await app.tap('Submit')
  await app.tap('No, Go back')
  sandbox.addFault({path: '/account-delete-request', body: {result: false}, times: 1})
  await app.tap('Submit')
  await app.tap('Yes, Proceed')
  await app.see('Something went wrong on our side. Nothing you typed is lost.')
  // The server will delete it, but the response is lost.
  await app.loseAnswer('account-delete-request')
  await app.tap('Try again')
  await app.tap('Yes, Proceed')
  await app.see(/^We can’t tell whether your request has arrived/)
  await app.tap('Try again')
  await app.tap('Yes, Proceed')
  await app.see('Your account has been deleted successfully!')
  await app.see('Enter mobile number')

  // Neither the browser's back button nor a new start leads back into the account.
  await app.back()
  await app.page.waitForURL('about:blank')
  await app.page.goto(app.origin)
  await app.see('Enter mobile number')
})

test('answers with missing fields crash no page', async ({app, sandbox}) => {
  const answer = (path: string, data: unknown) => sandbox.addFault({path, body: {data}})
  answer('/detail/overview', {response_json: {id: 1001, name: null, education_level: null}})
  answer('/myproducts', null)
  answer('/recommended-products', [
    null,
    {label: null, spg_data: null},
    {label: 'Kits', spg_data: null},
    {label: 'Courses', spg_data: [null, {id: '6', display_name: null, description: null, custom_cta: null}]},
  ])
  answer('/multiple-offering?', {title: null, product_type: [null, {id: '17', name: 'Webinar'}]})
  answer('/multiple-offering/detail', {
    product_data: [{id: 71, webinar_start_date: 'soon', author_name: null}],
  })
  await app.open({signedIn: true, link: 'https://www.quillora.com/products/1'})
  await app.see('Streamed')
  await app.tap('Back')
  await app.see('No products available')
  await app.see('Explore')
  await app.tap('Profile')
  await app.see('Settings')
})
