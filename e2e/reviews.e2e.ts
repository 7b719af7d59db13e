import assert from 'node:assert/strict'
import type {controls} from '../sandbox/controls'
import {colleges} from '../sandbox/data/colleges'
import {brochures} from '../sandbox/services/college'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

type Sandbox = typeof controls

const SITE = 'https://www.quillora.example'
const [FIRST, SECOND] = colleges.slice(0, 2).map(({row: {college_id: id, displayName: name}}) => ({
  id,
  name,
  course: brochures(`${id}`)[0]?.options[0],
}))
type Reviewed = NonNullable<typeof FIRST>

const PHOTO = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
  'base64',
)
/** Returns a text that is long enough for any section. */
const longText = (about: string) =>
  `${about}: ${'I would tell every new student about it. '.repeat(6)}`.trim()

const SECTIONS = [
  'College Infrastructure',
  'Placement opportunities',
  'Course & academics',
  'Value for money',
  'Campus life & activities',
]
const field = (app: StudentApp, section: string) =>
  app.page.getByLabel(`Your review: ${section}`).filter({visible: true})

async function fillIn(app: StudentApp, section: string, text = longText(section)) {
  await field(app, section).fill(text)
  await app.tap('4 stars')
}

async function pick(app: StudentApp, box: string, option = '') {
  await app.tap(box)
  await app.page.getByRole('searchbox').fill(option)
  await app.tap(app.page.getByRole('radio', {name: option, exact: true}))
}

/** Opens the form by a link with the college and the course, and completes the first step. */
async function startReview(app: StudentApp, {id, course}: Reviewed) {
  await app.open({signedIn: true, link: `${SITE}/reviews/write?college_id=${id}&course_id=${course?.id}`})
  await app.find(`Select your course: ${course?.course_name}`).waitFor()
  await app.tap('Select graduation year: Search year')
  await app.tap(`${new Date().getFullYear()}`)
  await app.tap('Next')
  await field(app, 'College Infrastructure').waitFor()
}

async function writeAll(app: StudentApp, from = 0) {
  for (const section of SECTIONS.slice(from)) {
    await fillIn(app, section)
    await app.tap('Next')
  }
  await app.see('Earn a verified check on your review')
}

/** Restarts the app, as after the phone has killed it, and opens the draft. */
async function reopenDraft(app: StudentApp, college?: Reviewed) {
  await app.page.goto(`${app.origin}/?${new URLSearchParams({link: `${SITE}/reviews/write`})}`)
  await app.tap('View Drafts')
  await app.tap(`${college?.name}`)
  await field(app, 'College Infrastructure').waitFor()
}

async function addPhotos(app: StudentApp, ...names: string[]) {
  const choosing = app.page.waitForEvent('filechooser')
  await app.tap('Click to upload your files here')
  await (await choosing).setFiles(names.map(name => ({name, mimeType: 'image/png', buffer: PHOTO})))
}

/** Returns the steps of the review whose page views were sent to analytics. */
const pageViews = (app: StudentApp) =>
  app.page.evaluate(
    `recorded.flatMap(({args: [event, about]}) =>
      event === 'page_viewed' && about.device_type ? about.page_name.match(/^write_review_(.*)/)?.[1] ?? [] : [])`,
  )

const sent = (sandbox: Sandbox, method: string, path: string) =>
  sandbox
    .requests(path)
    .filter(request => request.method === method)
    .map(({body}) => body as Record<string, unknown>)

