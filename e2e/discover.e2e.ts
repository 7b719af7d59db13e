import assert from 'node:assert/strict'
import {accounts} from '../sandbox/accounts'
import type {controls} from '../sandbox/controls'
import {setMissingFields} from '../sandbox/profile'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

const HOME = 'Explore popular exams'
const INVITATION = 'Personalize your dashboard by quickly answering a few questions'

/** Counts the loads of the page by the requests for its greeting. */
const loads = (sandbox: typeof controls) => sandbox.requests('/user/intro').length

async function scrollTo(app: StudentApp, text: string) {
  const place = app.page.getByText(text).first()
  await place.waitFor({state: 'attached'})
  await place.scrollIntoViewIfNeeded()
}

test('coach marks show once, followed by the invitation to the questionnaire', async ({app}) => {
  await app.open({signedIn: {idp_type: 'college_idp'}, isFirstVisit: true})
  await app.see("Welcome to your personalized dashboard! Let's get started.")
  await app.tap('Okay, got it')
  await app.see('to add more details to your profile')
  await app.tap('Okay, got it')
  await app.see('to post a doubt or question')
  await app.tap('Skip')
  await app.see(INVITATION)
  await app.tap('Start')
  await app.page.getByRole('button', {name: 'Discover'}).waitFor({state: 'hidden'})

  // After a restart, only the invitation shows.
  await app.restart()
  await app.see(INVITATION)
  assert.equal(await app.page.getByText('Okay, got it').count(), 0)
})

test('the form for missing profile fields opens only while the home page is focused', async ({app}) => {
  const release = await app.holdBack('update-profile')
  const request = app.page.waitForRequest(/update-profile/)
  await app.open({signedIn: true})
  const student = Object.values(accounts).at(-1)
  assert.ok(student)
  setMissingFields(student, ['passing_year'])
  await request
  const response = app.page.waitForResponse(/update-profile/)
  await app.tap('Calendar')
  release()
  await response
  await app.tap('Profile')
  assert.equal(await app.page.getByText('Tell us a little more').count(), 0)
  await app.tap('Discover')
  await app.see('Tell us a little more')
})

test('the home page differs for pupils, for students, and for plans to study abroad', async ({app}) => {
  const blocks = [
    'Recommended Indian colleges',
    'Compare Colleges',
    'Recommended colleges for\u00a0abroad',
    'Write a college review',
  ]
  const shown = async () => {
    await app.see('Read popular articles')
    await app.see('Stay updated with the latest news')
    await app.settled()
    const counts = await Promise.all(blocks.map(text => app.page.getByText(text).count()))
    return counts.map(Boolean)
  }
  await app.open({signedIn: {education_level: {id: 8}}})
  assert.deepEqual(await shown(), [false, false, false, false])
  await app.open({signedIn: true})
  assert.deepEqual(await shown(), [true, true, false, false])
  await app.open({signedIn: {education_level: {id: 17}, user_preferences: [{id: 3}]}})
  assert.deepEqual(await shown(), [false, true, true, true])
})

test('a bookmarked exam leaves the home page, and stays if the request fails', async ({app, sandbox}) => {
  await app.open({signedIn: true})
  await scrollTo(app, HOME)
  const save = app.page.getByRole('button', {name: /^Shortlist TEKNET - /})
  sandbox.addFault({path: '/entity/shortlist', method: 'POST', status: 500, times: 1})
  await app.tap(save)
  await app.see(/could not be saved/)
  await app.tap(save)
  await app.see('Exam Shortlisted. Moved to My Activity')
  await save.waitFor({state: 'detached'})
  // The page kept its scroll position.
  await app.see(HOME)
})

