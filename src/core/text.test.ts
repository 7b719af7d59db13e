import {
  convertToPascalCase,
  convertToSnakeCase,
  formatDateToUS,
  getFormatedDate,
  isEmpty,
  timeAgo,
} from './text'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

test.each([
  [30_000, '0 minutes ago'],
  [MINUTE, '1 minute ago'],
  [59 * MINUTE, '59 minutes ago'],
  [61 * MINUTE, '1 hour ago'],
  [23 * HOUR, '23 hours ago'],
  [25 * HOUR, '1 day ago'],
  [80 * HOUR, '3 days ago'],
  // The server's clock may be ahead of the phone's.
  [-5 * MINUTE, '0 minutes ago'],
])('%d ms before now is "%s"', (elapsed, text) => {
  expect(timeAgo(Date.now() - elapsed)).toBe(text)
})

test('dates', () => {
  expect(getFormatedDate(new Date(2024, 2, 5, 23, 59))).toBe('5 Mar 2024')
  expect(formatDateToUS('31-12-2023')).toBe('Dec 31, 2023')
  expect(formatDateToUS('05-03-2024')).toBe('Mar 5, 2024')
  // Not "NaN undefined NaN".
  expect([timeAgo('soon'), getFormatedDate('soon'), formatDateToUS('soon')]).toEqual(['', '', ''])
})

test.each([
  ['sort_by', 'Sort By'],
  ['examType', 'Exam Type'],
  ['ALL_FILTER', 'ALL FILTER'],
  ['study - abroad', 'Study Abroad'],
])('%s reads "%s"', (key, title) => {
  expect(convertToPascalCase(key)).toBe(title)
})

test.each([
  ['Page Viewed', 'page_viewed'],
  ['ViewAllClicked_CollegeByFee', 'viewallclicked_collegebyfee'],
  ['  a  b ', '_a_b_'],
])('the event "%s" is sent as %s', (name, sent) => {
  expect(convertToSnakeCase(name)).toBe(sent)
})

test('only null, undefined, an empty list and an empty record are empty', () => {
  expect([null, undefined, [], {}].map(isEmpty)).toEqual([true, true, true, true])
  expect(['', 0, false, [0], {a: undefined}].map(isEmpty)).toEqual([false, false, false, false, false])
})
