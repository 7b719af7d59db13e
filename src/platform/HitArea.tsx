import type {PressableProps} from 'react-native'

/** Does nothing on phones, where `hitSlop` works. */
export const HitArea = (_: Pick<PressableProps, 'hitSlop'>) => null
