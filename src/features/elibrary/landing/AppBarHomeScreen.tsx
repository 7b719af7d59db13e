import {StyleSheet, View} from 'react-native'
import {HeaderActions} from '#/shared/header/HeaderActions'
import {Logo} from '#/ui/Logo'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** The header of the e-library. A title replaces the logo once the page is scrolled. */
export const AppBarHomeScreen = ({isScrolled}: {isScrolled: boolean}) => (
  <View style={[styles.bar, isScrolled && styles.scrolled]}>
    {isScrolled ? (
      <CustomText numberOfLines={1} ellipsizeMode="tail" style={styles.title}>
        E-Library
      </CustomText>
    ) : (
      <Logo height={28} white />
    )}
    <HeaderActions
      page_source="elibrary"
      tint={isScrolled ? THEME_COLORS.DARK_MAIN : THEME_COLORS.WHITE_COLOR}
    />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: actuatedNormalizeHorizontal(16),
    backgroundColor: THEME_COLORS.HEADER_PURPLE,
  },
  scrolled: {backgroundColor: THEME_COLORS.WHITE_COLOR},
  title: {flexShrink: 1, fontSize: 18, lineHeight: 26, fontFamily: FONTS.POPPINS_MEDIUM},
})
