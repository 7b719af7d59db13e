const twoDigits = (number: number) => `${number}`.padStart(2, '0')

/**
 * A day as the device's owner means it, "2026-03-01". The text holds no time, so that it stays the same day wherever it
 * is read: `toISOString` would turn an Indian morning into the day before.
 */
export const dayOf = (date: Date) =>
  `${`${date.getFullYear()}`.padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`

export const today = () => dayOf(new Date())

/** Who types a year passes through others, of which the first is the year 1. */
export const EARLIEST = '1900-01-01'

/** In the place of a day that was only begun, or that no month has. Browsers let people type both. */
export const NO_DAY = 'no day'

/** Noon of that day, since some zones skip an hour after midnight. Nothing, if the text tells no day. */
export function dateOf(day?: string | null) {
  const [, year, month, date] = day?.match(/^(\d{4})-(\d{2})-(\d{2})/)?.map(Number) ?? []
  return year && month && date ? new Date(year, month - 1, date, 12) : undefined
}
