import assert from 'node:assert/strict'
import fs from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import {after} from 'node:test'
import type {controls} from '../sandbox/controls'
import {colleges} from '../sandbox/data/colleges'
import {schools} from '../sandbox/data/profileOptions'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

type Sandbox = typeof controls

const SCHOOL = schools.at(-1)?.name ?? ''
const COLLEGE = colleges[6]?.row.displayName ?? ''

async function goToProfile(app: StudentApp) {
  await app.tap('Profile')
  await app.tap('Edit profile')
  await app.see('My education background')
  // A section that loads moves those below it.
  await app.settled()
}
async function openProfile(app: StudentApp) {
  await app.open({signedIn: true})
  await goToProfile(app)
}
async function reopen(app: StudentApp) {
  await app.restart()
  await goToProfile(app)
}

const sheet = (app: StudentApp) => app.page.getByTestId('sheet').filter({visible: true})

/** Opens a picker by its label and chooses an option, after a search if `search` is given. */
async function choose(app: StudentApp, label: string, option: string, search?: string) {
  await app.tap(app.page.getByRole('button', {name: new RegExp(`^${label}\\*?: `)}).filter({visible: true}))
  if (search) {
    // The search removes the old options. A tap on one of them would be lost.
    const answer = app.page.waitForResponse(response =>
      [...new URL(response.url()).searchParams.values()].includes(search),
    )
    await app.type('Search', search)
    await answer
  }
  await app.tap(sheet(app).getByRole('radio', {name: option, exact: true}).first())
  await sheet(app).waitFor({state: 'hidden'})
}
async function chooseSeveral(app: StudentApp, label: string, options: string[]) {
  await app.tap(app.page.getByRole('button', {name: new RegExp(`^${label}\\*?: `)}).filter({visible: true}))
  for (const option of options)
    await app.tap(sheet(app).getByRole('checkbox', {name: option, exact: true}).first())
  await app.tap(sheet(app).getByRole('button', {name: 'Submit'}))
  await sheet(app).waitFor({state: 'hidden'})
}

async function remove(app: StudentApp, what: string) {
  await app.tap(`Delete ${what}`)
  await app.tap(sheet(app).getByRole('button', {name: 'Yes', exact: true}))
}

/** Saves an education while a link's page covers the form, which therefore stays open. */
async function saveUnderLink(app: StudentApp) {
  const release = await app.holdBack('education-history/update')
  await app.tap('Save')
  await app.openLink('exams')
  await app.see('Exams in India')
  release()
  await app.settled()
  await app.back()
}

const bodies = (sandbox: Sandbox, path: string) =>
  sandbox.requests(path).map(({body}) => body as Record<string, unknown>)

test('target exams are added, changed and deleted, and survive a reload', async ({app, sandbox}) => {
  await openProfile(app)
  await app.tap('+ Add: Add upcoming exams that you intend to target')
  await app.tap('Save')
  await app.see('Please fill all mandatory fields')
  await choose(app, 'Exam', 'TEKNET', 'tek')
  await app.find('Sub-exam: Select').waitFor()
  await choose(app, 'Grading type', 'Rank')
  await app.type('Score', '0')
  await app.see('Invalid rank')
  await app.type('Score', '1500')
  await app.tap('Save')
  await app.see('Score: 1500')

  await reopen(app)
  await app.tap('Edit my targeted exams')
  await app.tap('Edit TEKNET')
  await choose(app, 'Sub-exam', 'Paper 2')
  await app.tap('Save')
  await app.see('Rank : 1500')
  await app.tap('Edit TEKNET')
  await app.find('Sub-exam: Paper 2').waitFor()
  // After a failed delete and a change, "Try again" saves. An invalid form can't be sent by it, either.
  sandbox.addFault({path: 'targeted-exam/delete', status: 500, times: 1})
  await remove(app, 'exam')
  await app.find('Try again').waitFor()
  await sheet(app).waitFor({state: 'hidden'})
  await app.type('Score', '0')
  await app.see('Invalid rank')
  await app.dontSee('Try again')
  await app.type('Score', '1600')
  await app.tap('Try again')
  await app.see('Rank : 1600')
  await app.tap('Edit TEKNET')
  await app.find('Sub-exam: Paper 2').waitFor()
  await remove(app, 'exam')
  await app.see('Add upcoming exams that you intend to target')
})

