import {type ComponentType, useEffect, useState} from 'react'
import {ScreenLoading, ScreenNotLoaded} from './ScreenLoading'

export type LazyScreen = ComponentType<object> & {
  /** Fetches the screen's code ahead of its first showing, and that of the screen within it which `way` leads to. */
  preload: (way?: Way) => Promise<unknown>
}

/** What a navigator is opened with: the name of one of its screens, and what that one gets. */
export interface Way {
  screen?: string
  params?: Way
}

/** Gives a navigator the `preload` that its screens have. */
export const preloading = <Navigator extends ComponentType<object>>(
  Navigator: Navigator,
  screens: Partial<Record<string, ComponentType<object>>>,
) =>
  Object.assign(Navigator, {
    preload: async ({screen = '', params}: Way = {}) =>
      (screens[screen] as Partial<LazyScreen> | undefined)?.preload?.(params),
  })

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

  return Object.assign(Lazy, {
    preload: (way?: Way) =>
      fetchScreen()
        .then((screen: Partial<LazyScreen>) => screen.preload?.(way))
        .catch(() => undefined),
  })
}
