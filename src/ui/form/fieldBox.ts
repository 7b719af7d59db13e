import type {ViewStyle} from 'react-native'
import {ScaleSize} from '#/ui/scaling'
import {THEME_COLORS} from '#/ui/theme'

/** The frame of all fields. */
export const fieldBox: ViewStyle = {
  borderWidth: 1,
  borderRadius: ScaleSize(8),
  borderColor: THEME_COLORS.PURPLE_2_70,
  backgroundColor: THEME_COLORS.WHITE_COLOR,
  boxShadow: '1px 2px 5.9px rgba(242, 242, 248, 0.8)',
}
