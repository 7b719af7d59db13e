import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import {NavigationContainer, type ParamListBase, useNavigation, useRoute} from '@react-navigation/native'
import {act, render} from '@testing-library/react-native'
import type {GestureResponderEvent} from 'react-native'
import {pressedOnce} from '#/platform/doubleTap'
import {createStack} from './createStack'
import {navigationRef, navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION, type NavAction, type Navigation, type RouteName} from './routes'

const S = APP_SCREENS
const {NAVIGATE, REPLACE, PUSH, GO_BACK, POP, POP_TO_TOP, RESET} = NAV_ACTION

/** The `navigation` of each screen, by the name of its route. */
const screens: Record<string, Navigation> = {}
function Page() {
  const {name} = useRoute()
  screens[name] = useNavigation()
  return null
}

const Tab = createBottomTabNavigator()
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name={S.USER_DISCOVERY_SCREEN} component={Page} />
    <Tab.Screen name={S.USER_PROFILE} component={Page} />
  </Tab.Navigator>
)
const Home = createStack(S.USER_DASHBOARD_STACK, {
  [S.USER_DASHBOARD_STACK]: Tabs,
  [S.SEARCH_SCREEN]: Page,
  [S.COLLEGES_STACK]: createStack(S.COLLEGE_LISTING, {
    [S.COLLEGE_LISTING]: Page,
    [S.COLLEGE_WEB_VIEW_SCREEN]: Page,
  }),
})
const Root = createStack(S.MOBILE_INPUT_SCREEN, {
  [S.MOBILE_INPUT_SCREEN]: Page,
  [S.USER_PROFILE]: createStack(S.USER_DETAILS, {[S.USER_DETAILS]: Page}),
  [S.HOME_STACK]: Home,
})

type State = {routes: {name: string; params?: object; state?: State}[]; index?: number}
/** All open screens, the current one last: "MobileInputScreen | HomeStack > UserDashboardStack". */
const picture = ({routes, index = routes.length - 1}: State): string =>
  routes
    .slice(0, index + 1)
    .slice(routes.some(({name}) => name === S.USER_DISCOVERY_SCREEN) ? index : 0)
    .map(({name, state}) => (state ? `${name} > (${picture(state)})` : name))
    .join(' | ')
const open = () => picture(navigationRef.getRootState() as State)
const front = () => navigationRef.getCurrentRoute()

const move = (from: string, name: RouteName, action: NavAction, params?: object) =>
  act(() => navToScreen(screens[from], name, action, params))

beforeEach(() => {
  render(
    <NavigationContainer<ParamListBase> ref={navigationRef}>
      <Root />
    </NavigationContainer>,
  )
})
const goHome = () => move(S.MOBILE_INPUT_SCREEN, S.HOME_STACK, RESET)
const TABS = 'HomeStack > (UserDashboardStack > (UserDiscoveryScreen)'

test('navigating to an open screen returns to it with the new parameters', () => {
  goHome()
  const list = (stream: number) => ({screen: S.COLLEGE_LISTING, params: {stream}})
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE, list(1))
  move(S.COLLEGE_LISTING, S.COLLEGE_WEB_VIEW_SCREEN, NAVIGATE)
  expect(front()).toMatchObject({name: S.COLLEGE_WEB_VIEW_SCREEN, params: {}})
  move(S.COLLEGE_WEB_VIEW_SCREEN, S.COLLEGES_STACK, NAVIGATE, list(2))
  expect(open()).toBe(`${TABS} | CollegesStack > (CollegeListing))`)
  expect(front()?.params).toEqual({stream: 2})
})

test('a double tap opens a page once', () => {
  goHome()
  const openList = pressedOnce(() =>
    move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE, {
      screen: S.COLLEGE_LISTING,
      params: {stream: 1},
    }),
  )
  const tap = (timestamp: number) =>
    openList?.({
      currentTarget: 1,
      nativeEvent: {pageX: 100, pageY: 700, timestamp},
    } as unknown as GestureResponderEvent)
  tap(1000)
  const opened = front()?.params
  expect(opened).toEqual({stream: 1})
  tap(1200)
  expect(front()?.params).toBe(opened)
})

