import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {NavBackArrowSVG} from './icons'
import {PressableFade} from './PressableFade'

interface BackNavBarProps {
  onBackPressed: () => void
  containerStyle?: StyleProp<ViewStyle>
}

export function BackNavBar({onBackPressed, containerStyle}: BackNavBarProps) {
  return (
    <View style={[styles.bar, containerStyle]}>
      <PressableFade
        onPress={() => onBackPressed()}
        style={styles.back}
        accessibilityLabel="Back"
        hitSlop={12}
      >
        <NavBackArrowSVG />
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  back: {paddingVertical: 8, paddingRight: 16},
})
