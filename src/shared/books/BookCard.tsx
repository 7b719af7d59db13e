import {LinearGradient} from 'expo-linear-gradient'
import {memo} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {Book} from '#/services/ELibraryService'
import {BookCover} from '#/ui/BookCover'
import {ShareIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {TapArea} from '#/ui/TapArea'
import {CustomText} from '#/ui/Text'
import {TitleText} from '#/ui/TitleText'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {BookButton} from './BookButton'
import type {BookPlace} from './bookPlaces'
import {HelpfulQuestion} from './HelpfulQuestion'
import {useBook} from './useBook'

interface BookCardProps {
  book: Book
  place: BookPlace
  /** In "My Reads" the student has each book, and can review it. */
  pageType?: 'my_reads'
  cardStyle?: StyleProp<ViewStyle>
  /** The background's gradient, from top to bottom. */
  gradColors?: readonly [string, string]
}

/** A book in a list, as wide as the screen. */
export const BookCard = memo(function BookCard({
  book,
  place,
  pageType,
  cardStyle,
  gradColors = WHITE,
}: BookCardProps) {
  const actions = useBook(book, place)
  const {open} = actions
  const isRead = pageType === 'my_reads'
  return (
    <LinearGradient colors={gradColors}>
      <TapArea onPress={open} style={[styles.card, cardStyle]}>
        <BookCover uri={book.image_url} width={126} height={176} />
        <View style={styles.beside}>
          <BookFacts book={book} onPress={open} />
          <BookActions book={book} actions={actions} isRead={isRead} />
          {isRead && <HelpfulQuestion book={book} />}
        </View>
      </TapArea>
    </LinearGradient>
  )
})

export function BookFacts({book, onPress}: {book: Book; onPress?: () => void}) {
  const {title, total_downloads, subscription_type} = book
  return (
    <>
      <TitleText text={title} numberOfLines={3} onPress={onPress} textStyle={styles.title} />
      {Number(total_downloads) > 0 && <CustomText>{`${total_downloads} Downloads`}</CustomText>}
      <View style={styles.chip}>
        <CustomText
          fontSize={10}
          lineHeight={14}
          fontFamily={FONTS.POPPINS_MEDIUM}
          color={THEME_COLORS.GREEN_4}
        >
          {subscription_type}
        </CustomText>
      </View>
    </>
  )
}

interface BookActionsProps {
  book: Book
  actions: ReturnType<typeof useBook>
  /** The book is known to be in "My Reads". */
  isRead: boolean
}
export const BookActions = ({book: {title}, actions: {isOwn, press, share}, isRead}: BookActionsProps) => (
  <View style={styles.actions}>
    <BookButton
      label={isRead ? 'Read Now' : isOwn ? 'Read now' : 'Download'}
      title={title}
      onPress={press}
      style={styles.button}
    />
    {share && (
      <PressableFade onPress={share} accessibilityLabel={`Share: ${title}`} hitSlop={12}>
        <ShareIcon size={20} color={THEME_COLORS.DARK_5} />
      </PressableFade>
    )}
  </View>
)

const WHITE = [THEME_COLORS.WHITE_COLOR, THEME_COLORS.WHITE_COLOR] as const

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    paddingBottom: 20,
    borderBottomWidth: 1,
    borderColor: THEME_COLORS.DARK_1,
  },
  beside: {flex: 1, gap: 6, minHeight: 176},
  title: {color: THEME_COLORS.DARK_MAIN},
  chip: {
    alignSelf: 'flex-start',
    minWidth: 24,
    minHeight: 18,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: THEME_COLORS.GREEN_10,
  },
  actions: {marginTop: 'auto', flexDirection: 'row', alignItems: 'center', gap: 12},
  button: {flex: 1},
})
