import assert from 'node:assert/strict'
import type {Locator} from 'playwright-core'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

const WITH_OPEN_KEYBOARD = {width: 375, height: 420}

const year = new Date().getFullYear() + 1
const STEPS = [
  ['Top Countries for studying abroad', 'Canada'],
  ['Budget for your education', `${year}-${`${year + 1}`.slice(2)}`, '10 to 20 lakh'],
  ['Secondary Field Preferences', 'Law'],
  ['Loan requirements', 'Not sure yet', 'I have applied for one'],
] as const

const FIELDS: [where: string, field: string, open: (app: StudentApp) => Promise<void>][] = [
  [
    'a long form',
    'LinkedIn',
    async app => {
      await app.open({signedIn: true})
      await app.tap('Profile')
      await app.tap('Edit profile')
      await app.tap('Edit personal details')
    },
  ],
  [
    'a sheet',
    'Pincode',
    async app => {
      await app.open({signedIn: true, link: 'https://www.quillora.com/products/1'})
      await app.tap('Add Shipping Address')
    },
  ],
  [
    'a list',
    'Add a comment...',
    async app => {
      await app.open({signedIn: {questions: 8}, link: 'https://www.quillora.com/questions'})
      await app.tap(app.page.getByRole('button', {name: '0 Comment'}).last())
    },
  ],
  [
    'the last step of a questionnaire',
    'Score in GLEPT',
    async app => {
      await app.open({signedIn: {idp_type: 'study_abroad_idp'}})
      await app.tap('Start')
      await app.tap("Let's Start")
      for (const [heading, ...options] of STEPS) {
        await app.see(heading)
        for (const option of options) await app.tap(option)
        await app.tap('Next')
      }
      await app.tap('GLEPT')
      await app.tap('GLEPT: exam given')
    },
  ],
]

for (const [where, name, open] of FIELDS)
  test(`in ${where}, neither the keyboard nor a button covers the focused field`, async ({app}) => {
    await open(app)
    const field = app.page.getByLabel(name).filter({visible: true})
    await app.tap(field)
    await app.page.setViewportSize(WITH_OPEN_KEYBOARD)
    // Checks what is on top at the field's edges. A test tap would scroll a covered field into view first.
    await app.page.waitForFunction(() => {
      const {left, top, bottom} = document.activeElement?.getBoundingClientRect() ?? {
        left: 0,
        top: 0,
        bottom: 0,
      }
      return [top, bottom - 1].every(y => document.elementFromPoint(left + 20, y) === document.activeElement)
    })
  })

const LISTS: [
  where: string,
  field: string,
  text: string,
  best: string,
  open: (app: StudentApp) => Promise<void>,
][] = [
  [
    'a filter',
    'Search City..',
    'ur',
    'Jaipur',
    async app => {
      await app.open({signedIn: true, link: 'https://www.quillora.com/colleges'})
      await app.tap('All Filters')
      await app.tap('Search City..')
    },
  ],
  [
    'a list of courses',
    'Search course..',
    'in',
    'B.Tech in Computer Science',
    async app => {
      await app.open({signedIn: true, link: 'https://www.quillora.com/colleges'})
      await app.tap(app.page.getByRole('button', {name: /^Download brochure: /}).first())
    },
  ],
  [
    'a questionnaire',
    'Search Exams',
    'en',
    'National Entrance Test for Medicine',
    async app => {
      await app.open({signedIn: {idp_type: 'medical_idp', education_stream: 3}})
      await app.tap('Start')
      await app.tap("Let's Start")
      await app.tap('Health Sciences & Professional Courses')
      await app.tap('Next')
      await app.tap('Search Exams')
    },
  ],
]

const isInSight = (row: Locator) =>
  row.evaluateAll(found =>
    found.some(element => {
      const {left, top, height} = element.getBoundingClientRect()
      return element.contains(document.elementFromPoint(left + 10, top + height / 2))
    }),
  )

for (const [where, field, text, name, open] of LISTS)
  test(`in ${where} that was scrolled, a search shows its best matches`, async ({app}) => {
    await open(app)
    // Phones don't adjust the scroll position to rows that move.
    await app.page.addStyleTag({content: '* {overflow-anchor: none}'})
    const best = app.page.getByTestId('sheet').last().getByText(name)
    await app.until(() => isInSight(best))
    await app.scrollUntil(async () => !(await isInSight(best)))
    await app.settled()
    await app.page.getByPlaceholder(field).last().pressSequentially(text, {delay: 100})
    await app.settled()
    assert.ok(await isInSight(best))
  })
