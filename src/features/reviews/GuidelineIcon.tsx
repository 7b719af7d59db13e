import {CloseIcon, DoneIcon} from '#/ui/icons'
import {COLORS, THEME_COLORS} from '#/ui/theme'

/** A tick for advice, a cross for a warning. */
export const GuidelineIcon = ({isAdvice}: {isAdvice: boolean}) =>
  isAdvice ? <DoneIcon color={THEME_COLORS.GREEN_3} /> : <CloseIcon color={COLORS.COLOR_RED_13} />
