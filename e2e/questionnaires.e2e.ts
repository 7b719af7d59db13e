/*
 * Taps through the questionnaires as a student would, and checks both what the screen shows and
 * what reached the sandbox server. A table of headings and taps drives one generated test per
 * entry, while the tests after it cover failures, slow responses and long lists. The expected
 * college names are computed from the sandbox's own data, so they follow changes to it. Faults and
 * held-back requests apply to what the app sends afterwards, so each has to be set up before the
 * tap it is meant for.
 */
import assert from 'node:assert/strict'
import {type Account, accounts} from '../sandbox/accounts'
import type {controls} from '../sandbox/controls'
import {collegesWhere, teaches} from '../sandbox/data/questionnaires'
import {test} from './harness'
import {PHONE, type StudentApp} from './StudentApp'

const INVITATION = 'Personalize your dashboard by quickly answering a few questions'
const NOTHING_CHOSEN = '*Select at least 1 to proceed'

/** Goes from the home page’s invitation to the first question. */
async function accept(app: StudentApp, idp_type: string, fields?: Partial<Account>) {
  // The spread comes last, so a caller's fields win over the given type.
  await app.open({signedIn: {idp_type, ...fields}})
  await app.see(INVITATION)
  await app.tap('Start')
  await app.tap("Let's Start")
}
/**
 * Checks nothing itself. The caller has to look for a heading afterwards to prove that the
 * questionnaire resumed at the right step.
 */
async function leaveAndReturn(app: StudentApp) {
  await app.tap('Back')
  await app.tap("Let's Start")
}

type Step = [heading: string, ...taps: string[]]

/**
 * Waits for the heading first, so that no tap lands on the step before. The taps run one after
 * another because a later option may appear only after an earlier one, as the college after “Yes”.
 * Moving on with “Next” or “Submit” is left to the caller.
 */
async function answer(app: StudentApp, [heading, ...taps]: Step) {
  await app.see(heading)
  for (const option of taps) await app.tap(option)
}
const seeHome = (app: StudentApp) => app.page.getByText('Catch up on the latest updates!').waitFor()

/**
 * Next year, so that the offered period lies ahead whenever the tests run. In 2030 this is 2031,
 * and the label built from it below is “2031-32”.
 */
const year = new Date().getFullYear() + 1

/** Returns the names of the best colleges for a field, in the order of the questionnaires. */
const collegesFor = (stream: number, state?: string) =>
  collegesWhere(college => teaches(stream)(college) && (!state || college.state === state)).map(
    ({name}) => `${name}`,
  )
/**
 * Stream 1 gives the first list and stream 2 the second. The cast is needed because map only
 * promises an array of unknown length. The table below reads up to index 24: in a shorter list,
 * the template string would turn the missing name into the text “undefined”, and the tap would
 * find no such option.
 */
const [engineering, management] = [1, 2].map(stream => collegesFor(stream)) as [string[], string[]]
/**
 * Serves as a key of the table and is compared in the loop below, where it switches on
 * user_location_form. Both uses must stay the same, or this entry would run without that field and
 * meet other steps than its three.
 */
const NEAR_HOME = 'an MBA near home'

