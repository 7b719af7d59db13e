const twoDigits = (number: number) => `${number}`.padStart(2, '0')

/**
 * Returns the local day, such as "2026-03-01". `toISOString` would use UTC, which is a day behind in an Indian night.
 */
export const dayOf = (date: Date) =>
  `${`${date.getFullYear()}`.padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`

export const today = () => dayOf(new Date())

/** Rejects the incomplete years that a student types on the way: "2" is the year 2 at first. */
export const EARLIEST = '1900-01-01'

/** Stands for an incomplete or impossible day, such as 30 February. Browsers let users type both. */
export const INVALID_DAY = 'invalid'

/** Returns noon of that day, since some time zones skip the hour after midnight, or nothing for an invalid day. */
export function dateOf(day?: string | null) {
  const [, year, month, date] = day?.match(/^(\d{4})-(\d{2})-(\d{2})/)?.map(Number) ?? []
  return year && month && date ? new Date(year, month - 1, date, 12) : undefined
}
