import type {PressableProps} from 'react-native'

/**
 * Android reports the keys of a keyboard, and switches, as a click. Only a plain view needs this: buttons handle it
 * themselves.
 */
export const pressedByKey = ({disabled, onPress}: PressableProps): object =>
  disabled ? {} : {onClick: onPress}
