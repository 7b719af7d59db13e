/*
 * Shows the first three characters of a rating in front of a star. The text is cut and not
 * rounded, so "4.59" gives "4.5"; a missing rating leaves the star alone.
 */
import {StyleSheet, View} from 'react-native'
import {CustomText} from '#/ui/Text'
import {FONTS} from '#/ui/theme'
import {BlueStartSVGIcon, RATING_BLUE} from './drawings'

/** "4.25" out of 5 is shown as 4.2 and a star. */
export const Ratings = ({rating = ''}: {rating?: string}) => (
  <View style={styles.rating}>
    <CustomText color={RATING_BLUE} fontFamily={FONTS.POPPINS_MEDIUM}>
      {String(rating).slice(0, 3)}
    </CustomText>
    <BlueStartSVGIcon accessibilityLabel="stars" />
  </View>
)

const styles = StyleSheet.create({rating: {flexDirection: 'row', alignItems: 'center', gap: 3}})
