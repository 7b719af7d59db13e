import type {GenericNavigation, NavigationProp, ParamListBase} from '@react-navigation/native'
import {RESERVED_NAMES, SCREENS} from './screens'

const entries = Object.values<Record<string, {name: string}>>(SCREENS).flatMap(Object.entries<{name: string}>)

/** The name of every screen and of every stack. */
export const APP_SCREENS = {
  ...RESERVED_NAMES,
  ...(Object.fromEntries(entries.map(([key, {name}]) => [key, name])) as {
    [Key in keyof Entries]: Entries[Key]['name']
  }),
}

export const NAV_ACTION = {
  NAVIGATE: 'navigate',
  REPLACE: 'replace',
  POP: 'pop',
  POP_TO_TOP: 'popToTop',
  PUSH: 'push',
  GO_BACK: 'goBack',
  RESET: 'reset',
} as const

export type NavAction = (typeof NAV_ACTION)[keyof typeof NAV_ACTION]

/** The part of `navigation` that navToScreen needs. A screen has one, and so has the container. */
export type Navigation = Pick<
  GenericNavigation<ParamListBase>,
  'dispatch' | 'getParent' | 'getState' | 'isFocused'
>

/* ---- Types derived from screens.ts ---- */

type Stacks = typeof SCREENS
/** The entries of all stacks in one record. */
type Entries = UnionToIntersection<Stacks[keyof Stacks]>
type UnionToIntersection<Union> = (Union extends object ? (one: Union) => void : never) extends (
  all: infer All,
) => void
  ? All
  : never
type Entry = Entries[keyof Entries]

export type RouteName = Entry['name']
/** A screen that is a stack of its own. */
export type StackName = keyof Stacks & RouteName
export type ScreenIn<Stack extends keyof Stacks> =
  Stacks[Stack] extends Record<string, {name: infer Name extends RouteName}> ? Name : never

/** The parameters of each screen. Each of them may be missing, but the record itself never is. */
type ScreenParams = {
  [One in Entry as One['name']]: One extends {params: infer Params} ? Partial<Params> : {nothing?: never}
}

export interface ScreenProps<Name extends RouteName> {
  route: {key: string; name: Name; params: ScreenParams[Name]}
  navigation: NavigationProp<ParamListBase>
}

/** The parameters that `navToScreen` takes: those of a screen, or for a stack the inner screen to open. */
export type ParamsOf<Name extends RouteName> = Name extends StackName
  ? NestedParams<Name> | (ScreenParams[Name] & {screen?: undefined})
  : ScreenParams[Name]

type NestedParams<Stack extends StackName> = {
  [Screen in ScreenIn<Stack>]: {screen: Screen; params?: ParamsOf<Screen>}
}[ScreenIn<Stack>]
