/** What the listings of colleges, exams, articles and books have in common. */
import type {FilterItem, Pagination} from '../src/services/ListingServices'
import {paginate, type Query} from './service'

/** Queries write lists as "3,14". */
export const idsIn = (text = '') => text.split(',').filter(Boolean).map(Number)

/** The pages that a listing has, as the app reads them. */
export function page<Row>(rows: Row[], {page, limit = '15'}: Query) {
  const {rows: listing, page: current_page, hasNext, total} = paginate(rows, page, limit)
  const pagination: Pagination = {current_page, next_page: hasNext ? current_page + 1 : null}
  return {listing, pagination, total_records: total}
}

/** The sort orders of a listing. An id that isn't among them sorts by the usual order, and marks none. */
export const sortItems = (sorts: ReadonlyMap<number, string>, {sort_by}: Query): FilterItem[] =>
  [...sorts].map(([id, name]) => ({id, label: name, value: name, is_selected: sort_by === `${id}`}))
