import type {CalendarEvent} from '#/services/CalendarEvents'
import {eventsIn, filterEventsByDay, idsByChip, initialDay, kindLine, markDatesByEventType} from './events'
import {summaryOf} from './pickers/useChoice'

const event = (id: number, entity_type: string, day = '2026-03-05T00:00:00') =>
  ({id, entity_id: id, entity_name: 'TEKNET', entity_type, event_start_date: day}) as CalendarEvent

test('a day has one dot for each kind that begins on it, in the order of the answer', () => {
  const events = [event(1, 'webinar'), event(2, 'exam'), event(3, 'exam'), event(4, 'party', '2026-03-06')]
  const dates = markDatesByEventType([...events, {id: 5, entity_id: 5}])
  expect(Object.keys(dates)).toEqual(['2026-03-05', '2026-03-06'])
  expect(dates['2026-03-05']?.dots.map(({key}) => key)).toEqual(['webinar', 'exam'])
  expect(dates['2026-03-06']?.dots).toEqual([])
  expect(filterEventsByDay(events, '2026-03-05').map(({id}) => id)).toEqual([1, 2, 3])
})

test('malformed events are skipped', () => {
  expect(eventsIn(undefined)).toEqual([])
  expect(eventsIn({data: {events: null}})).toEqual([])
  expect(eventsIn({data: {events: [null, {}, event(1, 'exam')] as never}})).toHaveLength(1)
})

test.each([
  [{year: 2026, month: 12}, '2026-12-23'],
  [{year: 2027, month: 1}, '2027-01-01'],
  // The same month's number as today's, but in another year.
  [{year: 2025, month: 12}, '2025-12-01'],
  [{year: 2027, month: 12}, '2027-12-01'],
])('the month %o opens on %s', (month, day) => {
  expect(initialDay(month, new Date(2026, 11, 23, 0, 30))).toBe(day)
})

const webinar = {
  ...event(1, 'webinar'),
  event_start_date: '2026-03-05T00:30:00',
  event_end_date: '2026-03-05T13:05:00',
}
test.each([
  [{...event(1, 'exam'), date_type: 'application End Date', mode: 'online'}, ['Application End', 'Online']],
  [event(1, 'college'), ['College', '']],
  [{...webinar, event_status: 2}, ['12:30 AM – 1:05 PM', 'Upcoming']],
  [{...webinar, event_status: '0'}, ['12:30 AM – 1:05 PM', 'Past']],
])('the line above a card’s title, case %#', (event, line) => {
  expect(kindLine(event)).toEqual(line)
})

test('colleges of the same name share a chip', () => {
  const chips = idsByChip([
    {id: 1, label: 'IIM'},
    {id: 2, label: 'IIM'},
    {id: 3, label: 'XLRI'},
  ])
  expect(chips).toEqual({All: ['1', '2', '3'], IIM: ['1', '2'], XLRI: ['3']})
})

test('the summary counts the added entries without events, however many events the others have', () => {
  const found = [{entity_id: 7}, {entity_id: '7'}, {entity_id: 9}]
  expect(summaryOf({entity_id: '7,8,9'}, found, 'College')).toMatchObject({
    hasEvents: true,
    allHaveEvents: false,
    totalSelectedEvents: 3,
    totalAvailableEvents: 3,
    totalNotAvailable: 1,
  })
})