test('past educations and preferences are added, changed and deleted', async ({app, sandbox}) => {
  await openProfile(app)
  await app.tap('Edit my education background')
  await app.tap('+ Add')
  await choose(app, 'Select level', 'Class 11')
  await choose(app, 'Select stream', 'Commerce')
  await choose(app, 'School name', SCHOOL, SCHOOL.slice(4))
  await choose(app, 'Year of passing', '2025')
  await choose(app, 'Grading Type', 'CGPA/10')
  await app.type('Score', '10.5')
  await app.see('score must be between 0 and 10')
  // Another grading type clears the score and its error.
  await choose(app, 'Grading Type', 'Grades')
  await choose(app, 'Score', 'A2')
  await app.tap('Save')
  await app.see('Grades : A2')

  await reopen(app)
  await app.tap('Edit my education background')
  await app.tap('Edit Class 11')
  // Later saves must not undo these.
  for (const [field, option] of [
    ['Year of passing', '2024'],
    ['Select stream', 'Arts and Humanities'],
  ] as const) {
    await choose(app, field, option)
    await saveUnderLink(app)
  }
  await choose(app, 'Score', 'B1')
  await app.tap('Save')
  await app.see('Grades : B1')
  await app.tap('Edit Class 11')
  await app.find('Year of passing*: 2024').waitFor()
  await remove(app, 'history')
  await app.see('Educational background')
  await app.find('Edit Class 11').waitFor({state: 'detached'})
  assert.equal(bodies(sandbox, 'education-history/update').length, 4)
  await app.tap('Back')
  // The shorter list moves the sections below it.
  await app.settled()

  // A group shows as the title of its options, and can't be chosen, even if it has an id.
  const modes = [{id: 9, label: 'On campus', options: [{id: 1, name: 'Full time'}]}]
  sandbox.addFault({path: 'field=study_mode', body: {data: {response_json: modes}}, times: 1})
  await app.tap('Edit my preferences')
  await app.tap('+ Add: Add your stream, course interest, specialisation & other details')
  await app.tap('Course Interest for College*: Search')
  await app.see('Please choose a stream first')
  await app.tap(sheet(app).getByRole('button', {name: 'Close'}))
  await choose(app, 'College Education Stream', 'Law')
  await chooseSeveral(app, 'Course Interest for College', ['LLB'])
  // Another stream clears the courses.
  await choose(app, 'College Education Stream', 'Management')
  await app.dontSee('LLB')
  await chooseSeveral(app, 'Course Interest for College', ['BBA'])
  await app.tap('Mode of Study: Select')
  await app.see('On campus')
  assert.equal(await sheet(app).getByRole('radio').count(), 1)
  await app.tap('Full time')
  await choose(app, 'College Admission Target Year', `${new Date().getFullYear() + 1}`)
  // The third is refused, which is forgotten when the sheet opens again.
  await chooseSeveral(app, 'Which Countries Targeting for\\?', ['Canada', 'Germany', 'Ireland'])
  await app.tap('Which Countries Targeting for?*: Search')
  await sheet(app).getByPlaceholder('Search').fill('n')
  await sheet(app).getByRole('checkbox', {name: 'Canada'}).waitFor({state: 'hidden'})
  assert.deepEqual(await sheet(app).getByRole('checkbox').allInnerTexts(), ['Netherlands', 'New Zealand'])
  assert.ok(await sheet(app).getByText('Cannot select more options').isHidden())
  await app.tap(sheet(app).getByRole('button', {name: 'Close'}))
  await app.tap('Save')
  await app.see('BBA (Full time)')
  await app.see('Canada, Germany')
  await app.tap('Edit Management')
  await app.find('Mode of Study: Full time').waitFor()
  await remove(app, 'preference')
  await app.see('My Preference')
  await app.dontSee('Canada, Germany')
})

