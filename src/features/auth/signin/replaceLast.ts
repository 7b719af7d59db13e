import {CommonActions, type NavigationState} from '@react-navigation/native'
import type {RouteName, ScreenProps} from '#/navigation/routes'

/** Replaces the last pages of the stack with one page, in one step, so that no page in between gets the focus. */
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
