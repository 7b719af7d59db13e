import assert from 'node:assert/strict'
import type {controls} from '../sandbox/controls'
import {cityNamed} from '../sandbox/data/cities'
import {colleges} from '../sandbox/data/colleges'
import {test} from './harness'
import {PHONE, type StudentApp} from './StudentApp'

type Sandbox = typeof controls
type Name = string | RegExp

const SITE = 'https://www.quillora.example'
const HEADINGS = {
  colleges: 'Best Indian Colleges',
  'study-abroad': 'Best Study Abroad Colleges',
  exams: 'Top Exams in India',
}

async function openListing(app: StudentApp, page: keyof typeof HEADINGS, query = '') {
  await app.open({signedIn: true, link: `${SITE}/${page}${query}`})
  await app.see(HEADINGS[page])
}

const button = (app: StudentApp, name: Name) => app.page.getByRole('button', {name}).filter({visible: true})
const inSheet = (app: StudentApp) => app.page.getByTestId('sheet')
const applyChip = (app: StudentApp) => app.tap(inSheet(app).getByRole('button', {name: /^Apply/}))
const nameOf = async (app: StudentApp, button: ReturnType<typeof app.find>) =>
  `${await button.getAttribute('aria-label')}`

/** Chooses an option in a chip's sheet, and returns the count of results that the option shows. */
async function choose(app: StudentApp, chip: Name, option: Name) {
  await app.tap(button(app, chip).first())
  const choice = inSheet(app).getByText(option).first()
  const count = (await choice.textContent())?.match(/\((\d+)\)/)?.[1]
  await app.tap(choice)
  return count
}

/** The query parameters of each request to this path. */
const queries = (sandbox: Sandbox, path = '/listing?') =>
  sandbox.requests(path).map(({address}) => Object.fromEntries(new URLSearchParams(address.split('?')[1])))

test('colleges are filtered by a chip, a strip among the rows and the sheet, and sorted', async ({
  app,
  sandbox,
}) => {
  await openListing(app, 'colleges')

  const inState = await choose(app, /^State/, /^Maharashtra/)
  await applyChip(app)
  await app.see(`Showing ${inState} results`)
  await app.see('State (1)')

  await choose(app, /^Sort/, 'Popularity')
  await app.settled()
  await app.see(`Showing ${inState} results`)
  assert.deepEqual(
    queries(sandbox, 'institution/listing').map(({state, sort_by}) => [Boolean(state), sort_by]),
    [
      [false, '3'],
      [true, '3'],
      [true, '4'],
    ],
  )

  // The strip shows the active filter, and can remove it.
  const remove = button(app, 'Remove Maharashtra')
  await app.scrollUntil(() => remove.isVisible())
  await app.tap(remove)
  await app.see(HEADINGS.colleges)
  await app.dontSee('State (1)')
  await app.settled()
  const heading = await app.find(HEADINGS.colleges).boundingBox()
  assert.ok(heading && heading.y > 0, 'the list scrolls to the top of the new rows')

  await app.tap('All Filters')
  const sheet = inSheet(app)
  await app.tap(sheet.getByText(/^Gujarat/).first())
  await app.tap(sheet.getByRole('button', {name: /^Show Colleges/}))
  await app.see('State (1)')
  await app.see(/Gujarat$/)

  // Closing the sheet discards its changes.
  await app.settled()
  const requestCount = queries(sandbox, 'institution/listing').length
  await app.tap(button(app, /^All Filters/))
  await app.tap(sheet.getByText(/^Rajasthan/).first())
  await app.tap('Close')
  await sheet.waitFor({state: 'hidden'})
  await app.see('State (1)')
  assert.equal(queries(sandbox, 'institution/listing').length, requestCount)

  // "Back" closes a sheet as soon as it was opened.
  await app.tap(button(app, /^Sort/).first())
  await app.back()
  await sheet.waitFor({state: 'hidden'})
  await app.see('State (1)')
})

