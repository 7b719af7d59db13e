import {StyleSheet} from 'react-native'
import type {BookShelf} from '#/services/ELibraryService'
import {THEME_COLORS} from '#/ui/theme'
import {BOOK_PLACES} from '../cards/bookPlaces'
import {MultiRowBookListView, SingleRowBookListView} from './BookShelves'

interface CategoryShelfProps {
  category: BookShelf
  /** From the top of the page. A shelf's look depends on its place alone. */
  index: number
}

export function CategoryShelf({category: {key, value, data}, index}: CategoryShelfProps) {
  const shelf = {title: value, data, category_id: key, place: BOOK_PLACES.landing}
  switch (index) {
    case 0:
      return <SingleRowBookListView {...shelf} />
    case 1:
      return <MultiRowBookListView {...shelf} colors={LAVENDER} containerStyle={styles.apart} />
    case 2:
      return <SingleRowBookListView {...shelf} cardStyle={styles.bordered} />
    case 3:
      return (
        <MultiRowBookListView
          {...shelf}
          colors={PEACH}
          containerStyle={styles.apart}
          cardStyle={styles.raised}
        />
      )
    default:
      return <SingleRowBookListView {...shelf} containerStyle={styles.apart} />
  }
}

const LAVENDER = ['#F2F2F8', 'rgba(242, 242, 248, 0.00)'] as const
const PEACH = ['rgba(242, 242, 248, 0.00)', 'rgba(253, 241, 236, 0.70)'] as const

const card = {
  padding: 8,
  borderRadius: 8,
  borderWidth: 1,
  borderColor: THEME_COLORS.PURPLE_2_70,
  backgroundColor: THEME_COLORS.WHITE_COLOR,
}

const styles = StyleSheet.create({
  apart: {marginTop: 12},
  bordered: {...card, boxShadow: `0 0 4px ${THEME_COLORS.SHADOW_LIGHT_GRAY}`},
  raised: {...card, boxShadow: `0 4px 8px ${THEME_COLORS.SHADOW_LIGHT_GRAY}`},
})
