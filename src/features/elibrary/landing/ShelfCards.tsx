import {memo, type RefObject, useRef} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {Book} from '#/services/ELibraryService'
import {BookButton} from '#/shared/books/BookButton'
import type {BookPlace} from '#/shared/books/bookPlaces'
import {useBook} from '#/shared/books/useBook'
import {BookCover} from '#/ui/BookCover'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'
import {TapArea} from '#/ui/TapArea'
import {TitleText} from '#/ui/TitleText'
import {FONTS, THEME_COLORS} from '#/ui/theme'

export interface ShelfCardProps {
  book: Book
  place: BookPlace
  cardStyle?: StyleProp<ViewStyle>
  /** Called with the button when it is pressed to download the book. */
  onDownload?: (button: RefObject<View | null>) => void
  /** For the tour, which points at parts of the first card. */
  landmarks?: Record<'cover' | 'download', RefObject<View | null>>
}

function useShelfCard({book, place, onDownload, landmarks}: ShelfCardProps) {
  const {isOwn, open, read, press} = useBook(book, place)
  const ownButton = useRef<View>(null)
  const button = landmarks?.download ?? ownButton
  const download = () => {
    onDownload?.(button)
    press()
  }
  return {
    open,
    action: {
      ref: button,
      label: isOwn ? 'Read now' : 'Download',
      title: book.title,
      onPress: isOwn ? read : download,
    },
  }
}

/** An upright card: the cover, the title below it, and the button. */
export const VBookCard = memo(function VBookCard(props: ShelfCardProps) {
  const {book, cardStyle, landmarks} = props
  const {open, action} = useShelfCard(props)
  return (
    <View style={[styles.upright, cardStyle]}>
      <TapArea onPress={open} style={styles.above}>
        <View ref={landmarks?.cover} collapsable={false}>
          <BookCover uri={book.image_url} width={WIDTH} height={COVER} />
        </View>
        <TitleText text={book.title} numberOfLines={2} onPress={open} textStyle={styles.title} />
      </TapArea>
      <BookButton {...action} />
    </View>
  )
})

/** The cover, and beside it the title and the button. */
export const HBookCard = memo(function HBookCard(props: ShelfCardProps) {
  const {book, cardStyle} = props
  const {open, action} = useShelfCard(props)
  return (
    <View style={[styles.wide, cardStyle]}>
      <TapArea onPress={open}>
        <BookCover uri={book.image_url} width={WIDTH} height={actuatedNormalizeVertical(154)} />
      </TapArea>
      <View style={styles.beside}>
        <TapArea onPress={open} style={styles.fill}>
          <TitleText text={book.title} numberOfLines={3} onPress={open} textStyle={styles.title} />
        </TapArea>
        <BookButton {...action} isPale />
      </View>
    </View>
  )
})

const WIDTH = actuatedNormalizeHorizontal(110)
const COVER = 154

const styles = StyleSheet.create({
  upright: {gap: 8},
  above: {flex: 1, width: WIDTH, gap: 8},
  wide: {flexDirection: 'row', gap: 12},
  beside: {width: 120, gap: 8},
  fill: {flex: 1, gap: 8},
  title: {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
})
