/*
 * Draws the cards' icons, placeholders and decorations as components without state. Each exported
 * component spreads its props after its defaults, so a caller can change the size of a single use.
 * The shapes are written in viewBox units and scale along with width and height, which means that
 * a new size needs no new path data. Colours set on an inner shape are out of reach of those
 * props.
 */
import {Circle, Defs, G, LinearGradient, Path, Rect, Stop, Svg} from '#/platform/svg'
import {type DrawingProps, LocationIcon, StarIcon} from '#/ui/icons'
import {COLORS, THEME_COLORS} from '#/ui/theme'

/* ---- Signs ---- */

export const LoactionUnfilled = (props: DrawingProps) => (
  <LocationIcon size={16} color={THEME_COLORS.DARK_4} {...props} />
)

/**
 * Exported because Ratings writes its number in it, which keeps the number and the star in the
 * same colour.
 */
export const RATING_BLUE = '#4A66E1'
export const BlueStartSVGIcon = (props: DrawingProps) => (
  <StarIcon size={10} color={RATING_BLUE} filled {...props} />
)

/**
 * Both paths inherit the white from the Svg, so a single `fill` prop recolours the whole icon.
 * `evenodd` turns the arrow into a hole in the sheet, because a point inside two outlines counts
 * as outside; without it the arrow could be filled in like the rest.
 */
export const BrochureFilledSVGIcon = (props: DrawingProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill={COLORS.WHITE_COLOR} {...props}>
    <Path
      fillRule="evenodd"
      d="M4.200 1.300h4.500v2.900c0 .9.7 1.600 1.600 1.600h2.900v7.100c0 1-.8 1.800-1.800 1.800H4.200c-1 0-1.800-.8-1.800-1.800V3.100c0-1 .8-1.800 1.800-1.800ZM7.250 7v2.800l-.9-.9-.9.9L7.800 12.150 10.150 9.800l-.9-.9-.9.9V7Z"
    />
    <Path d="M9.800 1.600 12.900 4.700h-2.500a.6.6 0 0 1-.6-.6Z" />
  </Svg>
)

/**
 * The circle has radius 6 around (6, 6) and so reaches every edge of the 12 by 12 box. The tick
 * has to come after it, since later shapes are painted over earlier ones.
 */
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

/* ---- What stands in for missing pictures ---- */

export const CollegeDefaultSVG = (props: DrawingProps) => (
  <Svg width={247} height={134} viewBox="0 0 247 134" fill="none" {...props}>
    <Circle cx={123} cy={74} r={60} fill={THEME_COLORS.PURPLE_10} />
    <Path
      d="M36 38a8 8 0 0 1 15-4 7 7 0 0 1 11 6H34ZM186 28a8 8 0 0 1 15-4 7 7 0 0 1 11 6h-28Z"
      fill={THEME_COLORS.PURPLE_2}
    />
    <Path d="M60 118V74h126v44Z" fill={THEME_COLORS.PURPLE_3} />
    <Path
      d="M68 82h8v12h-8ZM81 82h8v12h-8ZM157 82h8v12h-8ZM170 82h8v12h-8ZM68 100h8v12h-8ZM81 100h8v12h-8ZM157 100h8v12h-8ZM170 100h8v12h-8Z"
      fill={THEME_COLORS.PURPLE_1}
    />
    <Path d="M95 118V66h56v52Z" fill={THEME_COLORS.PURPLE_1} />
    <Path d="M88 66 123 40l35 26Z" fill={THEME_COLORS.PURPLE_6} />
    <Circle cx={123} cy={57} r={4} fill={THEME_COLORS.PURPLE_1} />
    <Path
      d="M99 70h6v42h-6ZM112 70h6v42h-6ZM128 70h6v42h-6ZM141 70h6v42h-6ZM92 112h62v6H92Z"
      fill={THEME_COLORS.PURPLE_7}
    />
    <Path d="M40 118V98a10 14 0 1 1 4 0v20ZM203 118V98a10 14 0 1 1 4 0v20Z" fill={THEME_COLORS.PURPLE_14} />
    <Path
      d="M14 118h219M20 118v-9M28 118v-9M219 118v-9M227 118v-9M16 111h16M215 111h16"
      stroke={THEME_COLORS.PURPLE_7}
      strokeWidth={2}
      strokeLinecap="round"
    />
  </Svg>
)

/**
 * The first path is a triangle with corners at (42, 0), (42, 42) and (0, 42), which tints the
 * lower right half of the square. Both must stay ahead of the sheet's outline, or they would cover
 * it.
 */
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

/**
 * Drawn for a 24 by 24 viewBox and needs an Svg of that size around it. It runs from 5.2 to 18.8
 * across, whose middle is 12, so it sits centred on a badge circle without a transform.
 */
const CollegeGlyph = ({fill}: {fill: string}) => (
  <Path
    d="M12 4.800 18.800 8.600v1.500H5.200V8.600ZM6.700 11.300h1.800v4.800H6.700ZM11.100 11.300h1.800v4.800h-1.800ZM15.500 11.300h1.800v4.800h-1.800ZM5.200 17.200h13.600v1.800H5.200Z"
    fill={fill}
  />
)

/**
 * The circle and the glyph both set their own fill, so a `fill` prop on the Svg doesn't recolour
 * them.
 */
export const DefaultTallimoCollegeSVG = (props: DrawingProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" {...props}>
    <Circle cx={12} cy={12} r={12} fill={THEME_COLORS.PURPLE_10} />
    <CollegeGlyph fill={THEME_COLORS.PURPLE_7} />
  </Svg>
)

/* ---- Featured colleges ---- */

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
 * The gradient runs from the bottom left, in the primary colour, to a fully transparent white at
 * the top right. The group's opacity multiplies with it, so even the strongest spot reaches only
 * 20%. On the web an id is looked up in the whole document, so `featuredBlob` must not be used for
 * another gradient.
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
