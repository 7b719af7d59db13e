/*
 * Checks how the listing sources turn server answers into rows and sort orders, and the parameters
 * of a link into a query. The sources are called directly, and rows and orders are written as ids,
 * with a star for what is marked or selected.
 */
import type {FilterItem} from '#/services/ListingServices'
import {exams, indianColleges} from './sources'

const option = (id: number, is_selected = false): FilterItem => ({
  id,
  label: `${id}`,
  value: `${id}`,
  is_selected,
})

test('only the first page begins with sponsored colleges, but they are marked on every page', () => {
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
  // Of the four paid colleges the first three lead and 7 is left out; 2 comes twice, since the
  // list keeps its own row.
  expect(rows(1)).toEqual(['9*', '8*', '2*', '1', '2*', '3'])
  expect(rows(2)).toEqual(['1', '2*', '3'])
})

test('a ranking that none of the colleges has is no sort order', () => {
  const first = {listing: [], pagination: {current_page: 1}, total_records: 0}
  const sorts = (data: FilterItem[], flags: object) =>
    indianColleges
      .offeredGroups?.([{type: 'sort_by', label: 'Sort', data}], {data: {...first, ...flags}})[0]
      ?.data.map(({id, is_selected}) => `${id}${is_selected ? '*' : ''}`)
  const all = [option(2), option(3, true), option(4)]
  expect(sorts(all, {nirfRattingflag: 1})).toEqual(['2', '3*', '4'])
  expect(sorts(all, {nirfRattingflag: '0'})).toEqual(['2', '4*'])
  // Ids may also be texts: '3' finds the same flag as 3, and '4' is turned into a number before it
  // is compared.
  const withTexts = all.map(sort => ({...sort, id: `${sort.id}`}))
  expect(sorts(withTexts, {nirfRattingflag: '0'})).toEqual(['2', '4*'])
  expect(sorts(all, {nirfRattingflag: 0, qlrRattingflag: 0})).toEqual(['4*'])
})

test('a link can set the filters of exams, but not the user', () => {
  expect(exams.openingQuery({stream: 3, sort_by: 5, user_id: 99}, {id: 7})).toEqual({
    limit: 15,
    stream: 3,
    sort_by: 5,
    user_id: 7,
  })
})
