import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {LogoLoading} from './LogoLoading'
import {Heading4} from './Text'
import {THEME_COLORS} from './theme'

interface FullScreenLoadingProps {
  message?: string
  /** For the box around the logo. */
  containerStyle?: StyleProp<ViewStyle>
}

/** Covers the screen and blocks its touches while a request is pending. */
export function FullScreenLoading({message, containerStyle}: FullScreenLoadingProps) {
  return (
    <View style={styles.layer} accessibilityRole="progressbar" accessibilityLabel={message || 'Loading'}>
      <View style={[styles.box, containerStyle]}>
        <LogoLoading size={100} />
      </View>
      {!!message && <Heading4 text={message} style={styles.message} textStyle={styles.centred} />}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: THEME_COLORS.WHITE_COLOR_50,
  },
  box: {
    width: 150,
    height: 150,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: THEME_COLORS.WHITE_COLOR_50,
  },
  message: {marginHorizontal: 100},
  centred: {textAlign: 'center'},
})
