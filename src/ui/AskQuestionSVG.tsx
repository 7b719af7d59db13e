/*
 * Draws a white question mark on a round badge. The view box has 20 units for 24 points, so a unit
 * is 1.2 points. The mark's dot is a line of length 0.01 that the round caps widen to a circle.
 */
import {Circle, Path, Svg} from '#/platform/svg'
import {THEME_COLORS} from './theme'

export const AskQuestionSVG = () => (
  <Svg width={24} height={24} viewBox="0 0 20 20" fill="none">
    <Circle cx={10} cy={10} r={9.5} fill="#CC7B59" stroke="#C16C49" />
    <Path d="M18.9 8.4a9 9 0 0 1-12.7 9.7 11 11 0 0 0 12.7-9.7Z" fill="#863E21" opacity={0.4} />
    <Path
      d="M3 8a7.4 7.4 0 0 1 4.2-4.7"
      stroke={THEME_COLORS.COLOR_ORANGE_9}
      strokeWidth={1.2}
      strokeLinecap="round"
    />
    <Path
      d="M7.6 8a2.4 2.4 0 1 1 3.7 2c-.8.5-1.3.9-1.3 1.9M10 14.4v.01"
      stroke={THEME_COLORS.WHITE_COLOR}
      strokeWidth={1.7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
