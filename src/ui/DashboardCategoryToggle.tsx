/*
 * Renders categories as a scrolling row of chips with one marked as chosen. The caller holds the
 * choice as an index: a press reports the chip's index, and the mark moves once that comes back as
 * a prop.
 */
import {ScrollView, StyleSheet} from 'react-native'
import {PressableFade} from './PressableFade'
import {actuatedNormalizeHorizontal} from './scaling'
import {CustomText} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

/** Servers call it by one or the other. */
interface Category {
  /**
   * Wins over `label` unless it's empty. The text that wins is also the React key, so it must be
   * unique in the row: `{title: '', label: 'News'}` is shown and keyed as "News".
   */
  title?: string
  label?: string
}

interface DashboardCategoryToggleProps {
  data: readonly Category[]
  /**
   * Counts from 0 in `data`, so it means another category once the order changes. An index out of
   * range, such as -1, marks no chip.
   */
  selectedTab: number
  /**
   * Also called with the index that is already selected. A bare state setter ignores an equal
   * value, so loading again takes more than that.
   */
  setSelectedTab: (tab: number) => void
}

/** A row of chips, each for a list of its own. A press on the chosen one asks for its list again. */
export const DashboardCategoryToggle = ({
  data,
  selectedTab,
  setSelectedTab,
}: DashboardCategoryToggleProps) => (
  <ScrollView
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.content}
  >
    {data.map(({title, label}, tab) => (
      <ToggleButton
        key={title || label}
        text={title || label || ''}
        isSelected={tab === selectedTab}
        onPress={() => setSelectedTab(tab)}
      />
    ))}
  </ScrollView>
)

interface ToggleButtonProps {
  text: string
  isSelected: boolean
  onPress: () => void
}

const ToggleButton = ({text, isSelected, onPress}: ToggleButtonProps) => (
  <PressableFade
    onPress={onPress}
    accessibilityRole="tab"
    aria-selected={isSelected}
    hitSlop={{top: 8, bottom: 8}}
    style={[styles.chip, isSelected && styles.selected]}
  >
    <CustomText
      fontFamily={FONTS.POPPINS_MEDIUM}
      color={isSelected ? THEME_COLORS.DARK_MAIN : THEME_COLORS.DARK_4}
    >
      {text}
    </CustomText>
  </PressableFade>
)

/**
 * A ScrollView grows by default; `flexGrow: 0` keeps the row from taking spare height in a column.
 * The transparent border holds the place of the selected one, so a chip keeps its size when
 * chosen.
 */
const styles = StyleSheet.create({
  row: {flexGrow: 0},
  content: {paddingHorizontal: actuatedNormalizeHorizontal(16), gap: 8},
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: COLORS.TRANSPARENT,
    backgroundColor: THEME_COLORS.PURPLE_2_5,
  },
  selected: {borderColor: THEME_COLORS.PURPLE_2, backgroundColor: THEME_COLORS.PURPLE_1},
})
