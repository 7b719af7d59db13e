import {createNativeStackNavigator, type NativeStackNavigationOptions} from '@react-navigation/native-stack'
import type {ComponentType} from 'react'
import {withPreload} from './lazyScreen'
import type {RouteName} from './routes'
import {screenLayout} from './screenLayout'

const screenOptions = {
  // Screens have headers of their own.
  headerShown: false,
  // From iOS 26 on, a swipe back may start anywhere by default. It would replace the swipes between tabs.
  fullScreenGestureEnabled: false,
}

/** The default, so that `route.params` is never undefined. */
export const NO_PARAMS = {}

/**
 * Makes a stack navigator from a table of its screens. `createStack<ScreenIn<'ExamStack'>>(…)` checks that none is
 * missing.
 */
export function createStack<Name extends RouteName>(
  initialRouteName: NoInfer<Name> | undefined,
  screens: Record<Name, ComponentType<object>>,
  options: Partial<Record<string, NativeStackNavigationOptions>> = {},
) {
  const Stack = createNativeStackNavigator()

  // biome-ignore lint/correctness/noComponentHookFactories: navigators are made once, when their module loads
  function StackNavigator() {
    return (
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={screenOptions}
        screenLayout={screenLayout}
      >
        {Object.entries<ComponentType<object>>(screens).map(([name, component]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            initialParams={NO_PARAMS}
            options={options[name]}
          />
        ))}
      </Stack.Navigator>
    )
  }
  return withPreload(StackNavigator, screens)
}
