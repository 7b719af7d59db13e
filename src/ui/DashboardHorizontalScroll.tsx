import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {List} from './List'
import {actuatedNormalizeHorizontal} from './scaling'

/** A list in groups of the same size, the last one perhaps smaller. */
export const getEntitiesRearrangedList = <Item,>(items: readonly Item[], size = 3) =>
  Array.from({length: Math.ceil(items.length / size)}, (_, group) =>
    items.slice(group * size, (group + 1) * size),
  )

/** For two rows that are read line by line: the first half stands above the second. */
export const inTwoLines = <Item,>(items: readonly Item[]) => {
  const columns = Math.ceil(items.length / 2)
  return items
    .slice(0, columns)
    .flatMap((item, column) => [item, ...items.slice(columns + column).slice(0, 1)])
}

interface DashboardHorizontalScrollProps<Item> {
  data: readonly Item[]
  keyOf: (item: Item) => number | string
  /** How many cards stand over each other. */
  rows?: number
  /** One card. Its width and height are its own. */
  children: (item: Item) => ReactNode
  style?: StyleProp<ViewStyle>
}

/** Cards in columns, which are read from top to bottom and scroll sideways. */
export const DashboardHorizontalScroll = <Item,>({
  data,
  keyOf,
  rows = 1,
  children: card,
  style,
}: DashboardHorizontalScrollProps<Item>) => (
  <List
    horizontal
    data={getEntitiesRearrangedList(data, rows)}
    keyExtractor={([first]) => `${first && keyOf(first)}`}
    initialNumToRender={2}
    showsHorizontalScrollIndicator={false}
    style={style}
    contentContainerStyle={styles.content}
    renderItem={({item: column}) => (
      <View style={styles.column}>
        {column.map(item => (
          <View key={keyOf(item)}>{card(item)}</View>
        ))}
      </View>
    )}
  />
)

const GAP = 12

const styles = StyleSheet.create({
  content: {paddingHorizontal: actuatedNormalizeHorizontal(16), gap: GAP},
  column: {gap: GAP},
})
