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
  /** What the rows were asked with. Its identity tells one result from the next. */
  query?: Query
  rows: Row[]
  /** What holds for the whole result is read from its first page. */
  first?: Answer
  paging?: 'loading' | 'failed'
  isRefreshing: boolean
  /** Counts the results. A refresh goes on with the one that shows. */
  result: number
}

/** One result, from its first page on. */
interface Turn<Query, Row> {
  result: number
  query: Query
  rows: Row[]
  page: number
  hasMore: boolean
  paging?: 'loading' | 'failed'
}

const LOADING = {status: 'loading' as const, rows: [], isRefreshing: false, result: 0}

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

/** Asks for page after page until one brings rows. Nothing: one of them was lost, or nobody can read it. */
async function findRows<Query extends object, Answer, Row>(
  dispatch: AppDispatch,
  {request, read, idOf}: Options<Query, Answer, Row>,
  {query, rows: before}: Turn<Query, Row>,
  from: number,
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
        return {answer: answer.data, rows, page, hasMore}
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
export function usePages<Query extends object, Answer, Row>({
  request,
  read,
  idOf,
  query: wanted,
}: Options<Query, Answer, Row>) {
  const dispatch = useAppDispatch()
  const [state, setState] = useState<State<Query, Answer, Row>>(LOADING)
  // Not a state: a list may report its end twice before anything is drawn anew.
  const turn = useRef<Turn<Query, Row>>(undefined)

  const find = (turn: Turn<Query, Row>, from: number) => findRows(dispatch, {request, read, idOf}, turn, from)

  /** A refresh that finds the rows at the top as they were leaves those below them, and the student in their place. */
  const below = (fresh: Row[], rows: Row[]) =>
    idOf && fresh.every((row, index) => idOf(row) === idOf(rows[index] ?? row))
      ? rows.slice(fresh.length)
      : []

  async function start(query: Query, keepsRows: boolean) {
    const before = turn.current
    const result = (before?.result ?? 0) + (keepsRows ? 0 : 1)
    const mine: Turn<Query, Row> = {result, query, rows: [], page: 0, hasMore: false, paging: 'loading'}
    turn.current = mine
    const wait = () => setState({...LOADING, result, query})
    if (keepsRows) setState(now => ({...now, paging: undefined, isRefreshing: true}))
    // It takes a slow phone some time to remove rows, and the request leaves before that.
    else if (before?.rows.length) startTransition(wait)
    else wait()
    const found = await find(mine, 1)
    if (turn.current !== mine) return

    if (found) {
      const others =
        keepsRows && found.hasMore && before?.query === query ? below(found.rows, before.rows) : []
      const rows = [...found.rows, ...others]
      const {page, hasMore} = others.length && before ? before : found
      turn.current = {result, query, rows, page, hasMore}
      setState({...LOADING, result, status: 'ready', query, rows, first: found.answer})
    } else if (keepsRows) {
      // They can still be continued where they end.
      turn.current = before && {...before, paging: undefined}
      setState(now => ({...now, isRefreshing: false}))
    } else {
      setState({...LOADING, result, status: 'failed', query})
    }
    return !!found
  }

  /** Shows the rows of a query. Those of the last one go at once. */
  const load = (query: Query) => start(query, false)
  /** Asks anew while the rows stay. Tells whether that worked; nothing, if other rows are wanted by now. */
  async function refresh(query?: Query) {
    const asked = query ?? state.query
    return asked && start(asked, state.status === 'ready')
  }

  /** Adds the next page, in the order of the first. */
  async function next(mine: Turn<Query, Row>) {
    mine.paging = 'loading'
    setState(now => ({...now, paging: 'loading'}))
    const found = await find(mine, mine.page + 1)
    if (turn.current !== mine) return
    mine.paging = found ? undefined : 'failed'
    if (!found) return setState(now => ({...now, paging: 'failed'}))
    const rows = [...mine.rows, ...found.rows]
    Object.assign(mine, {rows, page: found.page, hasMore: found.hasMore})
    setState(now => ({...now, rows, paging: undefined}))
  }

  async function more() {
    const mine = turn.current
    if (mine?.hasMore && !mine.paging) await next(mine)
  }
  async function retry() {
    const mine = turn.current
    if (mine?.paging === 'failed') await next(mine)
    else if (state.status === 'failed' && state.query) await load(state.query)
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
      turn.current = undefined
    },
    [],
  )

  useNetworkStatus(() => void retry())

  return {...state, load, retry, refresh, more}
}
