import {Circle, Path, Rect, Svg} from '#/platform/svg'
import type {DrawingProps} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

/** A wave at the top of the profile's purple header. */
export const BackgroundPathSVG = (props: DrawingProps) => (
  <Svg
    width="100%"
    height={96}
    viewBox="0 0 375 96"
    preserveAspectRatio="none"
    fill={THEME_COLORS.PURPLE_7}
    opacity={0.35}
    {...props}
  >
    <Path d="M0 0h375v42c-44 30-92 38-146 22C170 46 96 40 0 88V0Z" />
  </Svg>
)

/** A similar wave for `AddItemCard`. */
export const CardWaveSVG = (props: DrawingProps) => (
  <Svg width="100%" height={72} viewBox="0 0 343 72" preserveAspectRatio="none" {...props}>
    <Path d="M0 0h343v26c-46 30-92 34-150 18C128 26 74 32 0 66V0Z" fill={THEME_COLORS.PURPLE_1} />
  </Svg>
)

const outline = {fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round'} as const

export const BriefCaseIconSVG = (props: DrawingProps) => (
  <Svg
    width={40}
    height={40}
    viewBox="0 0 40 40"
    stroke={THEME_COLORS.WHITE_COLOR}
    strokeWidth={1.75}
    {...outline}
    {...props}
  >
    <Path d="M8 13h24a2 2 0 0 1 2 2v15a2 2 0 0 1-2 2H8a2 2 0 0 1-2-2V15a2 2 0 0 1 2-2ZM15 13v-3a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v3M6 20c9 4.5 19 4.5 28 0M20 21.5v3" />
  </Svg>
)

export const EmptyTargetExamSVG = (props: DrawingProps) => (
  <Svg width={40} height={40} viewBox="0 0 40 40" {...outline} {...props}>
    <Circle cx={20} cy={20} r={20} fill={THEME_COLORS.PURPLE_2} />
    <Rect x={12} y={11} width={16} height={20} rx={2.5} fill={THEME_COLORS.WHITE_COLOR} />
    <Rect x={16} y={9} width={8} height={4} rx={1.5} fill={THEME_COLORS.PURPLE_7} />
    <Path d="m16 21.5 3 3 5.5-6" stroke={THEME_COLORS.PURPLE_6} strokeWidth={1.75} />
  </Svg>
)
