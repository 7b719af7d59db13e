import {StyleSheet, View} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import {UserIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {THEME_COLORS} from '#/ui/theme'

/** Who has written something. Without a picture, and for the student's own part, a drawing stands in. */
export const Avatar = ({uri, size = 36}: {uri?: string | null; size?: number}) => {
  const shape = {width: size, height: size, borderRadius: size / 2}
  return (
    <Picture
      uri={checkImageUrl(uri)}
      style={shape}
      fallback={
        <View style={[styles.drawing, shape]}>
          <UserIcon size={size / 2} color={THEME_COLORS.PURPLE_MAIN} />
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  drawing: {alignItems: 'center', justifyContent: 'center', backgroundColor: THEME_COLORS.PURPLE_2},
})
