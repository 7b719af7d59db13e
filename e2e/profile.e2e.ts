import assert from 'node:assert/strict'
import type {controls} from '../sandbox/controls'
import {colleges} from '../sandbox/data/colleges'
import {schools} from '../sandbox/data/profileOptions'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

type Sandbox = typeof controls

const SCHOOL = schools.at(-1)?.name ?? ''
const COLLEGE = colleges[6]?.row.displayName ?? ''

async function openProfile(app: StudentApp) {
  await app.open({signedIn: true})
  await app.tap('Your profile')
  await app.see('My education background')
}
async function reopen(app: StudentApp) {
  await app.restart()
  await app.tap('Your profile')
}

const sheet = (app: StudentApp) => app.page.getByTestId('sheet').filter({visible: true})

/** Opens a picker by its label and takes an option, after a search if there is one. */
async function choose(app: StudentApp, label: string, option: string, search?: string) {
  await app.page
    .getByRole('button', {name: new RegExp(`^${label}\\*?: `)})
    .filter({visible: true})
    .tap()
  if (search) await app.type('Search', search)
  await sheet(app).getByRole('radio', {name: option, exact: true}).first().tap()
  await sheet(app).waitFor({state: 'hidden'})
}
async function chooseSeveral(app: StudentApp, label: string, options: string[]) {
  await app.page
    .getByRole('button', {name: new RegExp(`^${label}\\*?: `)})
    .filter({visible: true})
    .tap()
  for (const option of options)
    await sheet(app).getByRole('checkbox', {name: option, exact: true}).first().tap()
  await sheet(app).getByRole('button', {name: 'Submit'}).tap()
  await sheet(app).waitFor({state: 'hidden'})
}

async function remove(app: StudentApp, what: string) {
  await app.tap(`Delete ${what}`)
  await sheet(app).getByRole('button', {name: 'Yes', exact: true}).tap()
}

/** What was posted, without what is left out. */
const posted = (sandbox: Sandbox, path: string) =>
  sandbox.requests(path).map(({body}) => body as Record<string, unknown>)

test('a student keeps their exams: added, changed, deleted, and there again after a reload', async ({
  app,
}) => {
  await openProfile(app)
  await app.tap('+ Add: Add upcoming exams that you intend to target')
  await app.tap('Save')
  await app.see('Please fill all mandatory fields')
  await choose(app, 'Exam', 'TEKNET', 'tek')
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
  // Another grading type takes the score with it, and what was wrong with it.
  await choose(app, 'Grading Type', 'Grades')
  await choose(app, 'Score', 'A2')
  await app.tap('Save')
  await app.see('Grades : A2')

  await app.restart()
  await app.tap('Your profile')
  await app.tap('Edit my education background')
  await app.tap('Edit Class 11')
  await choose(app, 'Year of passing', '2024')
  await app.tap('Save')
  await app.tap('Edit Class 11')
  await app.find('Year of passing*: 2024').waitFor()
  await remove(app, 'history')
  await app.find('Edit Class 11').waitFor({state: 'detached'})
  assert.equal(posted(sandbox, 'education-history/update').length, 2)
  await app.tap('Back')

  await app.tap('Edit my preferences')
  await app.tap('+ Add: Add your stream, course interest, specialisation & other details')
  await choose(app, 'College Education Stream', 'Management')
  await chooseSeveral(app, 'Course Interest for College', ['BBA'])
  await choose(app, 'Mode of Study', 'Full time')
  await choose(app, 'College Admission Target Year', `${new Date().getFullYear() + 1}`)
  await chooseSeveral(app, 'Which Countries Targeting for\\?', ['Canada', 'Germany'])
  await app.tap('Save')
  await app.see('BBA (Full time)')
  await app.see('Canada, Germany')
  await app.tap('Edit Management')
  await app.find('Mode of Study: Full time').waitFor()
  await remove(app, 'preference')
  await app.dontSee('Canada, Germany')
})

test('a new current level leads to new preferences', async ({app, sandbox}) => {
  await openProfile(app)
  await app.tap('+Add School Name, score, and other fields')
  await app.tap('Select level*: School - Class 12')
  const university = sheet(app).getByRole('radio', {name: '2nd Year', exact: true}).nth(1)
  await university.tap()
  await choose(app, 'Select stream', 'Law')
  await choose(app, 'Select degree', 'LLB')
  await choose(app, 'University / College Name', COLLEGE, COLLEGE.slice(4))
  await choose(app, 'Year of passing', `${new Date().getFullYear() + 2}`)
  await app.tap('Save')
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
  const [preference] = posted(sandbox, 'education-preference/update')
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
  // The forms have done their work.
  await app.tap('Back')
  await app.see('My preferences')
})
