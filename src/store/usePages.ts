import {startTransition, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {listOf} from '#/core/records'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {AppDispatch} from './appStore'
import {useAppDispatch} from './hooks'
import type {ScreenRequest} from './useRequest'

/** The ways in which services say whether there are more pages. Numbers may come as texts. */
interface PageMarks {
  next_page?: unknown
  next?: unknown
  total_pages?: unknown
}

export interface Page<Row> {
  rows: readonly Row[] | null | undefined
  marks?: PageMarks | null
}

const NO_MORE = ['', '0', 'null', 'false', 'undefined']

/** Whether another page follows this one. */
const hasNext = ({next_page, next, total_pages}: PageMarks, page: number) =>
  total_pages == null ? !NO_MORE.includes(String(next_page ?? next)) : page < Number(total_pages)

interface Options<Query, Answer, Row> {
  request: ScreenRequest<Query & {page?: number}, Answer>
  /** Picks the rows and the paging fields from an answer. Returns nothing if the answer is unusable. */
  read: (answer: Answer, page: number) => Page<Row> | undefined
  /** Identifies a row, so that one that moved to a later page isn't listed twice. */
  idOf?: (row: Row) => unknown
  /** The list loads whenever this changes. Without it, the screen calls `load`. */
  query?: NoInfer<Query | null | false>
}

interface State<Query, Answer, Row> {
  status: 'loading' | 'ready' | 'failed'
  /** The query of the rows that show. */
  query?: Query
  rows: Row[]
  /** The first page's answer, for what holds for the whole result, such as a count. */
  first?: Answer
  /** The last page among the rows. */
  page: number
  hasMore: boolean
  paging?: 'loading' | 'failed'
  isRefreshing: boolean
  /**
   * Changes when the list has to start at its top again: with a new query, and after a refresh that brought other rows.
   */
  result: number
}

const LOADING = {
  status: 'loading' as const,
  rows: [],
  first: undefined,
  page: 0,
  hasMore: false,
  paging: undefined,
  isRefreshing: false,
}

/** What `ui/PagedList` needs. */
export interface Pages<Row>
  extends Pick<State<never, never, Row>, 'status' | 'rows' | 'paging' | 'isRefreshing' | 'result'> {
  /**
   * Loads the next page, for `onEndReached`: repeated calls are ignored, and so is a page that failed (see `retry`).
   */
  more: () => unknown
  refresh: () => Promise<boolean | undefined>
  /** Retries the page that failed, be it the first or a later one. */
  retry: () => unknown
}

/** After so many pages without new rows, the list ends, even if the server keeps promising more. */
const MOST_EMPTY_PAGES = 10

/** Requests page after page until one has new rows. Returns nothing if a request fails or an answer is unusable. */
async function findRows<Query extends object, Answer, Row>(
  dispatch: AppDispatch,
  {request, read, idOf}: Options<Query, Answer, Row>,
  query: Query,
  from = 1,
  before: Row[] = [],
) {
  const seen = new Set(idOf && before.map(row => String(idOf(row))))
  try {
    for (let page = from; ; page++) {
      const pageQuery = page === 1 ? query : {...query, page}
      const answer = await dispatch(request(pageQuery))
      const found = answer.done && answer.data != null ? read(answer.data, page) : undefined
      if (!answer.done || !found) return
      const rows = listOf(found.rows).filter(row => !idOf || !seen.has(String(idOf(row))))
      const hasMore = hasNext(found.marks ?? {}, page)
      if (rows.length || !hasMore || page - from + 1 === MOST_EMPTY_PAGES)
        return {first: answer.data, rows, page, hasMore: hasMore && rows.length > 0}
    }
  } catch {}
}

/**
 * A paged list. It loads one page at a time, ignores stale answers, and keeps its rows when a page fails, which can be
 * retried. Failed pages are also retried when the connection comes back.
 *
 *   const books = usePages({
 *     request: getMyReadsListingData,
 *     query: user && {user_id: user.id, my_reads: 1},
 *     read: ({data}) => ({rows: data.results, marks: data.pagination}),
 *   })
 *
 *   <PagedList pages={books} renderItem={({item}) => <BookCard book={item} />} … />
 */
export function usePages<Query extends object, Answer, Row>(options: Options<Query, Answer, Row>) {
  const {idOf, query: screenQuery} = options
  const dispatch = useAppDispatch()
  const [state, setState] = useState<State<Query, Answer, Row>>({...LOADING, result: 0})
  // The newest state, also before React has rendered it: a list may report its end twice until then.
  const now = useRef(state)
  const show = (change: Partial<typeof state>) => {
    now.current = {...now.current, ...change}
    setState(now.current)
  }
  /** The newest requests for the first page and for the next one. All other answers are stale. */
  const awaited = useRef<{first?: unknown; next?: unknown}>({})

  /** Loads the rows of a query. The old rows disappear at once. */
  async function load(query: Query) {
    const answer = findRows(dispatch, options, query)
    awaited.current = {first: answer}
    const empty = () => show({...LOADING, query, result: now.current.result + 1})
    // Removing rows takes a slow phone some time, and must not delay the request.
    if (now.current.rows.length) startTransition(empty)
    else empty()
    const found = await answer
    if (awaited.current.first !== answer) return
    show(found ? {...found, status: 'ready'} : {status: 'failed'})
    return !!found
  }

  /** Appends the next page. */
  async function next() {
    const {query, rows, page, hasMore, paging} = now.current
    if (!query || !hasMore || paging === 'loading') return
    const answer = findRows(dispatch, options, query, page + 1, rows)
    awaited.current.next = answer
    show({paging: 'loading'})
    const found = await answer
    if (awaited.current.next !== answer) return
    const {first, rows: shown} = now.current
    show(found ? {...found, first, rows: [...shown, ...found.rows], paging: undefined} : {paging: 'failed'})
  }

  const contentKey = (query: Query | undefined, rows: Row[]) =>
    JSON.stringify([query, rows.map(row => idOf?.(row) ?? row)])

  /**
   * Reloads while the rows stay, and can be scrolled on. Answers whether that worked, or nothing if it became stale.
   */
  async function refresh(newQuery?: Query) {
    const query = newQuery ?? now.current.query
    if (!query) return
    if (now.current.status !== 'ready') return load(query)
    const answer = findRows(dispatch, options, query)
    awaited.current.first = answer
    show({isRefreshing: true})
    const found = await answer
    if (awaited.current.first !== answer) return
    show({isRefreshing: false})
    if (!found) return false

    const {rows, paging, result, ...before} = now.current
    const count = found.rows.length
    // If the first page is unchanged, keep the rows below it, a pending next page, and the scroll position.
    if (found.hasMore && contentKey(query, found.rows) === contentKey(before.query, rows.slice(0, count))) {
      show({query, first: found.first, rows: [...found.rows, ...rows.slice(count)]})
    } else {
      awaited.current.next = undefined
      // The student may have scrolled further down than the new rows reach: start at their top.
      show({...found, query, paging: undefined, result: rows.length > count ? result + 1 : result})
    }
    // The list had reached its end, and won't report that again.
    if (paging) void next()
    return true
  }

  async function more() {
    if (now.current.paging !== 'failed') await next()
  }
  async function retry() {
    const {status, query, paging} = now.current
    if (paging === 'failed') await next()
    else if (status === 'failed' && query) await load(query)
  }

  const queryKey = screenQuery ? JSON.stringify(screenQuery) : undefined
  const open = useEffectEvent(() => {
    if (screenQuery) load(screenQuery as Query)
  })
  // In a layout effect, so that the request is sent before the phone draws the screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `open` sends the query
  useLayoutEffect(() => open(), [queryKey])
  useLayoutEffect(
    () => () => {
      awaited.current = {}
    },
    [],
  )

  useNetworkStatus(() => void retry())

  return {...state, load, retry, refresh, more}
}
