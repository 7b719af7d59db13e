import assert from 'node:assert/strict'
import type {Locator} from 'playwright-core'
import {classYear} from '../sandbox/days'
import {test} from './harness'
import type {StudentApp} from './StudentApp'
import {askForCode, enterCode, numberWith, seeHome} from './signInSteps'

const NEW_NUMBER = '9123456780'

async function proveNumber(app: StudentApp, mobile: string, link?: string) {
  await askForCode(app, mobile, link)
  await enterCode(app)
}
async function pick(app: StudentApp, field: string, option: string) {
  await app.tap(`${field}: Select`)
  await app.tap(option)
  await app.find(`${field}: ${option}`).waitFor()
}
async function fillBasicDetails(app: StudentApp) {
  await app.type('Enter your full name', 'Nila Rao')
  await pick(app, 'Select city you live in', 'Jaipur')
  await app.tap('Indian colleges')
}

test('a new student fills in three pages, going back and forth, and is signed up', async ({app, sandbox}) => {
  const posted = () => sandbox.requests('/cus/signup').filter(({method}) => method === 'POST')
  await proveNumber(app, NEW_NUMBER)
  await fillBasicDetails(app)
  const release = await app.holdBack('cus/signup')
  await app.tap('Next')
  await app.back()
  await app.tap('Request OTP')
  release()
  await app.until(() => posted().length > 0)
  await enterCode(app)
  sandbox.addFault({path: '/cus/signup', method: 'POST', status: 503, times: 1})
  // The page is still filled in.
  await app.tap('Next')
  await app.tap('Try again')

  await app.see('Hi Nila Rao!')
  await pick(app, 'What are you currently studying?', 'Class 12')
  await app.back()
  await app.see('Let’s get to know you better')
  assert.equal(await app.page.getByLabel('Enter your full name').inputValue(), 'Nila Rao')
  await app.tap('Next')
  await app.find('What are you currently studying?: Class 12').waitFor()
  await app.tap('Next')

  await app.see('Now let’s set your goal')
  await pick(app, 'Course interest for College', 'Law')
  // Wait for the sheet to unmount, since it moves the focus then. The space bar unticks the box.
  await app.page.getByRole('dialog').waitFor({state: 'detached'})
  await app.page.getByRole('checkbox', {name: 'I agree', checked: true}).press('Space')
  assert.equal(await app.find('Submit').isEnabled(), false)
  await app.tap('I agree')
  await app.tap('Submit')
  await seeHome(app)
  await app.restart()
  await seeHome(app)
  assert.deepEqual(
    posted().map(({status}) => status),
    [200, 503, 200, 200, 200, 201],
  )
})

test('the list of cities starts at its top after a search, and afresh when it is opened again', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: 'field=location', status: 503})
  await proveNumber(app, NEW_NUMBER)
  await app.tap('Select city you live in: Select')
  await app.see('Try again')
  sandbox.clearFaults()
  await app.tap('Try again')
  await app.see('Popular Cities')
  await app.dontSee('We couldn’t load the options.')

  const top = async (row: Locator) => (await row.boundingBox())?.y ?? 0
  await app.scrollUntil(async () => (await top(app.page.getByText('Popular Cities'))) < -1000)
  await app.type('Search', 'tamil')
  await app.dontSee('Popular Cities')
  const first = app.page.getByRole('radio', {name: 'Chennai'})
  await app.until(async () => (await top(first)) > 200)
  await app.tap(first)

  const release = await app.holdBack('cus/signup*')
  await app.tap('Select city you live in: Chennai')
  await app.dontSee('Tamil Nadu')
  release()
  await app.see('Popular Cities')
})

test('a younger student fills in only two pages', async ({app}) => {
  await proveNumber(app, NEW_NUMBER)
  await fillBasicDetails(app)
  await app.tap('Next')
  await pick(app, 'What are you currently studying?', 'Class 7')
  await app.tap('Submit')
  await seeHome(app)
})

test('missing fields of the profile are asked on one page, or on two', async ({app, sandbox}) => {
  await proveNumber(app, numberWith('one page'), 'https://www.quillora.com/ebooks/12')
  await app.see('Tell us a little more')
  await pick(app, '12th Passing Year', `${classYear()}`)
  await pick(app, 'Course interest for College', 'Law')
  await app.tap('Studying abroad')
  await app.tap('Submit')
  // Afterwards, the deep link's page opens.
  await app.see('Robotics in plain words')

  await proveNumber(app, numberWith('two pages'))
  await pick(app, 'Course interest for College', 'Law')
  await pick(app, 'College Admissions Target Year', `${new Date().getFullYear() + 1}`)
  await pick(app, 'UG Degree Completed', 'B.Com')
  await app.tap('Submit')
  await app.find('Work Experience: Select').waitFor()
  await app.back()
  await app.find('Course interest for College: Law').waitFor()
  await app.tap('Submit')
  await pick(app, 'Work Experience', '1 to 3 years')
  sandbox.addFault({path: '/update-profile', status: 503, times: 1})
  await app.tap('Submit')
  await app.tap('Try again')
  await seeHome(app)
  await app.restart()
  await seeHome(app)
})

test('a known student adds name and city, also after going back to the sign-in', async ({app}) => {
  const mobile = numberWith('name and the city')
  await proveNumber(app, mobile)
  await app.type('Enter your full name', 'Nila Rao')
  await app.back()
  await app.see('Login/Signup')
  await proveNumber(app, mobile)
  await app.type('Enter your full name', 'Nila Rao')
  await pick(app, 'Select city you live in', 'Jaipur')
  await app.tap('Next')
  await seeHome(app)
})
