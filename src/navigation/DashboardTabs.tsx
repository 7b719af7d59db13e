import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import type {ComponentType} from 'react'
import {behind} from '#/platform/focus'
import {actuatedNormalizeVertical} from '#/ui/scaling'
import {BottomNavigationView} from './BottomNavigationView'
import {NO_PARAMS} from './createStack'
import {CalendarNavigator, MyProductsNavigator} from './featureStacks'
import {lazyScreen} from './lazyScreen'
import type {ScreenIn} from './routes'
import {APP_SCREENS} from './routes'
import {screenLayout} from './screenLayout'

const Discover = lazyScreen(() => import('#/features/dashboard/Discover'), 'Discover')
// This file loads while the splash shows, and this is the page behind it.
Discover.preload()

const ELibraryHomeScreen = lazyScreen(
  () => import('#/features/elibrary/ELibraryHomeScreen'),
  'ELibraryHomeScreen',
)
const UserProfileScreen = lazyScreen(
  () => import('#/features/account/UserProfileScreen'),
  'UserProfileScreen',
)

interface DashboardTab {
  label: string
  name: ScreenIn<'UserDashboardStack'>
  screen: ComponentType<object>
}

const TABS: DashboardTab[] = [
  {label: 'Discover', name: APP_SCREENS.USER_DISCOVERY_SCREEN, screen: Discover},
  {label: 'eLibrary', name: APP_SCREENS.E_LIBRARY_HOME, screen: ELibraryHomeScreen},
  {label: 'Products', name: APP_SCREENS.PRODUCTS_STACK, screen: MyProductsNavigator},
  {label: 'Calendar', name: APP_SCREENS.CALENDAR_SCREEN, screen: CalendarNavigator},
  {label: 'Profile', name: APP_SCREENS.USER_PROFILE, screen: UserProfileScreen},
]

const Tab = createBottomTabNavigator()

/** The five tabs of the signed-in app. Their bar lies over the scenes, so each scene keeps its height free. */
export function DashboardTabs() {
  return (
    <Tab.Navigator
      initialRouteName={APP_SCREENS.USER_DISCOVERY_SCREEN}
      screenLayout={screenLayout}
      tabBar={props => <BottomNavigationView {...props} />}
      screenOptions={({navigation}) => ({
        headerShown: false,
        sceneStyle: [{paddingBottom: actuatedNormalizeVertical(60)}, !navigation.isFocused() && behind],
      })}
    >
      {TABS.map(({label, name, screen}) => (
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
