/*
 * Shows a row of chips, one for each group, and a single sheet that serves whichever group is
 * open. A press on a chip puts its group into state, the sheet replaces that group as its options
 * change, and a submit closes the sheet and hands the selection to the parent. The counts come
 * from the request rather than from the groups, so a chip's number changes only once the parent
 * passes a new request.
 */
import {useState} from 'react'
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import type {FilterGroup, ListingRequest} from '#/services/ListingServices'
import {ChevronDownIcon, FilterIcon, SortIcon} from '#/ui/icons'
import {COLORS} from '#/ui/theme'
import {FilterChip} from './FilterChip'
import {FilterGroupSheet} from './FilterGroupSheet'
import {ALL_FILTERS, countActive, type FilterSelection, SORT} from './filterVocabulary'

interface StickyHeaderFiltersProps {
  groups: FilterGroup[]
  /** The query of the rows that show. */
  request: ListingRequest
  /** The page's own filters, which don't count as chosen. */
  fixed?: ListingRequest
  onOpenAll: () => void
  onChoose: (selection: FilterSelection, type: string) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** The chips above a listing, which show and change how it is sorted and filtered. */
export function StickyHeaderFilters({
  groups,
  request,
  fixed,
  onOpenAll,
  onChoose,
  containerStyle,
}: StickyHeaderFiltersProps) {
  // Holds the group itself, not its type: changes made in the sheet live in this copy and leave
  // the groups prop alone. A newer groups prop therefore doesn't reach a sheet that is already
  // open.
  const [openGroup, setOpenGroup] = useState<FilterGroup>()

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
        {groups.map(group => {
          const {type, label} = group
          const Icon = ICONS[type] ?? ChevronDownIcon
          // With state: [10, 12] in the request this gives 2, and the chip reads "State (2)".
          const count = countActive(request, type, fixed)
          return (
            <FilterChip
              key={type}
              label={count > 0 ? `${label} (${count})` : label}
              icon={<Icon size={14} />}
              isActive={count > 0}
              onPress={() => (type === ALL_FILTERS ? onOpenAll() : setOpenGroup(group))}
            />
          )
        })}
      </ScrollView>
      <FilterGroupSheet group={openGroup} onChange={setOpenGroup} onSubmit={choose} />
    </>
  )
}

/**
 * Types without an entry, such as state, fall back to the chevron.
 */
const ICONS: Record<string, typeof FilterIcon | undefined> = {[ALL_FILTERS]: FilterIcon, [SORT]: SortIcon}

const styles = StyleSheet.create({
  // Otherwise a horizontal ScrollView takes all the height that is left.
  bar: {flexGrow: 0, backgroundColor: COLORS.WHITE_COLOR},
  chips: {gap: 10, paddingHorizontal: 16, paddingVertical: 8},
})
