/*
 * Lays out records as a horizontal row of cards, each drawn by the caller's `card` function, or
 * shows a short message in a box when there are none.
 */
import {Fragment, type ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {wholeRecords} from '#/core/records'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

interface CardCarouselProps<Item> {
  items?: Item[] | null
  card: (item: Item) => ReactNode
  gap?: number
}

/** A row of cards that scrolls horizontally. It isn't virtualised, since there are never many cards. */
export function CardCarousel<Item extends {id: number}>({items, card, gap = 20}: CardCarouselProps<Item>) {
  // The checked list, not `items`, decides between the row and the message, so a null or missing
  // list ends up as "No products available". The ids become React keys and must be unique within
  // the row.
  const cards = wholeRecords(items, 'id')
  return cards.length > 0 ? (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={[styles.row, {gap}]}>
      {cards.map(item => (
        <Fragment key={item.id}>{card(item)}</Fragment>
      ))}
    </ScrollView>
  ) : (
    <View style={styles.empty}>
      <CustomText fontSize={14}>No products available</CustomText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {paddingHorizontal: 20},
  empty: {
    height: 100,
    marginHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: THEME_COLORS.DARK_1,
  },
})
