import type {ReactNode, Ref} from 'react'
import {Pressable, type PressableProps, type StyleProp, type View, type ViewStyle} from 'react-native'
import {pressedOnce} from '#/platform/doubleTap'
import {HitArea} from '#/platform/HitArea'
import {pressedByKey} from '#/platform/keys'

export interface PressableFadeProps extends Omit<PressableProps, 'style' | 'children'> {
  activeOpacity?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<View>
}

/** The base of every button: fades while pressed, and ignores the second half of a double tap. */
export function PressableFade({
  activeOpacity = 0.6,
  style,
  accessibilityRole = 'button',
  accessibilityState: {checked, expanded, selected, busy} = {},
  onPress,
  disabled,
  hitSlop,
  children,
  ...props
}: PressableFadeProps) {
  return (
    <Pressable
      // react-native-web reads only the aria names, and phones accept them, too.
      aria-checked={checked}
      aria-expanded={expanded}
      aria-selected={selected}
      // In HTML, a button has no `aria-selected`, only `aria-pressed`.
      {...(accessibilityRole === 'button' && {'aria-pressed': selected})}
      aria-busy={busy}
      accessibilityRole={accessibilityRole}
      onPress={pressedOnce(onPress)}
      disabled={disabled}
      hitSlop={hitSlop}
      {...pressedByKey({accessibilityRole, disabled, onPress})}
      {...props}
      style={({pressed}) => [style, pressed && {opacity: activeOpacity}]}
    >
      <HitArea hitSlop={hitSlop} />
      {children}
    </Pressable>
  )
}
