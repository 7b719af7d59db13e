/*
 * Lists the chosen filters as chips in one row that scrolls sideways. It keeps no state: a press
 * only reports the filter, and the chip goes when the caller passes a list without it.
 */
import {ScrollView, StyleSheet} from 'react-native'
import {CloseIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import type {ChosenFilter} from './filterVocabulary'

interface SelectedFilterContainerProps {
  /**
   * Ids may repeat between groups, so a chip's key joins both parts: `state 1` and `stream 1` stay
   * apart. The same pair must not occur twice.
   */
  filters: ChosenFilter[]
  /**
   * Gets the whole filter, as the id alone doesn't tell its group.
   */
  onRemove: (filter: ChosenFilter) => void
}

/** What is chosen in all groups. A press takes it back. */
export const SelectedFilterContainer = ({filters, onRemove}: SelectedFilterContainerProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.bar}
    contentContainerStyle={styles.chips}
  >
    {filters.map(filter => (
      <PressableFade
        key={`${filter.key} ${filter.id}`}
        onPress={() => onRemove(filter)}
        accessibilityLabel={`Remove ${filter.label}`}
        hitSlop={{top: 6, bottom: 6}}
        style={styles.chip}
      >
        <CustomText style={styles.label}>{filter.label}</CustomText>
        <CloseIcon size={14} />
      </PressableFade>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  bar: {flexGrow: 0},
  chips: {gap: 10, paddingHorizontal: 24, paddingTop: 12},
  chip: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_MAIN,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  label: {color: THEME_COLORS.DARK_MAIN, fontFamily: FONTS.POPPINS_MEDIUM},
})
