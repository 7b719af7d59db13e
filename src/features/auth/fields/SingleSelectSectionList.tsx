import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {FieldOption} from '#/core/AppApi'
import {ChoiceList} from './ChoiceList'
import {ChoiceRow, GroupTitle, NothingFound} from './ChoiceRow'
import {OptionsAwaited} from './OptionsAwaited'
import {isSearched, type OptionSheetProps} from './optionSheet'
import {SearchField} from './SearchField'
import {searchOptions} from './searchOptions'
import {useSheetOptions} from './useStoredOptions'

/** The options of a field that takes one of them. Where there are many, they can be searched. */
export function SingleSelectSectionList(props: OptionSheetProps) {
  const {field, selectedFields, onItemSelect, onBackPress} = props
  const {groups, isLost, load} = useSheetOptions(props)
  const [text, setText] = useState('')

  const answer = selectedFields?.find(given => given.field === field.name)
  // The same option may stand in several groups, but not every form keeps which one it was.
  const isChosen = ({id, domain_id, group_id}: FieldOption) =>
    answer?.id === id &&
    (answer.domain_id ?? domain_id) === domain_id &&
    (answer.group_id ?? group_id) === group_id

  if (isSearched(field))
    return (
      <View style={styles.searched}>
        <SearchField value={text} onChangeText={setText} onBackPress={onBackPress} />
        {groups ? (
          <ChoiceList
            groups={searchOptions(groups, text)}
            text={option => option.value}
            isChosen={isChosen}
            onPress={onItemSelect}
            ListEmptyComponent={<NothingFound />}
            contentContainerStyle={styles.end}
          />
        ) : (
          <OptionsAwaited isLost={isLost} load={load} />
        )}
      </View>
    )

  if (!groups)
    return (
      <View style={styles.short}>
        <OptionsAwaited isLost={isLost} load={load} />
      </View>
    )
  return (
    <View style={styles.short} accessibilityRole="radiogroup">
      {groups.map(({title, options}) => (
        <View key={title ?? field.name}>
          {title !== undefined && <GroupTitle text={title} />}
          {options.map(option => (
            <ChoiceRow
              key={option.id}
              text={option.value}
              isChosen={isChosen(option)}
              onPress={() => onItemSelect(option)}
            />
          ))}
        </View>
      ))}
      {!groups.some(({options}) => options.length > 0) && <NothingFound />}
    </View>
  )
}

const styles = StyleSheet.create({
  searched: {flex: 1, paddingHorizontal: 24, gap: 8},
  end: {paddingBottom: 16},
  short: {paddingHorizontal: 24, paddingBottom: 24},
})
