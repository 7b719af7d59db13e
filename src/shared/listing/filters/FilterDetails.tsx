import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {convertToPascalCase} from '#/core/text'
import type {FilterGroup, FilterId, FilterItem} from '#/services/ListingServices'
import {searchAll} from '#/ui/form/searchOptions'
import {List} from '#/ui/List'
import {SearchFieldWithIcon} from '#/ui/SearchFieldWithIcon'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {FilterOption} from './FilterOption'
import {
  type FilterSelection,
  isSingleChoice,
  type PageType,
  selectedIds,
  selecting,
  toggled,
} from './filterVocabulary'
import {SheetButtons} from './SheetButtons'

interface FilterDetailsProps {
  group: FilterGroup
  pageType?: PageType
  /** Gets the group with the options that are ticked now. */
  onChange: (group: FilterGroup) => void
  onSubmit: (selection: FilterSelection, type: string) => void
}

/** All options of one group, with a search. "Apply" submits the choice. */
export function FilterDetails({group, pageType, onChange, onSubmit}: FilterDetailsProps) {
  const {type, data: options} = group
  const chosen = selectedIds(options)
  const [initial] = useState(chosen)
  const [search, setSearch] = useState('')
  const isSingle = isSingleChoice(type, pageType)
  const choose = (ids: FilterId[]) => onChange(selecting(group, ids))

  // Options that are selected when the list opens come first. They don't move while the student changes them.
  const byChoice = (first: FilterItem, second: FilterItem) =>
    Number(initial.includes(second.id)) - Number(initial.includes(first.id))
  const found = searchAll(options, search.trim(), ({value}) => value)
  const rows = found === options ? [...options].sort(byChoice) : found

  return (
    <View style={styles.page}>
      <SearchFieldWithIcon
        placeholder={convertToPascalCase(type)}
        onTextChange={setSearch}
        containerStyle={styles.search}
      />
      <List
        // What a search finds starts at its top.
        key={search.trim()}
        data={rows}
        keyExtractor={({id}) => String(id)}
        // A search renders the list anew, which must fill the screen at once.
        initialNumToRender={20}
        style={styles.list}
        contentContainerStyle={styles.rows}
        renderItem={({item}) => (
          <FilterOption
            option={item}
            // The text that the search compares.
            name={item.value}
            isSelected={chosen.includes(item.id)}
            isSingle={isSingle}
            onPress={() => choose(toggled(chosen, item.id, isSingle))}
          />
        )}
        ListEmptyComponent={
          <CustomText style={styles.nothing}>Nothing is called “{search.trim()}”.</CustomText>
        }
      />
      <SheetButtons
        isClearable={chosen.length > 0}
        onClear={() => choose([])}
        submitLabel="Apply"
        submitColor={THEME_COLORS.PRIMARY}
        onSubmit={() => onSubmit({[type]: chosen}, type)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  search: {marginHorizontal: 24, marginBottom: 8},
  list: {flex: 1, borderBottomWidth: 1, borderBottomColor: THEME_COLORS.PURPLE_10},
  rows: {paddingHorizontal: 24, paddingBottom: 12},
  nothing: {paddingVertical: 24, fontSize: 14, lineHeight: 20, textAlign: 'center'},
})
