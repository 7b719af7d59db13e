import {StackActions, useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {BackButton} from './BackButton'
import {CustomText} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

/** A plain white header: back, and the screen's name. */
export function HamburgerMenuHeader({title}: {title?: string}) {
  const navigation = useNavigation()
  return (
    <View style={styles.bar}>
      <BackButton onPress={() => navigation.dispatch(StackActions.pop())} />
      <CustomText role="heading" style={styles.title} numberOfLines={1}>
        {title}
      </CustomText>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: 60,
    padding: 15,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: COLORS.WHITE_COLOR,
  },
  title: {
    flexShrink: 1,
    marginHorizontal: 20,
    fontSize: 18,
    lineHeight: 26,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.BLACK_5,
  },
})
