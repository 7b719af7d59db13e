import {StyleSheet} from 'react-native'
import {FONTS, THEME_COLORS} from '#/ui/theme'

const small = {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_REGULAR}

/** Text styles of the cards. They are static, since react-native-web resolves a static style only once. */
export const cardTexts = StyleSheet.create({
  fact: {...small, color: THEME_COLORS.DARK_5},
  detail: {...small, color: THEME_COLORS.DARK_4},
  label: {...small, color: THEME_COLORS.PURPLE_7},
  more: {...small, color: THEME_COLORS.PURPLE_MAIN},
  /** Shrinks if the row is too narrow. */
  shrinking: {flexShrink: 1},
})
