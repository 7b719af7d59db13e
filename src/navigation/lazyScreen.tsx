import {type ComponentType, useEffect, useState} from 'react'
import {ScreenLoading, ScreenNotLoaded} from './ScreenLoading'

export type LazyScreen = ComponentType<object> & {
  /** Fetches the screen's code ahead of its first showing. */
  preload: () => Promise<unknown>
}

/**
 * A screen whose code loads when it is first shown:
 * `lazyScreen(() => import('#/features/listings/ExamListingScreen'), 'ExamListingScreen')`.
 */
export function lazyScreen<Module extends object, Name extends keyof Module>(
  load: () => Promise<Module>,
  name: Name,
): LazyScreen {
  let loaded: ComponentType<object> | undefined

  const fetchScreen = async () => {
    // The navigator hands every screen its route and navigation, which is all that a screen asks for.
    loaded = (await load())[name] as ComponentType<object>
    return loaded
  }

  // biome-ignore lint/correctness/noComponentHookFactories: screens are made once, when their module loads
  function Lazy(props: object) {
    const [Screen, setScreen] = useState(() => loaded)
    const [failed, setFailed] = useState(false)

    useEffect(() => {
      if (Screen || failed) return
      fetchScreen().then(
        screen => setScreen(() => screen),
        () => setFailed(true),
      )
    }, [Screen, failed])

    if (Screen) return <Screen {...props} />
    return failed ? <ScreenNotLoaded onRetry={() => setFailed(false)} /> : <ScreenLoading />
  }

  return Object.assign(Lazy, {preload: () => fetchScreen().catch(() => undefined)})
}