test('a sheet ignores taps while it closes', async ({app}) => {
  await openListing(app, 'colleges')
  await app.tap(button(app, /^State/).first())
  const getsTaps = (closes = false) =>
    inSheet(app).evaluate(async (sheet, closes) => {
      if (closes) sheet.querySelector<HTMLElement>('[aria-label="Close"]')?.click()
      await new Promise(requestAnimationFrame)
      return sheet.contains(document.elementFromPoint(innerWidth / 2, innerHeight - 20))
    }, closes)
  await app.until(getsTaps)
  assert.equal(await getsTaps(true), false)
})

test('a link hides the open filter sheet, and one to the same listing drops what was ticked in it', async ({
  app,
}) => {
  await openListing(app, 'colleges')
  const sheet = inSheet(app)
  const ticked = sheet.getByRole('checkbox', {checked: true})
  await app.tap('All Filters')
  await app.tap(sheet.getByText(/^Gujarat/).first())
  await ticked.first().waitFor()
  await app.tap(button(app, /more of State$/))
  await app.tap(sheet.getByText(/^Odisha/))

  await app.openLink('exams')
  await app.see(HEADINGS.exams)
  await sheet.first().waitFor({state: 'hidden'})
  await app.back()
  await ticked.filter({hasText: 'Odisha'}).waitFor()

  await app.openLink(`colleges?state=${cityNamed('Pune')?.state_id}`)
  await app.see('State (1)')
  await sheet.waitFor({state: 'hidden'})
  await app.tap(button(app, /^All Filters/))
  await ticked.first().waitFor()
  assert.match(`${await ticked.allTextContents()}`, /^Maharashtra \(\d+\)$/)
})

test('colleges abroad and exams have filters too, and no page is requested after the last one', async ({
  app,
  sandbox,
}) => {
  await openListing(app, 'study-abroad')
  const inCountry = await choose(app, 'Country', /^Canada/)
  await applyChip(app)
  await app.see(`Showing ${inCountry} results`)
  await choose(app, 'Fee', 'Above 10 lakh')
  await app.see('Fee (1)')
  await app.settled()
  assert.equal(queries(sandbox, 'study-abroad/listing').at(-1)?.feeFlag, '1')

  await openListing(app, 'exams')
  const total = Number((await app.page.getByText(/^Showing \d+ results$/).textContent())?.match(/\d+/)?.[0])
  const pages = Math.ceil(total / 15)
  sandbox.forgetRequests()
  await app.scrollUntil(() => queries(sandbox, 'exams/listing').length === pages - 1)
  await app.scroll(20_000)
  await app.page.getByLabel('Loading more').waitFor({state: 'detached'})
  await app.scroll(20_000)
  assert.deepEqual(
    queries(sandbox, 'exams/listing').map(({page}) => Number(page)),
    Array.from({length: pages - 1}, (_, index) => index + 2),
  )

  await app.tap('Back to top')
  await app.see(HEADINGS.exams)
  const strip = button(app, 'State Level')
  await app.scrollUntil(() => strip.isVisible())
  await app.tap(strip)
  await app.see('Exam Type (1)')
})

test('the row of chips can be dragged with a mouse', async ({app}) => {
  await openListing(app, 'colleges')
  const degree = await button(app, 'Degree').boundingBox()
  assert.ok(degree)
  const {mouse} = app.page
  const y = degree.y + degree.height / 2
  await mouse.move(degree.x + 10, y)
  await mouse.down()
  await mouse.move(10, y, {steps: 5})
  await mouse.up()
  assert.equal(await inSheet(app).count(), 0)
  const fee = await button(app, 'Fee').boundingBox()
  assert.ok(fee && fee.x + fee.width <= PHONE.viewport.width)
  await mouse.click(fee.x + 10, y)
  await inSheet(app).waitFor()
})

