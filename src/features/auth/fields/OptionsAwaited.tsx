import {ActivityIndicator, StyleSheet} from 'react-native'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'

interface Props {
  isLost: boolean
  load: () => void
}

/** Stands where options will be. */
export const OptionsAwaited = ({isLost, load}: Props) =>
  isLost ? (
    <TryAgain message="We couldn’t load the options." onPress={load} style={styles.place} />
  ) : (
    <ActivityIndicator accessibilityLabel="Loading" color={THEME_COLORS.PRIMARY} style={styles.place} />
  )

const styles = StyleSheet.create({place: {marginVertical: 16}})
