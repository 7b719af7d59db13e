import {type DimensionValue, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Looping} from '#/platform/Looping'
import {THEME_COLORS} from './theme'

interface SkeletonProps {
  width?: DimensionValue
  height?: DimensionValue
  /** Corner radius. */
  radius?: number
  style?: StyleProp<ViewStyle>
}

/** A pale block in the place of something that is still loading. */
export const Skeleton = ({width = '100%', height = 14, radius = 6, style}: SkeletonProps) => (
  <Looping motion="breathe" style={[styles.block, {width, height, borderRadius: radius}, style]} />
)

const styles = StyleSheet.create({block: {backgroundColor: THEME_COLORS.LAVENDER_MIST}})
