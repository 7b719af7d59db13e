import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {CheckboxFilledSVG, CheckboxUnfilled} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading3} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {RadioMark} from './RadioMark'

interface Props {
  text: string
  isChosen: boolean
  onPress: () => void
  /** A checkbox instead of a radio button. */
  isOneOfMany?: boolean
  /** Overrides the tick's colour. */
  tickColor?: string
}

/** How far the row's tint extends beyond the text column. */
export const CHOICE_INSET = 8

/** An option in a vertical list. */
export function ChoiceRow({text, isChosen, onPress, isOneOfMany, tickColor = THEME_COLORS.PURPLE_6}: Props) {
  const tick = isChosen ? <CheckboxFilledSVG fill={tickColor} /> : <CheckboxUnfilled />
  return (
    <PressableFade
      accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
      accessibilityLabel={text}
      accessibilityState={{checked: isChosen}}
      activeOpacity={0.7}
      onPress={onPress}
      style={[styles.row, isChosen && !isOneOfMany && styles.chosen]}
    >
      {isOneOfMany ? tick : <RadioMark isChosen={isChosen} />}
      <CustomText style={styles.text}>{text}</CustomText>
    </PressableFade>
  )
}

export const GroupTitle = ({icon, text}: {icon?: ReactNode; text: string}) => (
  <View style={styles.group}>
    {icon}
    <Heading3 text={text} role="heading" textStyle={styles.title} />
  </View>
)

export const NothingFound = ({text = 'No options found'}: {text?: string}) => (
  <CustomText style={styles.nothing} role="status">
    {text}
  </CustomText>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    // Aligns the mark with the titles, while the tint of a selected row extends beyond them.
    marginHorizontal: -CHOICE_INSET,
    paddingVertical: 8,
    paddingHorizontal: CHOICE_INSET,
    borderRadius: 6,
  },
  chosen: {backgroundColor: COLORS.GRAY_LIGHT},
  text: {flex: 1, fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_5},
  group: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 12,
    paddingBottom: 4,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  title: {fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  nothing: {marginTop: 20, fontSize: 14, lineHeight: 20, textAlign: 'center'},
})
