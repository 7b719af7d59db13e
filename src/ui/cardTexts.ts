import {StyleSheet} from 'react-native'
import {FONTS, THEME_COLORS} from '#/ui/theme'

const small = {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_REGULAR}

/** The texts of the cards. Fixed styles: a list draws thousands of these, and a browser resolves each only once. */
export const cardTexts = StyleSheet.create({
  fact: {...small, color: THEME_COLORS.DARK_5},
  detail: {...small, color: THEME_COLORS.DARK_4},
  label: {...small, color: THEME_COLORS.PURPLE_7},
  more: {...small, color: THEME_COLORS.PURPLE_MAIN},
  /** Gives way to its neighbours in a line. */
  shrinking: {flexShrink: 1},
})