test('without preferences, the page shows each kind to add, and cities are chosen by name', async ({
  app,
  sandbox,
}) => {
  await openProfile(app)
  sandbox.addFault({path: 'education-preference/overview', body: {data: {response_json: []}}, times: 1})
  await app.tap('Edit my preferences')
  await app.see('Study abroad')
  await app.tap('+ Add: Add your stream, course interest, specialisation & other details')
  await choose(app, 'College Education Stream', 'Engineering')
  const areas = [
    {id: 1, name: 'Robotics'},
    {id: 2, name: 'All of engineering', sub_list: [{id: 1, name: 'Robotics'}]},
  ]
  sandbox.addFault({path: 'field=area_of_interest', body: {data: {response_json: areas}}})
  await chooseSeveral(app, 'Course Interest for College', ['B.Tech', 'B.E.'])
  await chooseSeveral(app, 'Area of interest', ['Robotics', 'All of engineering'])
  // A cross removes its own option, and no other.
  await app.tap('Remove B.Tech')
  await app.tap('Remove All of engineering')
  await choose(app, 'College Admission Target Year', `${new Date().getFullYear() + 1}`)
  await chooseSeveral(app, 'Preferred cities for college', ['Pune, Maharashtra, India'])
  await app.see('Robotics')
  await app.see('Pune')
  await app.tap('Save')
  await app.see('My Preference')
  const [{location, branch} = {}] = bodies(sandbox, 'education-preference/update')
  assert.deepEqual(branch, [1])
  const [city] = location as object[]
  assert.deepEqual(Object.keys(city ?? {}).sort(), [
    'city_id',
    'id',
    'loc_string',
    'name',
    'selected',
    'state_id',
    'state_name',
  ])
})

test('a young pupil without an e-mail address sees no preferences, and nothing to verify', async ({app}) => {
  await app.open({signedIn: {email: '', education_level: {id: 4, name: 'Class 4'}}})
  await goToProfile(app)
  await app.see('Class 4')
  await app.dontSee('My preferences')
  await app.dontSee('Verify')
  await app.tap('Edit personal details')
  await app.see('Email id')
  await app.dontSee('Verify')
})

test('a new current level leads to new preferences', async ({app, sandbox}) => {
  await openProfile(app)
  await app.tap('+Add School Name, score, and other fields')
  await choose(app, 'Select level', 'Class 10')
  await choose(app, 'School name', SCHOOL, SCHOOL.slice(4))
  await choose(app, 'Year of passing', `${new Date().getFullYear() + 1}`)
  await app.tap('Save')
  await app.see('Current level changed!')
  // The student ignores that, and goes on in the same form.
  await app.page.touchscreen.tap(187, 100)
  await sheet(app).waitFor({state: 'hidden'})
  await choose(app, 'Year of passing', `${new Date().getFullYear() + 2}`)
  await app.tap('Save')
  await app.tap('+Add score, and other fields')
  await app.tap('Select level*: School - Class 10')
  const university = sheet(app).getByRole('radio', {name: '2nd Year', exact: true}).nth(1)
  await app.tap(university)
  await choose(app, 'Select stream', 'Management')
  await choose(app, 'Select degree', 'BBA')
  await choose(app, 'Select stream', 'Law')
  await app.find('Select degree*: Select').waitFor()
  await choose(app, 'Select degree', 'LLB')
  await choose(app, 'University / College Name', COLLEGE, COLLEGE.slice(4))
  await choose(app, 'Year of passing', `${new Date().getFullYear() + 2}`)
  // The server saves it, but the response is lost. On the retry, the level isn't new to it any more.
  await app.loseAnswer('education-history/update')
  await app.tap('Save')
  await app.tap('Try again')
  await app.see('Current level changed!')
  await app.tap('Go to preferences')

  await app.tap('Save')
  await app.see('Please fill all mandatory fields')
  await app.tap('Indian Colleges')
  await choose(app, 'College Education Stream', 'Not Decided')
  await choose(app, 'College Admission Target Year', `${new Date().getFullYear() + 2}`)
  await app.tap('Save')
  await app.see('Educational background')
  await app.see('LLB')
  const cities = new URLSearchParams(sandbox.requests('user/detail/fields').at(-1)?.address.split('?')[1])
  assert.deepEqual([cities.get('education_level'), cities.get('interest_type')], ['18', '5'])
  const [preference] = bodies(sandbox, 'education-preference/update')
  assert.deepEqual(
    {...preference, user_id: 0, target_year: 0},
    {
      user_id: 0,
      education_level: 18,
      interest_type: 5,
      update_preference: true,
      stream: {id: 99, name: 'Not Decided'},
      branch: [],
      target_year: 0,
      primary_interest: false,
    },
  )
  // Back skips the forms that were submitted.
  await app.tap('Back')
  await app.see('My preferences')
})

