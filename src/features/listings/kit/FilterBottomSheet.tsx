/*
 * Shows a short group as radio rows and submits on the press itself, with no button to confirm.
 * The choice is also kept here, so the mark moves at once.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {FilterOption} from './FilterOption'
import {type FilterSelection, type StickyFilterGroup, selectedIds, toggled} from './filterVocabulary'

interface FilterBottomSheetProps {
  data: StickyFilterGroup
  onSubmit: (selection: FilterSelection, key: string) => void
}

/** A few options of which one applies: the first press is the answer. */
export function FilterBottomSheet({data: {key, data: options}, onSubmit}: FilterBottomSheetProps) {
  // Read from the options when mounted; later data doesn't move the mark.
  const [chosen, setChosen] = useState(() => selectedIds(options))

  const choose = (id: (typeof chosen)[number]) => {
    // Submitted from this variable, because `chosen` changes only with the next render.
    const next = toggled(chosen, id, true)
    setChosen(next)
    onSubmit({[key]: next}, key)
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
