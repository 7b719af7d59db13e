import type {RefObject} from 'react'
import {StyleSheet, type View} from 'react-native'
import type {BookShelf} from '#/services/ELibraryService'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {THEME_COLORS} from '#/ui/theme'
import {MultiRowBookListView, SingleRowBookListView} from './BookShelves'
import type {Landmarks} from './EbookCoachmark'

interface CategoryShelfProps {
  category: BookShelf
  /** The position on the page, which decides how the shelf looks. */
  index: number
  /** Called with the button that downloads a book, and the colour for the animation. */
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

const TRANSPARENT = `${THEME_COLORS.PURPLE_1}00`
const LAVENDER = [THEME_COLORS.PURPLE_1, TRANSPARENT] as const
const PEACH = [TRANSPARENT, `${THEME_COLORS.SECONDARY_BUTTON_BACKGROUND}B2`] as const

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
