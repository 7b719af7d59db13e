import {CommonActions, type NavigationState} from '@react-navigation/native'
import type {RouteName, ScreenProps} from '#/navigation/routes'

/** Puts one page in the place of the last ones, in a single move: no page in between shows or wakes up. */
export const replaceLast = (
  navigation: ScreenProps<RouteName>['navigation'],
  count: number,
  name: RouteName,
  params: object,
) =>
  navigation.dispatch((state: NavigationState) => {
    const routes = [...state.routes.slice(0, -count), {name, params}]
    return CommonActions.reset({...state, routes, index: routes.length - 1})
  })
