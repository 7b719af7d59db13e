import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {CustomText, Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {EmptyBookListSVG} from './drawings'

/** The empty state of a list of books. Without a `text`, it links to all books. */
export function EmptyBookListScreen({text}: {text?: string}) {
  const navigation = useNavigation()
  const openLibrary = () => navToScreen(navigation, APP_SCREENS.E_LIBRARY_HOME, NAV_ACTION.NAVIGATE)
  return (
    <View style={styles.page}>
      <EmptyBookListSVG />
      {text ? (
        <CustomText numberOfLines={5} ellipsizeMode="tail" style={styles.text}>
          {text}
        </CustomText>
      ) : (
        <>
          <CustomText style={styles.text}>No downloads yet,</CustomText>
          <CustomText style={styles.text}>
            go to{' '}
            <Text accessibilityRole="link" onPress={openLibrary} style={styles.link}>
              all books
            </Text>{' '}
            section to download books
          </CustomText>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: 48,
    paddingHorizontal: 24,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  text: {fontSize: 14, lineHeight: 22, textAlign: 'center'},
  link: {
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.PURPLE_MAIN,
    textDecorationLine: 'underline',
  },
})
