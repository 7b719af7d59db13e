import {useEffectEvent, useLayoutEffect, useState} from 'react'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useStudent} from '#/core/useStudent'
import type {FilterGroup, FilterItem, ListingRequest} from '#/services/ListingServices'
import {usePages} from '#/store/usePages'
import {
  ALL_FILTERS,
  countInForce,
  type FilterSelection,
  listingChips,
  SORT,
  withFeeFlag,
} from './filters/filterVocabulary'
import type {ListingSource} from './ListingSource'
import {askedBy, isSameOption, sortAsked, understood} from './listingQuery'
import {type Filters, useFilters} from './useFilters'

interface Options<Row, Answer> {
  source: ListingSource<Row, Answer>
  /** What the screen was opened with. Others start the listing afresh. */
  params: ListingRequest | undefined
  onOpen: (user: UserDetailsRecord, isRefresh: boolean) => void
  /** The user has chosen filters by a chip or in the sheet. */
  onFilter?: (selection: FilterSelection, groups: FilterGroup[]) => void
}

/** A listing as its page shows it. */
export type ListingOf<Row> = Omit<ReturnType<typeof useListing<Row, unknown>>, 'first'>

const NO_GROUPS: FilterGroup[] = []

/** What the student can choose, and what is chosen. */
function inForce<Answer>(
  {offered, chips}: Pick<ListingSource<never, Answer>, 'offered' | 'chips'>,
  answered: Filters,
  query: ListingRequest = {},
  first?: Answer,
) {
  const groups = answered.groups && (offered?.(answered.groups, first) ?? answered.groups)
  const shown = listingChips(groups ?? NO_GROUPS, chips)
  return {
    filters: {...answered, groups},
    /** Missing until it is known what can be chosen. */
    chips: groups || answered.status === 'failed' ? shown : undefined,
    request: understood(query, groups ?? NO_GROUPS),
    order:
      shown.find(({type}) => type === SORT)?.data.find(({is_selected}) => is_selected) ??
      (groups ? undefined : sortAsked(query)),
  }
}

/** A list that the server filters, sorts and pages. */
export function useListing<Row, Answer>({source, params, onOpen, onFilter}: Options<Row, Answer>) {
  const pages = usePages({request: source.page, read: source.read, idOf: source.idOf})
  const answered = useFilters(source)
  // Both stay the same when an answer comes, so that the rows that are there aren't drawn anew.
  const {load: loadRows} = pages
  const {load: loadFilters} = answered
  /** Without one there is nobody to list anything for. */
  const user = useStudent()
  /** The same object until the order changes: each row shows what it is sorted by, and is drawn again with it. */
  const [sort, setSort] = useState<FilterItem>()

  async function load(query: ListingRequest) {
    const request = withFeeFlag(query)
    // Every answer costs a slow phone time, so the rows are asked for before all else.
    await Promise.all([loadRows(request), loadFilters(request)])
  }

  const open = useEffectEvent(() => {
    if (!user) return
    void load(source.opening(askedBy(params), user))
    onOpen(user, false)
  })
  const user_id = user?.id
  // Before the page's first frame, so that the server works while the phone draws.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `open` reads them
  useLayoutEffect(() => open(), [params, user_id])

  /** As it was opened. Until that has come, everything stays. */
  async function refresh() {
    if (!user) return
    const asked = askedBy(params)
    const request = withFeeFlag(source.renewed?.(asked) ?? source.opening(asked, user))
    const refreshing = pages.refresh(request)
    onOpen(user, true)
    const isDone = await refreshing
    if (isDone) void loadFilters(request)
    return isDone
  }

  async function retry() {
    if (!user) await findUser()
    else await Promise.all([pages.retry(), answered.status === 'failed' && answered.retry()])
  }

  const renewed = source.renewed?.(askedBy(params))
  /** What "Clear filters" leads to. */
  const unfiltered = user && (renewed ?? source.opening({}, user))
  const own = renewed && {...askedBy(params), ...renewed}

  const {query, first, rows, result, paging, isRefreshing, more} = pages
  const {filters, chips, request, order} = inForce(source, answered, query, first)
  const isFiltered = countInForce(request, ALL_FILTERS, own) > 0
  if (!isSameOption(order, sort)) setSort(order)

  /** Loads a whole selection; nothing else stays. */
  const show = (selection: ListingRequest) => load(source.completed(selection, user))
  /** From one chip: everything else stays as it is. */
  const refine = (selection: FilterSelection, type: string) => {
    onFilter?.(selection, filters.groups ?? NO_GROUPS)
    return load({...request, [type]: selection[type] ?? []})
  }
  /** From the sheet of all filters. */
  const apply = (selection: FilterSelection, groups: FilterGroup[]) => {
    onFilter?.(selection, groups)
    return show(selection)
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
    filters: {...filters, own},
    chips,
    sort,
    show,
    isFiltered,
    clearFilters: () => unfiltered && load(unfiltered),
    refine,
    apply,
  } as const
}
