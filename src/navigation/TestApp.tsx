import {NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {type ComponentType, type ReactNode, useState} from 'react'
import {Provider} from 'react-redux'
import {type appStore, createAppStore} from '#/store/appStore'
import {NoticePlace} from '#/ui/notices'
import {navigationRef} from './navToScreen'

/** What a screen stands in, for tests: a store, the way to other screens, and a place for notices. */
export function TestApp({store, children}: {store?: typeof appStore; children: ReactNode}) {
  const [ownStore] = useState(createAppStore)
  return (
    <Provider store={store ?? ownStore}>
      <NavigationContainer ref={navigationRef}>{children}</NavigationContainer>
      <NoticePlace />
    </Provider>
  )
}

const Stack = createNativeStackNavigator()

/** The app's only screen. */
export const OnlyScreen = ({component, params}: {component: ComponentType<never>; params?: object}) => (
  <Stack.Navigator>
    <Stack.Screen name="Screen" component={component as ComponentType<object>} initialParams={params} />
  </Stack.Navigator>
)