test('a review is written in several steps, continued after restarts, and submitted', async ({
  app,
  sandbox,
}) => {
  // The start of a review doesn't wait for the list of drafts.
  sandbox.addFault({path: 'draft-reviews', hang: true, times: 1})
  await app.open({signedIn: true, link: `${SITE}/reviews/write`})
  await pick(app, 'Select your college: Search college', FIRST?.name)
  await pick(app, 'Select your course: Search course', FIRST?.course?.course_name)
  await pick(app, 'Select graduation year: Search year', '2025')
  sandbox.addFault({path: 'write-reviews', status: 500, times: 1})
  const releaseStart = await app.holdBack('write-reviews*')
  await app.doubleTap('Next')
  releaseStart()
  await app.see('Something went wrong on our side. Nothing you typed is lost.')
  assert.equal(sandbox.requests('write-reviews').length, 1)
  await app.tap('Next')

  await app.see('How to write College Infrastructure?')
  await app.tap('Show More')
  await app.tap('Next')
  await app.see('Rating and description both are required.')
  await app.type('Your review: College Infrastructure', '  Wide lawns')
  await app.see('Characters remaining: 190')
  await fillIn(app, 'College Infrastructure')
  await app.doubleTap('Next')
  await app.see('How to write Placement opportunities?')
  await app.dontSee('Rating and description both are required.')
  await app.tap('Back')
  await app.see('Show Less')
  await app.tap('Next')
  await fillIn(app, 'Placement opportunities', 'Half a sentence that nobody has sa')
  await reopenDraft(app, FIRST)
  assert.equal(await field(app, 'College Infrastructure').inputValue(), longText('College Infrastructure'))
  await app.tap('Next')
  assert.equal(await field(app, 'Placement opportunities').inputValue(), 'Half a sentence that nobody has sa')
  await writeAll(app, 1)

  await app.tap('Next')
  await app.see('Please fill either of above fields to earn a verified check')
  await addPhotos(app, 'id.png')
  await app.see('0.00007 MB')
  await app.dontSee('Please fill either of above fields to earn a verified check')
  await app.type('Share your Facebook page url', 'facebook.com/asha')
  // The next page has "Submit your review" at the place of "Next". The second tap must not hit it.
  await app.doubleTap('Next')
  await app.see('Your rating summary')
  await app.settled()
  assert.equal(await app.page.getByText('Title is required').count(), 0)
  await app.tap('Submit your review')
  await app.see('Title is required')
  await app.type('Summarise your review', 'Good  teachers, rooms')
  for (const _ of ' rooms') await app.page.keyboard.press('ArrowLeft')
  await app.page.keyboard.type(' small')
  await addPhotos(app, 'campus.png', 'campus.png')
  await app.see('campus-2.png')
  await app.tap('Back')
  await app.tap('Back')
  await app.tap('Next')
  await app.see('Earn a verified check on your review')
  await app.page.getByLabel('Share your Facebook page url').fill('')
  await app.tap('Next')
  await app.see('campus-2.png')

  // After a restart, answers come back from the device and from the server.
  await app.settled()
  await app.tap('Yes')
  await reopenDraft(app, FIRST)
  for (const section of SECTIONS) {
    await field(app, section).waitFor()
    await app.tap('Next')
  }
  await app.see('Earn a verified check on your review')
  await app.tap('Next')
  await app.see('campus-2.png')
  await app.page.getByRole('radio', {name: 'Yes', checked: true}).waitFor()
  // The review's texts load above the answers, and move them.
  await app.settled()
  await app.tap('No')
  const yes = await app.placeOf(app.find('Yes'))
  const release = await app.holdBack('preview-reviews/*')
  await app.page.getByLabel('Summarise your review').focus()
  await app.tap('Submit your review')
  await app.page.locator('[inert]', {hasText: 'Summarise your review'}).waitFor()
  // The form is inert while it is sent, so that no late change seems to be part of the review.
  await app.page.touchscreen.tap(yes.x, yes.y)
  await app.page.keyboard.type('!')
  assert.equal(await app.page.locator('[role=radio][aria-checked=true]', {hasText: 'Yes'}).count(), 0)
  assert.equal(await app.page.getByLabel('Summarise your review').inputValue(), 'Good  teachers, small rooms')
  release()
  await app.see('Review submitted successfully')

  const [draft] = sent(sandbox, 'PUT', 'draft-reviews').slice(-1)
  assert.equal(draft?.overall_rating, 80)
  assert.equal(draft?.placements, longText('Placement opportunities'))
  assert.equal(Object.keys(draft ?? {}).length, 14)
  const proofs = sent(sandbox, 'PUT', 'submit-reviews')
  assert.match(`${proofs[0]?.media_list}`, /^\d+\/[\w-]+\.png$/)
  // After the restart, nothing had changed, so nothing was sent.
  assert.deepEqual(
    proofs.map(({facebook_link}) => facebook_link),
    ['facebook.com/asha', ''],
  )
  const [review] = sent(sandbox, 'PUT', 'preview-reviews')
  assert.deepEqual(
    [review?.title, review?.post_anonymously, review?.mark_status, `${review?.media_list}`.split(',').length],
    ['Good teachers, small rooms', 'false', 'tbd', 2],
  )

  await app.tap('Write another review')
  await app.tap('View Drafts')
  await app.see('No reviews found !')
})

test('switching between two drafts on a slow connection doesn’t mix them up', async ({app, sandbox}) => {
  if (!FIRST || !SECOND) throw new Error('There are no colleges')
  await startReview(app, FIRST)
  await fillIn(app, 'College Infrastructure', 'About the first')
  await app.tap('Back')
  await pick(app, `Select your college: ${FIRST.name}`, SECOND.name)
  await pick(app, 'Select your course: Search course', SECOND.course?.course_name)
  await app.settled()
  // The server creates the draft, but the response is lost. A retry opens this draft, and creates no other.
  await app.loseAnswer('write-reviews')
  await app.tap('Next')
  await app.see('We couldn’t get through')
  await app.tap('Next')
  await app.see(/How to write/)
  await fillIn(app, 'College Infrastructure', 'About the second')
  await app.tap('Back')
  await app.settled()

  const release = await app.holdBack('draft-reviews/501*')
  await app.tap('View Drafts')
  await app.tap(FIRST.name)
  await app.page.getByLabel('Loading your review').filter({visible: true}).waitFor()
  await app.tap('Back')
  await app.tap(SECOND.name)
  await field(app, 'College Infrastructure').waitFor()
  await field(app, 'College Infrastructure').fill('About the second, and more')
  release()
  await app.settled()
  assert.equal(await field(app, 'College Infrastructure').inputValue(), 'About the second, and more')
  await app.tap('Back')
  await app.tap(FIRST.name)
  await field(app, 'College Infrastructure').waitFor()
  assert.equal(await field(app, 'College Infrastructure').inputValue(), 'About the first')
  await app.settled()
  const saves = sent(sandbox, 'PUT', 'draft-reviews/502')
  assert.equal(saves.at(-1)?.college_infra, 'About the second, and more')
})

