import type {FilterGroup, FilterId, FilterItem, ListingRequest} from '#/services/ListingServices'
import {selectionOf} from './filters/filterVocabulary'

type Value = ListingRequest[string]

/** The ids that a part of a query asks for, however it is written: links write "3,14". */
const idsOf = (value: Value) => [value].flat().flatMap(id => (id == null ? [] : String(id).split(',')))

/** Empty lists and empty texts ask for nothing. */
export const filled = <Id extends Value>(value: Id) =>
  value && !(Array.isArray(value) && value.length === 0) ? value : undefined

/** What a link or another screen asks for. A listing begins with its first page, and records are no filters. */
export const askedBy = (params: object | undefined): ListingRequest =>
  Object.fromEntries(
    Object.entries(params ?? {}).filter(
      ([name, value]) => name !== 'page' && [value].flat().every(id => typeof id !== 'object'),
    ),
  )

/** How the rows are sorted, as far as that is known before the server tells what can be chosen. */
export function sortAsked(request: ListingRequest = {}): FilterItem | undefined {
  const id = Number(idsOf(request.sort_by)[0])
  return id ? {id, label: '', value: '', is_selected: true} : undefined
}

export const isSameOption = (a?: FilterItem, b?: FilterItem) => a?.id === b?.id && a?.value === b?.value

/** The last answer's groups with the marks of a newer request, for the time until the server's own marks come. */
export const marked = (groups: FilterGroup[], request: ListingRequest) =>
  groups.map(group => {
    const ids = idsOf(request[group.type])
    return {
      ...group,
      data: group.data.map(option => ({...option, is_selected: ids.includes(String(option.id))})),
    }
  })

/**
 * The request as the server has understood it. What it doesn't mark stays as it was asked, so that the next choice never
 * brings back what an earlier one has ruled out.
 */
export const understood = (request: ListingRequest, groups: FilterGroup[]): ListingRequest => ({
  ...request,
  ...selectionOf(groups),
})

/** A press on an option that may be one of several. */
export function toggledOption(request: ListingRequest, group: string, id: FilterId): ListingRequest {
  const ids = [request[group]].flat().filter((other): other is FilterId => !!other && other !== true)
  return {...request, [group]: ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]}
}
