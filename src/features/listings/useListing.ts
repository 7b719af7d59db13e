import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {FilterMap, Listing, ListingRequest, Pagination} from '#/services/ListingServices'
import {useAppDispatch} from '#/store/hooks'
import {type FilterSelection, withFeeFlag} from './kit/filterVocabulary'
import {isSameOption, marked, sortAsked, understood} from './listingQuery'
import type {ListingSource} from './sources'

interface State<Row, Page> {
  status: 'loading' | 'ready' | 'failed'
  /** What the rows were asked with; missing until the user is known. Its identity tells one result from the next. */
  request?: ListingRequest
  rows: Row[]
  /** What holds for the whole result is read from its first page. */
  first?: Page
  pagination?: Pagination
  paging?: 'loading' | 'failed'
  /** Marked as the request asked, even before the server has answered it. */
  filters?: FilterMap
  filtering?: 'loading' | 'failed'
}

interface Options<Row, Page extends Listing<Row>> {
  source: ListingSource<Row, Page>
  /** What the screen was opened with. Others start the listing afresh. */
  params: ListingRequest
  onOpen: (user: UserDetailsRecord, isRefresh: boolean) => void
  /** The user has chosen filters by a chip or in the sheet. */
  onFilter?: (selection: FilterSelection, filters?: FilterMap) => void
}

/** A listing as its page shows it. */
export type ListingOf<Row> = ReturnType<typeof useListing<Row, Listing<Row>>>

const LOADING = {status: 'loading', rows: [], filtering: 'loading'} as const satisfies State<never, never>

/** A list that the server filters, sorts and pages. Only the newest query counts, whatever else still arrives. */
export function useListing<Row, Page extends Listing<Row>>({
  source,
  params,
  onOpen,
  onFilter,
}: Options<Row, Page>) {
  const dispatch = useAppDispatch()
  const [user, setUser] = useState<UserDetailsRecord>()
  const [state, setState] = useState<State<Row, Page>>(LOADING)
  const lastOpening = useRef(0)
  const lastPage = useRef<{of: ListingRequest; number: number}>(undefined)

  const {request, pagination, filters} = state
  const chips = source.chips(filters, state.first)
  const current = understood(request ?? {}, chips)

  // The same object until the order changes: each row shows what it is sorted by, and is drawn again with it.
  const order =
    chips[0]?.data.find(({is_selected}) => is_selected) ?? (filters ? undefined : sortAsked(request))
  const [sort, setSort] = useState(order)
  if (!isSameOption(order, sort)) setSort(order)

  /** Takes in an answer, if it belongs to the result on show. */
  const settle = (request: ListingRequest, change: (state: State<Row, Page>) => Partial<State<Row, Page>>) =>
    setState(state => (state.request === request ? {...state, ...change(state)} : state))

  const askPage = async (request: ListingRequest) => {
    const answer = await dispatch(source.getPage(withFeeFlag(request)))
    return answer.done && answer.data?.listing ? answer.data : undefined
  }

  async function askFilters(request: ListingRequest) {
    settle(request, () => ({filtering: 'loading'}))
    const answer = await dispatch(source.getFilters(withFeeFlag(request)))
    const filters = answer.done && answer.data?.data
    settle(request, () => (filters ? {filtering: undefined, filters} : {filtering: 'failed'}))
  }

  async function load(query: ListingRequest) {
    const request = {...query}
    setState(({filters}) => ({...LOADING, request, filters: filters && marked(filters, request)}))
    // Every answer costs a slow phone time, so the rows are asked for before all else.
    await Promise.all([askRows(request), askFilters(request)])
  }

  async function askRows(request: ListingRequest) {
    const first = await askPage(request)
    settle(request, () =>
      first
        ? {
            status: 'ready',
            first,
            rows: source.rowsOf?.(first, true) ?? first.listing,
            pagination: first.pagination,
          }
        : {status: 'failed'},
    )
  }

  async function open(isRefresh: boolean) {
    const opening = ++lastOpening.current
    // A listing that has just been made is loading already, and needn't be drawn again.
    setState(state => (state === LOADING ? state : {...LOADING, filters: state.filters}))
    const user = await findUser()
    if (opening !== lastOpening.current) return
    if (!user) return setState({...LOADING, status: 'failed'})
    setUser(user)
    const loading = load(source.opening(params, user))
    onOpen(user, isRefresh)
    await loading
  }

  async function more() {
    if (!request || !pagination?.next_page || state.status !== 'ready') return
    const number = pagination.current_page + 1
    // The list may ask again before it has drawn the page that has just come.
    if (lastPage.current?.of === request && lastPage.current.number === number) return
    lastPage.current = {of: request, number}
    settle(request, () => ({paging: 'loading'}))
    const page = await askPage({...current, page: number})
    if (!page && lastPage.current.of === request) lastPage.current = undefined
    settle(request, ({rows}) =>
      page
        ? {
            paging: undefined,
            rows: [...rows, ...(source.rowsOf?.(page, false) ?? page.listing)],
            pagination: page.pagination,
          }
        : {paging: 'failed'},
    )
  }

  const retry = () => (request ? load(request) : open(false))

  useNetworkStatus(() => {
    // That asks for the filters too.
    if (state.status === 'failed') return void retry()
    if (state.paging === 'failed') more()
    if (request && state.filtering === 'failed') askFilters(request)
  })

  const start = useEffectEvent((_: ListingRequest) => open(false))
  // Before the page's first frame, so that the server works while the phone draws.
  useLayoutEffect(() => {
    start(params)
  }, [params])

  const clear = useEffectEvent(() => {
    for (const action of source.clears) dispatch(action())
  })
  useEffect(() => () => clear(), [])

  /** Loads a whole selection; nothing else stays. */
  const show = (selection: ListingRequest) => load(source.completed(selection, user))

  return {
    ...state,
    pageType: source.pageType,
    user,
    request: current,
    sort,
    /** Missing until it is known what can be chosen. */
    chips: filters || state.filtering === 'failed' ? chips : undefined,
    more,
    retry,
    refresh: () => open(true),
    show,
    /** Everything there is, whatever the screen was opened with. */
    showAll: () => user && load(source.opening({}, user)),
    /** From one chip: everything else stays as it is. */
    refine(selection: FilterSelection, key: string) {
      onFilter?.(selection, filters)
      return load({...current, [key]: selection[key] ?? []})
    },
    /** From the sheet of all filters. */
    apply(selection: FilterSelection) {
      onFilter?.(selection, filters)
      return show(selection)
    },
  }
}
