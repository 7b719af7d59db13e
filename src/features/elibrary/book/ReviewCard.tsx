import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import type {BookReview} from '#/services/ELibraryService'
import {Picture} from '#/ui/Picture'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** Returns the reviews that have a text. Some students only vote. */
export const withText = (reviews?: BookReview[] | null) =>
  listOf(reviews).filter(({suggestion}) => suggestion)

interface ReviewCardProps {
  review: BookReview
  /** Cuts the text off after so many lines. */
  lines?: number
}

export const ReviewCard = ({review: {suggestion, created, user}, lines}: ReviewCardProps) => (
  <View style={styles.review}>
    <View style={styles.author}>
      <View style={styles.face}>
        <Picture uri={user?.profile_image} style={styles.picture} />
      </View>
      <View style={styles.names}>
        <CustomText style={styles.name}>{user?.name}</CustomText>
        <CustomText color={THEME_COLORS.DARK_4}>{created}</CustomText>
      </View>
    </View>
    <CustomText fontSize={14} lineHeight={20} numberOfLines={lines} ellipsizeMode="tail">
      {suggestion}
    </CustomText>
  </View>
)

const FACE = 50

const styles = StyleSheet.create({
  review: {gap: 8},
  author: {flexDirection: 'row', alignItems: 'center', gap: 12},
  face: {
    width: FACE,
    height: FACE,
    borderRadius: FACE / 2,
    overflow: 'hidden',
    backgroundColor: THEME_COLORS.DARK_5,
  },
  picture: {width: FACE, height: FACE},
  names: {flex: 1},
  name: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
})
