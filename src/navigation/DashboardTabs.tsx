/*
 * Builds the signed-in app's tabs from one table, which gives each its route name, label and
 * screen. Discover is imported directly and can render at once, while the other screens are loaded
 * on demand and fetched early by a deferred loop. Two tabs are stacks of their own, so their pages
 * open inside the tab and the bar stays in view. The table feeds both the navigator and the
 * preloading of the whole group.
 */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import type {ComponentType} from 'react'
import {runLater} from '#/core/timing'
import {Discover} from '#/features/dashboard/Discover'
import {hiddenScreen} from '#/platform/focus'
import {BottomNavigationView, TAB_BAR_HEIGHT} from './BottomNavigationView'
import {createStack, NO_PARAMS} from './createStack'
import {lazyScreen, withPreload} from './lazyScreen'
import {APP_SCREENS, type ScreenIn} from './routes'
import {screenLayout} from './screenLayout'

const ELibraryHomeScreen = lazyScreen(
  () => import('#/features/elibrary/ELibraryHomeScreen'),
  'ELibraryHomeScreen',
)
const UserProfileScreen = lazyScreen(
  () => import('#/features/account/UserProfileScreen'),
  'UserProfileScreen',
)

const ProductScreen = lazyScreen(() => import('#/features/account/products/ProductScreen'), 'ProductScreen')
const CalendarScreen = lazyScreen(() => import('#/features/calendar/CalendarScreen'), 'CalendarScreen')
// Preloads the tabs while the splash shows, so that each opens at the first tap.
runLater(() => {
  // Discover needs no preload. The two stacks are represented by their first screens. The page of
  // purchased products isn't in this list, so it isn't fetched here.
  for (const screen of [ELibraryHomeScreen, ProductScreen, CalendarScreen, UserProfileScreen])
    screen.preload()
})

const MyProductsNavigator = createStack<ScreenIn<'ProductStack'>>(APP_SCREENS.PRODUCTS, {
  [APP_SCREENS.PRODUCTS]: ProductScreen,
  [APP_SCREENS.PURCHASED_PRODUCTS]: lazyScreen(
    () => import('#/features/account/products/MyProductsScreen'),
    'MyProductsScreen',
  ),
})
export const CalendarNavigator = createStack<ScreenIn<'CALENDAR_STACK'>>(APP_SCREENS.CALENDAR_SCREEN, {
  [APP_SCREENS.CALENDAR_SCREEN]: CalendarScreen,
})

interface DashboardTab {
  /**
   * Serves as the visible text and as the name that screen readers speak.
   */
  label: string
  screen: ComponentType<object>
}

/**
 * The record type demands an entry for each route of the dashboard, so a new route without a tab
 * fails to compile. The order of the entries is the order of the buttons.
 */
const TABS: Record<ScreenIn<'UserDashboardStack'>, DashboardTab> = {
  [APP_SCREENS.USER_DISCOVERY_SCREEN]: {label: 'Discover', screen: Discover},
  [APP_SCREENS.E_LIBRARY_HOME]: {label: 'eLibrary', screen: ELibraryHomeScreen},
  [APP_SCREENS.PRODUCTS_STACK]: {label: 'Products', screen: MyProductsNavigator},
  [APP_SCREENS.CALENDAR_SCREEN]: {label: 'Calendar', screen: CalendarNavigator},
  [APP_SCREENS.USER_PROFILE]: {label: 'Profile', screen: UserProfileScreen},
}

const Tab = createBottomTabNavigator()

/** The five tabs of the signed-in app. The tab bar covers their lower end, so each has a padding there. */
function TabNavigator() {
  // The style is worked out anew as the focus moves: the tabs out of focus get the hidden style on
  // top of the padding.
  return (
    <Tab.Navigator
      initialRouteName={APP_SCREENS.USER_DISCOVERY_SCREEN}
      screenLayout={screenLayout}
      tabBar={props => <BottomNavigationView {...props} />}
      screenOptions={({navigation}) => ({
        headerShown: false,
        sceneStyle: [{paddingBottom: TAB_BAR_HEIGHT}, !navigation.isFocused() && hiddenScreen],
      })}
    >
      {Object.entries(TABS).map(([name, {label, screen}]) => (
        <Tab.Screen
          key={name}
          name={name}
          component={screen}
          initialParams={NO_PARAMS}
          options={{tabBarLabel: label, tabBarAccessibilityLabel: label}}
        />
      ))}
    </Tab.Navigator>
  )
}

/**
 * Passes on the same screens under their route names, so that the group can be preloaded from
 * outside without a second list to maintain.
 */
export const DashboardTabs = withPreload(
  TabNavigator,
  Object.fromEntries(Object.entries(TABS).map(([name, {screen}]) => [name, screen])),
)
