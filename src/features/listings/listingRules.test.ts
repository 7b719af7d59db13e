/*
 * Checks the rules of a listing: where strips go between the rows, how paid colleges lead and are
 * marked, which sort orders are offered and what a link may set. Plain functions and the source
 * objects are called with small hand-made answers, so no server or screen takes part. Rows, orders
 * and strips are written as short texts, in which a star stands for a mark or a selection.
 */
import {removeEmptyKeys} from '#/core/records'
import type {FilterGroup, FilterItem} from '#/services/ListingServices'
import {toggledOption} from './listingQuery'
import {exams, indianColleges} from './sources'
import {stripBelow} from './strips'

const option = (id: number, is_selected = false): FilterItem => ({
  id,
  label: `${id}`,
  value: `${id}`,
  is_selected,
})

test('strips take turns, closer together until each was shown', () => {
  // Tries 45 rows and writes each strip as row count, group and position, so 8b1 is group b after
  // the eighth row.
  const below = (count: number) => {
    const groups: FilterGroup[] = 'abc'
      .slice(0, count)
      .split('')
      .map(type => ({type, label: type, data: []}))
    return Array.from({length: 45}, (_, index) => stripBelow(index, groups)).flatMap((strip, index) =>
      strip ? [`${index + 1}${strip.group.type}${strip.position}`] : [],
    )
  }
  // Three strips come 4 rows apart, up to row 12, then 8 apart; the position counts on while the
  // groups start again at a.
  expect(below(3)).toEqual(['4a0', '8b1', '12c2', '20a3', '28b4', '36c5', '44a6'])
  expect(below(2)).toEqual(['4a0', '8b1', '16a2', '24b3', '32a4', '40b5'])
  expect(below(0)).toEqual([])
})

test('only the first page is led by paid places, but they are marked on every page', () => {
  const colleges = (...ids: number[]) => ids.map(college_id => ({college_id}))
  const data = {
    listing: colleges(1, 2, 3),
    featured_colleges: colleges(9, 8, 2, 7),
    pagination: {current_page: 1},
    total_records: 3,
  }
  const rows = (page: number) =>
    indianColleges
      .read({data}, page)
      ?.rows?.map(row => `${row.college_id}${row.featured_college_status ? '*' : ''}`)
  expect(rows(1)).toEqual(['9*', '8*', '2*', '1', '2*', '3'])
  expect(rows(2)).toEqual(['1', '2*', '3'])
})

test('a ranking that nobody has is no order to sort by', () => {
  const first = {listing: [], pagination: {current_page: 1}, total_records: 0}
  const sorts = (data: FilterItem[], flags: object) =>
    indianColleges
      .offered?.([{type: 'sort_by', label: 'Sort', data}], {data: {...first, ...flags}})[0]
      ?.data.map(({id, is_selected}) => `${id}${is_selected ? '*' : ''}`)
  const all = [option(2), option(3, true), option(4)]
  expect(sorts(all, {nirfRattingflag: 1})).toEqual(['2', '3*', '4'])
  expect(sorts(all, {nirfRattingflag: '0'})).toEqual(['2', '4*'])
  expect(sorts(all, {nirfRattingflag: 0, qlrRattingflag: 0})).toEqual(['4*'])
})

test('a link says what exams to list, but not for whom', () => {
  expect(exams.opening({stream: 3, sort_by: 5, user_id: 99}, {id: 7})).toEqual({
    limit: 15,
    stream: 3,
    sort_by: 5,
    user_id: 7,
  })
})

test('a strip adds an option and takes it back', () => {
  // The 0 and the empty text are dropped at the end, but the empty list stays, since it is truthy.
  const request = {mode: [1], degree: [], user_id: 0, page_url: ''}
  expect(toggledOption(request, 'mode', 2).mode).toEqual([1, 2])
  expect(toggledOption(request, 'mode', 1).mode).toEqual([])
  expect(toggledOption({mode: 2}, 'mode', 1).mode).toEqual([2, 1])
  expect(removeEmptyKeys(request)).toEqual({mode: [1], degree: []})
})
