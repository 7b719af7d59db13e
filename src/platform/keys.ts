import type {PressableProps} from 'react-native'

/** Does nothing on phones, which handle the keys of a keyboard themselves. */
export const pressedByKey = (_: PressableProps): object => ({})
