import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {PressableFade} from './PressableFade'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface Props {
  message: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** An error message with a "Try again" button. */
export const TryAgain = ({message, onPress, style}: Props) => (
  <View style={[styles.box, style]}>
    <CustomText role="alert" style={styles.message} fontSize={13}>
      {message}
    </CustomText>
    <PressableFade onPress={onPress} hitSlop={12}>
      <CustomText style={styles.action}>Try again</CustomText>
    </PressableFade>
  </View>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  message: {flex: 1},
  action: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.BLUE_2},
})
