import {StyleSheet, View} from 'react-native'
import {BackButton} from './BackButton'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface TopBarProps {
  title?: string
  /** Goes back one screen unless told otherwise. */
  onBackPress?: () => void
}

/** The white bar over the pages of the profile: back, and the page's name. */
export function TopBar({title = '', onBackPress}: TopBarProps) {
  return (
    <View style={styles.bar}>
      <BackButton onPress={onBackPress} style={styles.back} />
      <CustomText role={title ? 'heading' : undefined} numberOfLines={1} style={styles.title}>
        {title}
      </CustomText>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 16,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  back: {paddingVertical: 16, paddingLeft: 16, paddingRight: 12},
  title: {
    flex: 1,
    fontSize: 18,
    lineHeight: 26,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
})
