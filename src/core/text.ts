const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']
const CATEGORY_COLORS = ['#E9F8F8', '#F4F1FF', '#FDFAEC'] as const

/** Returns nothing if the value isn't a date. */
export function parseDate(time?: number | string | Date | null) {
  const date = new Date(typeof time === 'string' ? standardForm(time) : (time ?? NaN))
  return Number.isNaN(date.getTime()) ? undefined : date
}
/**
 * A date alone would be parsed as UTC, which is the day before in some time zones. Between date and time, the phones'
 * JavaScript engine needs a "T".
 */
const standardForm = (time: string) =>
  time
    .trim()
    .replace(/^\d{4}-\d\d-\d\d$/, '$& 00:00')
    .replace(/^(\d{4}-\d\d-\d\d) /, '$1T')

/** "3 days ago", "1 hour ago", "0 minutes ago". */
export function timeAgo(time: number | string) {
  const date = parseDate(time)
  if (!date) return ''
  // A phone's clock may run behind the server's.
  const minutes = Math.max(0, Math.floor((Date.now() - date.getTime()) / 60_000))
  const hours = Math.floor(minutes / 60)
  const days = Math.floor(hours / 24)
  if (days > 0) return ago(days, 'day')
  if (hours > 0) return ago(hours, 'hour')
  return ago(minutes, 'minute')
}
const ago = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'} ago`

/** "5 Mar 2024", in local time. */
export function getFormatedDate(time: number | string | Date) {
  const date = parseDate(time)
  return date ? `${date.getDate()} ${MONTHS[date.getMonth()]} ${date.getFullYear()}` : ''
}

/** "05-03-2024" (day first) becomes "Mar 5, 2024". */
export function formatDateToUS(date: string) {
  const [day = NaN, month = NaN, year = NaN] = `${date}`.split('-').map(Number)
  const name = MONTHS[month - 1]
  return name && day && year ? `${name} ${day}, ${year}` : ''
}

/** "9:5:3:7" (hours, minutes, seconds and milliseconds). */
export function getCurrentDateTime() {
  const now = new Date()
  return [now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds()].join(':')
}

/** "2024-01-05" becomes "Jan 05". */
export function getMonthAndDay(time: string) {
  const date = parseDate(time)
  return date ? `${MONTHS[date.getMonth()]} ${String(date.getDate()).padStart(2, '0')}` : ''
}

/** "2024-09-04T08:30:00Z" becomes "Sep 4, 2024", in local time. */
export function getDayInUS(time: string) {
  const date = parseDate(time)
  return date ? `${MONTHS[date.getMonth()]} ${date.getDate()}, ${date.getFullYear()}` : ''
}

export const getCategoryColor = () =>
  CATEGORY_COLORS[Math.floor(Math.random() * CATEGORY_COLORS.length)] ?? CATEGORY_COLORS[0]

/** "sort_by" and "sortBy" become "Sort By". */
export const convertToPascalCase = (text: string) =>
  text
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .replace(/[_\-\s]+/g, ' ')
    .replace(/(^| )\w/g, start => start.toUpperCase())

/** "Page Viewed" becomes "page_viewed". Capitals within a word add no underscore. */
export const convertToSnakeCase = (text: string) => text.replace(/\s+/g, '_').toLowerCase()

/**
 * Replaces each run of blanks and line breaks by one blank, and removes it at the start. Only for what is sent: while the
 * student types, the next word may belong there.
 */
export const foldBlanks = (text: string) => text.replace(/\s+/g, ' ').trimStart()

/** "Asha Rani Verma" becomes "ARV", or "AR" with a `most` of 2. */
export const initialsOf = (name?: string | null, most?: number) =>
  `${name ?? ''}`
    .split(' ')
    .slice(0, most)
    .map(([first = '']) => first.toUpperCase())
    .join('')

/** Whether a value is null, undefined, an empty list or an empty record. Empty text and 0 are values. */
export const isEmpty = (value: unknown) =>
  value == null || (typeof value === 'object' && Object.keys(value).length === 0)
