/*
 * Shows one chip for each filter group, with the number of its choices in force. The count comes
 * from the request that the listing shows, not from marks on the options, so a chip changes only
 * when the caller passes another request. Pressing a chip either calls the caller, for all
 * filters, or opens that group in a sheet whose answer goes up through onChoose.
 */
import {useState} from 'react'
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import type {FilterGroup, ListingRequest} from '#/services/ListingServices'
import {ChevronDownIcon, FilterIcon, SortIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {FilterGroupSheet} from './FilterGroupSheet'
import {ALL_FILTERS, countInForce, type FilterSelection, SORT} from './filterVocabulary'

interface StickyHeaderFiltersProps {
  /**
   * Shown in the order given. The type serves as the chip's key, so it must be unique.
   */
  groups: FilterGroup[]
  /** The request that the listing shows. */
  request: ListingRequest
  onOpenAll: () => void
  onChoose: (selection: FilterSelection, type: string) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** The chips above a listing: how it is sorted and filtered, and the shortest way to change that. */
export function StickyHeaderFilters({
  groups,
  request,
  onOpenAll,
  onChoose,
  containerStyle,
}: StickyHeaderFiltersProps) {
  // At most one group is open, and undefined means closed. FilterGroupSheet remembers the last one
  // itself while it slides away.
  const [openGroup, setOpenGroup] = useState<FilterGroup>()

  // Only a submit gets here; closing the sheet clears the group without calling onChoose.
  const choose = (selection: FilterSelection, type: string) => {
    setOpenGroup(undefined)
    onChoose(selection, type)
  }

  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.bar, containerStyle]}
        contentContainerStyle={styles.chips}
      >
        {groups.map(group => (
          <FilterChip
            key={group.type}
            group={group}
            count={countInForce(request, group.type)}
            onPress={() => (group.type === ALL_FILTERS ? onOpenAll() : setOpenGroup(group))}
          />
        ))}
      </ScrollView>
      <FilterGroupSheet group={openGroup} onClose={() => setOpenGroup(undefined)} onSubmit={choose} />
    </>
  )
}

/**
 * The value type admits undefined, so that the lookup of another type has to be handled; such
 * chips get the chevron.
 */
const ICONS: Record<string, typeof FilterIcon | undefined> = {[ALL_FILTERS]: FilterIcon, [SORT]: SortIcon}

interface FilterChipProps {
  group: FilterGroup
  count: number
  onPress: () => void
}
function FilterChip({group: {type, label}, count, onPress}: FilterChipProps) {
  const Icon = ICONS[type] ?? ChevronDownIcon
  // Zero leaves the bare label; with two choices, `State` becomes `State (2)` and the chip takes
  // the stronger colours.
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
