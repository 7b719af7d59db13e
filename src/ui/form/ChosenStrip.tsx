import {ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {RoundCrossIconGray} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'

interface Props<Option> {
  chosen: readonly Option[]
  text: (option: Option) => string
  /** A shorter text for the chip. */
  chipText?: (option: Option) => string
  onRemove: (option: Option) => void
  style?: StyleProp<ViewStyle>
}

/** The chosen options as chips, each with a cross that removes it. */
export const ChosenStrip = <Option,>({chosen, text, chipText = text, onRemove, style}: Props<Option>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={[styles.strip, style]}
    contentContainerStyle={styles.chips}
  >
    {chosen.map(option => (
      <View key={text(option)} style={styles.chip}>
        <CustomText style={styles.text}>{chipText(option)}</CustomText>
        <PressableFade
          onPress={() => onRemove(option)}
          accessibilityLabel={`Remove ${text(option)}`}
          hitSlop={{top: 10, bottom: 10, left: 14, right: 10}}
        >
          <RoundCrossIconGray width={16} height={16} />
        </PressableFade>
      </View>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  strip: {flexGrow: 0},
  chips: {gap: 8},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.PURPLE_6,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  text: {fontSize: 11, color: COLORS.BLACK_COLOR},
})
