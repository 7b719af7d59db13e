import {useState} from 'react'
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import type {FilterGroup, ListingRequest} from '#/services/ListingServices'
import {ChevronDownIcon, FilterIcon, SortIcon} from '#/ui/icons'
import {COLORS} from '#/ui/theme'
import {FilterChip} from './FilterChip'
import {FilterGroupSheet} from './FilterGroupSheet'
import {ALL_FILTERS, countInForce, type FilterSelection, SORT} from './filterVocabulary'

interface StickyHeaderFiltersProps {
  groups: FilterGroup[]
  /** The request that the listing shows. */
  request: ListingRequest
  /** What of it makes the page, and was chosen by nobody. */
  own?: ListingRequest
  onOpenAll: () => void
  onChoose: (selection: FilterSelection, type: string) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** The chips above a listing: how it is sorted and filtered, and the shortest way to change that. */
export function StickyHeaderFilters({
  groups,
  request,
  own,
  onOpenAll,
  onChoose,
  containerStyle,
}: StickyHeaderFiltersProps) {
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
          const count = countInForce(request, type, own)
          return (
            <FilterChip
              key={type}
              label={count > 0 ? `${label} (${count})` : label}
              icon={<Icon size={14} />}
              isInForce={count > 0}
              onPress={() => (type === ALL_FILTERS ? onOpenAll() : setOpenGroup(group))}
            />
          )
        })}
      </ScrollView>
      <FilterGroupSheet group={openGroup} onClose={() => setOpenGroup(undefined)} onSubmit={choose} />
    </>
  )
}

const ICONS: Record<string, typeof FilterIcon | undefined> = {[ALL_FILTERS]: FilterIcon, [SORT]: SortIcon}

const styles = StyleSheet.create({
  // A horizontal ScrollView would else take all the height there is.
  bar: {flexGrow: 0, backgroundColor: COLORS.WHITE_COLOR},
  chips: {gap: 10, paddingHorizontal: 16, paddingVertical: 8},
})
