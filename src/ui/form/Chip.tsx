import {StyleSheet} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

interface Props {
  text: string
  isChosen: boolean
  onPress: () => void
  /** A checkbox instead of a radio button. */
  isOneOfMany?: boolean
}

/** An option in a row of chips. */
export const Chip = ({text, isChosen, onPress, isOneOfMany}: Props) => (
  <PressableFade
    accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
    accessibilityLabel={text}
    accessibilityState={{checked: isChosen}}
    onPress={onPress}
    style={[styles.chip, isChosen && styles.chosen]}
  >
    <CustomText style={[styles.text, isChosen && styles.chosenText]}>{text}</CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  chosen: {borderColor: THEME_COLORS.PURPLE_6, backgroundColor: THEME_COLORS.PURPLE_1},
  text: {fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_5},
  chosenText: {color: THEME_COLORS.PURPLE_6},
})
