import assert from 'node:assert/strict'
import {beforeEach} from 'node:test'
import {accounts} from '../sandbox/accounts'
import {colleges} from '../sandbox/data/colleges'
import {datesOf, isToCome} from '../sandbox/data/events'
import {eventsFor} from '../sandbox/services/calendar'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

async function openCalendar(app: StudentApp) {
  await app.open({signedIn: true})
  await app.tap('Calendar')
  await app.see('My calendar')
  await app.see('Events')
}
/** Returns the sandbox's events for the student who signed in last. */
function ownEvents() {
  const student = Object.values(accounts).at(-1)
  assert.ok(student)
  const {exam, college, webinar} = eventsFor(student)
  return [...exam, ...college, ...webinar]
}

let now: Date
beforeEach(() => {
  now = new Date()
})
const monthName = (date: Date) => date.toLocaleDateString('en-US', {month: 'long', year: 'numeric'})
/** Finds a day of the grid by its accessible name. */
const day = (app: StudentApp, number: number, month = now) =>
  app.page.getByRole('button', {name: new RegExp(`\\b${number} ${monthName(month)}`)})
const chosenDay = (app: StudentApp) =>
  app.page.getByRole('button', {name: /selected/}).getAttribute('aria-label')

test('a month marks the days that have events, and lists the events of the chosen day', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: true})
  const days = new Map<number, string[]>()
  for (const {event_start_date, entity_name} of ownEvents()) {
    const date = new Date(`${event_start_date}`)
    if (monthName(date) !== monthName(now)) continue
    days.set(date.getDate(), [...(days.get(date.getDate()) ?? []), `${entity_name}`])
  }
  const free = Array.from({length: 28}, (_, index) => index + 1).find(date => !days.has(date)) ?? 0
  assert.ok(days.size > 0)

  sandbox.addFault({path: 'filters=month', status: 500, times: 1})
  await app.tap('Calendar')
  await app.see('Something went wrong')
  const release = await app.holdBack('*filters=month*')
  await app.tap('Try again')
  // The tap may come before the events.
  await app.tap(day(app, free))
  release()
  await app.see('Add your exams and colleges to start seeing important events by date!')
  await app.see('No events today.')

  assert.equal(await app.page.getByRole('button', {name: /You have entries for this day/}).count(), days.size)
  for (const [date, names] of days) {
    await app.tap(day(app, date))
    for (const name of names) await app.see(name)
    // The notice about the empty day would cover them.
    await app.settled()
    assert.equal(await app.page.getByText('Add your exams and colleges').count(), 0)
  }
})

test('swipes change the month, also past the end of the year', async ({app}) => {
  await openCalendar(app)
  let month = new Date(now.getFullYear(), now.getMonth(), 1)
  const swipe = async (to: 'left' | 'right', moves?: number) => {
    month = new Date(month.getFullYear(), month.getMonth() + (to === 'left' ? 1 : -1), 1)
    await app.swipe(to, moves)
    await app.see(monthName(month))
  }
  while (month.getMonth() !== 0) await swipe('left')
  await swipe('right')
  assert.equal(month.getMonth(), 11)
  const checkChosenDay = async () => {
    const expected = monthName(month) === monthName(now) ? now.getDate() : 1
    assert.match(`${await chosenDay(app)}`, new RegExp(`\\b${expected} ${monthName(month)}`))
  }
  await checkChosenDay()
  await swipe('left', 1)
  await checkChosenDay()
})

test('a calendar that stays open moves on to the current day, unless another day was chosen', async ({
  app,
}) => {
  await openCalendar(app)
  const nextMonth = new Date(now.getFullYear(), now.getMonth() + 1)
  const setToday = (date: number) => app.page.clock.setSystemTime(new Date(nextMonth).setDate(date))
  const shows = async (date: number) => {
    await day(app, date, nextMonth).waitFor()
    assert.match(`${await chosenDay(app)}`, new RegExp(`\\b${date} ${monthName(nextMonth)}`))
  }
  await setToday(2)
  // The app returns to the foreground.
  await app.page.evaluate("document.dispatchEvent(new Event('visibilitychange'))")
  await shows(2)
  await app.tap('Profile')
  await setToday(3)
  await app.tap('Calendar')
  await shows(3)

  // Tapping today doesn't pin the calendar to that day.
  await app.tap(day(app, 3, nextMonth))
  await app.tap('Profile')
  await setToday(4)
  await app.tap('Calendar')
  await shows(4)

  await app.tap(day(app, 9, nextMonth))
  await app.tap('Profile')
  await setToday(5)
  await app.tap('Calendar')
  await shows(9)
})

