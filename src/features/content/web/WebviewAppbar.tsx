import {StyleSheet, View} from 'react-native'
import {NavBackArrowSVG} from '#/ui/icons'
import {Logo} from '#/ui/Logo'
import {PressableFade} from '#/ui/PressableFade'
import {THEME_COLORS} from '#/ui/theme'

/** Over every page of the web: the way back, and whose app this is. */
export const WebviewAppbar = ({onBackPress}: {onBackPress?: () => void}) => (
  <View style={styles.bar}>
    <PressableFade onPress={() => onBackPress?.()} accessibilityLabel="Back" style={styles.back}>
      <NavBackArrowSVG />
    </PressableFade>
    <Logo height={24} />
  </View>
)

const styles = StyleSheet.create({
  bar: {width: '100%', flexDirection: 'row', alignItems: 'center', backgroundColor: THEME_COLORS.WHITE_COLOR},
  back: {paddingVertical: 16, paddingHorizontal: 16},
})
