import {StyleSheet, View} from 'react-native'
import type {ReviewPreview} from '#/services/CollegeReview'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {CustomRatingBar} from '../CustomRatingBar'
import {starsOf} from '../editor/screenData'
import {ratingResponse} from '../reviewData'

const ROWS = [
  {label: 'College infrastructure ', rating: 'infra_rating'},
  {label: 'Placement opportunities  ', rating: 'placement_rating'},
  {label: 'Course & academics', rating: 'faculty_rating'},
  {label: 'Value for money', rating: 'affordability_rating'},
  {label: 'Campus life', rating: 'college_life_rating'},
] as const

export const RatingSummary = ({reviewData}: {reviewData: ReviewPreview['review_data']}) => (
  <View style={styles.block}>
    <Heading3 text="Your rating summary" role="heading" textStyle={styles.title} />
    {ROWS.map(({label, rating}) => {
      const stars = starsOf(reviewData?.[rating])
      const response = ratingResponse[stars - 1]
      return (
        <View key={rating}>
          <CustomText style={styles.label}>{label}</CustomText>
          <View style={styles.row}>
            <CustomRatingBar defaultRating={stars} size={20} label={`${label.trim()}: ${stars} of 5 stars`} />
            {response && (
              <CustomText style={[styles.response, {color: response.color}]}>{response.text}</CustomText>
            )}
          </View>
        </View>
      )
    })}
  </View>
)

/** As high as the summary, so that the layout doesn't shift when it loads. */
export const RatingSkeleton = () => (
  <Skeletons label="Loading your ratings" style={styles.loading}>
    <Skeleton width="60%" height={22} />
    {ROWS.map(({rating}) => (
      <Skeleton key={rating} width="70%" height={42} />
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  block: {gap: 12},
  // Reserved at once, although skeletons show only after a delay.
  loading: {gap: 12, minHeight: 292},
  title: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  label: {fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_MAIN},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 2},
  response: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
})