test('a bookmarked webinar stays bookmarked after another day was shown', async ({app, sandbox}) => {
  await openCalendar(app)
  const isNow = (time?: string) => monthName(new Date(`${time}`)) === monthName(now)
  const webinar = ownEvents().find(event => event.entity_type === 'webinar' && isNow(event.event_start_date))
  const date = new Date(`${webinar?.event_start_date}`).getDate()
  await app.tap(day(app, date))
  sandbox.addFault({path: 'entity/shortlist', method: 'POST', status: 500, times: 1})
  await app.tap(`Shortlist ${webinar?.entity_name}`)
  await app.see(/could not be saved/)
  await app.tap(`Shortlist ${webinar?.entity_name}`)
  await app.settled()
  await app.tap(day(app, (date % 28) + 1))
  await app.tap(day(app, date))
  await app.tap(`Remove ${webinar?.entity_name} from shortlist`)
  await app.settled()
  const posts = sandbox.requests('entity/shortlist').filter(({method}) => method === 'POST')
  assert.deepEqual(
    posts.map(({body}) => (body as {status: string}).status),
    ['1', '1', '0'],
  )

  // The home page shows no webinars, so it doesn't reload.
  await app.tap('Discover')
  await app.settled()
  const firstPost = sandbox
    .requests()
    .findIndex(({address, method}) => method === 'POST' && /shortlist/.test(address))
  assert.ok(firstPost > 0)
  assert.ok(
    !sandbox
      .requests()
      .slice(firstPost)
      .some(({address}) => /user\/intro/.test(address)),
  )
})

test('after three colleges are added, a notice says once how many have no events', async ({app, sandbox}) => {
  await openCalendar(app)
  await app.tap('Add events')
  await app.tap('Colleges')
  const rows = app.page.getByRole('checkbox')
  // This choice ends with the list, and must not be added with the others.
  await app.tap(rows.last())
  await app.back()
  await app.tap('Add events')
  await app.tap('Colleges')
  await rows.first().waitFor()
  const names = await rows.evaluateAll(found => found.map(row => `${row.getAttribute('aria-label')}`))
  const hasEvents = (name: string) => {
    const id = colleges.find(({row}) => row.displayName === name)?.row.college_id ?? 0
    return datesOf('college', id).some(isToCome)
  }
  const withEvents = names.filter(hasEvents).slice(0, 2)
  const withoutEvents = names.filter(name => !hasEvents(name)).slice(0, 1)
  for (const name of [...withEvents, ...withoutEvents]) await app.tap(name)

  sandbox.addFault({path: 'entity/shortlist', method: 'POST', status: 500, times: 1})
  await app.tap('Submit')
  await app.see('The colleges could not be added.')
  await app.tap('Submit')
  await app.see('3 College(s) added. No events for 1 College(s). Manage from My Activity.')
  await app.see('My calendar')
  await app.dontSee('3 College(s) added.')
  await app.tap('Profile')
  await app.tap('Calendar')
  await app.settled()
  assert.equal(await app.page.getByText('3 College(s) added.').count(), 0)
})

test('leaving the page while colleges are added causes no navigation later, and the calendar shows the result', async ({
  app,
  sandbox,
}) => {
  await openCalendar(app)
  await app.tap('Add events')
  await app.tap('Colleges')
  await app.tap(app.page.getByRole('checkbox').first())
  const added = await app.holdBack('api/1/dashboard/user/entity/shortlist')
  await app.tap('Submit')
  await app.back()
  await app.see('My calendar')
  await app.tap('Profile')
  await app.tap('Send feedback')
  const heading = app.page.getByRole('heading', {name: 'Send feedback'}).filter({visible: true})
  await heading.waitFor()
  added()
  await app.settled()
  assert.equal(await heading.count(), 1)
  await app.tap('Back')
  await app.tap('Calendar')
  await app.see('1 College(s) added.')

  await app.tap('Add events')
  await app.tap('Colleges')
  await app.tap(app.page.getByRole('checkbox').first())
  sandbox.addFault({path: 'entity/shortlist', method: 'POST', status: 500, times: 1})
  const failed = await app.holdBack('api/1/dashboard/user/entity/shortlist')
  await app.tap('Submit')
  await app.back()
  failed()
  await app.see('The colleges could not be added.')
  // The choice is still there.
  await app.tap('Add events')
  await app.tap('Colleges')
  const addedAgain = await app.holdBack('api/1/dashboard/user/entity/shortlist')
  await app.tap('Submit')
  await app.back()
  await app.see('My calendar')
  addedAgain()
  await app.see('1 College(s) added.')
  await app.settled()
  const requests = sandbox.requests().map(({method, address}) => `${method} ${address}`)
  const last = (request: RegExp) => requests.findLastIndex(address => request.test(address))
  assert.ok(last(/filters=month/) > last(/^POST .*entity.shortlist/))
})

