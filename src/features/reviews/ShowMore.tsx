/*
 * Draws a toggle whose state belongs to the parent: a press just calls `onPress`, and the text and
 * arrow change once the parent passes a new `isUnfolded`.
 */
import {StyleSheet} from 'react-native'
import {ChevronDownIcon, ChevronUpIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface ShowMoreProps {
  isUnfolded: boolean
  onPress: () => void
  /** Hides the arrow of "Show Less". */
  onlyDown?: boolean
}

/** Unfolds the rest of a shortened list, or folds it again. */
export function ShowMore({isUnfolded, onPress, onlyDown}: ShowMoreProps) {
  // Picks the component, not an element, so that size and colour are set once for both directions.
  const Arrow = isUnfolded ? ChevronUpIcon : ChevronDownIcon
  return (
    <PressableFade
      accessibilityState={{expanded: isUnfolded}}
      onPress={onPress}
      hitSlop={2}
      style={styles.button}
    >
      <CustomText style={styles.label}>{isUnfolded ? 'Show Less' : 'Show More'}</CustomText>
      {!(onlyDown && isUnfolded) && <Arrow size={16} color={THEME_COLORS.PURPLE_MAIN} />}
    </PressableFade>
  )
}

/**
 * The radius is half the minimum height, 40 / 2 = 20, which gives round ends. The button's
 * `hitSlop` of 2 extends the touch area to 2 + 40 + 2 = 44.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 40,
    borderRadius: 20,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  label: {fontSize: 13, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
})
