import {Circle, Path, Rect, Svg} from '#/platform/svg'
import {COLORS, THEME_COLORS} from '#/ui/theme'

const {PURPLE_1, PURPLE_2, PURPLE_3, PURPLE_7, PURPLE_MAIN, PRIMARY, COLOR_ORANGE_8} = THEME_COLORS
const WHITE = COLORS.WHITE_COLOR
const round = {strokeLinecap: 'round', strokeLinejoin: 'round'} as const

/** A paper plane. */
export const QuestionSentSVG = () => (
  <Svg width={180} height={150} viewBox="0 0 180 150" fill="none">
    <Circle cx={90} cy={75} r={72} fill={PURPLE_1} />
    <Path d="M26 66 156 24l-44 108-26-36Z" fill={PURPLE_MAIN} />
    <Path d="M156 24 86 96l-4 34-20-48Z" fill={PURPLE_7} />
    <Path d="M156 24 62 82 26 66Z" fill={PURPLE_3} />
    <Path d="M18 104l20-8M30 126l18-10" stroke={PRIMARY} strokeWidth={4} {...round} />
  </Svg>
)

/** A clock over an empty page, for a question without an answer. */
export const ComingSoonSVG = () => (
  <Svg width={132} height={104} viewBox="0 0 132 104" fill="none">
    <Rect x={14} y={10} width={82} height={84} rx={10} fill={PURPLE_1} stroke={PURPLE_2} strokeWidth={2} />
    <Path d="M28 30h48M28 44h54M28 58h32M28 72h24" stroke={PURPLE_3} strokeWidth={5} {...round} />
    <Circle cx={92} cy={68} r={25} fill={WHITE} stroke={PRIMARY} strokeWidth={5} />
    <Path d="M92 54v14l9 6" stroke={PRIMARY} strokeWidth={5} {...round} />
  </Svg>
)

/** A student with question marks. */
export const DoubtSVG = () => (
  <Svg width={112} height={92} viewBox="0 0 112 92" fill="none">
    <Path d="M22 92c2-20 15-28 34-28s32 8 34 28Z" fill={PRIMARY} />
    <Rect x={48} y={54} width={16} height={16} rx={8} fill={COLOR_ORANGE_8} />
    <Circle cx={56} cy={42} r={18} fill={COLOR_ORANGE_8} />
    <Path d="M37 42c-3-17 7-24 19-24s22 7 19 24c-4-10-10-12-19-12s-15 2-19 12Z" fill={PURPLE_MAIN} />
    <Path
      d="M10 26a6 6 0 1 1 9 5c-2 1.2-3 2.5-3 5M16 43v.1M90 14a6 6 0 1 1 9 5c-2 1.2-3 2.5-3 5M96 31v.1"
      stroke={WHITE}
      strokeWidth={3.5}
      {...round}
    />
  </Svg>
)

/** Waves in the lower corners of a blue card. */
export const DoubtCornersSVG = () => (
  <Svg width="100%" height={48} viewBox="0 0 327 48" preserveAspectRatio="none" fill="none">
    <Path d="M0 8c30 0 52 14 60 40H0ZM327 0c-40 2-70 18-78 48h78Z" fill={WHITE} opacity={0.14} />
  </Svg>
)

export const FlashSVGIcon = () => (
  <Svg width={18} height={18} viewBox="0 0 24 24" fill="none">
    <Path d="M13.5 1.5 4 14h6.500L9 22.5 20 9.500h-7Z" fill={PRIMARY} />
  </Svg>
)
