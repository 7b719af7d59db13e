import {dayOf, today} from '../../src/platform/days'
import type {CalendarEvent, EventKind} from '../../src/services/CalendarEvents'
import {Chance} from '../chance'
import {colleges} from './colleges'
import {collegesAbroad} from './collegesAbroad'
import {exams} from './exams'

/** What happens around a thing, one after the other, month by month. */
const STAGES: Record<
  Exclude<EventKind, 'webinar'>,
  [date_type: string, description: string, mode: string][]
> = {
  exam: [
    ['Application Start Date', 'The forms open. Have a photo and your marks at hand.', 'Online'],
    ['Application End Date', 'The last day to apply. The fee is due by midnight.', 'Online'],
    ['Admit Card Date', 'The admit card can be downloaded. Check the centre and the time.', 'Online'],
    ['Exam Date', 'The day of the exam. Gates close half an hour before it begins.', 'Offline'],
    ['Result Date', 'Results and cut-offs come out.', 'Online'],
    ['Counselling Date', 'Choose your seats in the first round of counselling.', 'Online'],
  ],
  college: [
    ['Application Start Date', 'Admissions for the next session begin.', 'Online'],
    ['Application End Date', 'The last day to hand in the application and all certificates.', 'Online'],
    ['Open Day Date', 'See the campus, and talk to those who study and teach there.', 'Offline'],
    ['Interview Date', 'Interviews of those who were shortlisted.', 'Offline'],
    ['Fee Payment Date', 'The first semester’s fee keeps the seat.', 'Online'],
    ['Session Start Date', 'Classes begin with a day of welcome.', 'Offline'],
  ],
}
const TALKS: [string, ...string[]] = [
  'How toppers plan the last ninety days',
  'Choosing a branch: whom to ask, and what',
  'Scholarships that few apply for',
  'Counselling rounds explained',
  'Writing an application that is read',
  'From hostel to first job: three graduates tell',
]

export const isToCome = ({event_start_date = ''}: CalendarEvent) => event_start_date.slice(0, 10) >= today()

/** Twelve months around today, so that the number of a month alone names it. */
const months = () => {
  const now = new Date()
  return Array.from({length: 12}, (_, place) => new Date(now.getFullYear(), now.getMonth() - 5 + place, 1))
}
const nameOf = (month: Date) => `${month.getFullYear()}-${month.getMonth()}`
/** Much falls on the same day. */
const busyDay = (month: Date) => new Chance(`busy ${nameOf(month)}`).between(4, 26)

const BASES = {exam: 1, college: 2, webinar: 3}
const idOf = (kind: EventKind, entity: number, month: Date) =>
  (BASES[kind] * 10_000 + entity) * 100 + month.getMonth() + 1

interface Entity {
  id: number
  name: string
  url: string
}
const allExams = exams.map(
  ({row}): Entity => ({id: row.exam_id, name: row.short_name ?? row.exam_name, url: `${row.url}`}),
)
const site = (page = '') => `/www.quillora.com/${page}`
const allColleges = [...colleges, ...collegesAbroad].map(
  ({row}): Entity => ({id: row.college_id, name: row.displayName, url: site(row.overview_url)}),
)
const entities = {
  exam: new Map(allExams.map(entity => [entity.id, entity])),
  college: new Map(allColleges.map(entity => [entity.id, entity])),
}

/** Some colleges never tell a date. */
export const hasDates = (collegeId: number) => collegeId % 4 !== 3

/** The events of an exam or a college, one in every second month. */
export function datesOf(kind: 'exam' | 'college', id: number): CalendarEvent[] {
  const entity = entities[kind].get(id)
  if (!entity || (kind === 'college' && !hasDates(id))) return []
  return months()
    .filter(month => month.getMonth() % 2 === id % 2)
    .map((month, place) => {
      const {chance, between} = new Chance(`${kind} ${id} ${nameOf(month)}`)
      const [date_type, description, mode] = STAGES[kind][place] ?? ['', '', '']
      month.setDate(chance() < 0.6 ? busyDay(month) : between(1, 28))
      const day = `${dayOf(month)}T00:00:00`
      return {
        id: idOf(kind, id, month),
        entity_id: id,
        entity_name: entity.name,
        entity_type: kind,
        description,
        event_start_date: day,
        event_end_date: day,
        mode,
        date_type,
        url: entity.url,
      }
    })
}

/** Two each month, for everybody. */
export const webinars = (saved: number[]): CalendarEvent[] =>
  months().flatMap(month =>
    [0, 1].map(turn => {
      const entity_id = month.getMonth() * 2 + turn + 1
      const {between, one} = new Chance(`webinar ${nameOf(month)} ${turn}`)
      const date = new Date(month)
      date.setDate(turn ? between(1, 28) : busyDay(month))
      const day = dayOf(date)
      return {
        id: idOf('webinar', entity_id, month),
        entity_id,
        entity_name: TALKS[entity_id % TALKS.length],
        entity_type: 'webinar',
        description: `${one('Ananya Iyer', 'Joseph Kurian', 'Ritu Malhotra')} answers your questions live.`,
        event_start_date: `${day}T18:30:00`,
        event_end_date: `${day}T19:30:00`,
        mode: 'Online',
        event_status: day < today() ? one(0, 1) : 2,
        is_shortlisted: saved.includes(entity_id),
      }
    }),
  )
