/** The milliseconds of a day. */
export const DAY = 24 * 60 * 60 * 1000

/** The year in which the current classes end. They do so in spring. */
export const classYear = () => new Date(Date.now() + 200 * DAY).getFullYear()

/** Formats a date like "1 Mar 2026". */
export const dateText = (time: number | string) =>
  new Date(time).toLocaleDateString('en-IN', {dateStyle: 'medium'})
