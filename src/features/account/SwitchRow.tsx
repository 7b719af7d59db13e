/*
 * Draws a labelled switch whose whole row can be pressed. It keeps no state: a press calls
 * `onPress`, and the knob moves once the parent passes a new `isOn`.
 */
import {StyleSheet, View} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface SwitchRowProps {
  /**
   * Also the name for screen readers, so it must make sense without the note.
   */
  label: string
  note?: string
  /**
   * Sets the look and the state that screen readers announce, so the two can't differ.
   */
  isOn: boolean
  onPress: () => void
}

export const SwitchRow = ({label, note, isOn, onPress}: SwitchRowProps) => (
  <PressableFade
    onPress={onPress}
    accessibilityRole="switch"
    accessibilityLabel={label}
    aria-checked={isOn}
    style={styles.row}
  >
    <View style={styles.texts}>
      <CustomText style={styles.label}>{label}</CustomText>
      {note && <CustomText color={THEME_COLORS.DARK_4}>{note}</CustomText>}
    </View>
    <View style={[styles.track, isOn && styles.trackOn]}>
      <View style={styles.knob} />
    </View>
  </PressableFade>
)

/**
 * The knob moves by alignment alone, as `trackOn` overrides `alignItems`. Inside the padding the
 * track measures 40 by 20, so the knob of 20 fills the height and travels 20 sideways.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: THEME_COLORS.PURPLE_10,
  },
  texts: {flex: 1, gap: 2},
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  track: {
    width: 44,
    height: 24,
    padding: 2,
    borderRadius: 12,
    alignItems: 'flex-start',
    backgroundColor: THEME_COLORS.DARK_2,
  },
  trackOn: {alignItems: 'flex-end', backgroundColor: THEME_COLORS.PURPLE_MAIN},
  knob: {width: 20, height: 20, borderRadius: 10, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
