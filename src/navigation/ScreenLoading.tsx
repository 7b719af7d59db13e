import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {useIsSlow} from '#/ui/useIsSlow'

export function ScreenLoading() {
  const isSlow = useIsSlow(400)
  return (
    <View style={styles.screen}>
      {isSlow && <ActivityIndicator accessibilityLabel="Loading" color={THEME_COLORS.PURPLE_MAIN} />}
    </View>
  )
}

/** Shows if a screen's code fails to load, which a browser gets over the network. */
export function ScreenNotLoaded({onRetry}: {onRetry: () => void}) {
  useNetworkStatus(onRetry)

  return (
    <View style={styles.screen}>
      <Text style={styles.message}>This page could not be loaded. Please check your connection.</Text>
      <PressableFade style={styles.button} onPress={onRetry}>
        <Text style={styles.label}>Try again</Text>
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  message: {
    maxWidth: 280,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 22,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.DARK_5,
  },
  button: {
    marginTop: 20,
    paddingHorizontal: 28,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  label: {fontSize: 14, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.WHITE_COLOR},
})
