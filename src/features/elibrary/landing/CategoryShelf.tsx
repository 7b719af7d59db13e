import type {RefObject} from 'react'
import {StyleSheet, type View} from 'react-native'
import type {BookShelf} from '#/services/ELibraryService'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {THEME_COLORS} from '#/ui/theme'
import {MultiRowBookListView, SingleRowBookListView} from './BookShelves'
import type {Landmarks} from './EbookCoachmark'

interface CategoryShelfProps {
  category: BookShelf
  /** From the top of the page. A shelf's look depends on its place alone. */
  index: number
  /** Told the button of a card whose book is on its way to the student, and the colour of its shelf. */
  onDownload: (button: RefObject<View | null>, color: string) => void
  landmarks: Landmarks
}

export function CategoryShelf({
  category: {key, value, data},
  index,
  onDownload,
  landmarks,
}: CategoryShelfProps) {
  const shelf = {title: value, data, category_id: key, place: BOOK_PLACES.landing}
  const row = {
    ...shelf,
    onDownload: (button: RefObject<View | null>) => onDownload(button, THEME_COLORS.PRIMARY),
  }
  const grid = {
    ...shelf,
    containerStyle: styles.apart,
    onDownload: (button: RefObject<View | null>) => onDownload(button, THEME_COLORS.PURPLE_MAIN),
  }
  switch (index) {
    case 0:
      return <SingleRowBookListView {...row} landmarks={landmarks} />
    case 1:
      return <MultiRowBookListView {...grid} colors={LAVENDER} />
    case 2:
      return <SingleRowBookListView {...row} cardStyle={styles.bordered} />
    case 3:
      return <MultiRowBookListView {...grid} colors={PEACH} cardStyle={styles.raised} />
    default:
      return <SingleRowBookListView {...row} containerStyle={styles.apart} />
  }
}

const LAVENDER = [THEME_COLORS.PURPLE_1, 'rgba(242, 242, 248, 0.00)'] as const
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