test('the home page reloads on focus only if data has changed, or the connection came back', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: true})
  await scrollTo(app, HOME)
  await app.tap('Calendar')
  await app.tap('Discover')
  await app.see(HOME)
  assert.equal(loads(sandbox), 1)

  await app.tap(`View all: ${HOME}`)
  await app.tap(app.page.getByRole('button', {name: /^Shortlist /}).first())
  await app.see('Exam Shortlisted! Find it in My Activity')
  await app.back()
  await app.see(HOME)
  await app.settled()
  assert.equal(loads(sandbox), 2)

  // The page reloads after a lost connection, but only once it has the focus.
  await app.tap(`View all: ${HOME}`)
  await app.loseConnection()
  await app.see('No internet connection')
  await app.regainConnection()
  await app.dontSee('No internet connection')
  await app.settled()
  assert.equal(loads(sandbox), 2)
  await app.back()
  await app.see(HOME)
  await app.settled()
  assert.equal(loads(sandbox), 3)
})

test('a submitted answer loads the next question, and one that fails can be submitted again', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: true})
  await scrollTo(app, 'Which exams are you preparing for?')
  await app.tap('TEKNET')
  sandbox.addFault({path: '/user/question-card', method: 'POST', status: 500, times: 1})
  await app.tap('Submit')
  await app.see('Your answer could not be saved.')
  await app.tap('Submit')
  await app.see('Hold on, we are updating your preferences!')
  await app.see('What can you spend on a year of college?')
  await app.dontSee('Hold on, we are updating your preferences!')
  // This question takes a single answer, which a tap submits.
  await app.tap('Up to 2 lakh')
  await app.see('Which degrees interest you?')
  const [first, , last] = sandbox.requests('/api/1/dashboard/user/question-card').map(({body}) => body)
  assert.deepEqual(first, {
    ...(first as object),
    card_name: 'exams',
    value: '1',
    interest_type: '5',
    stream: 1,
  })
  assert.deepEqual(last, {...(last as object), card_name: 'fee', value: '200000'})
})

test('a tab of exams that fails to load shows a retry', async ({app, sandbox}) => {
  await app.open({signedIn: true})
  await scrollTo(app, HOME)
  sandbox.addFault({path: '/exams/listing', status: 500, times: 1})
  await app.tap('Government jobs')
  await app.see('This could not be loaded.')
  await app.tap('Try again')
  await app.see(/SEVAT/)

  // A press on the chosen tab loads it again, and starts at its first exam.
  const placeOf = async (exam: RegExp) => (await app.page.getByText(exam).boundingBox())?.x ?? 0
  await app.page.getByText(/SEVAT Insurance/).scrollIntoViewIfNeeded()
  assert.ok((await placeOf(/SEVAT Banking/)) < 0)
  await app.tap('Government jobs')
  await app.until(async () => (await placeOf(/SEVAT Banking/)) > 0)
})

test('back twice leaves the app', async ({app}) => {
  await app.open({signedIn: true})
  await app.see(HOME)
  // Only a second press within two seconds counts.
  await app.page.clock.setFixedTime(Date.now())
  await app.back()
  await app.see('Press back again to exit')
  await app.back()
  await app.page.waitForURL('about:blank')
})

test('a student who only wants to study abroad sees the open admissions', async ({app}) => {
  const user_interests = {study_abroad: [{id: 31, stream_id: 1}]}
  await app.open({signedIn: {user_preferences: [{id: 2}], user_interests}})
  await app.page.getByText('Admissions are open in Engineering').waitFor({state: 'attached'})
})

test('admissions that load late don’t shift the layout', async ({app}) => {
  const release = await app.holdBack('api/tallimo*')
  await app.open({signedIn: true})
  const compare = app.page.getByRole('link', {name: 'Compare Colleges'})
  await compare.scrollIntoViewIfNeeded()
  const answer = app.page.waitForResponse(/api\/tallimo/)
  const before = await compare.boundingBox()
  release()
  await answer
  await app.settled()
  assert.deepEqual(await compare.boundingBox(), before)
  await app.scroll(3000)
  await app.page.getByText('Admissions are open in Engineering').waitFor({state: 'attached'})
})
