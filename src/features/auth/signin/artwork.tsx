import {Circle, Defs, Path, RadialGradient, Rect, Stop, Svg} from '#/platform/svg'
import type {DrawingProps} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

/** A soft light behind the student. */
export const ImageBackground2 = (props: DrawingProps) => (
  <Svg width={296} height={392} viewBox="0 0 296 392" fill="none" opacity={0.7} {...props}>
    <Defs>
      <RadialGradient id="light" cx="50%" cy="50%" r="50%">
        <Stop offset="0" stopColor={THEME_COLORS.WHITE_COLOR} stopOpacity={0.17} />
        <Stop offset="1" stopColor={THEME_COLORS.WHITE_COLOR} stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Circle cx={196} cy={196} r={196} fill="url(#light)" />
  </Svg>
)

export const ImageBackground1 = (props: DrawingProps) => (
  <Svg width={375} height={530} viewBox="0 0 375 530" preserveAspectRatio="none" fill="none" {...props}>
    <Path
      d="M0 96C44 40 96 62 142 78c62 22 74-52 138-72 42-13 72 6 95 30v494H0Z"
      fill={THEME_COLORS.PURPLE_6}
      opacity={0.97}
    />
  </Svg>
)

/** The arrow of a drop-down. */
export const BulletDropDownSVGIcon = (props: DrawingProps) => (
  <Svg width={15} height={16} viewBox="0 0 15 16" fill="none" {...props}>
    <Path
      d="M4.2 6.4h6.6c.7 0 1 .8.5 1.3L8 11c-.3.3-.7.3-1 0L3.7 7.7c-.5-.5-.2-1.3.5-1.3Z"
      fill={THEME_COLORS.DARK_5}
    />
  </Svg>
)

export const ContactSupportBGsvg = (props: DrawingProps) => (
  <Svg width={164} height={165} viewBox="0 0 164 165" fill="none" {...props}>
    <Rect x={38} y={22} width={11} height={11} rx={1.5} fill="#E7D522" transform="rotate(24 43 27)" />
    <Circle cx={154} cy={12} r={6} stroke={THEME_COLORS.GOOD_RATING} strokeWidth={4} />
    <Path
      d="m7 112 10 9-10 9 10 9-10 9 10 9"
      stroke="#FC9512"
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
