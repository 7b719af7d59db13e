import {StyleSheet, View} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {THEME_COLORS} from '#/ui/theme'

interface ProgressBarProps {
  barColor?: string
  backgroundColor?: string
}

/** Something is on its way; nobody knows for how long. */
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
  // It grows in height, too: as a square, it fills the strip from the start.
  bar: {width: 100, height: 100},
})
