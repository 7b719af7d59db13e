import {Circle, Path, Svg} from '#/platform/svg'
import {type DrawingProps, LocationIcon, StarIcon} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

export const LoactionUnfilled = (props: DrawingProps) => (
  <LocationIcon size={16} color={THEME_COLORS.DARK_4} {...props} />
)

export const RATING_BLUE = '#4A66E1'
export const BlueStartSVGIcon = (props: DrawingProps) => (
  <StarIcon size={10} color={RATING_BLUE} filled {...props} />
)

/** The fallback for a college without pictures. */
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
