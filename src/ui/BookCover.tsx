import {StyleSheet, View} from 'react-native'
import {BookIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {THEME_COLORS} from '#/ui/theme'

export const BookCover = ({uri}: {uri?: string}) => (
  <Picture
    uri={uri}
    style={styles.cover}
    fallback={
      <View style={[styles.cover, styles.none]}>
        <BookIcon size={40} color={THEME_COLORS.PURPLE_14} />
      </View>
    }
  />
)

const styles = StyleSheet.create({
  cover: {width: 110, height: 150, borderRadius: 4},
  none: {alignItems: 'center', justifyContent: 'center', backgroundColor: THEME_COLORS.PURPLE_1},
})
