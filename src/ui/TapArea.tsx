import {Pressable, type PressableProps} from 'react-native'
import {pressedOnce} from '#/platform/doubleTap'

/**
 * Makes a whole card respond to taps without being a button. Screen readers and keyboards use the title and the buttons
 * inside.
 */
export const TapArea = ({onPress, ...props}: PressableProps) => (
  <Pressable accessible={false} tabIndex={-1} onPress={pressedOnce(onPress)} {...props} />
)
