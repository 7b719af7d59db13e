import {useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {FilterGroup, ListingRequest} from '#/services/ListingServices'
import {usePages} from '#/store/usePages'
import {
  ALL_FILTERS,
  chipsOf,
  countInForce,
  type FilterSelection,
  SORT,
  withFeeFlag,
} from './kit/filterVocabulary'
import {askedBy, isSameOption, sortAsked, understood} from './listingQuery'
import type {ListingSource} from './sources'
import {useFilters} from './useFilters'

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

/** A list that the server filters, sorts and pages. */
export function useListing<Row, Answer>({source, params, onOpen, onFilter}: Options<Row, Answer>) {
  const pages = usePages({request: source.page, read: source.read, idOf: source.idOf})
  const answered = useFilters(source)
  /** Null where nobody is known to list anything for. */
  const [user, setUser] = useState<UserDetailsRecord | null>()
  const lastOpening = useRef(0)

  const {query, first, rows, paging, isRefreshing, more} = pages
  const filters = {
    ...answered,
    groups: answered.groups && (source.offered?.(answered.groups, first) ?? answered.groups),
  }
  const {groups = NO_GROUPS} = filters
  const current = understood(query ?? {}, groups)
  const chips = chipsOf(groups, source.chips)

  // The same object until the order changes: each row shows what it is sorted by, and is drawn again with it.
  const order =
    chips.find(({type}) => type === SORT)?.data.find(({is_selected}) => is_selected) ??
    (filters.groups ? undefined : sortAsked(query))
  const [sort, setSort] = useState(order)
  if (!isSameOption(order, sort)) setSort(order)

  async function load(query: ListingRequest) {
    const request = withFeeFlag(query)
    // Every answer costs a slow phone time, so the rows are asked for before all else.
    await Promise.all([pages.load(request), filters.load(request)])
  }

  async function open() {
    const opening = ++lastOpening.current
    const user = await findUser()
    if (opening !== lastOpening.current) return
    setUser(user)
    if (!user) return
    const loading = load(source.opening(askedBy(params), user))
    onOpen(user, false)
    await loading
  }

  /** As it was opened. Until that has come, everything stays. */
  async function refresh() {
    if (!user) return
    const asked = askedBy(params)
    const request = withFeeFlag(source.renewed?.(asked) ?? source.opening(asked, user))
    const refreshing = pages.refresh(request)
    onOpen(user, true)
    const isDone = await refreshing
    if (isDone) void filters.load(request)
    return isDone
  }

  async function retry() {
    if (!user) return open()
    await Promise.all([pages.retry(), filters.status === 'failed' && filters.retry()])
  }

  useNetworkStatus(() => {
    if (user === null) void open()
  })

  const start = useEffectEvent((_?: ListingRequest) => open())
  // Before the page's first frame, so that the server works while the phone draws.
  useLayoutEffect(() => {
    start(params)
  }, [params])

  /** What "Clear filters" leads to. */
  const unfiltered = user && (source.renewed?.(askedBy(params)) ?? source.opening({}, user))

  /** Loads a whole selection; nothing else stays. */
  const show = (selection: ListingRequest) => load(source.completed(selection, user ?? undefined))

  return {
    pageType: source.pageType,
    status: user === null ? 'failed' : pages.status,
    first,
    rows,
    total: first === undefined ? 0 : Number(source.total(first)) || 0,
    paging,
    isRefreshing,
    more,
    refresh,
    retry,
    user: user ?? undefined,
    request: current,
    filters,
    /** Missing until it is known what can be chosen. */
    chips: filters.groups || filters.status === 'failed' ? chips : undefined,
    sort,
    show,
    isFiltered: countInForce(current, ALL_FILTERS) > countInForce(unfiltered, ALL_FILTERS),
    clearFilters: () => unfiltered && load(unfiltered),
    /** From one chip: everything else stays as it is. */
    refine(selection: FilterSelection, type: string) {
      onFilter?.(selection, groups)
      return load({...current, [type]: selection[type] ?? []})
    },
    /** From the sheet of all filters. */
    apply(selection: FilterSelection) {
      onFilter?.(selection, groups)
      return show(selection)
    },
  } as const
}