test('exams can be added after their categories failed to load, even if their events can’t be counted', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: 'discover/filters', status: 500})
  await openCalendar(app)
  await app.tap('Add events')
  await app.tap('Exams')
  await app.see('Something went wrong')
  sandbox.clearFaults()
  await app.tap('Try again')
  await app.tap('TEKNET')
  sandbox.addFault({path: 'filters=exam', status: 500, times: 1})
  await app.tap('Submit')
  await app.see('The exams were added, but')
  await app.see('My calendar')
  await app.settled()
  assert.equal(await app.page.getByText('Exam(s) added').count(), 0)
})

test('after exams were added to an empty list of events, the calendar opens the tab that is tapped', async ({
  app,
  sandbox,
}) => {
  await openCalendar(app)
  sandbox.addFault({path: 'filters=exam', body: {data: {events: []}}, times: 1})
  await app.tap('Exam Events')
  await app.tap('+ Add')
  await app.tap(app.page.getByRole('checkbox').first())
  await app.tap('Submit')
  await app.see('1 Exam(s) added.')
  await app.tap('College Events')
  await app.page.getByRole('tab', {name: 'Colleges', selected: true}).waitFor()
})

test('upcoming events load page by page, and can be filtered by college', async ({app, sandbox}) => {
  await openCalendar(app)
  const coming = ownEvents().filter(isToCome)
  const pages = Math.ceil(coming.length / 10)
  assert.ok(pages > 1)
  sandbox.addFault({path: 'page_number=2', status: 500, times: 1})
  await app.tap('View all events')
  await app.see('All Upcoming Events')
  const requestedPages = () =>
    sandbox
      .requests('filters=all')
      .flatMap(({address}) => new URL(address, 'http://sandbox').searchParams.get('page_number') ?? [])
  await app.see(/\| ?(Upcoming|Online|Offline)/)
  await app.settled()
  await app.scroll(3000)
  await app.tap('Try again')
  await app.scrollUntil(() => requestedPages().length > pages)
  assert.deepEqual(requestedPages(), [
    '1',
    '2',
    ...Array.from({length: pages - 1}, (_, index) => `${index + 2}`),
  ])

  // The first swipe leads to the exams, the second one to the colleges.
  const swipeTo = async (name: string, moves?: number) => {
    await app.swipe('left', moves)
    await app.page.getByRole('tab', {name, selected: true}).waitFor()
  }
  await swipeTo('Exams')
  await app.see('TEKNET PG')
  await swipeTo('Colleges', 1)
  const [college] = coming.filter(({entity_type}) => entity_type === 'college')
  const tab = app.page.getByRole('tab', {name: `${college?.entity_name}`.slice(0, 18)})
  const ofCollege = new RegExp(`colleges=${college?.entity_id}(&|$)`)
  const last = () => `${sandbox.requests('filters=college').at(-1)?.address}`
  await app.tap(tab)
  await app.settled()
  assert.match(last(), ofCollege)
  await app.see(`${college?.entity_name}`)
})

test('a Google Calendar syncs only after permission, and a refusal doesn’t log the student out', async ({
  app,
  sandbox,
}) => {
  await openCalendar(app)
  const posts = () => sandbox.requests('/calender/sync').filter(({method}) => method === 'POST')
  /** Answers the prompt that stands for Google's window: with a code, an empty one, or null for closing it. */
  const sync = async (code: string | null) => {
    await app.page.evaluate(answer => {
      window.prompt = () => answer
    }, code)
    await app.tap('Sync now')
    await app.settled()
  }
  await sync(null)
  assert.equal(sandbox.requests('/google/token').length, 0)
  await sync('a wrong code')
  await app.see('Your Google Calendar could not be connected.')
  assert.equal(sandbox.requests('/google/token')[0]?.status, 401)
  assert.equal(posts().length, 0)
  await sync('')
  assert.deepEqual(posts()[0]?.body, {with_email: 'student@example.com'})
  await app.see('Sync now')
  sandbox.addFault({path: '/calender/sync', method: 'POST', status: 500, times: 1})
  await sync('granted')
  await app.see('Sync now')
  // The backend may return the old status for a while.
  sandbox.addFault({path: 'sync-redirect', body: {data: {sync_status: false}}})
  await sync('granted')
  await app.dontSee('Sync now')
  assert.equal(posts().length, 3)

  await app.tap('Profile')
  await app.tap('Settings')
  await app.tap('Log out')
  await app.see('Enter mobile number')
  const calls = await app.page.evaluate('recorded.map(({call}) => call)')
  assert.ok((calls as string[]).includes('signOutOfGoogle'))
})
