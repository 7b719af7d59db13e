import {NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {type ComponentType, type ReactNode, useState} from 'react'
import {Provider} from 'react-redux'
import {type appStore, createAppStore} from '#/store/appStore'
import {NoticePlace} from '#/ui/notices'
import {navigationRef} from './navToScreen'

/** The surroundings of a screen in tests: a store, a navigation container, and the notices. */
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

/** A navigator with a single screen. */
export const OnlyScreen = ({component, params}: {component: ComponentType<never>; params?: object}) => (
  <Stack.Navigator>
    <Stack.Screen name="Screen" component={component as ComponentType<object>} initialParams={params} />
  </Stack.Navigator>
)