/** Each questionnaire's type, and its steps: the heading, and what the student taps. */
const QUESTIONNAIRES: Record<string, [kind: string, ...steps: Step[]]> = {
  colleges: [
    'college_idp',
    ['Exam preferences', 'National Entrance Test for Engineering'],
    ['Location Preferences', 'Pune', 'Indore'],
    ['National level colleges', `${engineering[0]}`],
    ['College preferences', `${engineering[12]}`],
    ['Online degree college preferences', 'No'],
  ],
  'an MBA': [
    'mba_idp',
    ['Exam preferences', 'National Entrance Test for Management'],
    ['National level colleges', `${management[0]}`],
    ['Location Preferences', 'Mumbai'],
    ['College preferences', `${management[12]}`],
    ['Online degree college preferences', 'Yes', `${management[24]}`],
  ],
  [NEAR_HOME]: [
    'mba_idp',
    ['Exam preferences', 'National Entrance Test for Management'],
    ['College preferences', `${collegesFor(2, 'Maharashtra')[0]}`],
    ['Online degree college preferences', 'Yes', `${management[24]}`],
  ],
  school: [
    'school_idp',
    ['Exam preferences', 'Bodhi School Olympiad in Science'],
    ['Courses and exams preferences', 'LLB'],
    ['Courses and exams preferences', 'Pilot'],
    ['Study Preferences', 'Commerce'],
    ['Coaching preferences', 'Online'],
    ['Location preferences', 'Pune', 'Indore'],
    ['Institute preferences', 'Medhavi Academy'],
    [
      'Study abroad & scholarships',
      'Yes',
      'Law Talent Scholarship Examination for Students from Rural and Aspirational Districts',
    ],
    ['Quillora services preferences', 'No', 'Choice of career'],
  ],
  'studying abroad': [
    'study_abroad_idp',
    ['Top Countries for studying abroad', 'Canada', 'Germany'],
    ['Budget for your education', `${year}-${`${year + 1}`.slice(2)}`, '10 to 20 lakh'],
    ['Secondary Field Preferences', 'Law'],
    ['Loan requirements', 'Not sure yet', 'I have applied for one'],
    ['Exams given or preferred', 'GLEPT', 'WOGRAT'],
  ],
  medicine: [
    'medical_idp',
    ['Medical Degree preferences', 'Health Sciences & Professional Courses'],
    ['Exam preferences', 'SWASTET'],
    ['Specialization preferences', 'Nursing'],
    ['Location preferences', 'Only my Home state'],
    ['College Preference', `${collegesFor(3, 'Maharashtra')[0]}`],
  ],
  certificates: [
    'certification_idp',
    ['Career Goal Preferences', 'A certificate'],
    ['Certification preferences', 'Law', 'Criminal Law'],
    [
      'Previous Education and Work Experience',
      'Search Years',
      '2 years',
      'Search Month',
      '0 months',
      'Degree',
      'BBA',
    ],
    ['Top courses recommended for you', 'Select Foundations of Criminal Law'],
  ],
}

for (const [about, [kind, ...steps]] of Object.entries(QUESTIONNAIRES))
  test(`the questionnaire about ${about} can be left, continued and submitted`, async ({app, sandbox}) => {
    await accept(app, kind, {user_location_form: about === NEAR_HOME})
    // The position is needed to look one step ahead: only the last step has no successor, and it
    // ends with “Submit”.
    for (const [place, step] of steps.entries()) {
      await answer(app, step)
      const next = steps[place + 1]
      await app.tap(next ? 'Next' : 'Submit')
      // Leaves once, after the second step. For colleges, that is after “Location Preferences”:
      // the test waits for “National level colleges”, goes back and starts again, and the next
      // round of the loop expects that same heading. Waiting for it before leaving makes sure that
      // the app has moved on.
      if (place === 1 && next) {
        await app.see(next[0])
        await leaveAndReturn(app)
      }
    }
    await seeHome(app)
    // Reads the sandbox's data directly instead of the screen. The last account is taken to be the
    // one this test signed in.
    assert.equal(Object.values(accounts).at(-1)?.admission_preference_status, 2)
    // The home page reloads, since it depends on the answers.
    await app.settled()
    assert.equal(sandbox.requests('/user/intro').length, 2)
  })

/**
 * Pairs the exams of each saving request with its response status, in the order of the requests,
 * so that one comparison covers content, order and outcome.
 */
const answers = (sandbox: typeof controls) =>
  sandbox.requests('post-common-idp').map(({body, status}) => [(body as {exams?: string[]}).exams, status])

