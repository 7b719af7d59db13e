import {dateOf, dayOf} from './days'

test('a date converts to the same day at any time of the day, and back', () => {
  for (const hour of [0, 12, 23]) expect(dayOf(new Date(2026, 2, 1, hour, 59))).toBe('2026-03-01')
  expect(dateOf('2026-03-01')).toEqual(new Date(2026, 2, 1, 12))
  expect(dateOf('2026-03-01T18:30:00Z')).toEqual(new Date(2026, 2, 1, 12))
})

test.each([undefined, null, '', 'March 2026', '2026-03'])('%p isn’t a day', text => {
  expect(dateOf(text)).toBeUndefined()
})
