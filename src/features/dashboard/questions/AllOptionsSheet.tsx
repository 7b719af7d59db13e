import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {QuestionCardOption} from '#/services/DiscoverCommonService'
import {ActionButton} from '#/ui/ActionButton'
import {NothingFound} from '#/ui/form/ChoiceRow'
import {searchAnywhere} from '#/ui/form/searchOptions'
import {CheckIcon} from '#/ui/icons'
import {List} from '#/ui/List'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {CustomText} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'

interface AllOptionsSheetProps {
  isOpen: boolean
  onClose: () => void
  title?: string
  options: QuestionCardOption[]
  chosen: QuestionCardOption[]
  onChoose: (option: QuestionCardOption) => void
  onSubmit: () => void
}

/** A sheet with all options of a question that has too many for its card. */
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
  // The server may send years as numbers.
  const found = searchAnywhere(options, text.trim(), ({value}) => `${value}`)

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
      <List
        // What a search finds starts at its top.
        key={text.trim()}
        data={found}
        keyExtractor={({id}) => `${id}`}
        // These rows are small, so a screenful can be rendered at once.
        initialNumToRender={20}
        maxToRenderPerBatch={20}
        contentContainerStyle={styles.options}
        renderItem={({item: option}) => (
          <Row text={option.value} isChosen={chosen.includes(option)} onPress={() => onChoose(option)} />
        )}
        ListEmptyComponent={<NothingFound text="No Result Found" />}
      />
    </Sheet>
  )
}

const Row = ({text, isChosen, onPress}: {text: string; isChosen: boolean; onPress: () => void}) => (
  <PressableFade
    onPress={onPress}
    accessibilityRole="checkbox"
    accessibilityLabel={text}
    aria-checked={isChosen}
    style={styles.row}
  >
    <CustomText style={styles.text}>{text}</CustomText>
    <View style={[styles.mark, isChosen && styles.chosen]}>
      {isChosen && <CheckIcon size={14} color={COLORS.WHITE_COLOR} strokeWidth={3} />}
    </View>
  </PressableFade>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 8},
  text: {flex: 1, fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_5},
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1.25,
    borderColor: COLORS.COLOR_GREY_18,
  },
  chosen: {
    borderColor: THEME_COLORS.SECONDARY_BUTTON_TEXT,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_TEXT,
  },
  options: {paddingHorizontal: 24, paddingBottom: 16},
  footer: {paddingHorizontal: 24, paddingVertical: 12},
  submit: {minHeight: 50},
})
