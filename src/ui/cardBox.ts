import {THEME_COLORS} from '#/ui/theme'

/** A white card with a thin frame. */
export const framedBox = {
  borderRadius: 12,
  borderWidth: 1,
  borderColor: THEME_COLORS.PURPLE_2_70,
  backgroundColor: THEME_COLORS.WHITE_COLOR,
}

/** The card of a listing's row. */
export const cardBox = {
  ...framedBox,
  shadowColor: THEME_COLORS.CONTAINER_SHADOW_COLOR_PRIMARY,
  shadowOpacity: 0.5,
  shadowRadius: 8,
  shadowOffset: {width: 0, height: 2},
  elevation: 5,
}