test('a current education without an id keeps what was saved under a link, and its new level leads to preferences', async ({
  app,
  sandbox,
}) => {
  await app.page.route('**/education-history/overview*', async route => {
    const response = await route.fetch()
    const json = await response.json()
    for (const entry of json.data.response_json.current_pursuing) entry.id = null
    await route.fulfill({response, json})
  })
  await openProfile(app)
  await app.tap('+Add School Name, score, and other fields')
  await choose(app, 'Select level', 'Class 11')
  await choose(app, 'Select stream', 'Commerce')
  await choose(app, 'School name', SCHOOL, SCHOOL.slice(4))
  await choose(app, 'Year of passing', `${new Date().getFullYear() + 1}`)
  await saveUnderLink(app)
  await app.see('Current level changed!')
  await app.page.touchscreen.tap(187, 100)
  await sheet(app).waitFor({state: 'hidden'})
  await choose(app, 'Year of passing', `${new Date().getFullYear() + 2}`)
  await app.tap('Save')
  await app.see('My education background')
  await app.settled()
  const [first, second] = bodies(sandbox, 'education-history/update')
  assert.deepEqual({...second, passing_year: 0}, {...first, passing_year: 0})
})

test('at half past midnight in India, birthdays and job dates stay on their day', async ({app, sandbox}) => {
  const device = await app.context.newCDPSession(app.page)
  await device.send('Emulation.setTimezoneOverride', {timezoneId: 'Asia/Kolkata'})
  // In UTC it is still February.
  await app.page.clock.install({time: '2027-03-01T00:30:00+05:30'})
  await openProfile(app)

  await app.tap('+ Add: Add companies/organisations that you’ve worked for')
  await choose(app, 'Company name', 'Kiranvali Solar', 'solar')
  await choose(app, 'Designation', 'Intern', 'intern')
  await app.type('Start Date *', '2027-03-01')
  await app.tap('Save')
  await app.see('Please fill all mandatory fields')
  await app.tap('I am currently working here')
  await app.tap('Save')
  await app.see(/^2027 - Present/)
  const [job] = bodies(sandbox, 'work-experience/update')
  assert.deepEqual([job?.joining_date, job?.leaving_date], ['2027-03-01', null])

  await app.tap('Edit my work experience')
  await app.tap('Edit Intern, Kiranvali Solar')
  await app.type('Start Date *', '2025-12-31')
  await app.tap('I am currently working here')
  await app.type('End Date *', '2027-03-01')
  await app.tap('Save')
  await app.see(/^2025 - 2027/)
  await app.tap('Edit Intern, Kiranvali Solar')
  await app.page.getByLabel('End Date *').waitFor()
  assert.equal(await app.page.getByLabel('End Date *').inputValue(), '2027-03-01')
  await remove(app, 'experience')
  await app.see('Add companies/organisations that you’ve worked for')
  await app.tap('Back')

  await app.tap('Edit personal details')
  const birthday = app.page.getByLabel('When is your birthday?')
  await birthday.fill('2030-01-01')
  await app.tap('Save')
  await app.see('Please enter a date up to 1 Mar 2027')
  // 31 February. A browser reports such a date only as invalid input, without its value.
  await birthday.fill('')
  await birthday.pressSequentially('02312009')
  await app.tap('Save')
  await app.see('Please enter a whole date that exists')
  assert.equal(sandbox.requests('user/detail/update').length, 0)
  await birthday.fill('2009-03-01')
  await app.tap('Save')
  await app.see('My preferences')
  await app.tap('Edit personal details')
  assert.equal(await birthday.inputValue(), '2009-03-01')
})

const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'photos-'))
after(() => fs.rmSync(folder, {recursive: true}))
const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg=='

