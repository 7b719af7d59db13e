import {ScrollView, StyleSheet} from 'react-native'
import {CloseIcon} from '#/ui/icons'
import {CHIP_HEIGHT, FilterChip} from './FilterChip'
import type {ChosenFilter} from './filterVocabulary'

interface SelectedFilterContainerProps {
  filters: ChosenFilter[]
  onRemove: (filter: ChosenFilter) => void
}

/**
 * What is chosen in all groups. A press takes it back. It has its room before there is a choice: the first one would else
 * push it under the finger that makes the second.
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
        isInForce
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
