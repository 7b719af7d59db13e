import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {AppDispatch, RootState} from './appStore'
import {useAppDispatch} from './hooks'
import type {Outcome} from './requests'

/** What `request` makes, or a function that puts an answer together from several. */
export type ScreenRequest<Query, Data> = (
  query: Query,
) => (dispatch: AppDispatch, getState: () => RootState) => Promise<Outcome<Data>>

export interface Requested<Data> {
  status: 'loading' | 'ready' | 'failed'
  /** There as soon as the status is "ready", and still there while it is asked for again. */
  data?: Data
  /** Why it failed, for a screen that can tell more than that it did. After a reload that failed, the data stay. */
  failure?: Outcome<Data>
  /** Asks again; what shows stays until the answer comes. Tells whether that worked; nothing, if nobody waits for it. */
  reload: () => Promise<boolean | undefined>
  isReloading: boolean
}

interface State<Data> extends Pick<Requested<Data>, 'status' | 'data' | 'failure'> {
  /** The query that this belongs to. */
  of: string | undefined
}

interface Options {
  /** Asks each time the screen comes to the front, where what it shows may be out of date, and never while it isn't. */
  onFocus?: boolean
}

/**
 * A screen's own data: asked for when the screen opens, and again when the query changes or a lost connection comes
 * back. They end with the screen, and another screen with the same request doesn't touch them.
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
 * As long as there is no query, it waits. For a request that takes none, that is `{}`.
 */
export function useRequest<Query, Data>(
  request: ScreenRequest<Query, Data>,
  query: NoInfer<Query | null | undefined | false>,
  {onFocus = false}: Options = {},
): Requested<Data> {
  const dispatch = useAppDispatch()
  const navigation = useContext(NavigationContext)
  const asked = query ? JSON.stringify(query) : undefined
  const [state, setState] = useState<State<Data>>({of: asked, status: 'loading'})
  const [isReloading, setReloading] = useState(false)
  /** Only the newest answer counts. */
  const awaited = useRef<object>(null)

  const load = async () => {
    // Behind another screen it can wait: it is asked for again when this one comes back.
    const isBehind = onFocus && navigation?.isFocused() === false
    if (!query || isBehind) return
    const mine = {}
    awaited.current = mine
    setReloading(true)
    if (state.failure)
      setState(({failure: _, ...before}) =>
        before.status === 'ready' ? before : {of: asked, status: 'loading'},
      )
    const answer = await dispatch(request(query))
    if (awaited.current !== mine) return
    awaited.current = null
    setReloading(false)
    setState(before => {
      if (answer.done) return {of: asked, status: 'ready', data: answer.data}
      const isStillThere = before.of === asked && before.status === 'ready'
      return isStillThere ? {...before, failure: answer} : {of: asked, status: 'failed', failure: answer}
    })
    return answer.done
  }

  const open = useEffectEvent(load)
  // Before the screen's first frame, so that the server works while the phone draws.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `open` sends the query
  useLayoutEffect(() => {
    open()
    return () => {
      awaited.current = null
    }
  }, [asked])

  useNetworkStatus(() => {
    if (state.failure) load()
  })

  const comeBack = useEffectEvent(() => {
    // The first time, it is being asked for already.
    if (!awaited.current) load()
  })
  useEffect(() => {
    if (!onFocus || !navigation) return
    const endings = [
      navigation.addListener('focus', () => comeBack()),
      // What is on its way now may be out of date when the screen comes back.
      navigation.addListener('blur', () => {
        awaited.current = null
      }),
    ]
    return () => {
      for (const end of endings) end()
    }
  }, [onFocus, navigation])

  const current: State<Data> = state.of === asked ? state : {of: asked, status: 'loading'}
  return {status: current.status, data: current.data, failure: current.failure, reload: load, isReloading}
}
