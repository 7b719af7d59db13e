import {Path, Svg} from 'react-native-svg'
import {BookmarkIcon, type DrawingProps, LocationIcon, StarIcon} from '#/ui/icons'
import {SCREEN} from '#/ui/scaling'
import {COLORS, THEME_COLORS} from '#/ui/theme'

export const LoactionUnfilled = (props: DrawingProps) => (
  <LocationIcon size={16} color={THEME_COLORS.DARK_4} {...props} />
)

/** The star of a rating. */
export const BlueStartSVGIcon = (props: DrawingProps) => (
  <StarIcon size={8} color="#4A66E1" filled {...props} />
)

const BOOKMARK = Math.ceil(SCREEN.WIDTH * 0.045)

export const SaveIconSVGIcon = (props: DrawingProps) => (
  <BookmarkIcon size={BOOKMARK} color={THEME_COLORS.DARK_5} {...props} />
)
export const UnsaveSVGIcon = SaveIconSVGIcon
export const SavedSVGIcon = (props: DrawingProps) => (
  <BookmarkIcon size={BOOKMARK} color={THEME_COLORS.BLUE_2} filled {...props} />
)

export const BrochureFilledSVGIcon = (props: DrawingProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill={COLORS.WHITE_COLOR} {...props}>
    <Path
      fillRule="evenodd"
      d="M4.2 1.3h4.5v2.9c0 .9.7 1.6 1.6 1.6h2.9v7.1c0 1-.8 1.8-1.8 1.8H4.2c-1 0-1.8-.8-1.8-1.8V3.1c0-1 .8-1.8 1.8-1.8Zm3.1 5.9v2.9l-.9-.9-.9.9L7.8 12.400l2.300-2.300-.9-.9-.9.9V7.200Z"
    />
    <Path d="M9.700 1.600v2.600c0 .3.300.6.600.6h2.600Z" />
  </Svg>
)
