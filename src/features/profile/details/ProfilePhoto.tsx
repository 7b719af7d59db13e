import {LinearGradient} from 'expo-linear-gradient'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {initialsOf} from '#/core/text'
import {CameraIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface ProfilePhotoProps {
  uri?: string
  /** The initials are the fallback for a missing photo. */
  name?: string
  /** The phone still fetches or compresses the chosen photo. */
  isComing: boolean
  onPress: () => void
}

export const ProfilePhoto = ({uri, name, isComing, onPress}: ProfilePhotoProps) => (
  <View style={styles.place}>
    <LinearGradient colors={[THEME_COLORS.PURPLE_1, THEME_COLORS.PURPLE_2]} style={styles.circle}>
      <Picture
        uri={uri}
        label="Your photo"
        style={styles.photo}
        fallback={<Initials text={initialsOf(name)} />}
      />
    </LinearGradient>
    <PressableFade
      onPress={onPress}
      disabled={isComing}
      accessibilityLabel="Change your photo"
      hitSlop={8}
      style={styles.camera}
    >
      {isComing ? (
        <ActivityIndicator size="small" color={THEME_COLORS.WHITE_COLOR} />
      ) : (
        <CameraIcon size={16} color={THEME_COLORS.WHITE_COLOR} />
      )}
    </PressableFade>
  </View>
)

/** Long names have smaller letters, so that all of them fit. */
const Initials = ({text}: {text: string}) => (
  <CustomText style={[styles.initials, {fontSize: Math.min(28, (SIZE - 12) / text.length)}]}>
    {text}
  </CustomText>
)

const SIZE = 96

const styles = StyleSheet.create({
  place: {alignSelf: 'center', width: SIZE, height: SIZE},
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    overflow: 'hidden',
  },
  photo: {width: '100%', height: '100%'},
  initials: {lineHeight: 36, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.PURPLE_6},
  camera: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: THEME_COLORS.WHITE_COLOR,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
})
