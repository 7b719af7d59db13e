import {ScrollView, StyleSheet} from 'react-native'
import {CloseIcon} from '#/ui/icons'
import {CHIP_HEIGHT, FilterChip} from './FilterChip'
import type {ChosenFilter} from './filterVocabulary'

interface SelectedFilterContainerProps {
  filters: ChosenFilter[]
  onRemove: (filter: ChosenFilter) => void
}

/**
 * The selected options of all groups. A press removes one. Reserves its height while it is empty, so that the first
 * choice doesn't move the options under the finger.
 */
export const SelectedFilterContainer = ({filters, onRemove}: SelectedFilterContainerProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.bar}
    contentContainerStyle={styles.chips}
  >
    {filters.map(filter => (
      <FilterChip
        key={`${filter.key} ${filter.id}`}
        label={filter.label}
        icon={<CloseIcon size={14} />}
        isActive
        onPress={() => onRemove(filter)}
        accessibilityLabel={`Remove ${filter.label}`}
      />
    ))}
  </ScrollView>
)

const ABOVE = 12

const styles = StyleSheet.create({
  bar: {flexGrow: 0, minHeight: ABOVE + CHIP_HEIGHT},
  chips: {gap: 10, paddingHorizontal: 24, paddingTop: ABOVE},
})
