/*
 * Checks which rows get a strip and which group each strip shows, and how pressing an option
 * changes a request.
 */
import {removeEmptyKeys} from '#/core/records'
import type {FilterGroup} from '#/services/ListingServices'
import {toggledOption} from './listingQuery'
import {stripBelow} from './strips'

test('strips take turns, closer together until each was shown', () => {
  const below = (count: number) => {
    const groups: FilterGroup[] = 'abc'
      .slice(0, count)
      .split('')
      .map(type => ({type, label: type, data: []}))
    return Array.from({length: 45}, (_, index) => stripBelow(index, groups)).flatMap((strip, index) =>
      strip ? [`${index + 1}${strip.group.type}${strip.position}`] : [],
    )
  }
  // Three groups fill a first round of 12 rows. Row 20 is 8 rows later, so it gets position 3, and
  // 3 % 3 starts again at group a.
  expect(below(3)).toEqual(['4a0', '8b1', '12c2', '20a3', '28b4', '36c5', '44a6'])
  expect(below(2)).toEqual(['4a0', '8b1', '16a2', '24b3', '32a4', '40b5'])
  expect(below(0)).toEqual([])
})

test('a strip adds an option, and removes it again', () => {
  const request = {mode: [1], degree: [], user_id: 0, page_url: ''}
  expect(toggledOption(request, 'mode', 2).mode).toEqual([1, 2])
  expect(toggledOption(request, 'mode', 1).mode).toEqual([])
  // A lone number counts as a list of one. The last check also shows that the toggles above left
  // `request` itself unchanged.
  expect(toggledOption({mode: 2}, 'mode', 1).mode).toEqual([2, 1])
  expect(removeEmptyKeys(request)).toEqual({mode: [1], degree: []})
})