/** Chooses a picture of one pixel. Bytes after the image data, which decoders ignore, pad the file to any size. */
async function choosePhoto(app: StudentApp, name: string, bytes: number) {
  const file = path.join(folder, name)
  fs.writeFileSync(file, Buffer.concat([Buffer.from(PIXEL, 'base64'), Buffer.alloc(bytes)]))
  const choosing = app.page.waitForEvent('filechooser')
  await app.tap('Change your photo')
  await (await choosing).setFiles(file)
}
const MB = 1024 * 1024

test('personal details are validated, keep typed text while the e-mail is verified, and include a photo', async ({
  app,
  sandbox,
}) => {
  await openProfile(app)
  await app.tap('Edit personal details')
  await app.type('Your first name*', 'A')
  await app.see('First name should be 2 to 30 characters long')
  await app.type('Your first name*', 'Asha Rani')
  await app.type('About you', 'I sing')
  await app.page.keyboard.press('Enter')
  await app.page.keyboard.type('!')
  assert.equal(await app.page.getByLabel('About you').inputValue(), 'I sing')
  await app.tap('Verify')
  await app.type('Digit 1 of 4', '1234')
  await app.see('Personal details')
  await app.dontSee('Verify')
  assert.equal(await app.page.getByLabel('Your first name*').inputValue(), 'Asha Rani')

  await choosePhoto(app, 'huge.png', 10 * MB)
  await app.see('Image size cannot be more than 10 MB.')
  await choosePhoto(app, 'large.png', 3 * MB)
  await app.dontSee('Image size cannot be more than 10 MB.')
  await app.tap('No')
  await app.tap(app.page.getByRole('button', {name: /^City you live in/}))
  sandbox.addFault({path: 'q=kota', status: 500, times: 1})
  await app.type('Search', 'kota')
  await app.tap('Try again')
  await app.tap('Kota, Rajasthan, India')

  // Details and photo are saved independently: the photo's upload goes on after the details have failed.
  const release = await app.holdBack('upload-profile-picture')
  sandbox.addFault({path: 'upload-profile-picture', status: 500, times: 1})
  sandbox.addFault({path: 'user/detail/update', status: 500, times: 1})
  await app.tap('Save')
  await app.see('Something went wrong on our side. Nothing you typed is lost.')
  await app.tap('Save')
  await app.see('Kota, Rajasthan, India')
  await app.see('Asha Rani Verma')
  release()
  await app.see(/^Your photo wasn’t saved\./)
  // It is chosen again.
  await app.tap('Edit personal details')
  await app.page.getByRole('img', {name: 'Your photo'}).waitFor()
  await app.tap('Save')
  await app.see('My preferences')
  await app.settled()
  assert.deepEqual(
    sandbox
      .requests('upload-profile-picture')
      .map(({body, headers}) => [(body as {file: string}).file, Number(headers['content-length']) < MB]),
    [
      ['large.jpg', true],
      ['large.jpg', true],
    ],
  )
  assert.equal(bodies(sandbox, 'user/detail/update').at(-1)?.passport, 0)
  // A picked city, which is the new location, doesn't send its search again.
  assert.equal(sandbox.requests('q=kota').length, 2)

  // A photo whose upload fails doesn't replace a newer one.
  const releaseOld = await app.holdBack('upload-profile-picture')
  sandbox.addFault({path: 'upload-profile-picture', status: 500, times: 1})
  for (const name of ['old.png', 'newer.png']) {
    await app.tap('Edit personal details')
    await choosePhoto(app, name, MB)
    await app.tap('Save')
    await app.see('My preferences')
  }
  // The notice disappears once the newer photo is saved.
  const releaseNewer = await app.holdBack('upload-profile-picture')
  releaseOld()
  await app.see(/^Your photo wasn’t saved\./)
  releaseNewer()
  await app.tap('Edit personal details')
  await app.tap('Save')
  await app.see('My preferences')
  await app.settled()
  assert.deepEqual(
    bodies(sandbox, 'upload-profile-picture')
      .slice(2)
      .map(({file}) => file),
    ['old.png', 'newer.png'],
  )

  await reopen(app)
  await app.tap('Edit personal details')
  await app.page.getByRole('radio', {name: 'No', checked: true}).waitFor()
  await app.page.getByRole('img', {name: 'Your photo'}).waitFor()
})

