import type {PressableProps} from 'react-native'

/**
 * For a plain view: Android reports the keys of a keyboard, and switches, as a click. Buttons and texts replace this
 * listener with their own.
 */
export const pressedByKey = ({disabled, onPress}: PressableProps): object =>
  disabled ? {} : {onClick: onPress}
