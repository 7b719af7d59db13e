import {Path, Rect, Svg} from '#/platform/svg'
import type {DrawingProps} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

/** The fallback for an exam without a logo. */
export const DefaultExamSVGIcon = (props: DrawingProps) => (
  <Svg width={42} height={42} viewBox="0 0 42 42" fill="none" {...props}>
    <Rect width={42} height={42} fill={THEME_COLORS.PURPLE_10} />
    <Path d="M42 0v42H0Z" fill={THEME_COLORS.PURPLE_2} />
    <Path
      d="M13.500 10.500h10.500l5 5v15.500a1.500 1.500 0 0 1-1.500 1.500h-14a1.500 1.500 0 0 1-1.500-1.500V12a1.500 1.500 0 0 1 1.500-1.500ZM23.500 10.500v5.500H29M16 20.500h9M16 24h9M16 27.500h5"
      stroke={THEME_COLORS.PURPLE_MAIN}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
