import {StyleSheet} from 'react-native'
import {ArrowRightIcon} from './icons'
import {PressableFade} from './PressableFade'
import {actuatedNormalizeHorizontal} from './scaling'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface DashboardViewAllButtonProps {
  text: string
  /** The accessible name's second part, since a page has several such buttons. */
  of: string
  callback: () => void
}

/** Opens the whole list that a block shows a few cards of. */
export const DashboardViewAllButton = ({text, of, callback}: DashboardViewAllButtonProps) => (
  <PressableFade
    onPress={callback}
    hitSlop={2}
    accessibilityRole="link"
    accessibilityLabel={`${text}: ${of}`}
    style={styles.button}
  >
    <CustomText fontSize={14} lineHeight={20} fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.PURPLE_6}>
      {text}
    </CustomText>
    <ArrowRightIcon size={16} color={THEME_COLORS.PURPLE_6} />
  </PressableFade>
)

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 40,
    marginHorizontal: actuatedNormalizeHorizontal(16),
    borderRadius: 20,
    backgroundColor: THEME_COLORS.LAVENDER_MIST,
  },
})
