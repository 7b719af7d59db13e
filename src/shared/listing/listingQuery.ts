import type {FilterGroup, FilterId, FilterItem, ListingRequest} from '#/services/ListingServices'
import {selectionOf} from './filters/filterVocabulary'

type Value = ListingRequest[string]

/** Returns the ids in a value of a query. Links write several as "3,14". */
const idsOf = (value: Value) => [value].flat().flatMap(id => (id == null ? [] : String(id).split(',')))

/** Returns nothing for an empty list or an empty text. */
export const nonEmpty = <Id extends Value>(value: Id) =>
  value && !(Array.isArray(value) && value.length === 0) ? value : undefined

/** Makes a query from the parameters of a screen. Drops the page number, and records, which are no filters. */
export const queryFrom = (params: object | undefined): ListingRequest =>
  Object.fromEntries(
    Object.entries(params ?? {}).filter(
      ([name, value]) => name !== 'page' && [value].flat().every(id => typeof id !== 'object'),
    ),
  )

/** Returns the requested sort order, for the time until the filters are loaded. Its name is still unknown. */
export function requestedSort(request: ListingRequest = {}): FilterItem | undefined {
  const id = Number(idsOf(request.sort_by)[0])
  return id ? {id, label: '', value: '', is_selected: true} : undefined
}

export const isSameOption = (a?: FilterItem, b?: FilterItem) => a?.id === b?.id && a?.value === b?.value

/** Marks the options that a request selects, until the server answers with its own marks. */
export const markSelected = (groups: FilterGroup[], request: ListingRequest) =>
  groups.map(group => {
    const ids = idsOf(request[group.type])
    return {
      ...group,
      data: group.data.map(option => ({...option, is_selected: ids.includes(String(option.id))})),
    }
  })

/**
 * Adds the options that the server has marked to a request. Groups without a mark keep what was requested, so that the
 * next choice doesn't lose an earlier one.
 */
export const withSelection = (request: ListingRequest, groups: FilterGroup[]): ListingRequest => ({
  ...request,
  ...selectionOf(groups),
})

/** Adds an option to a request, or removes it. Other options of the group stay. */
export function toggledOption(request: ListingRequest, group: string, id: FilterId): ListingRequest {
  const ids = [request[group]].flat().filter((other): other is FilterId => !!other && other !== true)
  return {...request, [group]: ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]}
}
