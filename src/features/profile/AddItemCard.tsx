/*
 * Draws the card that invites the user to fill an empty section: an icon and a text above a
 * button, with a wave behind them. The parent may give the text, the icon and what a press does.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {framedBox} from '#/ui/cardBox'
import {CollegeSVGIcon} from '#/ui/domainDrawings'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {CardWaveSVG} from './drawings'

interface AddItemCardProps {
  /**
   * Also part of the button's accessibility label, which tells the buttons of several cards apart.
   */
  labelText?: string
  icon?: ReactNode
  /**
   * Without it the button still shows, and a press does nothing.
   */
  onAdd?: () => void
}

/**
 * Made once and shared by the cards that bring no icon of their own.
 */
const COLLEGE = <CollegeSVGIcon fill={THEME_COLORS.WHITE_COLOR} />

/** Shown in an empty section, with a button that opens the form. */
export const AddItemCard = ({labelText = 'Add your details', icon = COLLEGE, onAdd}: AddItemCardProps) => (
  <View style={styles.card}>
    <View style={styles.wave}>
      <CardWaveSVG />
    </View>
    <View style={styles.invitation}>
      <View style={styles.icon}>{icon}</View>
      <CustomText style={styles.label}>{labelText}</CustomText>
    </View>
    <PressableFade onPress={() => onAdd?.()} accessibilityLabel={`+ Add: ${labelText}`} style={styles.button}>
      <CustomText style={styles.buttonText}>+ Add</CustomText>
    </PressableFade>
  </View>
)

/**
 * The wave is out of the layout and drawn first, so the content lies over it, and the card's
 * hidden overflow cuts it off at the edges. The icon's radius of 24 is half of 48, which makes its
 * ground a circle.
 */
const styles = StyleSheet.create({
  card: {
    ...framedBox,
    marginTop: 12,
    padding: 12,
    gap: 16,
    overflow: 'hidden',
  },
  wave: {position: 'absolute', top: 0, start: 0, end: 0},
  invitation: {flexDirection: 'row', alignItems: 'center', gap: 12},
  icon: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: THEME_COLORS.PURPLE_7,
  },
  label: {flex: 1, fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_5},
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
  },
  buttonText: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.SECONDARY_BUTTON_TEXT,
  },
})
