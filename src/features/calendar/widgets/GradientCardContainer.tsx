import {LinearGradient} from 'expo-linear-gradient'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {SCREEN} from '#/ui/scaling'

interface GradientCardContainerProps {
  /** From top to bottom. */
  colors: readonly [string, string]
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

export const GradientCardContainer = ({colors, style, children}: GradientCardContainerProps) => (
  <LinearGradient colors={colors} style={[styles.box, style]}>
    {children}
  </LinearGradient>
)

const styles = StyleSheet.create({
  box: {
    width: SCREEN.WIDTH * 0.29,
    height: SCREEN.WIDTH * 0.18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
})
