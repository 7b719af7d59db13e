import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {List} from './List'
import {actuatedNormalizeHorizontal} from './scaling'

/** Splits a list into groups of the same size; the last one may be smaller. */
export const getEntitiesRearrangedList = <Item,>(items: readonly Item[], size = 3) =>
  Array.from({length: Math.ceil(items.length / size)}, (_, group) =>
    items.slice(group * size, (group + 1) * size),
  )

/** Reorders the cards for two rows, so that the first half of the list is the upper row. */
export const inTwoLines = <Item,>(items: readonly Item[]) => {
  const columns = Math.ceil(items.length / 2)
  return items
    .slice(0, columns)
    .flatMap((item, column) => [item, ...items.slice(columns + column).slice(0, 1)])
}

interface DashboardHorizontalScrollProps<Item> {
  data: readonly Item[]
  keyOf: (item: Item) => number | string
  /** The number of cards in a column. */
  rows?: number
  /** A card, which sets its own size. */
  children: (item: Item) => ReactNode
  style?: StyleProp<ViewStyle>
}

/** A horizontal scroll view of cards in columns. */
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
