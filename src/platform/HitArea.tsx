import type {PressableProps} from 'react-native'

/** Phones widen by themselves what a finger can hit. */
export const HitArea = (_: Pick<PressableProps, 'hitSlop'>) => null
