import {startTransition, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {listOf} from '#/core/records'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {AppDispatch} from './appStore'
import {useAppDispatch} from './hooks'
import type {ScreenRequest} from './useRequest'

/** How the services say whether there are more pages. Numbers come as text, too. */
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
  /** Takes the rows out of an answer, and what it says about further pages. Nothing: the answer is none. */
  read: (answer: Answer, page: number) => Page<Row> | undefined
  /** Tells the rows apart: one that is there already doesn't come again with a later page. */
  idOf?: (row: Row) => unknown
  /** Loads by itself as soon as there is a query, and anew with each other one. Without it, `load` does. */
  query?: NoInfer<Query | null | false>
}

interface State<Query, Answer, Row> {
  status: 'loading' | 'ready' | 'failed'
  /** What the rows were asked with. */
  query?: Query
  rows: Row[]
  /** What holds for the whole result is read from its first page. */
  first?: Answer
  /** The last page among the rows. */
  page: number
  hasMore: boolean
  paging?: 'loading' | 'failed'
  isRefreshing: boolean
  /** Counts the results, each of which a list shows from its top. A refresh that it can go on with makes no new one. */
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

/** What `ui/PagedList` shows of it. */
export interface Pages<Row>
  extends Pick<State<never, never, Row>, 'status' | 'rows' | 'paging' | 'isRefreshing' | 'result'> {
  /** The list has come to its end, which it may say often. A page that was lost is left to `retry`. */
  more: () => unknown
  refresh: () => Promise<boolean | undefined>
  /** Asks again for what was lost, be it the first page or a later one. */
  retry: () => unknown
}

/** A server that promises more, but never sends a row, is not asked for ever. */
const MOST_EMPTY_PAGES = 5

/** Asks for page after page until one brings new rows. Nothing: one of them was lost, or nobody can read it. */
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
      const asked = page === 1 ? query : {...query, page}
      const answer = await dispatch(request(asked))
      const found = answer.done && answer.data != null ? read(answer.data, page) : undefined
      if (!answer.done || !found) return
      const rows = listOf(found.rows).filter(row => !idOf || !seen.has(String(idOf(row))))
      const hasMore = hasNext(found.marks ?? {}, page)
      if (rows.length || !hasMore || page - from >= MOST_EMPTY_PAGES)
        return {first: answer.data, rows, page, hasMore}
    }
  } catch {}
}

/**
 * A list that comes in pages: one at a time and never twice, only for the newest query, and asked for again when one
 * was lost. The rows that are there stay.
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
  const {idOf, query: wanted} = options
  const dispatch = useAppDispatch()
  const [state, setState] = useState<State<Query, Answer, Row>>({...LOADING, result: 0})
  // Ahead of the state: a list may report its end twice before anything is drawn anew.
  const now = useRef(state)
  const show = (change: Partial<typeof state>) => {
    now.current = {...now.current, ...change}
    setState(now.current)
  }
  /** The newest request for a first page, and for the one after the rows. Answers to others are stale. */
  const awaited = useRef<{first?: unknown; next?: unknown}>({})

  /** Shows the rows of a query. Those of the last one go at once. */
  async function load(query: Query) {
    const answer = findRows(dispatch, options, query)
    awaited.current = {first: answer}
    const empty = () => show({...LOADING, query, result: now.current.result + 1})
    // It takes a slow phone some time to remove rows.
    if (now.current.rows.length) startTransition(empty)
    else empty()
    const found = await answer
    if (awaited.current.first !== answer) return
    show(found ? {...found, status: 'ready'} : {status: 'failed'})
    return !!found
  }

  /** Adds the next page, in the order of the first. */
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

  const sign = (query: Query | undefined, rows: Row[]) =>
    JSON.stringify([query, rows.map(row => idOf?.(row) ?? row)])

  /** Asks anew while the rows stay and can be continued. Tells whether that worked; nothing, if it came too late. */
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
    // A list that begins as before keeps the rows below, a page that is on its way, and the student's place.
    if (found.hasMore && sign(query, found.rows) === sign(before.query, rows.slice(0, count))) {
      show({query, first: found.first, rows: [...found.rows, ...rows.slice(count)]})
    } else {
      awaited.current.next = undefined
      // Whoever was further down than the new rows reach begins at their top.
      show({...found, query, paging: undefined, result: rows.length > count ? result + 1 : result})
    }
    // The student was at the end of the rows, which the list needn't report again.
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

  const asked = wanted ? JSON.stringify(wanted) : undefined
  const open = useEffectEvent(() => {
    if (wanted) load(wanted as Query)
  })
  // Before the screen's first frame, so that the server works while the phone draws.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `open` sends the query
  useLayoutEffect(() => open(), [asked])
  useLayoutEffect(
    () => () => {
      awaited.current = {}
    },
    [],
  )

  useNetworkStatus(() => void retry())

  return {...state, load, retry, refresh, more}
}
