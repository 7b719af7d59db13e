import type {FilterId, FilterItem, FilterMap, ListingRequest} from '#/services/ListingServices'
import {ALL_FILTERS, filterGroups, type PageType, SORT, type StickyFilterGroup} from './kit/filterVocabulary'

type Value = ListingRequest[string]

/** The ids that a part of a query asks for, however it is written: links write "3,14". */
const idsOf = (value: Value) => [value].flat().flatMap(id => (id == null ? [] : String(id).split(',')))

/** Empty lists and empty texts ask for nothing. */
export const filled = <Id extends Value>(value: Id) =>
  value && !(Array.isArray(value) && value.length === 0) ? value : undefined

/** How the rows are sorted, as far as that is known before the server tells what can be chosen. */
export function sortAsked(request: ListingRequest = {}): FilterItem | undefined {
  const id = Number(idsOf(request.sort_by)[0])
  return id ? {id, label: '', value: '', is_selected: true} : undefined
}

export const isSameOption = (a?: FilterItem, b?: FilterItem) => a?.id === b?.id && a?.value === b?.value

/** The last answer with the marks of a newer request, for the time until the server's own marks come. */
export const marked = (filters: FilterMap, request: ListingRequest): FilterMap => ({
  ...Object.fromEntries(
    Object.entries(filters).map(([group, options]) => {
      const ids = idsOf(request[group])
      return [
        group,
        Array.isArray(options)
          ? options.map(option => ({...option, is_selected: ids.includes(String(option.id))}))
          : options,
      ]
    }),
  ),
  request_fee: idsOf(request.fee)[0],
})

/** The chips of a listing: how it is sorted, all its filters, and then those of `keys` that have options. */
export function chipsOf(
  filters: FilterMap | undefined,
  keys: readonly string[],
  pageType: PageType,
): StickyFilterGroup[] {
  const groups = filterGroups(filters, pageType)
  const optionsOf = (key: string) => groups.find(({type}) => type === key)?.data ?? []
  return [
    {key: SORT, label: 'Sort', data: optionsOf(SORT)},
    {key: ALL_FILTERS, label: 'All Filters', data: []},
    ...groups
      .filter(({type}) => keys.includes(type))
      .sort((a, b) => keys.indexOf(a.type) - keys.indexOf(b.type))
      .map(({type, label, data}) => ({key: type, label, data})),
  ]
}

const selectedIds = (options: FilterItem[]) => options.filter(option => option.is_selected).map(({id}) => id)

/**
 * The request as the server has understood it. What it doesn't mark stays as it was asked: the next page must not ask
 * for more than the first.
 */
export const understood = (request: ListingRequest, chips: StickyFilterGroup[]): ListingRequest => ({
  ...request,
  ...Object.fromEntries(
    chips.flatMap(({key, data}) => {
      const ids = selectedIds(data)
      return ids.length ? [[key, ids]] : []
    }),
  ),
})

/** A press on an option that may be one of several. */
export function toggledOption(request: ListingRequest, group: string, id: FilterId): ListingRequest {
  const ids = [request[group]].flat().filter((other): other is FilterId => !!other && other !== true)
  return {...request, [group]: ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]}
}

/** Leaves out what has no value: nothing, false, 0 and empty text. Empty lists stay. */
export const removeEmptyKeys = <Fields extends object>(record: Fields) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value)) as Partial<Fields>
