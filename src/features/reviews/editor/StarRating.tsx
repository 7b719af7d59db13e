/*
 * Shows the rating bar with the rule that applies to the section and, once rated, the matching
 * verdict in its own colour.
 */
import {StyleSheet, View} from 'react-native'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {CustomRatingBar} from '../CustomRatingBar'
import {ratingResponse} from '../reviewData'

interface StarRatingProps {
  /**
   * Changes just the wording of the rule. The length itself is checked elsewhere, when "Next" is
   * pressed.
   */
  needsDescription: boolean
  stars: number
  onRate: (stars: number) => void
}

export function StarRating({needsDescription, stars, onRate}: StarRatingProps) {
  // The list starts at index 0 and the stars at 1, so 4 stars read entry 3. Without a rating, 0 -
  // 1 = -1 finds nothing, and the "You rated" line is left out.
  const response = ratingResponse[stars - 1]
  return (
    <View style={styles.block}>
      <CustomText style={styles.title}>Add your rating & review</CustomText>
      <CustomText style={styles.rule}>
        {needsDescription
          ? 'Rating & minimum 200 characters of description is mandatory.'
          : 'Rating is mandatory.'}
      </CustomText>
      <CustomRatingBar defaultRating={stars} getRating={onRate} />
      {response && (
        <CustomText style={styles.rated}>
          {'You rated '}
          <CustomText style={[styles.rated, styles.response, {color: response.color}]}>
            {response.text}
          </CustomText>
        </CustomText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {alignItems: 'center', gap: 8},
  title: {
    fontSize: 16,
    lineHeight: 22,
    fontFamily: FONTS.POPPINS_BOLD,
    color: THEME_COLORS.DARK_MAIN,
    textAlign: 'center',
  },
  rule: {textAlign: 'center'},
  rated: {fontSize: 14, lineHeight: 20, textAlign: 'center'},
  response: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
})
