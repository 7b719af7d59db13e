import {StyleSheet, View} from 'react-native'
import {Circle, Path, Svg} from '#/platform/svg'
import {BarSpace} from '#/ui/form/AboveKeyboard'
import {useNoticesAbove} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {Heading4} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'

interface Props {
  lastScreen: boolean
  nextScreen: () => void
  submit: () => void
}

/** The height of the "Next" button. The bar with "Submit" is slightly lower. */
const HEIGHT = 105

/** "Next" floats over the end of the page. "Submit" is in a bar below it, and covers no field. */
export function IdpBottomNav({lastScreen, nextScreen, submit}: Props) {
  useNoticesAbove(HEIGHT)
  return lastScreen ? (
    <View style={styles.bar}>
      <PressableFade activeOpacity={0.8} onPress={submit} style={styles.submit}>
        <Heading4 text="Submit" textStyle={styles.label} />
      </PressableFade>
      <BarSpace />
    </View>
  ) : (
    <PressableFade accessibilityLabel="Next" activeOpacity={0.8} onPress={nextScreen} style={styles.next}>
      {/* The circles extend beyond the screen. With views, a browser could scroll there. */}
      <Svg width={HEIGHT} height={HEIGHT} viewBox="0 0 105 105">
        <Circle cx={75} cy={75} r={75} fill={THEME_COLORS.SECONDARY_BUTTON_BACKGROUND} />
        <Circle cx={75} cy={75} r={60} fill={THEME_COLORS.PRIMARY} />
        <Path
          d="M46 65H84M66 47L84 65L66 83"
          fill="none"
          stroke={COLORS.WHITE_COLOR}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  bar: {padding: 24, backgroundColor: COLORS.WHITE_COLOR},
  submit: {
    alignItems: 'center',
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  label: {color: COLORS.WHITE_COLOR, fontWeight: '800'},
  next: {position: 'absolute', right: 0, bottom: 0, width: HEIGHT, height: HEIGHT},
})
