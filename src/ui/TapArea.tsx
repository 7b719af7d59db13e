import {Pressable, type PressableProps} from 'react-native'
import {pressedOnce} from '#/platform/doubleTap'

/**
 * All of a card takes a tap, but it isn't one button: a screen reader and a keyboard find its title and the buttons in
 * it.
 */
export const TapArea = ({onPress, ...props}: PressableProps) => (
  <Pressable accessible={false} tabIndex={-1} onPress={pressedOnce(onPress)} {...props} />
)
