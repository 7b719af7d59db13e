import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import {ignoreSecondTap} from '#/platform/doubleTap'
import {
  APP_SCREENS,
  NAV_ACTION,
  type NavAction,
  type Navigation,
  type ParamsOf,
  type RouteName,
} from './routes'
import {SCREENS} from './screens'

const DASHBOARD = APP_SCREENS.USER_DASHBOARD_STACK

type Params = Record<string, unknown>

/** The navigation container, for code that belongs to no screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()

/** Returns the state of the nearest navigator that fits, from the calling screen outwards. */
function findNavigator(navigation: Navigation, fits: (routeNames: readonly string[]) => boolean) {
  for (let handle: Navigation | undefined = navigation; handle; handle = handle.getParent()) {
    // Before the first navigation, the container's own `getState` has no route names.
    const state: NavigationState | undefined =
      handle === navigationRef ? navigationRef.getRootState() : handle.getState()
    if (state?.routeNames && fits(state.routeNames)) return state
  }
}

/** Whether a screen can be opened. Most exist only after the sign-in. */
export const isReachable = (navigation: Navigation, name: RouteName) =>
  !!findNavigator(navigation, names => names.includes(name))

const STACKS: Partial<Record<string, Record<string, {name: string}>>> = SCREENS
const screensIn = (stack: string) => Object.values(STACKS[stack] ?? {}).map(({name}) => name)

/**
 * Adds `pop` for each inner navigator: without it, an open screen would get a second copy on top of it. Checks the name
 * in `screen`, since that may also be an ordinary parameter.
 */
function withPop(name: string, params: Params): Params {
  const screen = screensIn(name).find(inner => inner === params.screen)
  if (!screen) return params
  return {...params, pop: true, params: withPop(screen, {...(params.params as object | undefined)})}
}

function navigate(navigation: Navigation, name: RouteName, params: Params) {
  const holder = findNavigator(
    navigation,
    names => names.includes(name) || (screensIn(DASHBOARD).includes(name) && names.includes(DASHBOARD)),
  )
  // Tabs are opened through the route that holds them. Otherwise "UserProfile" would open the sign-up stack.
  const [target, targetParams] =
    !holder || holder.routeNames.includes(name) ? [name, params] : [DASHBOARD, {screen: name, params}]
  // A search opens on top of its page, and a result on top of the search, so that "Back" returns through all of them.
  // Tabs are always at the bottom of the stack.
  const isSearch = [target, holder?.routes[holder.index]?.name].includes(APP_SCREENS.SEARCH_SCREEN)
  const pop = !isSearch || target === DASHBOARD
  navigation.dispatch(CommonActions.navigate(target, withPop(target, targetParams), {pop}))
}

/** Removes all other routes from the navigator that holds `name`. */
function reset(navigation: Navigation, name: RouteName, params: Params) {
  const holder = findNavigator(navigation, names => names.includes(name))
  if (!holder) return
  navigation.dispatch({...CommonActions.reset({index: 0, routes: [{name, params}]}), target: holder.key})
}

/**
 * Opens a screen. All navigation goes through this function. The nearest navigator that can handle the action does.
 *
 *   navToScreen(navigation, APP_SCREENS.EXAM_STACK, NAV_ACTION.NAVIGATE, {
 *     screen: APP_SCREENS.EXAM_LISTING,
 *     params: {stream: 18},
 *   })
 */
export function navToScreen<Name extends RouteName>(
  navigation: Navigation | undefined,
  name: Name,
  action: NavAction,
  params?: ParamsOf<Name>,
) {
  if (!navigation || !name || !action) return
  // Phones take a moment to show the page. A double tap would open it again, and load it twice.
  ignoreSecondTap()
  const copy: Params = {...params}
  switch (action) {
    case NAV_ACTION.NAVIGATE:
      return navigate(navigation, name, copy)
    case NAV_ACTION.REPLACE:
      return navigation.dispatch(StackActions.replace(name, copy))
    case NAV_ACTION.PUSH:
      return navigation.dispatch(StackActions.push(name, copy))
    case NAV_ACTION.GO_BACK:
      return navigation.dispatch(CommonActions.goBack())
    case NAV_ACTION.POP:
      return navigation.dispatch(StackActions.pop())
    case NAV_ACTION.POP_TO_TOP: {
      // A link may have opened the stack without its first screen.
      const isOpen = findNavigator(navigation, names => names.includes(name))?.routes[0]?.name === name
      return isOpen ? navigation.dispatch(StackActions.popToTop()) : reset(navigation, name, copy)
    }
    case NAV_ACTION.RESET:
      return reset(navigation, name, copy)
  }
}
