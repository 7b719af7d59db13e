/*
 * Draws a green tick on a mint disc over a paler blob. The view box starts at y = 12, so the top
 * 12 units of the blob are cut off.
 */
import {Circle, Path, Svg} from '#/platform/svg'
import {THEME_COLORS} from './theme'

const MINT = '#65FFA2'

/** The tick in a success notice. */
export const DownloadBrochureIcon = () => (
  <Svg width={64} height={56} viewBox="0 12 64 56" fill="none">
    <Path d="M0 0h56c10 14 2 26 6 40s-2 30-18 34-28 2-44 6Z" fill={MINT} opacity={0.2} />
    <Circle cx={34} cy={40} r={16} fill={MINT} />
    <Path
      d="m27 40.5 5 5 9-10"
      stroke={THEME_COLORS.GREEN_3}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
