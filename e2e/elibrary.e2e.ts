import assert from 'node:assert/strict'
import type {controls} from '../sandbox/controls'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

type Sandbox = typeof controls

const SITE = 'https://www.quillora.example'
const BOOK = 'Computer Science: a first course'

async function openLibrary(app: StudentApp) {
  await app.open({signedIn: true})
  await app.tap('eLibrary')
  await app.see('Engineering')
}

/** The query parameters of each request to this path. */
const queries = (sandbox: Sandbox, path = 'ebooks/listing') =>
  sandbox.requests(path).map(({address}) => Object.fromEntries(new URLSearchParams(address.split('?')[1])))
const sentBooks = (sandbox: Sandbox) => queries(sandbox, 'download-ebook').map(({ebook_id}) => ebook_id)

test('coach marks show once, and a downloaded book can be read', async ({app, sandbox}) => {
  await app.open({signedIn: true, isFirstVisit: true})
  await app.tap('Skip')
  await app.tap('eLibrary')
  await app.see(/^Tap to/)
  for (const text of [/^Tap on the/, /^Tap on View all/, /^Tap on 'My Reads’/]) {
    await app.tap('Okay, got it')
    await app.see(text)
  }
  await app.tap('Start Reading!')

  // "Read now" replaces "Download" at once. The second tap must not hit it.
  await app.doubleTap(`Download: ${BOOK}`)
  await app.see('Book moved to My Reads in E-Library')
  await app.tap('My Reads')
  await app.see('Showing 1 results')
  await app.page.clock.install()
  // The first try is given up while it loads.
  const release = await app.holdBack('pdf-*.js')
  await app.tap(`Read Now: ${BOOK}`)
  await app.see(`${BOOK.slice(0, 40)}..`)
  await app.back()
  await app.tap(`Read Now: ${BOOK}`)
  await app.see(`${BOOK.slice(0, 40)}..`)
  // Another app is in front for a minute. On return, all timers that are due fire before the answer arrives.
  await app.page.clock.fastForward(60_000)
  release()
  await app.see(/^1\/\d$/)
  assert.deepEqual(sentBooks(sandbox), ['2'])

  await app.restart()
  await app.tap('eLibrary')
  await app.find(`Read now: ${BOOK}`).waitFor()
  await app.settled()
  assert.equal(await app.page.getByText('Okay, got it').count(), 0)
})

test('a download that fails can be retried', async ({app, sandbox}) => {
  sandbox.addFault({path: 'download-ebook', status: 500, times: 1})
  sandbox.addFault({path: 'download-ebook', body: {data: null}, times: 1})
  await openLibrary(app)
  // First in the list, then on the book's own page.
  for (const card of [0, 1]) {
    const release = await app.holdBack('download-ebook*')
    await app.tap(`Download: ${BOOK}`)
    await app.find(`Read now: ${BOOK}`).waitFor()
    release()
    await app.see('The book could not be sent to you. Please try again.')
    await app.find(`Download: ${BOOK}`).waitFor()
    if (card === 0) await app.tap(BOOK)
  }
  await app.tap(`Download: ${BOOK}`)
  await app.see('Book moved to My Reads in E-Library')
  await app.see('Is this book helpful for you?')
  assert.equal(sentBooks(sandbox).length, 3)

  // The list shows the new state, too.
  await app.back()
  await app.find(`Read now: ${BOOK}`).waitFor()
})

test('a book’s page that has failed is reloaded as a whole, and asks for an opinion without any others', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: '/api/1/ebook', status: 503})
  await app.open({signedIn: true, link: `${SITE}/ebooks/2`})
  await app.see('Something went wrong')
  await app.settled()
  sandbox.clearFaults()
  sandbox.addFault({path: 'ebook/reviews', body: {data: null}})
  await app.tap('Try again')
  await app.see('Trending among students like you')
  await app.tap(`Download: ${BOOK}`)
  await app.see('Is this book helpful for you?')
})

