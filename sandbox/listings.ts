/** Helpers for the listings of colleges, exams, articles and books. */
import type {FilterItem, Pagination} from '../src/services/ListingServices'
import {paginate, type Query} from './service'

/** Parses a list of ids such as "3,14". */
export const idsIn = (text = '') => text.split(',').filter(Boolean).map(Number)

/** Returns one page of a listing, with the paging fields that the app reads. */
export function page<Row>(rows: Row[], {page, limit = '15'}: Query) {
  const {rows: listing, page: current_page, hasNext, total} = paginate(rows, page, limit)
  const pagination: Pagination = {current_page, next_page: hasNext ? current_page + 1 : null}
  return {listing, pagination, total_records: total}
}

/** Returns the sort orders of a listing. An unknown id selects none, and means the default order. */
export const sortItems = (sorts: ReadonlyMap<number, string>, {sort_by}: Query): FilterItem[] =>
  [...sorts].map(([id, name]) => ({id, label: name, value: name, is_selected: sort_by === `${id}`}))
