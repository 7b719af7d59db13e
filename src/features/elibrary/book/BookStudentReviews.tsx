import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {Book, BookReviews} from '#/services/ELibraryService'
import {HelpfulQuestion} from '#/shared/books/HelpfulQuestion'
import {ArrowRightIcon, EditIcon, LightbulbIcon, ThumbsUpIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {EmptyReviewSVG, ReviewBackgroundVectorSVG} from '../drawings'
import {Panel} from './Panel'
import {ReviewCard, withText} from './ReviewCard'

/** The opinions with a count, by the server's names. */
const FLAGS = [
  {name: 'Informative', text: 'students found this informative', Icon: LightbulbIcon},
  {name: 'Relevant', text: 'students found this relevant', Icon: ThumbsUpIcon},
  {name: 'Updated Content', text: 'students found the content updated', Icon: EditIcon},
]
/** Smaller counts are hidden, since they mean little. */
const isMany = (count: unknown) => Number(count) > 3
const SHOWN = 5

interface BookStudentReviewsProps {
  book: Book
  reviews: BookReviews
  /** Whether the student has the book, and so can review it. */
  isOwn: boolean
}

/** What students think of a book. Renders nothing if there is nothing to show or to ask. */
export function BookStudentReviews({book, reviews, isOwn}: BookStudentReviewsProps) {
  const navigation = useNavigation()
  const {helpful_count, review_flag} = reviews
  const counts = FLAGS.map(flag => ({
    ...flag,
    count: listOf(review_flag).find(({flag_name}) => flag_name === flag.name)?.count,
  })).filter(({count}) => isMany(count))
  const hasCounts = isMany(helpful_count) || counts.length > 0
  const results = reviews.reviews?.results
  const written = withText(results)

  const viewAll = () =>
    navToScreen(navigation, APP_SCREENS.EBOOK_REVIEW_LIST, NAV_ACTION.NAVIGATE, {ebook_id: book.id})

  if (!hasCounts && !isOwn && !written.length) return null
  return (
    <Panel title={hasCounts ? 'Students Reviews' : undefined}>
      {hasCounts && (
        <View style={styles.counts}>
          {isMany(helpful_count) && (
            <CustomText style={styles.helpful}>{`${helpful_count} students found this helpful`}</CustomText>
          )}
          {counts.length > 0 && (
            <View style={styles.columns}>
              {counts.map(({name, text, count, Icon}, index) => (
                <View key={name} style={[styles.column, index > 0 && styles.ruled]}>
                  <Icon color={THEME_COLORS.PURPLE_6} />
                  <CustomText style={styles.centred}>{`${count} ${text}`}</CustomText>
                </View>
              ))}
            </View>
          )}
        </View>
      )}
      {written.slice(0, SHOWN).map((review, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no ids
        <ReviewCard key={index} review={review} lines={3} />
      ))}
      {written.length > SHOWN && (
        <PressableFade onPress={viewAll} accessibilityRole="link" hitSlop={8} style={styles.viewAll}>
          <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.PURPLE_MAIN}>
            View All
          </CustomText>
          <ArrowRightIcon size={14} color={THEME_COLORS.PURPLE_MAIN} />
        </PressableFade>
      )}
      {results?.length === 0 && (
        <View style={styles.empty}>
          <View style={styles.blob}>
            <ReviewBackgroundVectorSVG />
          </View>
          <EmptyReviewSVG />
          <CustomText color={THEME_COLORS.DARK_4} style={styles.centred}>
            {isOwn ? 'No reviews yet' : 'No reviews yet \n Download the book & write a review'}
          </CustomText>
        </View>
      )}
      {isOwn && <HelpfulQuestion book={book} style={styles.question} />}
    </Panel>
  )
}

const styles = StyleSheet.create({
  counts: {gap: 12, padding: 12, borderRadius: 8, backgroundColor: THEME_COLORS.PURPLE_1},
  helpful: {textAlign: 'center', fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  columns: {flexDirection: 'row'},
  column: {flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 6},
  ruled: {borderLeftWidth: 1, borderColor: THEME_COLORS.PURPLE_2},
  centred: {textAlign: 'center'},
  viewAll: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  empty: {alignItems: 'center', gap: 8, paddingVertical: 8},
  blob: {position: 'absolute', top: 8},
  question: {justifyContent: 'center'},
})
