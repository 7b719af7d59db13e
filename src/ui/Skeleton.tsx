import type {ReactNode} from 'react'
import {type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {THEME_COLORS} from './theme'
import {useIsSlow} from './useIsSlow'

interface SkeletonProps {
  width?: DimensionValue
  height?: DimensionValue
  /** Corner radius. */
  radius?: number
  style?: StyleProp<ViewStyle>
}

/** A placeholder block for content that is loading. */
export const Skeleton = ({width = '100%', height = 14, radius = 6, style}: SkeletonProps) => (
  <View style={[styles.block, {width, height, borderRadius: radius}, style]} />
)

interface SkeletonsProps {
  /** For screen readers. */
  label?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A group of blocks that share one animation, to save work on slow phones. */
export function Skeletons({label = 'Loading', style, children}: SkeletonsProps) {
  const isSlow = useIsSlow(150)
  return isSlow ? (
    <AnimatedView motion="breathe" accessible accessibilityLabel={label} style={style}>
      {children}
    </AnimatedView>
  ) : (
    <View accessible accessibilityLabel={label} style={style} />
  )
}

const styles = StyleSheet.create({block: {backgroundColor: THEME_COLORS.LAVENDER_MIST}})
