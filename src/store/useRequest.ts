import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {AppDispatch, RootState} from './appStore'
import {useAppDispatch} from './hooks'
import type {Outcome} from './requests'

/** A thunk made by `request`, or one that combines several answers. */
export type ScreenRequest<Query, Data> = (
  query: Query,
) => (dispatch: AppDispatch, getState: () => RootState) => Promise<Outcome<Data>>

export interface Requested<Data> {
  status: 'loading' | 'ready' | 'failed'
  /** Set when the status is "ready", and kept during a reload. */
  data?: Data
  /** The reason of the last failure. After a failed reload, the data stay. */
  failure?: Outcome<Data>
  /** Requests again while the data stay. Answers whether that worked, or nothing if it became stale. */
  reload: () => Promise<boolean | undefined>
  isReloading: boolean
}

interface State<Data> extends Pick<Requested<Data>, 'status' | 'data' | 'failure'> {
  /** The query of these data. */
  queryKey: string | undefined
}

interface Options {
  /**
   * Reloads each time the screen gets the focus, for data that other screens change. Doesn't load while out of focus.
   */
  onFocus?: boolean
}

/**
 * A screen's own data. Loads on mount and when the query changes, and retries when a lost connection comes back. The
 * data are local to the screen, so two screens with the same request don't affect each other.
 *
 *   const getProducts = request({call: Product.getRecommendedProduct, takes: body})
 *
 *   const user = useStudent()
 *   const products = useRequest(getProducts, user && {user_id: user.id})
 *
 *   <Loaded request={products} loader={<ProductsSkeleton />}>
 *     {({data}) => data.map(group => <ProductGroup key={group.label} {...group} />)}
 *   </Loaded>
 *
 * Without a query it waits. For a request that takes no query, pass `{}`.
 */
export function useRequest<Query, Data>(
  request: ScreenRequest<Query, Data>,
  query: NoInfer<Query | null | undefined | false>,
  {onFocus = false}: Options = {},
): Requested<Data> {
  const dispatch = useAppDispatch()
  const navigation = useContext(NavigationContext)
  const queryKey = query ? JSON.stringify(query) : undefined
  const [state, setState] = useState<State<Data>>({queryKey, status: 'loading'})
  const [isReloading, setReloading] = useState(false)
  /** The pending request. Answers to older ones are stale. */
  const pendingRequest = useRef<object>(null)

  const load = async () => {
    // Out of focus there is no need to load: the next focus does.
    const isOutOfFocus = onFocus && navigation?.isFocused() === false
    if (!query || isOutOfFocus) return
    const thisRequest = {}
    pendingRequest.current = thisRequest
    setReloading(true)
    if (state.failure)
      setState(({failure: _, ...before}) =>
        before.status === 'ready' ? before : {queryKey, status: 'loading'},
      )
    const answer = await dispatch(request(query))
    if (pendingRequest.current !== thisRequest) return
    pendingRequest.current = null
    setReloading(false)
    setState(before => {
      if (answer.done) return {queryKey, status: 'ready', data: answer.data}
      const hasData = before.queryKey === queryKey && before.status === 'ready'
      return hasData ? {...before, failure: answer} : {queryKey, status: 'failed', failure: answer}
    })
    return answer.done
  }

  const open = useEffectEvent(load)
  // In a layout effect, so that the request is sent before the phone draws the screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `open` sends the query
  useLayoutEffect(() => {
    open()
    return () => {
      pendingRequest.current = null
    }
  }, [queryKey])

  useNetworkStatus(() => {
    if (state.failure) load()
  })

  const loadOnFocus = useEffectEvent(() => {
    // On mount, the first request is pending already.
    if (!pendingRequest.current) load()
  })
  useEffect(() => {
    if (!onFocus || !navigation) return
    const listeners = [
      navigation.addListener('focus', () => loadOnFocus()),
      // A pending answer may be out of date when the screen gets the focus again.
      navigation.addListener('blur', () => {
        pendingRequest.current = null
      }),
    ]
    return () => {
      for (const removeListener of listeners) removeListener()
    }
  }, [onFocus, navigation])

  const current: State<Data> = state.queryKey === queryKey ? state : {queryKey, status: 'loading'}
  return {status: current.status, data: current.data, failure: current.failure, reload: load, isReloading}
}
