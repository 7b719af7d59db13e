import type {PressableProps, TextProps} from 'react-native'

/** Phones know by themselves what a keyboard's keys do. */
export const pressedBySpace = (_: PressableProps): PressableProps => ({})
export const pressedByEnter = (_: TextProps): TextProps => ({})
