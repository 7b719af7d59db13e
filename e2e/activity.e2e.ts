import assert from 'node:assert/strict'
import {accounts} from '../sandbox/accounts'
import type {controls} from '../sandbox/controls'
import {colleges} from '../sandbox/data/colleges'
import {setShortlisted} from '../sandbox/shortlist'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

type Sandbox = typeof controls

const SHORTLIST = '1/dashboard/user/entity/shortlist'
const SAVED = 'user/shortlisted/detail'
const BOOK = 'Computer Science: a first course'

async function openMyActivity(app: StudentApp) {
  await app.tap('Profile')
  await app.tap('My activity')
  await app.see('My Activity')
}
/** Bookmarks the first item of the page, and returns its name. */
async function saveFirst(app: StudentApp) {
  const bookmark = app.page
    .getByLabel(/^Shortlist /)
    .filter({visible: true})
    .first()
  const name = `${await bookmark.getAttribute('aria-label')}`.replace('Shortlist ', '')
  await app.tap(bookmark)
  await app.find(`Remove ${name} from shortlist`).waitFor()
  await app.settled()
  return name
}
/** Opens a listing by its shortcut on the home page, bookmarks its first item, and goes back. */
async function saveIn(app: StudentApp, shortcut: string) {
  // Other blocks, which may load first, have chips with the same name.
  await app.settled()
  await app.tap(shortcut)
  await app.see(/^Showing \d+ results$/)
  const name = await saveFirst(app)
  await app.back()
  await app.find(shortcut).waitFor()
  return name
}
const removals = (sandbox: Sandbox) =>
  sandbox.requests(SHORTLIST).flatMap(({body}) => {
    const {entity_type, status} = (body ?? {}) as Record<string, string>
    return status === '0' ? [entity_type] : []
  })

test('My Activity lists all bookmarks, opens them, and removes them', async ({app, sandbox}) => {
  await app.open({signedIn: true})
  const college = await saveIn(app, 'Colleges in India')
  const abroad = await saveIn(app, 'Study abroad')
  const exam = await saveIn(app, 'Exams')
  const article = await saveIn(app, 'View All: Read popular articles')
  await app.tap('eLibrary')
  await app.tap(`Download: ${BOOK}`)
  await app.see('Book moved to My Reads in E-Library')

  await openMyActivity(app)
  await app.tap(college)
  await app.webPage.getByText(college).first().waitFor()
  await app.back()
  await app.tap('Colleges abroad')
  await app.tap(abroad)
  await app.webPage.getByText(abroad).first().waitFor()
  await app.back()

  await app.tap('Saved articles')
  await app.tap(article)
  await app.see('Synopsis')
  await app.back()

  // When the last item of a kind is removed, its chip disappears, and the first remaining chip is chosen.
  await app.tap('Exams')
  await app.tap(`Remove ${exam} from shortlist`)
  await app.see('Exam removed from my activity')
  await app.find(`Remove ${college} from shortlist`).waitFor()
  // The log is in the order of the answers.
  await app.tap(`Remove ${college} from shortlist`)
  await app.settled()
  await app.tap(`Remove ${abroad} from shortlist`)
  await app.settled()
  await app.tap('Saved articles')
  await app.tap(`Remove ${article} from shortlist`)
  await app.settled()
  await app.tap(`Read Now: ${BOOK}`)
  await app.see(/^1\/\d$/)
  assert.deepEqual(removals(sandbox), ['exam', 'indian_college', 'abroad_college', 'article'])
})

test('a college that was saved on the web site is saved in the listing, too', async ({app}) => {
  await app.open({signedIn: true, link: 'https://www.quillora.com/colleges'})
  const bookmark = app.page.getByLabel(/^Shortlist /).first()
  const name = `${await bookmark.getAttribute('aria-label')}`.replace('Shortlist ', '')
  const college = colleges.find(({row}) => row.displayName === name)
  const student = Object.values(accounts).at(-1)
  assert.ok(student && college)
  await app.back()
  await app.settled()
  setShortlisted(student.id, 'indian_college', [college.row.college_id], true)
  await openMyActivity(app)
  await app.find(`Remove ${name} from shortlist`).waitFor()
  await app.openLink('colleges')
  await app.see('Best Indian Colleges')
  await app.find(`Remove ${name} from shortlist`).waitFor()
})

test('a removal that fails is rolled back, and a list that fails can be retried', async ({app, sandbox}) => {
  await app.open({signedIn: true})
  const exam = await saveIn(app, 'Exams')
  await app.see('Read popular articles')
  await app.settled()
  sandbox.addFault({path: SAVED, status: 500, times: 1})
  await openMyActivity(app)
  await app.see('Something went wrong')
  await app.tap('Try again')

  sandbox.addFault({path: SHORTLIST, status: 500, times: 1})
  sandbox.forgetRequests()
  await app.tap(`Remove ${exam} from shortlist`)
  await app.see(/could not be removed/)
  await app.find(`Remove ${exam} from shortlist`).waitFor()
  await app.settled()
  assert.equal(sandbox.requests('cta').length, 0)

  await app.tap(`Remove ${exam} from shortlist`)
  await app.see('No shortlisted items')
  await app.settled()
  assert.equal(sandbox.requests('cta').length, 1)
  await app.tap('Click here to add from your personalized recommendations')
  await app.find('Colleges in India').waitFor()
})

test('web stories load page by page, and open as web pages', async ({app, sandbox}) => {
  sandbox.addFault({path: 'page=2', status: 500, times: 1})
  await app.open({signedIn: true, link: `${app.origin}/www.quillora.com/webstories`})
  await app.see('Your first week at college')
  await app.scrollUntil(() => app.page.getByText('The next results could not be loaded.').isVisible())
  await app.tap('Try again')
  await app.scrollUntil(() => app.page.getByText('Education: three jobs you may not know').isVisible())
  await app.settled()
  const pages = sandbox
    .requests('webstory/app')
    .map(({address}) => new URLSearchParams(address.split('?')[1]).get('page'))
  assert.deepEqual(pages, [null, '2', '2', '3'])

  await app.tap('Education: three jobs you may not know')
  await app.webPage.getByText('Some graduates become special educators.').waitFor()
})

test('a notification opens its page and is marked as read; a long press offers to delete it', async ({
  app,
}) => {
  await app.open({signedIn: true})
  await app.tap('Notifications, some unread')
  const unread = app.page.getByLabel('Unread', {exact: true})
  await app.see('New in the e-library')
  assert.equal(await unread.count(), 3)
  await app.tap('New in the e-library')
  await app.see('Table of content')
  await app.back()
  await app.see('Welcome!')
  await app.settled()
  assert.equal(await unread.count(), 2)

  await app.find('Welcome!').click({delay: 900})
  await app.tap('Delete Notification')
  await app.dontSee('Welcome!')
  await app.see('New in the e-library')
})
