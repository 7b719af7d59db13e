import {StyleSheet} from 'react-native'
import {TitleBar, type TitleBarProps} from './TitleBar'
import {FONTS, THEME_COLORS} from './theme'

/** The white header of the student's own pages, such as the profile and the settings. */
export const TopBar = (props: TitleBarProps) => (
  <TitleBar {...props} style={styles.bar} titleStyle={styles.title} />
)

const styles = StyleSheet.create({
  bar: {height: 52, gap: 12, paddingHorizontal: 16, backgroundColor: THEME_COLORS.WHITE_COLOR},
  title: {fontFamily: FONTS.POPPINS_MEDIUM},
})
