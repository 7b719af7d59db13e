/*
 * Draws a grey cover with letters, a circle and peaks. The shapes keep to a view box of 110 by
 * 154, so the props only scale them. A size of another ratio than 5:7 leaves empty bands and
 * doesn't distort the drawing.
 */
import {Circle, Path, Rect, Svg} from '#/platform/svg'
import {COLORS, THEME_COLORS} from './theme'

interface Props {
  width?: number
  height?: number
}

/** "BOOK" */
const LETTERS =
  'M12 14v11h4a3 3 0 0 0 0-6h-4M16 19a2.500 2.500 0 0 0 0-5h-4M28 14a4 5.500 0 1 0 .1 0ZM41 14a4 5.500 0 1 0 .1 0ZM50 14v11M56 14l-6 6M52 18l5 7'

/** The placeholder for a missing cover. */
export const BookPlaceHolderSVG = ({width = 110, height = 154}: Props) => (
  <Svg width={width} height={height} viewBox="0 0 110 154" fill="none">
    <Rect width={110} height={154} fill={COLORS.GRAY_LIGHT} />
    <Path d={LETTERS} stroke={THEME_COLORS.DARK_2} strokeWidth={2.5} strokeLinecap="round" />
    <Circle cx={70} cy={66} r={8} fill={COLORS.WHITE_COLOR} />
    <Path d="M22 112 46 76l16 22 9-12 17 26Z" fill={COLORS.WHITE_COLOR} />
  </Svg>
)