test('a bookmark survives a restart, and can be removed', async ({app, sandbox}) => {
  for (const page of ['colleges', 'study-abroad', 'exams'] as const) {
    await openListing(app, page)
    const save = await nameOf(app, button(app, /^Shortlist /).first())
    const remove = `${save.replace('Shortlist', 'Remove')} from shortlist`
    // The second tap must not remove the bookmark.
    await app.doubleTap(save)
    await app.see(/hortlisted! Find it in My Activit/)

    await app.restart()
    await app.see(HEADINGS[page])
    await app.tap(remove)
    await app.see(/removed from shortlist$/)
    await app.find(save).waitFor()
    assert.deepEqual(
      sandbox.requests('entity/shortlist').flatMap(({body}) => (body as {status?: string})?.status ?? []),
      ['1', '0'],
    )
    sandbox.forgetRequests()
  }
})

test('a brochure is sent by e-mail, and a featured college gets an application', async ({app, sandbox}) => {
  await openListing(app, 'colleges')
  // A university has more courses than fit into the sheet.
  const university = button(app, /^Download brochure: .*University/).first()
  await app.scrollUntil(() => university.isVisible())
  await app.tap(university)
  const sheet = inSheet(app)
  const course = sheet.getByRole('radio').first()
  await app.tap(course)
  // The choice outlasts a link to another page.
  await app.openLink('exams')
  await app.see(HEADINGS.exams)
  await app.back()
  await sheet.getByRole('radio', {checked: true}).waitFor()
  // The list in the sheet scrolls, not the page behind it.
  const top = async (part: typeof course) => (await part.boundingBox())?.y ?? 0
  await app.scrollUntil(async () => (await top(course)) < (await top(sheet.getByRole('textbox'))))
  await app.tap(sheet.getByRole('button', {name: 'Download brochure'}))
  await app.see('Brochure Downloaded and sent to the registered Email ID')
  assert.equal(sandbox.requests('download-brochure-mailer').length, 1)
  await app.dontSee('Brochure Downloaded and sent to the registered Email ID')

  const [featured] = queries(sandbox, 'user-dashboard-featured-college')
  assert.deepEqual([featured?.stream, featured?.state_id], ['1', `${cityNamed('Pune')?.state_id}`])
  const apply = button(app, /^Apply: /).first()
  await app.scrollUntil(() => apply.isVisible())
  const campaign = (await nameOf(app, apply)).replace('Apply: ', '')
  // The brochure may have created a lead, too.
  const before = sandbox.requests('tallimo-leads').length
  await app.tap(apply)
  await app.find(`Applied: ${campaign}`).waitFor()
  assert.equal(sandbox.requests('tallimo-leads').length, before + 1)
})

test('a stale page isn’t appended to the results of newer filters', async ({app, sandbox}) => {
  const release = await app.holdBack('*page=2*')
  await openListing(app, 'colleges')
  const late = app.page.waitForResponse(/page=2/)
  await app.scrollUntil(() => app.page.getByLabel('Loading more').isVisible())
  const inState = await choose(app, /^State/, /^Kerala/)
  await applyChip(app)
  await app.see(`Showing ${inState} results`)
  release()
  await (await late).finished()

  const shown = new Set<string>()
  await app.scrollUntil(async () => {
    // Reads all names at once, since the list unmounts rows while it scrolls.
    const names = await button(app, /^Shortlist /).evaluateAll(found => found.map(({ariaLabel}) => ariaLabel))
    for (const name of names) shown.add(`${name}`.replace('Shortlist ', ''))
    return queries(sandbox, 'page=2').length > 1
  })
  const inKerala = colleges.filter(({row}) => row.state === 'Kerala').map(({row}) => row.displayName)
  assert.ok(shown.size > 5)
  assert.deepEqual(
    [...shown].filter(name => !inKerala.includes(name)),
    [],
  )
})

