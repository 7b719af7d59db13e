import {useEffectEvent, useLayoutEffect, useState} from 'react'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useStudent} from '#/core/useStudent'
import type {FilterGroup, FilterItem, ListingRequest} from '#/services/ListingServices'
import {usePages} from '#/store/usePages'
import {
  ALL_FILTERS,
  countActive,
  type FilterSelection,
  listingChips,
  SORT,
  withFeeFlag,
} from './filters/filterVocabulary'
import type {ListingSource} from './ListingSource'
import {isSameOption, queryFrom, requestedSort, withSelection} from './listingQuery'
import {type Filters, useFilters} from './useFilters'

interface Options<Row, Answer> {
  source: ListingSource<Row, Answer>
  /** The screen's parameters. They don't change while it is open (see navigation/perParams.tsx). */
  params: ListingRequest | undefined
  onOpen: (user: UserDetailsRecord, isRefresh: boolean) => void
  /** Called when the student applies filters from a chip or the sheet. */
  onFilter?: (selection: FilterSelection, groups: FilterGroup[]) => void
}

/** What `ListingPage` needs. */
export type ListingOf<Row> = Omit<ReturnType<typeof useListing<Row, unknown>>, 'first'>

const NO_GROUPS: FilterGroup[] = []

/** Combines the loaded filter groups with the query of the rows that show. */
function currentFilters<Answer>(
  {offeredGroups, chips}: Pick<ListingSource<never, Answer>, 'offeredGroups' | 'chips'>,
  filterState: Filters,
  query: ListingRequest = {},
  first?: Answer,
) {
  const groups = filterState.groups && (offeredGroups?.(filterState.groups, first) ?? filterState.groups)
  const shown = listingChips(groups ?? NO_GROUPS, chips)
  return {
    filters: {...filterState, groups},
    /** Missing until the groups are loaded. */
    chips: groups || filterState.status === 'failed' ? shown : undefined,
    request: withSelection(query, groups ?? NO_GROUPS),
    order:
      shown.find(({type}) => type === SORT)?.data.find(({is_selected}) => is_selected) ??
      (groups ? undefined : requestedSort(query)),
  }
}

/** A list that the server filters, sorts and pages. */
export function useListing<Row, Answer>({source, params, onOpen, onFilter}: Options<Row, Answer>) {
  const pages = usePages({request: source.page, read: source.read, idOf: source.idOf})
  const filterState = useFilters(source)
  // These functions keep their identity when an answer arrives. Otherwise all rows would render again.
  const {load: loadRows} = pages
  const {load: loadFilters} = filterState
  const user = useStudent()
  /** The same object until the sort order changes, since each row gets it, and would render again. */
  const [sort, setSort] = useState<FilterItem>()

  async function load(query: ListingRequest) {
    const request = withFeeFlag(query)
    // Requests the rows first, since each answer keeps a slow phone busy.
    await Promise.all([loadRows(request), loadFilters(request)])
  }

  const open = useEffectEvent(() => {
    if (!user) return
    void load(source.openingQuery(queryFrom(params), user))
    onOpen(user, false)
  })
  const user_id = user?.id
  // In a layout effect, so that the request is sent before the phone draws the screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `open` reads it
  useLayoutEffect(() => open(), [user_id])

  /** Reloads the listing as it was opened. The rows and the filters stay until that has worked. */
  async function refresh() {
    if (!user) return
    const opened = queryFrom(params)
    const request = withFeeFlag(source.resetQuery?.(opened) ?? source.openingQuery(opened, user))
    const refreshing = pages.refresh(request)
    onOpen(user, true)
    const isDone = await refreshing
    if (isDone) void loadFilters(request)
    return isDone
  }

  async function retry() {
    if (!user) await findUser()
    else await Promise.all([pages.retry(), filterState.status === 'failed' && filterState.retry()])
  }

  const reset = source.resetQuery?.(queryFrom(params))
  /** The query for "Clear filters". */
  const clearedQuery = user && (reset ?? source.openingQuery({}, user))
  const fixed = reset && {...queryFrom(params), ...reset}

  const {query, first, rows, result, paging, isRefreshing, more} = pages
  const {filters, chips, request, order} = currentFilters(source, filterState, query, first)
  const isFiltered = countActive(request, ALL_FILTERS, fixed) > 0
  if (!isSameOption(order, sort)) setSort(order)

  /** Loads a selection that replaces all filters. */
  const showSelection = (selection: ListingRequest) => load(source.selectionQuery(selection, user))
  /** Applies the choice from one chip. All other filters stay. */
  const refine = (selection: FilterSelection, type: string) => {
    onFilter?.(selection, filters.groups ?? NO_GROUPS)
    return load({...request, [type]: selection[type] ?? []})
  }
  /** Applies the choice from the filter sheet, which replaces all filters. */
  const apply = (selection: FilterSelection, groups: FilterGroup[]) => {
    onFilter?.(selection, groups)
    return showSelection(selection)
  }

  return {
    pageType: source.pageType,
    status: user ? pages.status : 'failed',
    first,
    rows,
    result,
    total: first === undefined ? 0 : Number(source.total(first)) || 0,
    paging,
    isRefreshing,
    more,
    refresh,
    retry,
    user,
    request,
    filters: {...filters, fixed},
    chips,
    sort,
    showSelection,
    isFiltered,
    clearFilters: () => clearedQuery && load(clearedQuery),
    refine,
    apply,
  } as const
}
