import type {ReactNode, Ref} from 'react'
import {Pressable, type PressableProps, type StyleProp, type View, type ViewStyle} from 'react-native'
import {pressedBySpace} from '#/platform/keys'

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
  accessibilityState: {checked, expanded, selected, busy} = {},
  ...props
}: PressableFadeProps) {
  return (
    <Pressable
      // A browser knows the states only by these names, and phones by these too.
      aria-checked={checked}
      aria-expanded={expanded}
      aria-selected={selected}
      // A browser's buttons aren't selected, but pressed.
      {...(accessibilityRole === 'button' && {'aria-pressed': selected})}
      aria-busy={busy}
      accessibilityRole={accessibilityRole}
      {...pressedBySpace({...props, accessibilityRole})}
      {...props}
      style={({pressed}) => [style, pressed && {opacity: activeOpacity}]}
    />
  )
}
