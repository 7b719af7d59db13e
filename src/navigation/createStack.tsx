import {createNativeStackNavigator, type NativeStackNavigationOptions} from '@react-navigation/native-stack'
import type {ComponentType} from 'react'
import {preloading} from './lazyScreen'
import type {RouteName} from './routes'
import {screenLayout} from './screenLayout'

/** Screens draw their own headers. */
export const screenOptions = {headerShown: false}

/** A route always has parameters, if only an empty record, however it was opened. */
export const NO_PARAMS = {}

/**
 * A stack navigator from a table of its screens. `createStack<ScreenIn<'ExamStack'>>(…)` makes sure that all of them
 * are there.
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
  return preloading(StackNavigator, screens)
}
