import type {PressableProps} from 'react-native'

/** Phones know by themselves what a keyboard's keys do. */
export const pressedByKey = (_: PressableProps): object => ({})
