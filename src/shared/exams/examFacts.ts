import {listOf, textOf} from '#/core/records'
import type {Exam} from '#/services/Exam'
import type {FilterItem} from '#/services/ListingServices'

type Fact = (exam: Exam, sorting?: FilterItem) => number | string | undefined

const FACTS: Record<string, Fact> = {
  Mode: (exam, sorting) => (exam.event_type ? modesOf(exam, sorting).join('/') : undefined),
  Type: ({examination_type}) => listOf(examination_type)[0]?.name,
  Frequency: ({frequency}) => frequency,
  'Conducting Body': ({conducting_body}) => conducting_body,
  'Accepting Colleges': ({college_count}) => college_count,
  Seats: ({seat}) => seat,
}

/** Returns the facts that are known about an exam. */
export const examFacts = (exam: Exam, sorting?: FilterItem) =>
  Object.entries(FACTS).flatMap(([label, read]) => {
    const value = textOf(read(exam, sorting))
    return value && value !== '0' ? [{label, value}] : []
  })

/** The sort orders that aren't about one kind of event. */
const GENERAL_ORDERS = ['1', '5']

/** Each event of an exam may have its own mode. The sort order tells which event the list is about. */
function modesOf({mode}: Exam, sorting?: FilterItem) {
  if (!sorting) return []
  const matching = listOf(mode).filter(
    ({mode_type}) =>
      GENERAL_ORDERS.includes(String(sorting.id)) || (mode_type && sorting.value.includes(mode_type)),
  )
  return [...new Set(matching.flatMap(({mode_value}) => textOf(mode_value) || []))]
}
