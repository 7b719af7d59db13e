import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {FieldOption} from '#/core/AppApi'
import {ActionButton} from '#/ui/ActionButton'
import {CustomToast} from '#/ui/CustomToast'
import {Heading4} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {ChoiceList} from './ChoiceList'
import {NothingFound} from './ChoiceRow'
import {OptionsAwaited} from './OptionsAwaited'
import type {OptionSheetProps} from './optionSheet'
import {SearchField} from './SearchField'
import {SelectedItemView} from './SelectedItemView'
import {useSheetOptions} from './useStoredOptions'

const MOST = 2

/** The options of a field that takes several. The form hears of them when they are submitted. */
export function MultiSelectOptionSheet(props: OptionSheetProps) {
  const {field, selectedFields, onItemSelect, onBackPress} = props
  const {groups, isLost, load} = useSheetOptions(props)
  const [text, setText] = useState('')
  const [chosen, setChosen] = useState(
    () => selectedFields?.find(answer => answer.field === field.name)?.values ?? [],
  )
  const [isFull, setFull] = useState(false)

  const found = groups
    ?.map(group => ({
      ...group,
      options: group.options.filter(
        ({value}) => text.length < 2 || value.toLowerCase().includes(text.toLowerCase()),
      ),
    }))
    .filter(({options}) => options.length > 0)

  const isChosen = ({id}: FieldOption) => chosen.some(option => option.id === id)
  const remove = ({id}: FieldOption) => setChosen(chosen.filter(option => option.id !== id))
  function toggle(option: FieldOption) {
    if (isChosen(option)) remove(option)
    else if (chosen.length < MOST) setChosen([...chosen, option])
    else setFull(true)
  }

  return (
    <View style={styles.sheet}>
      <SearchField value={text} onChangeText={setText} onBackPress={onBackPress} />
      {/* In the same place, or the rows would move away under a quick second tap. */}
      {chosen.length > 0 ? (
        <SelectedItemView items={chosen} onRemove={remove} />
      ) : (
        <Heading4 text={`Choose up to ${MOST}`} style={styles.hint} />
      )}
      {found ? (
        <ChoiceList
          groups={found}
          text={option => option.value}
          isChosen={isChosen}
          onPress={toggle}
          isOneOfMany
          style={styles.list}
          ListEmptyComponent={<NothingFound />}
        />
      ) : (
        <View style={styles.list}>
          <OptionsAwaited isLost={isLost} load={load} />
        </View>
      )}
      <View style={styles.buttons}>
        <ActionButton
          label="Clear All"
          isActive={chosen.length > 0}
          onClick={() => setChosen([])}
          style={[styles.button, styles.clear]}
          textStyle={styles.clearText}
        />
        <ActionButton
          label="Submit"
          isActive={chosen.length > 0}
          onClick={() => onItemSelect(chosen)}
          style={styles.button}
        />
      </View>
      <View style={styles.notice} pointerEvents="none">
        <CustomToast
          message={`You can only select ${MOST} items`}
          showToast={isFull}
          duration={1500}
          onTimeOut={() => setFull(false)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {flex: 1, paddingHorizontal: 24, gap: 12},
  hint: {height: 32, justifyContent: 'center'},
  list: {flex: 1},
  buttons: {flexDirection: 'row', gap: 16, paddingBottom: 16},
  button: {flex: 1, height: 40},
  clear: {backgroundColor: THEME_COLORS.WHITE_COLOR},
  clearText: {color: THEME_COLORS.PURPLE_6},
  notice: {...StyleSheet.absoluteFill, alignItems: 'center'},
})