test('"Back" returns from a search result to the search, and from there to the page before it', () => {
  goHome()
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE)
  move(S.COLLEGE_LISTING, S.SEARCH_SCREEN, NAVIGATE)
  move(S.SEARCH_SCREEN, S.COLLEGES_STACK, NAVIGATE, {screen: S.COLLEGE_WEB_VIEW_SCREEN})
  move(S.COLLEGE_WEB_VIEW_SCREEN, S.SEARCH_SCREEN, NAVIGATE)
  const search = `${TABS} | CollegesStack > (CollegeListing) | SearchScreen`
  const found = `${search} | CollegesStack > (CollegeDetailWebViewScreen)`
  for (const pages of [`${found} | SearchScreen`, found, search]) {
    expect(open()).toBe(`${pages})`)
    act(() => navigationRef.goBack())
  }
  move(S.COLLEGE_LISTING, S.SEARCH_SCREEN, NAVIGATE)
  move(S.SEARCH_SCREEN, S.USER_PROFILE, NAVIGATE)
  expect(open()).toBe('HomeStack > (UserDashboardStack > (UserProfile))')
})

test('a screen may have a parameter that is called "screen"', () => {
  goHome()
  const params = {screen: 'CollegeListing', stream: 1}
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE, {screen: S.COLLEGE_LISTING, params})
  expect(front()?.params).toEqual(params)
})

test('"UserProfile" is the sign-up before the login, and a tab after it', () => {
  move(S.MOBILE_INPUT_SCREEN, S.USER_PROFILE, NAVIGATE)
  expect(open()).toBe('MobileInputScreen | UserProfile > (UserDetails)')
  move(S.USER_DETAILS, S.HOME_STACK, RESET)
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE)
  move(S.COLLEGE_LISTING, S.USER_PROFILE, NAVIGATE, {openRatingPopup: true})
  expect(open()).toBe('HomeStack > (UserDashboardStack > (UserProfile))')
  expect(front()?.params).toEqual({openRatingPopup: true})
})

test('a reset leaves one screen in the navigator that holds it, wherever it is called', () => {
  goHome()
  expect(open()).toBe(`${TABS})`)
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE)
  move(S.COLLEGE_LISTING, S.MOBILE_INPUT_SCREEN, RESET)
  expect(open()).toBe('MobileInputScreen')
  goHome()
  act(() => navToScreen(navigationRef, S.MOBILE_INPUT_SCREEN, RESET))
  expect(open()).toBe('MobileInputScreen')
})

test('replace and pop reach the nearest stack, from a tab as well', () => {
  move(S.MOBILE_INPUT_SCREEN, S.USER_PROFILE, NAVIGATE)
  move(S.USER_DETAILS, S.HOME_STACK, REPLACE)
  expect(open()).toBe(`MobileInputScreen | ${TABS})`)
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE)
  move(S.COLLEGE_LISTING, S.COLLEGE_WEB_VIEW_SCREEN, NAVIGATE)
  move(S.COLLEGE_WEB_VIEW_SCREEN, S.COLLEGE_LISTING, POP_TO_TOP)
  expect(front()?.name).toBe(S.COLLEGE_LISTING)
  move(S.COLLEGE_LISTING, S.COLLEGE_LISTING, POP)
  expect(open()).toBe(`MobileInputScreen | ${TABS})`)
  // As from a link, without the first screen below it.
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE, {screen: S.COLLEGE_WEB_VIEW_SCREEN})
  move(S.COLLEGE_WEB_VIEW_SCREEN, S.COLLEGE_LISTING, POP_TO_TOP)
  expect(open()).toBe(`MobileInputScreen | ${TABS} | CollegesStack > (CollegeListing))`)
  move(S.COLLEGE_LISTING, S.COLLEGE_LISTING, POP)
  move(S.USER_DISCOVERY_SCREEN, S.USER_DISCOVERY_SCREEN, POP)
  expect(open()).toBe('MobileInputScreen')
})

test('push opens a second copy, and going back leaves the first', () => {
  goHome()
  move(S.USER_DISCOVERY_SCREEN, S.COLLEGES_STACK, NAVIGATE, {screen: S.COLLEGE_LISTING, params: {stream: 1}})
  move(S.COLLEGE_LISTING, S.COLLEGE_LISTING, PUSH, {stream: 2})
  expect(open()).toBe(`${TABS} | CollegesStack > (CollegeListing | CollegeListing))`)
  expect(front()?.params).toEqual({stream: 2})
  move(S.COLLEGE_LISTING, S.COLLEGE_LISTING, GO_BACK)
  expect(front()?.params).toEqual({stream: 1})
})

test('a call without a name or an action changes nothing', () => {
  move(S.MOBILE_INPUT_SCREEN, S.USER_PROFILE, NAVIGATE)
  // Names that come from links and records may be missing.
  move(S.USER_DETAILS, '' as RouteName, POP)
  move(S.USER_DETAILS, S.HOME_STACK, undefined as unknown as NavAction)
  expect(open()).toBe('MobileInputScreen | UserProfile > (UserDetails)')
})
