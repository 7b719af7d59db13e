import {StyleSheet, View} from 'react-native'
import type {ScreenProps} from '#/navigation/routes'
import {CollegeHamburger} from '#/shared/header/CollegeHamburger'
import {getEbookReviewListingData} from '#/store/elibrary'
import {usePages} from '#/store/usePages'
import {AppBase} from '#/ui/AppBase'
import {ListMessage, PagedList} from '#/ui/PagedList'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {ReviewCard, withText} from './book/ReviewCard'
import {ReviewsSkeleton} from './book/ReviewsSkeleton'

/** All reviews of a book. */
export function EbookReviewsList({route}: ScreenProps<'EbookReviewListScreen'>) {
  const {ebook_id} = route.params
  const reviews = usePages({
    request: getEbookReviewListingData,
    query: ebook_id != null && {ebook_id},
    read: ({data}) =>
      data?.reviews && {rows: withText(data.reviews.results), marks: {next_page: data.reviews.next_page}},
  })
  const total = Number(reviews.first?.data.reviews?.total_rows)

  return (
    <AppBase showTopStatusBar>
      <CollegeHamburger searchPlaceHolder="Books" page_source="ebook_reviews_listing" />
      <PagedList
        pages={reviews}
        loader={<ReviewsSkeleton />}
        keyExtractor={(_, index) => String(index)}
        // Hides the heading on the way down. In browsers, it stays.
        stickyHeaderIndices={[0]}
        stickyHeaderHiddenOnScroll
        ListHeaderComponent={
          <View style={styles.heading}>
            <CustomText role="heading" style={styles.title}>
              Book Reviews
            </CustomText>
            {/* Includes votes without a text, which the list leaves out. */}
            {total > 0 && <CustomText>{`Showing ${total} results`}</CustomText>}
          </View>
        }
        renderItem={({item}) => (
          <View style={styles.row}>
            <ReviewCard review={item} />
          </View>
        )}
        ListEmptyComponent={<ListMessage text="No reviews found" />}
      />
    </AppBase>
  )
}

const styles = StyleSheet.create({
  heading: {gap: 4, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: THEME_COLORS.WHITE_COLOR},
  title: {fontSize: 16, lineHeight: 22, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  row: {padding: 16, borderBottomWidth: 1, borderColor: THEME_COLORS.DARK_1},
})
