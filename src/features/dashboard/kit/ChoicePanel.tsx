/*
 * Provides the two halves of a block's drop-down: a button with the current entry and a panel with
 * all entries. Neither keeps state, so the block has to hold the open flag and the chosen index,
 * and to render the panel only while it is open.
 */
import {StyleSheet, View} from 'react-native'
import {framedBox} from '#/ui/cardBox'
import {ChevronDownIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface ChoiceButtonProps {
  label: string
  /** The block's heading, for screen readers, since the label of many blocks is "All". */
  of: string
  /**
   * Only announced to screen readers: the arrow looks the same in both states.
   */
  isOpen: boolean
  onPress: () => void
}
/** The button of a block's drop-down. It shows the chosen entry. */
export const ChoiceButton = ({label, of, isOpen, onPress}: ChoiceButtonProps) => (
  <PressableFade
    onPress={onPress}
    accessibilityLabel={`${label}: ${of}`}
    aria-expanded={isOpen}
    hitSlop={13}
    style={styles.button}
  >
    <CustomText fontFamily={FONTS.POPPINS_MEDIUM} numberOfLines={1} style={styles.label}>
      {label}
    </CustomText>
    <ChevronDownIcon size={14} color={THEME_COLORS.DARK_5} />
  </PressableFade>
)

interface ChoicePanelProps {
  /**
   * Also used as React keys, so no label may occur twice.
   */
  labels: readonly string[]
  /**
   * Gets the position in `labels`, not the text: for "All" and "Private", a press on "Private"
   * gives 1. The panel doesn't close itself.
   */
  onChoose: (index: number) => void
}
/** The open drop-down, which overlays its block. */
export const ChoicePanel = ({labels, onChoose}: ChoicePanelProps) => (
  <View style={styles.panel}>
    {labels.map((label, index) => (
      <PressableFade key={label} onPress={() => onChoose(index)} style={styles.entry}>
        <CustomText fontSize={14} lineHeight={20}>
          {label}
        </CustomText>
      </PressableFade>
    ))}
  </View>
)

/**
 * The panel is placed 50 below the top of its parent, so it has to be rendered directly in the
 * block's box, not inside the header row.
 */
const styles = StyleSheet.create({
  button: {flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '45%'},
  label: {flexShrink: 1},
  panel: {
    ...framedBox,
    position: 'absolute',
    top: 50,
    end: actuatedNormalizeHorizontal(16),
    minWidth: 140,
    paddingVertical: 4,
    boxShadow: '0 4px 16px rgba(47, 45, 78, 0.16)',
    elevation: 6,
  },
  entry: {minHeight: 44, justifyContent: 'center', paddingHorizontal: 16},
})
