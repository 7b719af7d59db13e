import {StyleSheet} from 'react-native'
import {Text} from '#/ui/Text'
import {FONTS} from '#/ui/theme'
import {BlueStartSVGIcon, RATING_BLUE} from './drawings'

/** Cuts the rating off after one decimal place: "4.25" shows as 4.2. */
export const Ratings = ({rating = ''}: {rating?: string}) => (
  <>
    <Text style={styles.number}>{String(rating).slice(0, 3)}</Text>
    <BlueStartSVGIcon accessibilityLabel="stars" />
  </>
)

const styles = StyleSheet.create({
  number: {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_MEDIUM, color: RATING_BLUE},
})
