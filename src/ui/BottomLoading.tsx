import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {THEME_COLORS} from './theme'

/** The loader at the end of a list while its next page loads. */
export const BottomLoading = () => (
  <View style={styles.row}>
    <ActivityIndicator size="small" color={THEME_COLORS.PURPLE_MAIN} accessibilityLabel="Loading more" />
  </View>
)

const styles = StyleSheet.create({row: {width: '100%', paddingVertical: 24}})