test('pulling a listing down refreshes it, and keeps its rows if that fails', async ({app, sandbox}) => {
  await openListing(app, 'colleges')
  sandbox.addFault({path: 'institution/listing', status: 500})
  await app.pullDown()
  await app.see('Something went wrong')
  await app.see(HEADINGS.colleges)

  // While the refresh is pending, the list can be scrolled, and keeps its scroll position afterwards.
  sandbox.clearFaults()
  const release = await app.holdBack('institution/listing*')
  await app.pullDown()
  const isRequested = (page: number) => () => queries(sandbox, `page=${page}`).length > 0
  await app.scrollUntil(isRequested(3))
  release()
  await app.settled()
  await app.scrollUntil(isRequested(4))
  assert.equal(queries(sandbox, 'page=2').length, 1)
})

test('a strip that loads late never moves the cards on the screen', async ({app}) => {
  const answer = await app.holdBack('exams/filters*')
  await openListing(app, 'exams')
  const card = button(app, /^Shortlist SWASTET - /)
  await app.scrollUntil(async () => (await card.count()) > 0)
  await card.scrollIntoViewIfNeeded()
  const before = await card.boundingBox()
  answer()
  await app.find('Exam Type').waitFor()
  await app.settled()
  assert.deepEqual(await card.boundingBox(), before)
  await app.scroll(-5000)
  await app.page.getByText('Filter by examination type').first().waitFor({state: 'attached'})
})

test('a strip filters even if the list of filters fails to load', async ({app, sandbox}) => {
  sandbox.addFault({path: 'institution/filters', status: 500})
  await openListing(app, 'colleges', '?ownership=2')
  const strip = button(app, 'Maharashtra')
  await app.scrollUntil(() => strip.isVisible())
  await app.tap(strip)
  await app.see('All Filters (2)')
  await app.settled()
  const filtered = queries(sandbox, 'institution/listing').at(-1)
  assert.match(`${filtered?.state}`, /^\d+$/)
  assert.equal(filtered?.ownership, '2')
})

test('filters without results, or with a server error, can be cleared', async ({app, sandbox}) => {
  await app.open({signedIn: true, link: `${SITE}/colleges?state=99999`})
  await app.see('No colleges match these filters.')
  await app.see('Showing 0 results')
  await app.tap('Clear filters')
  await app.see(HEADINGS.colleges)

  const backToTop = app.find('Back to top')
  await app.scrollUntil(() => backToTop.isVisible())
  await app.settled()
  const body = {data: {listing: [], total_records: 0}}
  sandbox.addFault({path: 'institution/listing', body, times: 1})
  await choose(app, /^State/, /^Kerala/)
  await applyChip(app)
  await app.see('No colleges match these filters.')
  await backToTop.waitFor({state: 'hidden'})

  sandbox.addFault({path: 'institution/listing?state', status: 500})
  await app.open({signedIn: true, link: `${SITE}/colleges?state=99999`})
  await app.see('Something went wrong')
  await app.tap('Clear filters')
  await app.see(HEADINGS.colleges)
})

test('a listing that fails to load can be retried, and reloads when the connection comes back', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: 'institution/listing', status: 500})
  await app.open({signedIn: true, link: `${SITE}/colleges`})
  await app.see('Something went wrong')
  await app.tap('Try again')
  await app.see('Something went wrong')

  // Reloads by itself when the connection comes back.
  await app.loseConnection()
  sandbox.clearFaults()
  await app.regainConnection()
  await app.see(HEADINGS.colleges)

  sandbox.addFault({path: 'page=2', status: 500})
  await app.scrollUntil(() => app.find('The next results could not be loaded.').isVisible())
  sandbox.clearFaults()
  await app.tap('Try again')
  await app.dontSee('The next results could not be loaded.')
  await app.tap('Back to top')
  await app.see(HEADINGS.colleges)

  sandbox.addFault({path: 'entity/shortlist', method: 'POST', status: 500})
  const save = await nameOf(app, button(app, /^Shortlist /).first())
  await app.tap(save)
  await app.see(/could not be saved/)
  await app.find(save).waitFor()
})
