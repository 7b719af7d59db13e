/*
 * Draws the small vector images of the listings. Size and other Svg attributes have defaults here,
 * but the caller's props are spread last and so replace them. The two college badges share one
 * glyph and differ in its colour and in the circle behind it.
 */
import {Circle, Defs, G, LinearGradient, Path, Stop, Svg} from '#/platform/svg'
import type {DrawingProps} from '#/ui/icons'
import {COLORS, THEME_COLORS} from '#/ui/theme'

export const AppliedPrimarySVg = (props: DrawingProps) => (
  <Svg width={12} height={12} viewBox="0 0 12 12" fill="none" {...props}>
    <Circle cx={6} cy={6} r={6} fill={THEME_COLORS.PRIMARY} />
    <Path
      d="m3.500 6.200 1.700 1.700 3.300-3.500"
      stroke={COLORS.WHITE_COLOR}
      strokeWidth={1.3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)

/**
 * Its coordinates belong to a box of 24 by 24, so a drawing that uses it needs that viewBox
 * whatever its size on the screen.
 */
const CollegeGlyph = ({fill}: {fill: string}) => (
  <Path
    d="M12 4.800 18.800 8.600v1.500H5.200V8.600ZM6.700 11.300h1.800v4.800H6.700ZM11.100 11.300h1.800v4.800h-1.800ZM15.500 11.300h1.800v4.800h-1.800ZM5.200 17.200h13.600v1.800H5.200Z"
    fill={fill}
  />
)

export const DefaultTallimoCollegeSVG = (props: DrawingProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" {...props}>
    <Circle cx={12} cy={12} r={12} fill={THEME_COLORS.PURPLE_10} />
    <CollegeGlyph fill={THEME_COLORS.PURPLE_7} />
  </Svg>
)

/**
 * Shown at 28 but drawn in 24 units, so everything grows by 28/24, about 1.17.
 */
export const CollegeIconSVG = (props: DrawingProps) => (
  <Svg width={28} height={28} viewBox="0 0 24 24" {...props}>
    <Defs>
      <LinearGradient id="collegeBadge" x1="0" y1="0" x2="1" y2="1">
        <Stop stopColor={THEME_COLORS.PURPLE_14} />
        <Stop offset="1" stopColor={THEME_COLORS.PRIMARY} />
      </LinearGradient>
    </Defs>
    <Circle cx={12} cy={12} r={12} fill="url(#collegeBadge)" />
    <CollegeGlyph fill={COLORS.WHITE_COLOR} />
  </Svg>
)

/**
 * The colour fades from the bottom left to nothing at the top right, and the group then dims it to
 * a fifth.
 */
export const FeaturedCollegesBGVector = (props: DrawingProps) => (
  <Svg width={131} height={144} viewBox="0 0 131 144" {...props}>
    <Defs>
      <LinearGradient id="featuredBlob" x1="0" y1="1" x2="1" y2="0">
        <Stop stopColor={THEME_COLORS.PRIMARY} />
        <Stop offset="1" stopColor={COLORS.WHITE_COLOR} stopOpacity={0} />
      </LinearGradient>
    </Defs>
    <G opacity={0.2}>
      <Path d="M0 8C34-8 54 10 62 36s42 24 58 52 12 46 4 56H0Z" fill="url(#featuredBlob)" />
    </G>
  </Svg>
)