test('failed requests lose no typed text and create no duplicate entries', async ({app, sandbox}) => {
  const entries = () => app.page.getByLabel(/^Edit TEKNET/).count()
  await openProfile(app)
  await app.tap('+ Add: Add upcoming exams that you intend to target')
  await choose(app, 'Exam', 'TEKNET')
  await app.type('Score', '77')

  // The server saves it, but the response is lost.
  await app.loseAnswer('targeted-exam/update')
  await app.tap('Save')
  await app.see('We couldn’t get through. Please check your internet connection.')
  await app.type('Score', '88')
  await app.tap('Save')
  await app.see('Score: 88')
  await app.tap('Edit my targeted exams')
  await app.find('Edit TEKNET').waitFor()
  assert.equal(await entries(), 1)

  // The same, but the phone kills the app before the retry. The entry is in the list, so the form is empty again.
  const second = app.page.getByLabel('Edit VYAMAT').filter({visible: true})
  await app.tap('+ Add new')
  await choose(app, 'Exam', 'VYAMAT')
  await app.loseAnswer('targeted-exam/update')
  await app.tap('Save')
  await app.see('We couldn’t get through. Please check your internet connection.')
  await reopen(app)
  await app.tap('Edit my targeted exams')
  await second.waitFor()
  await app.tap('+ Add new')
  await app.see('Your last exam was saved')
  await app.page.getByRole('button', {name: 'Exam*: Select'}).filter({visible: true}).waitFor()
  await choose(app, 'Exam', 'SWASTET')
  await app.type('Score', '500')
  await app.tap('Save')
  await app.see('500')
  assert.equal(await second.count(), 1)
  assert.equal(await app.page.getByLabel('Edit SWASTET').filter({visible: true}).count(), 1)

  // An entry that failed to load can't be saved.
  sandbox.addFault({path: 'targeted_exam_id', status: 500, times: 1})
  await app.tap('Edit TEKNET')
  await app.see('We couldn’t load this exam.')
  assert.ok(await app.find('Save').isDisabled())
  await app.tap('Try again')
  await app.type('Score', '99')

  // If a save fails after the form was left, a notice says so, and the form keeps its text.
  sandbox.addFault({path: 'targeted-exam/update', status: 500, times: 1})
  const releaseFailure = await app.holdBack('targeted-exam/update*')
  await app.tap('Save')
  await app.page.getByLabel('Loading').filter({visible: true}).first().waitFor()
  await app.back()
  releaseFailure()
  await app.see(/^Your profile wasn’t changed. .*Nothing you typed is lost.$/)
  await app.tap('Edit TEKNET')
  assert.equal(await app.page.getByRole('textbox', {name: 'Score'}).inputValue(), '99')

  // If a save succeeds after the form was left, the list shows the new values.
  const releaseSave = await app.holdBack('targeted-exam/update*')
  await app.tap('Save')
  await app.page.getByLabel('Loading').filter({visible: true}).first().waitFor()
  await app.back()
  releaseSave()
  await app.see(/ : 99$/)
  assert.equal(await entries(), 1)

  // A save that hangs blocks nothing else.
  sandbox.addFault({path: 'targeted-exam/update', hang: true, times: 1})
  await app.tap('Edit TEKNET')
  await app.type('Score', '55')
  await app.tap('Save')
  await app.page.getByLabel('Loading').filter({visible: true}).first().waitFor()
  await app.back()
  await app.see(/ : 99$/)
  await app.tap('Back')
  await app.tap('+ Add: Add companies/organisations that you’ve worked for')
  await app.see('Department')
  await app.tap('Close')
  await app.tap('Edit my targeted exams')
  sandbox.clearFaults()
  await app.find('Edit TEKNET').waitFor()
  assert.equal(await entries(), 1)

  await app.settled()
  sandbox.addFault({path: 'targeted-exam/overview', status: 500, times: 1})
  await app.tap('Back')
  await app.see('We couldn’t load your exams.')
  await app.tap('Try again')
  // Browsers retry a request whose connection broke, so the hanging save may have succeeded.
  await app.see(/^Score: (55|99)$/)
})
