import {getFormatedDate} from '#/core/text'
import {dateOf, EARLIEST} from '#/platform/days'
import type {DayInputProps} from '#/platform/types'

/** The error of a date, if any. Only browsers allow typing a date that is out of range. */
export function dayProblem(
  day: string | null | undefined,
  {earliest = EARLIEST, latest}: Pick<DayInputProps, 'earliest' | 'latest'>,
) {
  if (!day) return
  const [date, first, last] = [day, earliest, latest].map(dateOf)
  if (!date) return 'Please enter a whole date that exists'
  if (first && date < first) return `Please enter a date from ${getFormatedDate(first)} on`
  if (last && date > last) return `Please enter a date up to ${getFormatedDate(last)}`
}
