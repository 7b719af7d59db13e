import {useState} from 'react'
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import type {ListingRequest} from '#/services/ListingServices'
import {ChevronDownIcon, FilterIcon, SortIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {FilterGroupSheet} from './FilterGroupSheet'
import {
  ALL_FILTERS,
  countInForce,
  type FilterSelection,
  SORT,
  type StickyFilterGroup,
} from './filterVocabulary'

interface StickyHeaderFiltersProps {
  list?: StickyFilterGroup[]
  /** The request that the listing shows. */
  preSelected?: ListingRequest | null
  /** Opens all filters. */
  onClick?: () => void
  onFilterSelect: (selection: FilterSelection, key: string) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** The chips above a listing: how it is sorted and filtered, and the shortest way to change that. */
export function StickyHeaderFilters({
  list = [],
  preSelected,
  onClick,
  onFilterSelect,
  containerStyle,
}: StickyHeaderFiltersProps) {
  const [openGroup, setOpenGroup] = useState<StickyFilterGroup>()

  const choose = (selection: FilterSelection, key: string) => {
    setOpenGroup(undefined)
    onFilterSelect(selection, key)
  }

  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.bar, containerStyle]}
        contentContainerStyle={styles.chips}
      >
        {list
          .filter(({key, data}) => key === ALL_FILTERS || data?.length > 0)
          .map(group => (
            <FilterChip
              key={group.key}
              group={group}
              count={countInForce(preSelected, group.key)}
              onPress={() => (group.key === ALL_FILTERS ? onClick?.() : setOpenGroup(group))}
            />
          ))}
      </ScrollView>
      <FilterGroupSheet group={openGroup} onClose={() => setOpenGroup(undefined)} onSubmit={choose} />
    </>
  )
}

const ICONS: Record<string, typeof FilterIcon | undefined> = {[ALL_FILTERS]: FilterIcon, [SORT]: SortIcon}

interface FilterChipProps {
  group: StickyFilterGroup
  count: number
  onPress: () => void
}
function FilterChip({group: {key, label}, count, onPress}: FilterChipProps) {
  const Icon = ICONS[key] ?? ChevronDownIcon
  const isInForce = count > 0
  return (
    <PressableFade
      onPress={onPress}
      hitSlop={{top: 6, bottom: 6}}
      style={[styles.chip, isInForce && styles.chipInForce]}
    >
      <CustomText style={[styles.label, isInForce && styles.labelInForce]}>
        {isInForce ? `${label} (${count})` : label}
      </CustomText>
      <Icon size={14} />
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  // A horizontal ScrollView would else take all the height there is.
  bar: {flexGrow: 0, backgroundColor: COLORS.WHITE_COLOR},
  chips: {gap: 10, paddingHorizontal: 16, paddingVertical: 8},
  chip: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  chipInForce: {borderColor: THEME_COLORS.PURPLE_MAIN, backgroundColor: THEME_COLORS.PURPLE_1},
  label: {color: THEME_COLORS.DARK_MAIN},
  labelInForce: {fontFamily: FONTS.POPPINS_MEDIUM},
})