test('a category is filtered, paged and refreshed, and a stale page is ignored', async ({app, sandbox}) => {
  const release = await app.holdBack('*page=2*')
  await openLibrary(app)
  await app.tap('View all: Engineering')
  await app.find('All Filters').waitFor()
  const late = app.page.waitForResponse(/page=2/)
  await app.scrollUntil(() => app.page.getByLabel('Loading more').isVisible())

  await app.tap('Branch')
  await app.tap(app.page.getByTestId('sheet').getByText(/^Civil/))
  await app.tap('Apply')
  await app.see('Branch (1)')
  await app.see('All Filters (1)')
  await app.see('Showing 5 results')
  release()
  await (await late).finished()
  await app.settled()
  await app.scroll(5000)
  const books = app.page.getByRole('button', {name: /^Download: /}).filter({visible: true})
  assert.equal(await books.count(), 5)

  await app.scroll(-5000)
  await app.pullDown()
  await app.dontSee('Branch (1)')
  const heading = app.page.getByRole('heading', {name: 'Engineering'}).filter({visible: true})
  assert.equal(await heading.count(), 1)

  const [next] = queries(sandbox, 'page=2')
  const [first, filtered, refreshed] = queries(sandbox).filter(({page}) => !page)
  const opening = {category: 'Engineering', pageType: 'Listing', category_id: '1'}
  const usual = {content_category: '1', limit: '15', sort_by: '1'}
  const without = ({...query}: Record<string, string> = {}) =>
    Object.fromEntries(Object.entries(query).filter(([name]) => !/^(u_|user_id|shortlisted)/.test(name)))
  assert.deepEqual(without(first), {...opening, ...usual})
  assert.deepEqual(without(next), {...opening, ...usual, page: '2'})
  assert.match(`${filtered?.branch}`, /^\d+$/)
  assert.deepEqual(without(refreshed), usual)

  // The sheet can also change the category, and the heading of the old one disappears.
  await app.tap('All Filters')
  const sheet = app.page.getByTestId('sheet')
  await app.tap(sheet.getByText(/^Engineering \(/))
  await app.tap(sheet.getByText(/^Management \(/))
  await app.tap('Show Books')
  await app.see('Showing 17 results')
  assert.equal(await heading.count(), 0)

  // Clearing all filters restores the category that the page was opened with.
  await app.tap('All Filters (1)')
  await app.tap('Clear All')
  await app.tap('Show Books')
  await heading.waitFor()
  await app.find('All Filters').waitFor()
})

test('a review that fails can be retried, and counts once', async ({app, sandbox}) => {
  await app.open({signedIn: true, link: `${SITE}/ebooks/2`})
  const helpful = app.page.getByText(/^\d+ students found this helpful/)
  const before = Number.parseInt(`${await helpful.textContent()}`, 10)
  await app.tap(`Download: ${BOOK}`)
  await app.tap(`Helpful: ${BOOK}`)

  await app.see('This book is helpful for me')
  await app.settled()
  await app.tap('I found this book relevant')
  await app.tap('I found this book informative')
  await app.type('Write your review', 'I passed!')
  sandbox.addFault({path: 'ebook/reviews', method: 'POST', status: 500, times: 1})
  await app.tap('Submit')
  await app.see('Your review could not be sent. Nothing you typed is lost.')
  await app.page.route('**/ebook/reviews', route => route.abort(), {times: 1})
  await app.tap('Try again')
  await app.see('We can’t tell whether your review has arrived.')
  await app.tap('Try again')
  await app.see('Your response has been recorded')
  assert.equal(await app.find('Submit').isEnabled(), false)

  await app.see(`${before + 1} students found this helpful`)
  await app.see('I passed!')
  const posts = sandbox.requests('ebook/reviews').filter(({method}) => method === 'POST')
  assert.deepEqual(posts[1]?.body, {
    ebook_id: 2,
    user_id: 1001,
    vote: 1,
    suggestion: 'I passed!',
    tell_us: ['Relevant', 'Informative'],
  })
  assert.equal(posts.length, 2)

  await app.tap('View All')
  await app.see('Book Reviews')
  await app.see('I passed!')
  await app.tap('Back')

  // A link covers the form before it closes. Afterwards it takes another review.
  await app.tap(`Helpful: ${BOOK}`)
  await app.tap('I found this book relevant')
  await app.tap('Submit')
  await app.see('Your response has been recorded')
  await app.openLink('exams')
  await app.see('Exams in India')
  await app.page.getByRole('checkbox', {checked: true, includeHidden: true}).waitFor({state: 'detached'})
  await app.back()
  await app.tap('I found this book informative')
  await app.find('Submit').and(app.page.locator(':enabled')).waitFor()
})

test('failed requests are retried when the connection comes back, or by a tap', async ({app, sandbox}) => {
  sandbox.addFault({path: 'landing-page', status: 500})
  await app.open({signedIn: true})
  await app.tap('eLibrary')
  await app.see('Something went wrong')
  await app.loseConnection()
  sandbox.clearFaults()
  await app.regainConnection()
  await app.see('Engineering')

  sandbox.addFault({path: 'page=2', status: 500})
  await app.tap('View all: Engineering')
  await app.find('All Filters').waitFor()
  await app.scrollUntil(() => app.find('The next results could not be loaded.').isVisible())
  sandbox.clearFaults()
  await app.tap('Try again')
  await app.dontSee('The next results could not be loaded.')
})
