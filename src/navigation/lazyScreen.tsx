import {type ComponentType, useEffect, useState} from 'react'
import {ScreenLoading, ScreenNotLoaded} from './ScreenLoading'

export type LazyScreen = ComponentType<object> & {
  /** Loads the screen's code before it first shows, and that of the inner screen to which `route` leads. */
  preload: (route?: NestedRoute) => Promise<unknown>
}

/** A navigator's parameters: the name of the screen to open in it, and that screen's parameters. */
export interface NestedRoute {
  screen?: string
  params?: NestedRoute
}

/** Adds a `preload` to a navigator, which preloads one of its screens. */
export const withPreload = <Navigator extends ComponentType<object>>(
  Navigator: Navigator,
  screens: Partial<Record<string, ComponentType<object>>>,
) =>
  Object.assign(Navigator, {
    preload: async ({screen = '', params}: NestedRoute = {}) =>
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
    // The cast is safe, since the navigator passes `route` and `navigation`, and screens have no other props.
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
    preload: (route?: NestedRoute) =>
      fetchScreen()
        .then((screen: Partial<LazyScreen>) => screen.preload?.(route))
        .catch(() => undefined),
  })
}