test('quick taps are saved in order, and only the one that fails is rolled back', async ({app, sandbox}) => {
  await accept(app, 'college_idp')
  await app.see('Exam preferences')
  // The last fault applies to the first request: this one lets it through.
  sandbox.addFault({path: 'post-common-idp', status: 500, times: 1})
  // Used up by Engineering, the first tap. The 500 added before it then hits Management, and
  // Medicine meets no fault.
  sandbox.addFault({path: 'post-common-idp', times: 1})
  // All three taps and “Next” happen while no save has been answered, so the app has to deal with
  // the failure after the student already asked to move on.
  const release = await app.holdBack('post-common-idp*')
  for (const subject of ['Engineering', 'Management', 'Medicine'])
    await app.tap(`National Entrance Test for ${subject}`)
  await app.tap('Next')
  release()

  // The step stays, and shows which answer wasn't saved.
  await app.see('“National Entrance Test for Management” couldn’t be saved. Please try again.')
  // A name matches parts of longer names unless it is exact. The state is read once, without
  // waiting for a change, so the error message must have appeared before.
  const isTicked = (subject: string) =>
    app.page.getByRole('checkbox', {name: `National Entrance Test for ${subject}`, exact: true}).isChecked()
  await app.see('Exam preferences')
  assert.deepEqual(await Promise.all(['Engineering', 'Management', 'Medicine'].map(isTicked)), [
    true,
    false,
    true,
  ])
  // Each tap sends only its own option, which is what allows a single one to be rolled back.
  assert.deepEqual(answers(sandbox), [
    [['1'], 200],
    [['3'], 500],
    [['5'], 200],
  ])
  await app.tap('Next')
  await app.see('Location Preferences')
})

test('all chosen options show above the others, and take no space without any', async ({app}) => {
  await accept(app, 'college_idp')
  await app.see('Exam preferences')
  const chips = app.page.getByRole('button', {name: /^Remove /})
  // The heading below the chosen options serves as a gauge: it moves down when they take up space,
  // and returns to its old place when they are gone.
  const top = async () => (await app.placeOf(app.find('Popular'))).y
  const before = await top()
  for (const subject of ['Engineering', 'Management', 'Medicine', 'Law'])
    await app.tap(`National Entrance Test for ${subject}`)
  const boxes = await Promise.all((await chips.all()).map(chip => chip.boundingBox()))
  assert.equal(boxes.length, 4)
  // The right edge of each chip has to lie within the phone's width, so none is hidden in a row
  // that scrolls sideways. A chip that isn't rendered has no box and fails too.
  for (const box of boxes) assert.ok(box && box.x + box.width <= PHONE.viewport.width)
  assert.ok((await top()) > before)
  // The row shrinks with each tap, so the first chip is a different one each time. The boxes only
  // supply the number of taps.
  for (const _ of boxes) await app.tap(chips.first())
  await app.until(async () => (await top()) === before)
})

test('a step stays if the next one can’t load, and a failed submit isn’t shown as done', async ({
  app,
  sandbox,
}) => {
  await accept(app, 'college_idp', {user_location_form: true})
  await answer(app, ['Exam preferences', 'National Entrance Test for Engineering'])
  // Hits the loading of the next step, not the saving of the answer, and only once, so the second
  // “Next” gets through.
  sandbox.addFault({path: 'get-idp', status: 500, times: 1})
  await app.tap('Next')
  await app.see('The connection failed. Nothing is lost: please try again.')
  await app.see('National Entrance Test for Engineering')
  await app.tap('Next')
  await answer(app, ['National level colleges', `${engineering[0]}`])
  await app.tap('Next')

  await app.see('College preferences')
  // Set only now, since the answers of the earlier steps go to the same path and would have used
  // it up. Nothing is tapped on this step, so the fault is left for the submit.
  sandbox.addFault({path: 'post-common-idp', status: 500, times: 1})
  await app.tap('Submit')
  await app.see('The connection failed. Nothing is lost: please try again.')
  await app.see('College preferences')
  await app.tap('Submit')
  await seeHome(app)

  // After the submit, there is no further invitation.
  await app.restart()
  // A count of zero would also hold before the home page has its data, so the check must wait for
  // this response.
  await app.page.waitForResponse(/get-idp/)
  await app.settled()
  assert.equal(await app.page.getByText(INVITATION).count(), 0)
})

