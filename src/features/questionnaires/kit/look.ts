import {StyleSheet} from 'react-native'
import {COLORS, THEME_COLORS} from '#/ui/theme'

/** The background of chosen options. */
const CHOSEN = 'rgba(223, 87, 40, 0.64)'
/** The same over a picture. */
export const CHOSEN_PICTURE = 'rgba(223, 87, 40, 0.84)'
export const MARK = THEME_COLORS.SECONDARY_BUTTON_TEXT

const FAINT = 'rgba(216, 216, 216, 0.40)'

export const look = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: FAINT,
    backgroundColor: COLORS.WHITE_COLOR,
    boxShadow: '1px 2px 6px rgba(120, 120, 140, 0.12)',
  },
  chosen: {backgroundColor: CHOSEN},
  white: {color: COLORS.WHITE_COLOR},
})