test('failed saves lose no text, and the last section waits until it is saved', async ({app, sandbox}) => {
  if (!FIRST) throw new Error('There are no colleges')
  await startReview(app, FIRST)
  sandbox.addFault({path: 'draft-reviews', method: 'PUT', status: 500})
  for (const section of SECTIONS) {
    await fillIn(app, section)
    await app.tap('Next')
    await app.see('Not saved yet')
  }
  await app.page.getByRole('alert').filter({hasText: 'Something went wrong'}).waitFor()

  // The reopened draft is complete, although the server has none of it.
  for (const _ of SECTIONS) await app.tap('Back')
  await app.see('What you wrote is kept on this device.')
  await app.tap('View Drafts')
  await app.tap(FIRST.name)
  for (const section of SECTIONS.slice(0, -1)) {
    await field(app, section).waitFor()
    assert.equal(await field(app, section).inputValue(), longText(section))
    await app.tap('Next')
  }
  await field(app, 'Campus life & activities').waitFor()
  await app.settled()

  sandbox.clearFaults()
  sandbox.forgetRequests()
  const release = await app.holdBack('draft-reviews/*')
  // Tap elsewhere first: otherwise "Next" ignores the next tap as the second half of a double tap.
  await app.tap('4 stars')
  await app.doubleTap('Next')
  release()
  await app.see('Earn a verified check on your review')
  const saves = sent(sandbox, 'PUT', 'draft-reviews')
  assert.deepEqual(
    saves.map(({campus_life, college_infra}) => [campus_life, college_infra]),
    [[longText('Campus life & activities'), longText('College Infrastructure')]],
  )
})

test('photos whose upload fails or hangs show an error, and aren’t submitted', async ({app, sandbox}) => {
  if (!FIRST) throw new Error('There are no colleges')
  await startReview(app, FIRST)
  await writeAll(app)

  sandbox.addFault({path: '/storage', status: 403, times: 1})
  await addPhotos(app, 'id.png')
  await app.see('Upload failed')
  await app.tap('Next')
  await app.see('Some photos could not be uploaded. Try them again, or remove them.')
  sandbox.addFault({path: '/storage', hang: true, times: 1})
  await app.tap('Try again: id.png')
  await app.see('Uploading…')
  assert.equal(await app.find('Next').isDisabled(), true)
  await app.tap('Remove id.png')
  await app.type('Share your Facebook page url', 'facebook.com/')
  await app.see('Please enter a valid URL')
  await app.type('Share your Facebook page url', 'facebook.com/asha')
  sandbox.addFault({path: 'submit-reviews', method: 'PUT', status: 500, times: 1})
  await app.tap('Next')
  await app.see('Something went wrong')
  await app.tap('Next')

  await app.see('Your rating summary')
  await app.type('Summarise your review', 'Worth it')
  await app.tap('Yes')
  await addPhotos(app, 'gate.png')
  await app.see('0.00007 MB')
  sandbox.addFault({path: 'preview-reviews', method: 'PUT', status: 500, times: 1})
  await app.tap('Submit your review')
  await app.see('Something went wrong')
  await app.tap('Back')
  await app.see('Earn a verified check on your review')
  // The preview loads from the path of the submit.
  const preview = app.page.waitForResponse('**/preview-reviews/*')
  await app.tap('Next')
  await preview
  // The server saves it, but the response is lost.
  await app.loseAnswer('preview-reviews/*')
  await app.tap('Submit your review')
  await app.see('Something went wrong')
  assert.equal(await app.page.getByLabel('Summarise your review').inputValue(), 'Worth it')
  await app.tap('Submit your review')
  await app.see('Review submitted successfully')
  const reviews = sent(sandbox, 'PUT', 'preview-reviews')
  assert.equal(reviews.length, 3)
  assert.deepEqual(reviews[1], reviews[2])
  assert.equal(reviews[2]?.post_anonymously, 'true')
  assert.deepEqual(
    sent(sandbox, 'PUT', 'submit-reviews').map(({media_list, facebook_link}) => [media_list, facebook_link]),
    [
      ['', 'facebook.com/asha'],
      ['', 'facebook.com/asha'],
      ['', 'facebook.com/asha'],
    ],
  )
  assert.deepEqual(await pageViews(app), [
    'choose_college',
    'college_infrastructure',
    'placement_opportunities',
    'course_academics',
    'value_for_money',
    'campus_life_activities',
    'verification',
    'rating_summary',
    'rating_summary',
    'submit_success',
  ])

  // Back doesn't lead to the form of a submitted review.
  await app.tap('Back')
  await app.see('Discover')
})
