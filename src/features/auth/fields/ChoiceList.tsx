import {StyleSheet} from 'react-native'
import {List, type ListProps} from '#/ui/List'
import {CHOICE_INSET, ChoiceRow, GroupTitle} from './ChoiceRow'

export interface Group<Option> {
  /** Absent when the options don't come in groups. */
  title?: string
  options: Option[]
}

interface Props<Option> extends Omit<ListProps<Row<Option>>, 'data' | 'renderItem' | 'keyExtractor'> {
  groups: Group<Option>[]
  text: (option: Option) => string
  isChosen: (option: Option) => boolean
  onPress: (option: Option) => void
  isOneOfMany?: boolean
}

type Row<Option> = {key: string; title: string} | {key: string; option: Option}

/** Options by the hundred, under the titles of their groups. */
export function ChoiceList<Option>({
  groups,
  text,
  isChosen,
  onPress,
  isOneOfMany,
  style,
  contentContainerStyle,
  ...list
}: Props<Option>) {
  const rows = groups.flatMap(({title, options}, group): Row<Option>[] => [
    ...(title === undefined ? [] : [{key: `${group}`, title}]),
    ...options.map((option, index) => ({key: `${group}.${index}`, option})),
  ])

  return (
    <List
      initialNumToRender={20}
      // They are low and quickly drawn: a screenful at once.
      maxToRenderPerBatch={20}
      {...list}
      style={[styles.list, style]}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      data={rows}
      renderItem={({item}) =>
        'title' in item ? (
          <GroupTitle text={item.title} />
        ) : (
          <ChoiceRow
            text={text(item.option)}
            isChosen={isChosen(item.option)}
            isOneOfMany={isOneOfMany}
            onPress={() => onPress(item.option)}
          />
        )
      }
    />
  )
}

// Room for the rows, which a list would else cut off.
const styles = StyleSheet.create({
  list: {marginHorizontal: -CHOICE_INSET},
  content: {paddingHorizontal: CHOICE_INSET},
})
