import {StyleSheet, View} from 'react-native'
import {PressableFade} from './PressableFade'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from './scaling'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface NoDataFoundProps {
  heading: string
  description: string
  /** Makes the description a button. */
  onPress?: () => void
}

/** The empty state of a list. */
export const NoDataFound = ({heading, description, onPress}: NoDataFoundProps) => (
  <View style={styles.panel}>
    <CustomText role="heading" style={styles.heading}>
      {heading}
    </CustomText>
    {onPress ? (
      <PressableFade onPress={onPress} accessibilityRole="link" hitSlop={12}>
        <CustomText style={[styles.text, styles.link]}>{description}</CustomText>
      </PressableFade>
    ) : (
      <CustomText style={styles.text}>{description}</CustomText>
    )}
  </View>
)

const styles = StyleSheet.create({
  panel: {
    margin: actuatedNormalizeVertical(16),
    paddingHorizontal: actuatedNormalizeHorizontal(26),
    paddingVertical: actuatedNormalizeVertical(16),
    gap: 4,
    borderRadius: 10,
    backgroundColor: THEME_COLORS.DARK_1,
  },
  heading: {
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  text: {textAlign: 'center'},
  link: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
})
