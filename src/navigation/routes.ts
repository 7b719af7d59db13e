import type {GenericNavigation, NavigationProp, ParamListBase} from '@react-navigation/native'
import {SCREENS, TAKEN_NAMES} from './screens'

const lines = Object.values<Record<string, {name: string}>>(SCREENS).flatMap(Object.entries<{name: string}>)

/** The name of every screen and of every stack. */
export const APP_SCREENS = {
  ...TAKEN_NAMES,
  ...(Object.fromEntries(lines.map(([key, {name}]) => [key, name])) as {
    [Key in keyof Lines]: Lines[Key]['name']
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

/** What navToScreen needs of a screen's handle, or of the whole container's. */
export type Navigation = Pick<
  GenericNavigation<ParamListBase>,
  'addListener' | 'dispatch' | 'getParent' | 'getState' | 'isFocused'
>

/* ---- What the compiler learns from screens.ts ---- */

type Stacks = typeof SCREENS
/** The lines of all stacks in one record. */
type Lines = Joined<Stacks[keyof Stacks]>
/** Makes `A & B` of `A | B`. */
type Joined<Union> = (Union extends object ? (one: Union) => void : never) extends (all: infer All) => void
  ? All
  : never
type Line = Lines[keyof Lines]

export type RouteName = Line['name']
/** A screen that is a stack of its own. */
export type StackName = keyof Stacks & RouteName
export type ScreenIn<Stack extends keyof Stacks> =
  Stacks[Stack] extends Record<string, {name: infer Name extends RouteName}> ? Name : never

/** What each screen is opened with. Each parameter may be missing; the record itself is always there. */
type ScreenParams = {
  [One in Line as One['name']]: One extends {params: infer Params} ? Partial<Params> : {nothing?: never}
}

export interface ScreenProps<Name extends RouteName> {
  route: {key: string; name: Name; params: ScreenParams[Name]}
  navigation: NavigationProp<ParamListBase>
}

/** What `navToScreen` takes for a screen: its own parameters, or the way through a stack to one of its screens. */
export type ParamsOf<Name extends RouteName> = Name extends StackName
  ? WayInto<Name> | (ScreenParams[Name] & {screen?: undefined})
  : ScreenParams[Name]

type WayInto<Stack extends StackName> = {
  [Screen in ScreenIn<Stack>]: {screen: Screen; params?: ParamsOf<Screen>}
}[ScreenIn<Stack>]
