/*
 * Builds the events of a student's calendar from the dates of exams and colleges, and makes up
 * webinars to go with them. Exams and colleges are first brought into one shape and kept in maps
 * by id, where `datesOf` looks them up, keeps the dates within a window of twelve months and turns
 * them into events. Webinars have no stored dates: their days and speakers are drawn from random
 * numbers seeded with the month, so repeated calls agree. Both ways share the same window and the
 * same scheme of ids. Days are compared as text, which works because year, month and day stand in
 * that order.
 */
import {dayOf, today} from '../../src/platform/days'
import type {CalendarEvent, EventKind} from '../../src/services/CalendarEvents'
import type {Candidate} from '../filters'
import {SeededRandom} from '../random'
import {type CollegeRecord, colleges} from './colleges'
import {collegesAbroad} from './collegesAbroad'
import {type DueDate, datesAround} from './dates'
import {exams} from './exams'

/**
 * The type demands at least one title. A webinar takes the title at its id modulo the length: with
 * twelve titles, ids 1 and 13 (January and July) share one.
 */
const TALKS: [string, ...string[]] = [
  'How toppers plan the last ninety days',
  'Choosing a branch: whom to ask, and what',
  'Scholarships that few apply for',
  'Counselling rounds explained',
  'Writing an application that is read',
  'From hostel to first job: three graduates tell',
  'What a first year costs, rupee by rupee',
  'Studying abroad: the first hundred days',
  'How to read a placement report',
  'Entrance exams without a coaching class',
  'Careers that nobody told you about',
  'Parents ask, students answer',
]

/**
 * An event of today still counts, even if its hour has passed, because only the first ten
 * characters are compared. Without a start date the text is empty, sorts before every day, and the
 * result is false.
 */
export const isToCome = ({event_start_date = ''}: CalendarEvent) => event_start_date.slice(0, 10) >= today()

/**
 * Returns the twelve months around today. With more, a month's number wouldn't be unique, and the app sends only that.
 */
const months = () => {
  const now = new Date()
  // Place 0 is five months ago, place 5 the current month and place 11 six months ahead. Months
  // below zero roll back into the previous year: in February, 1 - 5 + 0 = -4 gives September.
  // Starting from the 1st matters, since a 31st would spill over into the next month where a month
  // is shorter.
  return Array.from({length: 12}, (_, place) => new Date(now.getFullYear(), now.getMonth() - 5 + place, 1))
}
/**
 * The month counts from 0 here, so this is no text to show. It only seeds the random numbers, and
 * another format would move the webinars to other days.
 */
const nameOf = (month: Date) => `${month.getFullYear()}-${month.getMonth()}`
/** Returns a day of the month that has several events. */
const busyDay = (month: Date) => new SeededRandom(`busy ${nameOf(month)}`).between(4, 26)

interface Entity {
  id: number
  name: string
  url: string
  /**
   * A function, so that the dates of a college are worked out only when somebody asks for them.
   */
  dates: () => DueDate[]
}
const allExams = exams.map(
  ({row}): Entity => ({
    id: row.exam_id,
    name: row.short_name ?? row.exam_name,
    url: `${row.url}`,
    dates: () => row.dates,
  }),
)
/** Returns a college whose session starts up to two weeks after `firstDay`, the day of the year. */
const inSession =
  (firstDay: number) =>
  ({row}: Candidate<CollegeRecord>): Entity => ({
    id: row.college_id,
    name: row.displayName,
    url: `/www.quillora.com/${row.overview_url}`,
    // Spreads the colleges over three weeks by their id: 5 % 3 = 2 gives 14 days, so a college
    // with id 5 and a first day of 212 starts around day 226.
    dates: () => datesAround('college', row.displayName, firstDay + (row.college_id % 3) * 7),
  })
const allColleges = [...colleges.map(inSession(212)), ...collegesAbroad.map(inSession(255))]
/**
 * The kind of an event is the key here, so `datesOf` can pick the map without a case for each. If
 * two colleges had the same id, the later one in the list would win.
 */
const entities = {
  exam: new Map(allExams.map(entity => [entity.id, entity])),
  college: new Map(allColleges.map(entity => [entity.id, entity])),
}
const BASES = {exam: 1, college: 2, webinar: 3}
/**
 * Puts kind, entity and place into separate digits: exam 12 at place 3 gives (10,000 + 12) * 100 +
 * 3 = 1,001,203, and college 12 gives 2,001,203. Ids stay unique as long as entities are below
 * 10,000 and places below 100.
 */
const idOf = (kind: EventKind, entity: number, place: number) => (BASES[kind] * 10_000 + entity) * 100 + place

/** Some colleges have no dates. */
export const hasDates = (collegeId: number) => collegeId % 4 !== 3

/** Returns the events of an exam or a college in these twelve months. */
export function datesOf(kind: 'exam' | 'college', id: number): CalendarEvent[] {
  const entity = entities[kind].get(id)
  // An unknown id gives an empty list and no error. So does a college whose id leaves 3 when
  // divided by 4, such as 7; exams are not subject to that rule.
  if (!entity || (kind === 'college' && !hasDates(id))) return []
  // Year and month as text, so that a date belongs to the window if its first seven characters are
  // in this list. The year keeps out the same month of another year.
  const names = months().map(month => dayOf(month).slice(0, 7))
  // Filtering comes before mapping, so the places in the ids run from 0 without gaps.
  return entity
    .dates()
    .filter(({day}) => names.includes(day.slice(0, 7)))
    .map(({day, type, description, mode}, place) => ({
      id: idOf(kind, id, place),
      entity_id: id,
      entity_name: entity.name,
      entity_type: kind,
      description,
      event_start_date: `${day}T00:00:00`,
      event_end_date: `${day}T00:00:00`,
      mode,
      date_type: type,
      url: entity.url,
    }))
}

/** Returns two webinars for each month, which all students get. */
export const webinars = (saved: number[]): CalendarEvent[] =>
  months().flatMap(month =>
    [0, 1].map(turn => {
      // January has 1 and 2, December 23 and 24. Twelve months in a row contain each month once,
      // so no id appears twice in the list. `saved` holds these numbers, not the longer event ids.
      const entity_id = month.getMonth() * 2 + turn + 1
      // The turn is part of the seed, as the two webinars of a month would otherwise draw the same
      // numbers.
      const {between, one} = new SeededRandom(`webinar ${nameOf(month)} ${turn}`)
      // A copy, because `setDate` changes its object and both turns need the month as it was.
      const date = new Date(month)
      // The first webinar falls on the busy day of the month, the second on any day up to the
      // 28th, which even February has.
      date.setDate(turn ? between(1, 28) : busyDay(month))
      // Decides the status below: from today on it is 2, and before that 0 or 1 is drawn. That
      // draw comes after the one for the speaker, so a webinar keeps its speaker once it is over.
      const day = dayOf(date)
      return {
        id: idOf('webinar', entity_id, 0),
        entity_id,
        entity_name: TALKS[entity_id % TALKS.length],
        entity_type: 'webinar',
        description: `${one('Ananya Iyer', 'Joseph Kurian', 'Ritu Malhotra')} answers your questions live.`,
        event_start_date: `${day}T18:30:00`,
        event_end_date: `${day}T19:30:00`,
        mode: 'Online',
        event_status: day < today() ? one(0, 1) : 2,
        is_shortlisted: saved.includes(entity_id),
        url: `/www.quillora.com/webinars/${entity_id}`,
      }
    }),
  )
