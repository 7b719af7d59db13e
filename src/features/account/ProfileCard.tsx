/*
 * Shows who is signed in, on a card whose round photo sticks out over the top edge. The photo
 * comes from the saved one or else from the profile, with the initials as its fallback. The texts
 * depend on `profile` alone: until it is there, a skeleton takes their place, while a saved photo
 * can already be seen.
 */
import {LinearGradient} from 'expo-linear-gradient'
import {StyleSheet, View} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import {initialsOf} from '#/core/text'
import type {ProfileOverview} from '#/services/EditProfileService'
import {useSavedPhoto} from '#/shared/useSavedPhoto'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {Picture} from '#/ui/Picture'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {CustomText, Heading2} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** The student's photo, name and level of education, with a skeleton while the profile loads. */
export function ProfileCard({profile}: {profile?: ProfileOverview}) {
  // A saved photo has priority over the profile's picture, so a change is visible even while
  // `profile` still holds the old address.
  const [newPhoto] = useSavedPhoto()
  return (
    <View style={styles.card}>
      <LinearGradient colors={LILAC} start={TOP_LEFT} end={BOTTOM_RIGHT} style={styles.circle}>
        <Picture
          uri={newPhoto?.uri ?? checkImageUrl(profile?.profile_picture)}
          style={styles.photo}
          fallback={<CustomText style={styles.initials}>{initialsOf(profile?.name, 2)}</CustomText>}
        />
      </LinearGradient>
      {profile ? (
        <>
          <Heading2 text={profile.name} textStyle={styles.centred} numberOfLines={2} />
          <CustomText fontSize={14} lineHeight={20} style={styles.centred}>
            {profile.education_level?.name}
          </CustomText>
        </>
      ) : (
        <Skeletons style={styles.loading}>
          <Skeleton width={100} height={18} />
          <Skeleton width={120} height={20} />
        </Skeletons>
      )}
      <GradientLineSeparator width={80} />
    </View>
  )
}

const LILAC = ['#B9B6E9', THEME_COLORS.PURPLE_MAIN] as const
/**
 * The points are fractions of the circle's box, so the gradient runs diagonally from corner to
 * corner.
 */
const TOP_LEFT = {x: 0, y: 0}
const BOTTOM_RIGHT = {x: 1, y: 1}
/**
 * The layout of the card derives from this diameter, so the circle can be resized here. The photo
 * has a fixed size of its own: 48 within 60 leaves a ring of 6 on each side.
 */
const CIRCLE = 60

/**
 * The circle is shifted up by half its size, 30. The card's top margin of 30 makes room for the
 * upper half, and its padding of 30 + 8 = 38 keeps the name clear of the lower half.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: CIRCLE / 2,
    paddingTop: CIRCLE / 2 + 8,
    paddingHorizontal: 16,
    paddingBottom: 8,
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  circle: {
    position: 'absolute',
    top: -CIRCLE / 2,
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
  },
  photo: {width: 48, height: 48, borderRadius: 24},
  initials: {fontSize: 28, lineHeight: 36, fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.WHITE_COLOR},
  centred: {textAlign: 'center'},
  loading: {height: 50, alignItems: 'center', justifyContent: 'space-evenly'},
})
