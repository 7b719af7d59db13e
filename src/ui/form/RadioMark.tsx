import {Circle, Svg} from '#/platform/svg'
import {COLORS, THEME_COLORS} from '#/ui/theme'

/** The mark of a radio button. */
export const RadioMark = ({isChosen}: {isChosen: boolean}) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none">
    <Circle
      cx={10}
      cy={10}
      r={7.5}
      stroke={isChosen ? THEME_COLORS.PURPLE_6 : COLORS.COLOR_GREY_18}
      strokeWidth={1.25}
    />
    {isChosen && <Circle cx={10} cy={10} r={4.25} fill={THEME_COLORS.PURPLE_6} />}
  </Svg>
)
