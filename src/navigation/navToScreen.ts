import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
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

/** The whole container, for moves that start outside every screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()

/** The state of the nearest navigator, from the calling screen outwards, that fits. */
function findNavigator(navigation: Navigation, fits: (routeNames: readonly string[]) => boolean) {
  for (let handle: Navigation | undefined = navigation; handle; handle = handle.getParent()) {
    // Until the first move, the container's own `getState` knows no route names.
    const state: NavigationState | undefined =
      handle === navigationRef ? navigationRef.getRootState() : handle.getState()
    if (state?.routeNames && fits(state.routeNames)) return state
  }
}

/** Most screens are there only once somebody has signed in. */
export const isReachable = (navigation: Navigation, name: RouteName) =>
  !!findNavigator(navigation, names => names.includes(name))

const STACKS: Partial<Record<string, Record<string, {name: string}>>> = SCREENS
const screensIn = (stack: string) => Object.values(STACKS[stack] ?? {}).map(({name}) => name)

/**
 * Without `pop` an open screen would get a second copy on top of it, in the inner navigators too. A screen may have a
 * parameter of its own that is called "screen".
 */
function returning(name: string, params: Params): Params {
  const screen = screensIn(name).find(inner => inner === params.screen)
  if (!screen) return params
  return {...params, pop: true, params: returning(screen, {...(params.params as object | undefined)})}
}

function navigate(navigation: Navigation, name: RouteName, params: Params) {
  const holder = findNavigator(
    navigation,
    names => names.includes(name) || (screensIn(DASHBOARD).includes(name) && names.includes(DASHBOARD)),
  )
  // Tabs are reached through the route that shows them. "UserProfile" would else open the sign-up stack.
  const [target, targetParams] =
    !holder || holder.routeNames.includes(name) ? [name, params] : [DASHBOARD, {screen: name, params}]
  // A search lies on top of the page where it began, and what it has found on top of it, so that Back leads through all
  // of them. Tabs lie on top of nothing.
  const isSearch = [target, holder?.routes[holder.index]?.name].includes(APP_SCREENS.SEARCH_SCREEN)
  const pop = !isSearch || target === DASHBOARD
  navigation.dispatch(CommonActions.navigate(target, returning(target, targetParams), {pop}))
}

/** Leaves exactly one route in the navigator that holds `name`; whatever lay above or below it is gone. */
function reset(navigation: Navigation, name: RouteName, params: Params) {
  const holder = findNavigator(navigation, names => names.includes(name))
  if (!holder) return
  navigation.dispatch({...CommonActions.reset({index: 0, routes: [{name, params}]}), target: holder.key})
}

/**
 * Every forward move of the app. The nearest navigator that can carry out the verb does.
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
    case NAV_ACTION.POP_TO_TOP:
      return navigation.dispatch(StackActions.popToTop())
    case NAV_ACTION.RESET:
      return reset(navigation, name, copy)
  }
}
