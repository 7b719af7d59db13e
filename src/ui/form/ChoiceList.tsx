import {StyleSheet, View} from 'react-native'
import {List, type ListProps} from '#/ui/List'
import {CHOICE_INSET, ChoiceRow, GroupTitle} from './ChoiceRow'

interface Choices<Option> {
  options: readonly Option[]
  text: (option: Option) => string
  /** The title of the option's group. Options of one group have to be consecutive. */
  group?: (option: Option) => string | null | undefined
  isChosen: (option: Option) => boolean
  onPress: (option: Option) => void
  isOneOfMany?: boolean
}

type Row<Option> = {key: string; title: string} | {key: string; option: Option}

function rowsOf<Option>({options, group}: Pick<Choices<Option>, 'options' | 'group'>) {
  let title: string | null | undefined
  return options.flatMap((option, index): Row<Option>[] => {
    const before = title
    title = group?.(option)
    const row = {key: `${index}`, option}
    return title && title !== before ? [{key: `title ${index}`, title}, row] : [row]
  })
}

const drawRow =
  <Option,>({text, isChosen, onPress, isOneOfMany}: Choices<Option>) =>
  (row: Row<Option>) =>
    'title' in row ? (
      <GroupTitle key={row.key} text={row.title} />
    ) : (
      <ChoiceRow
        key={row.key}
        text={text(row.option)}
        isChosen={isChosen(row.option)}
        isOneOfMany={isOneOfMany}
        onPress={() => onPress(row.option)}
      />
    )

/** A short list of options, with the titles of their groups. */
export const ChoiceRows = <Option,>(props: Choices<Option>) => (
  <View accessibilityRole={props.isOneOfMany ? undefined : 'radiogroup'}>
    {rowsOf(props).map(drawRow(props))}
  </View>
)

type Listed<Option> = Choices<Option> & Omit<ListProps<Row<Option>>, 'data' | 'renderItem' | 'keyExtractor'>

/** A virtual list, for hundreds of options. */
export function ChoiceList<Option>({
  options,
  text,
  group,
  isChosen,
  onPress,
  isOneOfMany,
  style,
  contentContainerStyle,
  ...list
}: Listed<Option>) {
  const draw = drawRow({options, text, isChosen, onPress, isOneOfMany})
  return (
    <List
      initialNumToRender={20}
      // These rows are small, so a screenful can be rendered at once.
      maxToRenderPerBatch={20}
      {...list}
      style={[styles.list, style]}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      data={rowsOf({options, group})}
      renderItem={({item}) => draw(item)}
    />
  )
}

// The rows extend beyond the texts, and a list clips its content.
const styles = StyleSheet.create({
  list: {marginHorizontal: -CHOICE_INSET},
  content: {paddingHorizontal: CHOICE_INSET},
})
