/*
 * Checks that exams, calendar and news agree on their dates at moments when that is hardest, such
 * as the turn of the year and a leap day. For each moment the clock is set, the data is generated
 * anew, and every exam is compared with its calendar entries and its news.
 */
import type {ExamRecord} from './exams'

const IN_ORDER = [
  'Application Start Date',
  'Application End Date',
  'Admit Card Date',
  'Exam Date',
  'Result Date',
  'Counselling Date',
]

afterEach(() => jest.useRealTimers())

test.each([
  '2026-12-24T10:00',
  '2026-12-31T23:30',
  '2027-01-01T00:10',
  '2028-02-29T12:00',
  '2027-08-15T08:00',
])('on %s the exams, the calendar and the news have the same dates', async now => {
  jest.useFakeTimers({now: new Date(now), doNotFake: ['nextTick', 'setImmediate']})
  // The data is computed from the current date, and loaded modules are cached. Only a reset and a
  // `require` after the clock is set give each case its own data; the import at the top is just a
  // type.
  jest.resetModules()
  const {commonName, exams, roundsToCome} = require('./exams') as typeof import('./exams')
  const {datesOf} = require('./events') as typeof import('./events')
  const {news} = require('./news') as typeof import('./news')
  const today = now.slice(0, 10)

  let inCalendar = 0
  let openings = 0
  const ends = (exam: ExamRecord, title: string) =>
    exam.dates.filter(
      ({type, mainDay}) => type === 'Application End Date' && title.includes(mainDay.slice(0, 4)),
    )
  for (const {row} of exams) {
    const coming = datesOf('exam', row.exam_id).filter(
      ({date_type, event_start_date = ''}) => date_type === 'Exam Date' && event_start_date >= today,
    )
    expect(`${row.event_start_date}` >= today).toBe(true)
    expect(`${row.event_end_date}` >= `${row.event_start_date}`).toBe(true)
    // The calendar may have no coming date for an exam. If it has one, the first must be the day
    // on the exam's page.
    if (coming[0]) expect(coming[0].event_start_date).toBe(`${row.event_start_date}T00:00:00`)
    inCalendar += coming.length

    const rounds = roundsToCome(row)
    // After the deadline, the exam's page shows that of the next exam.
    expect(rounds.at(-1)?.dates.some(({type}) => type === 'Application End Date')).toBe(true)
    for (const {dates} of rounds) {
      const types = dates.map(({type}) => type)
      expect(types).toEqual(IN_ORDER.filter(type => types.includes(type)))
      expect(dates.every(({day}) => day >= today)).toBe(true)
    }

    const opened = news.filter(
      ({title}) =>
        title.endsWith('is open') && title.replace(/( [A-Z][a-z]+)? \d+:.*/, '') === commonName(row),
    )
    openings += opened.length
    for (const {title} of opened) expect(ends(row, title).some(({day}) => day >= today)).toBe(true)
  }
  expect(inCalendar).toBeGreaterThan(20)
  expect(openings).toBeGreaterThan(2)
  expect(news.filter(({category}) => category === 'exam-news').length).toBeGreaterThan(40)
  expect(new Set(news.map(({slug}) => slug)).size).toBe(news.length)

  // No two reports have the same text.
  expect(new Set(news.map(({text}) => text)).size).toBe(news.length)
  // Summaries may repeat, but not on the same day.
  const summaries = news.map(({time, summary}) => `${new Date(time).toDateString()} ${summary}`)
  expect(new Set(summaries).size).toBe(news.length)
})
