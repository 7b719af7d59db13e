import {Pressable, type PressableProps, View, type ViewProps} from 'react-native'
import {pressedOnce} from '#/platform/doubleTap'
import {pressedByKey} from '#/platform/keys'

/**
 * Makes a whole card respond to taps without being a button. Screen readers, keyboards and switches use the `CardLink`
 * and the buttons inside.
 */
export const TapArea = ({onPress, ...props}: PressableProps) => (
  <Pressable accessible={false} tabIndex={-1} onPress={pressedOnce(onPress)} {...props} />
)

/** The link of a card, around its name. Taps go to the `TapArea`, so that it needs no costly `Pressable`. */
export const CardLink = ({onPress, ...props}: ViewProps & {onPress: () => void}) => (
  <View
    accessible
    accessibilityRole="link"
    focusable
    {...pressedByKey({accessibilityRole: 'link', onPress})}
    {...props}
  />
)
