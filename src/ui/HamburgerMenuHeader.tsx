import {StyleSheet} from 'react-native'
import {TitleBar, type TitleBarProps} from './TitleBar'
import {THEME_COLORS} from './theme'

/** The white header of the inbox, of events and of the guidelines. It has no menu, despite its name. */
export const HamburgerMenuHeader = ({title}: Pick<TitleBarProps, 'title'>) => (
  <TitleBar title={title} style={styles.bar} titleStyle={styles.title} />
)

const styles = StyleSheet.create({
  bar: {height: 60, gap: 20, paddingHorizontal: 15, backgroundColor: THEME_COLORS.WHITE_COLOR},
  title: {color: THEME_COLORS.BLACK_5},
})
