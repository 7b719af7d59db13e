import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {FilterGroup} from '#/services/ListingServices'
import {FilterOption} from './FilterOption'
import {type FilterSelection, selectedIds, toggled} from './filterVocabulary'

interface FilterBottomSheetProps {
  group: FilterGroup
  onSubmit: (selection: FilterSelection, type: string) => void
}

/** A few options, of which only one can be selected. A press applies it at once. */
export function FilterBottomSheet({group: {type, data: options}, onSubmit}: FilterBottomSheetProps) {
  const [chosen, setChosen] = useState(() => selectedIds(options))

  const choose = (id: (typeof chosen)[number]) => {
    const next = toggled(chosen, id, true)
    setChosen(next)
    onSubmit({[type]: next}, type)
  }

  return (
    <View style={styles.rows} accessibilityRole="radiogroup">
      {options.map(option => (
        <FilterOption
          key={option.id}
          option={option}
          isSelected={chosen.includes(option.id)}
          isSingle
          onPress={() => choose(option.id)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({rows: {paddingHorizontal: 24, paddingBottom: 16}})
