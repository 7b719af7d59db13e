/*
 * Draws a pill with an up arrow and a label, and passes a press on to the caller, which does the
 * scrolling and decides when the pill shows.
 */
import {StyleSheet} from 'react-native'
import {ArrowUpIcon} from './icons'
import {PressableFade} from './PressableFade'
import {CustomText} from './Text'
import {COLORS, THEME_COLORS} from './theme'

/** Floats over a long list that is scrolled down. */
export const BackToTopCta = ({onPress}: {onPress?: () => void}) => (
  <PressableFade activeOpacity={0.8} onPress={() => onPress?.()} hitSlop={10} style={styles.pill}>
    <ArrowUpIcon size={16} color={COLORS.WHITE_COLOR} />
    <CustomText color={COLORS.WHITE_COLOR} fontSize={12} lineHeight={18}>
      Back to top
    </CustomText>
  </PressableFade>
)

/**
 * Without `alignSelf`, a column container would stretch the pill to its full width. It sets no
 * position, so the container has to place it.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 10,
    paddingRight: 14,
    paddingVertical: 6,
    borderRadius: 20,
    backgroundColor: THEME_COLORS.PURPLE_6,
    boxShadow: `0 2px 8px ${THEME_COLORS.CONTAINER_SHADOW_COLOR_PRIMARY}`,
  },
})
