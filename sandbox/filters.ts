/**
 * Filters a list, and counts the results of each further option.
 *
 *   const found = search(colleges, {stream: [1], state: [21, 14]})
 *   found.rows                                     the rows that match all groups
 *   found.options('state', stateNames)             the group's options, each with its number of rows
 *
 * A row matches a group by any of its chosen options, and has to match all groups. An option's count is the number of
 * rows that it would add while the other groups stay as they are.
 */
import type {FilterId, FilterItem, ListingRequest} from '../src/services/ListingServices'

type Query = Record<string, string | string[] | undefined>
type Facets = Record<string, readonly FilterId[]>

export interface Candidate<Row> {
  row: Row
  /** One of these has to match all groups. A college has one per course, so that no search finds an MBA in surgery. */
  facets: Facets[]
}

/** Returns the ids that a query like "state=3,14" has for each group. */
export function filtersIn(query: ListingRequest | Query, groups: readonly string[]) {
  const chosen = groups.map(group => [group, `${query[group] ?? ''}`.split(',').filter(Boolean)] as const)
  return Object.fromEntries(chosen.filter(([, ids]) => ids.length > 0))
}

type Test = (value: FilterId) => boolean

/** Filters by chosen options. `tests` are for groups whose values aren't options, such as a range of fees. */
export function search<Row>(
  candidates: readonly Candidate<Row>[],
  chosen: Record<string, string[]>,
  tests: Record<string, Test> = {},
) {
  const groupTests: [string, Test][] = Object.entries({
    ...Object.fromEntries(
      Object.entries(chosen).map(([group, ids]) => [group, (value: FilterId) => ids.includes(`${value}`)]),
    ),
    ...tests,
  })
  const rows: Row[] = []
  const counts: Record<string, Map<FilterId, number>> = {}

  for (const {row, facets} of candidates) {
    const reached: Record<string, Set<FilterId>> = {}
    let fits = false
    for (const facet of facets) {
      const missed = groupTests.filter(([group, test]) => !facet[group]?.some(test))
      // A row that fails in only one group counts for that group's other options.
      if (missed.length > 1) continue
      fits ||= missed.length === 0
      for (const group of missed[0] ? [missed[0][0]] : Object.keys(facet)) {
        reached[group] ??= new Set()
        for (const value of facet[group] ?? []) reached[group].add(value)
      }
    }
    if (fits) rows.push(row)
    for (const [group, values] of Object.entries(reached)) {
      counts[group] ??= new Map()
      for (const value of values) counts[group].set(value, (counts[group].get(value) ?? 0) + 1)
    }
  }

  return {
    rows,
    values: (group: string) => [...(counts[group]?.keys() ?? [])],
    options(group: string, names: ReadonlyMap<FilterId, string>): FilterItem[] {
      const items = [...names].map(([id, name]) => ({
        id,
        label: name,
        value: name,
        is_selected: chosen[group]?.includes(`${id}`) ?? false,
        total_count: counts[group]?.get(id) ?? 0,
      }))
      // Leaves out options without results, unless they are selected and have to be removable.
      const useful = items.filter(({is_selected, total_count}) => is_selected || total_count > 0)
      // Long lists are sorted by their counts. Short ones have a meaningful order already.
      return useful.length > 12 ? useful.sort((a, b) => b.total_count - a.total_count) : useful
    },
  }
}
