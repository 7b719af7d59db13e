import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import type {QuestionCardOption} from '#/services/DiscoverCommonService'
import {ActionButton} from '#/ui/ActionButton'
import {ChoiceRow, NothingFound} from '#/ui/form/ChoiceRow'
import {searchAll} from '#/ui/form/searchOptions'
import {Sheet} from '#/ui/Sheet'

interface AllOptionsSheetProps {
  isOpen: boolean
  onClose: () => void
  title?: string
  options: QuestionCardOption[]
  chosen: QuestionCardOption[]
  onChoose: (option: QuestionCardOption) => void
  onSubmit: () => void
}

/** All answers to a question that has more than its card can hold. */
export function AllOptionsSheet({
  isOpen,
  onClose,
  title = 'All answers',
  options,
  chosen,
  onChoose,
  onSubmit,
}: AllOptionsSheetProps) {
  const [text, setText] = useState('')
  // Years may come as numbers.
  const found = searchAll(options, text, ({value}) => `${value}`, 1)

  return (
    <Sheet
      visible={isOpen}
      onClose={onClose}
      title={title}
      height="92%"
      backdropOpacity={0.2}
      search={{value: text, onChangeText: setText}}
      footer={
        <View style={styles.footer}>
          <ActionButton
            label="Submit"
            isActive={chosen.length > 0}
            onClick={onSubmit}
            style={styles.submit}
          />
        </View>
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.options}>
        {found.map(option => (
          <ChoiceRow
            key={option.id}
            text={option.value}
            isChosen={chosen.includes(option)}
            onPress={() => onChoose(option)}
            isOneOfMany
          />
        ))}
        {found.length === 0 && <NothingFound text="No Result Found" />}
      </ScrollView>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  options: {paddingHorizontal: 24, paddingBottom: 16},
  footer: {paddingHorizontal: 24, paddingVertical: 12},
  submit: {minHeight: 50},
})
