import {StyleSheet, View} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {THEME_COLORS} from '#/ui/theme'

interface ProgressBarProps {
  barColor?: string
  backgroundColor?: string
}

/** An indeterminate progress bar. */
export const ProgressBar = ({
  barColor = THEME_COLORS.PRIMARY,
  backgroundColor = THEME_COLORS.COLOR_ORANGE_8,
}: ProgressBarProps) => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel="Sending"
    style={[styles.strip, {backgroundColor}]}
  >
    <AnimatedView motion="pass" style={[styles.bar, {backgroundColor: barColor}]} />
  </View>
)

const styles = StyleSheet.create({
  strip: {height: 4, borderRadius: 2, overflow: 'hidden', justifyContent: 'center'},
  // The animation also scales the height. A square is high enough to fill the strip from the start.
  bar: {width: 100, height: 100},
})
