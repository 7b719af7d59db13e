/*
 * Puts the back arrow at the start of a row. The handler is required here, so the arrow's own
 * default of going back one screen doesn't come into play.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {BackButton} from './BackButton'

interface BackNavBarProps {
  onBackPressed: () => void
  containerStyle?: StyleProp<ViewStyle>
}

export function BackNavBar({onBackPressed, containerStyle}: BackNavBarProps) {
  return (
    <View style={[styles.bar, containerStyle]}>
      <BackButton onPress={onBackPressed} style={styles.back} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  back: {paddingVertical: 8, paddingRight: 16},
})
