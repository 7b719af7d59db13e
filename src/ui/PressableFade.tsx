import type {ReactNode, Ref} from 'react'
import {Pressable, type PressableProps, type StyleProp, type View, type ViewStyle} from 'react-native'

export interface PressableFadeProps extends Omit<PressableProps, 'style' | 'children'> {
  activeOpacity?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<View>
}

/** Everything that can be pressed: it fades while a finger rests on it. */
export function PressableFade({
  activeOpacity = 0.6,
  style,
  accessibilityRole = 'button',
  ...props
}: PressableFadeProps) {
  return (
    <Pressable
      {...props}
      accessibilityRole={accessibilityRole}
      style={({pressed}) => [style, pressed && {opacity: activeOpacity}]}
    />
  )
}