/**
 * Waiting for a text isn't enough, since an element counts as visible even when it is scrolled out
 * of view. This compares its edges with the window, repeatedly, because scrolling may take a
 * moment.
 */
const seeOnScreen = async (app: StudentApp, text: string) => {
  const line = app.page.getByText(text)
  await line.waitFor()
  const isOnScreen = (line: Element) => {
    const {top, bottom} = line.getBoundingClientRect()
    return top > 0 && bottom < innerHeight
  }
  await app.until(() => line.evaluate(isOnScreen))
}

test('the page scrolls to a list that failed to load, and to the question that was left out', async ({
  app,
  sandbox,
}) => {
  await accept(app, 'medical_idp')
  await answer(app, ['Medical Degree preferences', 'MBBS/BDS'])
  await app.tap('Next')
  // Without a number of times, the fault lasts until it is cleared, which has to happen before the
  // retry below.
  sandbox.addFault({path: 'medical-idp/coaching-location', status: 500})
  const release = await app.holdBack('medical-idp/coaching-location*')
  await answer(app, ['Coaching preferences', 'Classroom', 'Medhavi Academy'])
  // Moves away from the list while it still loads, so that it is the app that has to bring the
  // error into view.
  await app.scroll(-3000)
  await app.tap('Next')
  release()
  await seeOnScreen(app, 'Try again')
  sandbox.clearFaults()
  await app.tap('Try again')
  await app.see('Select Coaching Location.')
  await app.scroll(-3000)
  await app.tap('Next')
  await seeOnScreen(app, '*Select at least 1 coaching location to proceed')
})

test('a long list of options continues as the student scrolls, and the next question follows its end', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: {idp_type: 'study_abroad_idp'}})
  await app.see(INVITATION)
  await app.tap('Start')
  // The two lists get separate ids, from 1000 and from 2000. Only “English test 151” is selected,
  // far below the options shown at first, so the English question counts as answered and the
  // aptitude one is left out.
  const exams = (kind: string, from: number) =>
    Array.from({length: 200}, (_, index) => ({
      id: from + index,
      name: `${kind} test ${index + 1}`,
      selected: kind === 'English' && index === 150,
    }))
  const answered = {selected: true, value: [{id: 1, name: 'Answered', selected: true}]}
  const value = {english_exam: exams('English', 1000), apptitude_exam: exams('Aptitude', 2000)}
  // The first two steps are marked as answered, so the questionnaire opens at the third, which
  // holds the long lists.
  sandbox.addFault({path: 'get-idp', body: {data: {idp: [answered, answered, {selected: false, value}]}}})
  await app.tap("Let's Start")
  await app.see('English test 1')
  const count = () => app.page.getByRole('checkbox').count()
  assert.ok((await count()) < 100)
  await app.scrollUntil(() => app.page.getByText('English test 100', {exact: true}).isVisible())
  // The second question must not appear in the middle of the first one's list.
  assert.equal(await app.page.getByText('Aptitude test').count(), 0)

  // To reach the question that was left out, the app first has to show the rest of the English
  // list, down to number 200.
  await app.tap('Submit')
  await seeOnScreen(app, 'Select atleast 1 Standardized Test to proceed')
  await app.see('English test 200')
  await app.scrollUntil(() => app.page.getByText('Aptitude test 200', {exact: true}).isVisible())
  assert.equal(await count(), 400)
})

test('a questionnaire that fails to load shows an error and a retry', async ({app, sandbox}) => {
  await accept(app, 'medical_idp')
  await answer(app, ['Medical Degree preferences', 'MBBS/BDS'])
  await app.tap('Next')
  await app.see('Coaching preferences')
  await app.tap('Back')
  // Set after the step was reached once, so that only the return to the questionnaire fails.
  sandbox.addFault({path: 'medical-idp/degree', status: 500, times: 1})
  await app.tap("Let's Start")
  await app.see('Something went wrong')
  await app.tap('Try again')
  await app.see('Coaching preferences')
  await app.tap('Next')
  await app.see(NOTHING_CHOSEN)
})
