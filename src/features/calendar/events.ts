import {listOf, textOf, wholeRecords} from '#/core/records'
import {parseDate} from '#/core/text'
import {dayOf} from '#/platform/days'
import type {CalendarEvent, EventKind, EventPage} from '#/services/CalendarEvents'
import {THEME_COLORS} from '#/ui/theme'

/** The colours of each kind of event: for its dots in the month, and for its tiles. */
export const EVENT_COLORS = {
  exam: {mark: THEME_COLORS.EXAM_EVENT_MARK, gradient: THEME_COLORS.EXAM_EVENT_YELLOW_ARRAY},
  college: {mark: THEME_COLORS.COLLEGE_EVENT_MARK, gradient: THEME_COLORS.COLLEGE_EVENT_BLUE_ARRAY},
  webinar: {mark: THEME_COLORS.WEBINAR_EVENT_MARK, gradient: THEME_COLORS.WEBINAR_EVENT_PINK_ARRAY},
}
export const isKind = (type: unknown): type is EventKind =>
  typeof type === 'string' && Object.hasOwn(EVENT_COLORS, type)

/** Returns the events that have a name or a description to show. */
export const eventsIn = (answer: EventPage | undefined) =>
  wholeRecords(answer?.data?.events, 'id').filter(
    ({entity_name, description}) => textOf(entity_name) || textOf(description),
  )

/** Includes the kind, since an exam's event and a webinar may have the same id. */
export const keyOf = ({entity_type, id}: CalendarEvent) => `${entity_type} ${id}`

/** Returns the day in the server's text, without a conversion to the device's time zone. */
const dayIn = ({event_start_date}: CalendarEvent) => textOf(event_start_date)?.split('T')[0] ?? ''

interface Dot {
  key: EventKind
  color: string
}
/** Gives each day one dot for each kind of event that begins on it, in the order of the list. */
export function markDatesByEventType(events: CalendarEvent[]) {
  // `marked` makes screen readers announce that a day has events.
  const dates: Record<string, {dots: Dot[]; marked: true}> = {}
  for (const event of events) {
    const day = dayIn(event)
    if (!day) continue
    dates[day] ??= {dots: [], marked: true}
    const {entity_type: key} = event
    const {dots} = dates[day]
    if (isKind(key) && !dots.some(dot => dot.key === key)) dots.push({key, color: EVENT_COLORS[key].mark})
  }
  return dates
}

export const filterEventsByDay = (events: CalendarEvent[], day: string) =>
  events.filter(event => dayIn(event) === day)

/** Returns the day that is chosen when a month opens: today, or the first day of any other month. */
export const initialDay = ({year, month}: {year: number; month: number}, now = new Date()) =>
  year === now.getFullYear() && month === now.getMonth() + 1
    ? dayOf(now)
    : dayOf(new Date(year, month - 1, 1, 12))

/* ---- Texts of a card ---- */

/** "5". In the device's time zone, despite the name. */
export const getUTCDate = (time?: string) => `${parseDate(time)?.getDate() ?? ''}`

/** "Mar'26" */
export function monthAndYear(time?: string) {
  const date = parseDate(time)
  return date
    ? `${date.toLocaleDateString('en-US', {month: 'short'})}'${`${date.getFullYear()}`.slice(-2)}`
    : ''
}

/** "9:05 AM" */
export function formatTime(time?: string) {
  const date = parseDate(time)
  if (!date) return ''
  const hours = date.getHours()
  return `${hours % 12 || 12}:${`${date.getMinutes()}`.padStart(2, '0')} ${hours < 12 ? 'AM' : 'PM'}`
}

export const capitalizeFirst = (text: unknown) => {
  const label = textOf(text) ?? ''
  return label.charAt(0).toUpperCase() + label.slice(1)
}

const STATES: Record<string, string> = {0: 'Past', 1: 'Streamed'}

/** Returns the two parts of the line above the title: "Application End" and "Online", or a webinar's time and state. */
export function kindLine(event: CalendarEvent): [string, string] {
  const {entity_type, event_start_date, event_end_date, event_status, date_type, mode} = event
  if (entity_type === 'webinar') {
    const times = [event_start_date, event_end_date].map(formatTime).filter(Boolean)
    return [times.join(' – '), STATES[`${event_status}`] ?? 'Upcoming']
  }
  const [label] = `${textOf(date_type) ?? ''}`.split(' Date')
  return [capitalizeFirst(label || entity_type), capitalizeFirst(mode)]
}

/** Maps the label of each chip to its ids. Colleges with the same name share a chip. */
export function idsByChip(entities: {id: number | string; label: string}[]) {
  const chips: Record<string, string[]> = {All: entities.map(({id}) => `${id}`)}
  for (const {id, label} of listOf(entities)) chips[label] = [...(chips[label] ?? []), `${id}`]
  return chips
}
