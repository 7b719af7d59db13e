import assert from 'node:assert/strict'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

/** JSON revivers that damage an answer. Each is called for every value, the innermost first. */
const ODDITIES: Record<string, (name: string, value: unknown) => unknown> = {
  'nothing at all': (name, value) => (name ? value : null),
  'no data': (name, value) => (name === 'data' ? null : value),
  'no values': (_, value) => (typeof value === 'object' ? value : null),
  'texts for numbers': (_, value) => (typeof value === 'number' ? `${value}?` : value),
  'numbers for texts': (_, value) => (typeof value === 'string' ? 7 : value),
  'no lists': (_, value) => (Array.isArray(value) ? undefined : value),
  'lists with nothing in them': (_, value) =>
    Array.isArray(value) ? value.map((_, index) => (index % 2 ? {} : null)) : value,
}

type Group = [answers: RegExp, open?: (app: StudentApp) => Promise<unknown>]
/**
 * The pages to open, and the answers that are damaged at the same time. An answer that a page can't do without has a
 * group of its own: its failure would hide those of the others.
 */
const PAGES: Record<string, Group[]> = {
  colleges: [
    [/institution\/listing/],
    [/institution\/filters|featured-college/],
    [/my-qna/],
    [/download-brochure-list/, app => app.tap('Download brochure')],
  ],
  'study-abroad': [[/study-abroad\/listing/], [/filter-data|featured-college/]],
  exams: [[/exams\/listing/], [/exams\/filters/]],
  'reviews/write?college_id=1&course_id=100': [
    [/institution\/search/, app => app.tap('Select graduation year: Search year')],
    [/draft-reviews/, app => app.tap('View Drafts')],
  ],
}

/** Returns the new crash reports: a screen's error boundary catches its rendering errors, and reports them. */
const newReports = (app: StudentApp) =>
  app.page.evaluate(() => {
    const {recorded} = window as unknown as {recorded: {call: string; args: Error[]}[]}
    return recorded.flatMap(report => {
      if (report.call !== 'crashReports.recordError') return []
      report.call = 'read'
      return `${report.args[0]}`
    })
  })

const isHome = (app: StudentApp) => app.find('Discover').isVisible()
async function goHome(app: StudentApp) {
  for (let steps = 0; steps < 3 && !(await isHome(app)); steps++) {
    await app.back()
    await app.settled()
  }
}

for (const [page, groups] of Object.entries(PAGES))
  test(`malformed answers don’t crash ${page}`, async ({app}) => {
    const errors: string[] = []
    app.page.on('pageerror', ({message}) => errors.push(message))
    // Pictures would take longer than all the rest.
    await app.page.route(/\/media\//, picture => picture.abort())
    await app.open({signedIn: true})
    await app.find('Discover').waitFor()

    const broken: string[] = []
    for (const [answers, open] of groups)
      for (const [oddity, change] of Object.entries(ODDITIES)) {
        await app.page.route(answers, async route => {
          const response = await route.fetch()
          const body = JSON.stringify(JSON.parse(await response.text(), change)) ?? 'null'
          await route.fulfill({response, body})
        })
        const answered = app.page.waitForResponse(answers)
        await app.openLink(page)
        await open?.(app)
        await answered
        await app.settled()

        const reports = [...errors.splice(0), ...(await newReports(app))]
        if (!(await app.page.getByRole('button').filter({visible: true}).count()))
          reports.push('a blank page')
        broken.push(...reports.map(report => `${answers} with ${oddity}: ${report}`))
        await app.page.unroute(answers)
        await goHome(app)
      }
    assert.deepEqual(broken, [])
  })
