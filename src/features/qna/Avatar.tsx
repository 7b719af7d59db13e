import {StyleSheet, View} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import {UserIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {THEME_COLORS} from '#/ui/theme'

/** An author's picture, with a placeholder where there is none. */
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
