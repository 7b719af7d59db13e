/*
 * Shows a back arrow whose press runs the caller's handler or, without one, asks the navigator to
 * go back.
 */
import {NavigationContext} from '@react-navigation/native'
import {useContext} from 'react'
import {NavBackArrowSVG} from './icons'
import {PressableFade, type PressableFadeProps} from './PressableFade'
import {THEME_COLORS} from './theme'

interface BackButtonProps extends Pick<PressableFadeProps, 'style' | 'hitSlop'> {
  color?: string
  /** By default, goes back one screen. */
  onPress?: () => void
}

/** The arrow at the top of a page. */
export function BackButton({color = THEME_COLORS.DARK_MAIN, onPress, hitSlop = 12, style}: BackButtonProps) {
  // Read from the context because `useNavigation` throws outside a navigator. Here the value is
  // just undefined there, and a press without `onPress` does nothing.
  const navigation = useContext(NavigationContext)
  return (
    <PressableFade
      onPress={() => (onPress ? onPress() : navigation?.goBack())}
      accessibilityLabel="Back"
      hitSlop={hitSlop}
      style={style}
    >
      <NavBackArrowSVG stroke={color} />
    </PressableFade>
  )
}
