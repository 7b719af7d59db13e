import {StyleSheet, View} from 'react-native'
import {BackButton} from '#/ui/BackButton'
import {Logo} from '#/ui/Logo'
import {THEME_COLORS} from '#/ui/theme'

/** The header of all web pages in the app. */
export const WebviewAppbar = ({onBackPress}: {onBackPress?: () => void}) => (
  <View style={styles.bar}>
    <BackButton onPress={onBackPress} style={styles.back} />
    <Logo height={24} />
  </View>
)

const styles = StyleSheet.create({
  bar: {width: '100%', flexDirection: 'row', alignItems: 'center', backgroundColor: THEME_COLORS.WHITE_COLOR},
  back: {paddingVertical: 16, paddingHorizontal: 16},
})
