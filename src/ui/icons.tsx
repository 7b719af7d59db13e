import {Circle, Path, Rect, Svg} from '#/platform/svg'
import {COLORS, THEME_COLORS} from './theme'

/** The props of a drawing that work on phones and in browsers. All are passed to the svg element. */
export interface DrawingProps {
  width?: number
  height?: number
  viewBox?: string
  fill?: string
  stroke?: string
  strokeWidth?: number
  opacity?: number
  accessibilityLabel?: string
  testID?: string
}

interface IconProps extends DrawingProps {
  color?: string
  size?: number
  filled?: boolean
}

/**
 * An outlined icon on a 24 × 24 canvas. It is a single path, since phones create a native view for each shape. Add one
 * with `scripts/icon.mjs`.
 */
const sign =
  (d: string) =>
  ({size = 20, color = THEME_COLORS.DARK_MAIN, filled, ...props}: IconProps) => (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill={filled ? color : 'none'}
      stroke={color}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...props}
    >
      <Path d={d} />
    </Svg>
  )

export const ArrowRightIcon = sign('M5 12h14M12 5l7 7-7 7')
export const ArrowUpIcon = sign('M12 19V5M5 12l7-7 7 7')
export const CalendarIcon = sign(
  'M5 4h14a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2ZM3 10h18M8 2v4M16 2v4',
)
export const CheckIcon = sign('M4 12l5 5L20 6')
export const ChevronDownIcon = sign('M6 9l6 6 6-6')
export const ChevronLeftIcon = sign('M15 18l-6-6 6-6')
export const ChevronRightIcon = sign('M9 18l6-6-6-6')
export const ChevronUpIcon = sign('M18 15l-6-6-6 6')
export const CloseIcon = sign('M6 6l12 12M18 6 6 18')
export const DownloadIcon = sign('M12 3v12M7 10l5 5 5-5M3 15v4a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-4')
export const FilterIcon = sign('M3 5h7M14 5h7M14 3v4M3 12h5M12 12h9M8 10v4M3 19h9M16 19h5M16 17v4')
export const InfoIcon = sign('M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20ZM12 11.5V16M12 8h.01')
export const LocationIcon = sign(
  'M12 22c4-3.6 8-7.8 8-12a8 8 0 1 0-16 0c0 4.2 4 8.4 8 12ZM12 7a3 3 0 1 0 0 6 3 3 0 0 0 0-6Z',
)
export const PhoneIcon = sign(
  'M4.5 3H8l1.8 4.7-2.3 1.6a13 13 0 0 0 7.2 7.2l1.6-2.3L21 16v3.5a1.6 1.6 0 0 1-1.7 1.5A17 17 0 0 1 3 4.7 1.6 1.6 0 0 1 4.5 3Z',
)
export const PlusIcon = sign('M5 12h14M12 5v14')
export const SearchIcon = sign('M11 3a8 8 0 1 0 0 16 8 8 0 0 0 0-16ZM21 21l-4.34-4.34')
export const ShareIcon = sign(
  'M18 2a3 3 0 1 0 0 6 3 3 0 0 0 0-6ZM6 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6ZM18 16a3 3 0 1 0 0 6 3 3 0 0 0 0-6ZM8.6 13.5l6.8 4M15.4 6.5l-6.8 4',
)
export const SortIcon = sign('M7 20V4M3 8l4-4 4 4M17 4v16M13 16l4 4 4-4')

export const ActivityIcon = sign(
  'M22 12h-2.48a2 2 0 0 0-1.93 1.46l-2.35 8.36a.25.25 0 0 1-.48 0L9.24 2.18a.25.25 0 0 0-.48 0l-2.35 8.36A2 2 0 0 1 4.49 12H2',
)
export const CameraIcon = sign(
  'M13.997 4a2 2 0 0 1 1.76 1.05l.486.9A2 2 0 0 0 18.003 7H20a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2h1.997a2 2 0 0 0 1.759-1.048l.489-.904A2 2 0 0 1 10.004 4zM9 13a3 3 0 1 0 6 0a3 3 0 1 0 -6 0Z',
)
export const CollegeIcon = sign(
  'M21.42 10.922a1 1 0 0 0-.019-1.838L12.83 5.18a2 2 0 0 0-1.66 0L2.6 9.08a1 1 0 0 0 0 1.832l8.57 3.908a2 2 0 0 0 1.66 0zM22 10v6M6 12.5V16a6 3 0 0 0 12 0v-3.5',
)
export const DocumentIcon = sign(
  'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.704.706l3.588 3.588A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2zM14 2v5a1 1 0 0 0 1 1h5M10 9H8m8 4H8m8 4H8',
)
export const DoneIcon = sign('M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0ZM0 0m16 9l-5.5 5.5L8 12')
export const EditIcon = sign(
  'M12 3H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-7M18.375 2.625a1 1 0 0 1 3 3l-9.013 9.014a2 2 0 0 1-.853.505l-2.873.84a.5.5 0 0 1-.62-.62l.84-2.873a2 2 0 0 1 .506-.852z',
)
export const EyeIcon = sign(
  'M2.062 12.348a1 1 0 0 1 0-.696a10.75 10.75 0 0 1 19.876 0a1 1 0 0 1 0 .696a10.75 10.75 0 0 1-19.876 0M9 12a3 3 0 1 0 6 0a3 3 0 1 0 -6 0Z',
)
export const FeedbackIcon = sign(
  'M22 17a2 2 0 0 1-2 2H6.828a2 2 0 0 0-1.414.586l-2.202 2.202A.71.71 0 0 1 2 21.286V5a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2zM7 11h10M7 15h6M7 7h8',
)
export const LightbulbIcon = sign(
  'M15 14c.2-1 .7-1.7 1.5-2.5c1-.9 1.5-2.2 1.5-3.5A6 6 0 0 0 6 8c0 1 .2 2.2 1.5 3.5c.7.7 1.3 1.5 1.5 2.5m0 4h6m-5 4h4',
)
export const LinkedinIcon = sign(
  'M16 8a6 6 0 0 1 6 6v7h-4v-7a2 2 0 0 0-2-2a2 2 0 0 0-2 2v7h-4v-7a6 6 0 0 1 6-6M2 9h4v12H2zM2 4a2 2 0 1 0 4 0a2 2 0 1 0 -4 0Z',
)
export const HeartIcon = sign(
  'M2 9.5a5.5 5.5 0 0 1 9.591-3.676a.56.56 0 0 0 .818 0A5.49 5.49 0 0 1 22 9.5c0 2.29-1.5 4-3 5.5l-5.492 5.313a2 2 0 0 1-3 .019L5 15c-1.5-1.5-3-3.2-3-5.5',
)
export const LogOutIcon = sign('M0 0m16 17l5-5l-5-5m5 5H9m0 9H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h4')
export const MedalIcon = sign(
  'M7.21 15L2.66 7.14a2 2 0 0 1 .13-2.2L4.4 2.8A2 2 0 0 1 6 2h12a2 2 0 0 1 1.6.8l1.6 2.14a2 2 0 0 1 .14 2.2L16.79 15M11 12L5.12 2.2M13 12l5.88-9.8M8 7h8M7 17a5 5 0 1 0 10 0a5 5 0 1 0 -10 0ZM12 18v-2h-.5',
)
export const NewspaperIcon = sign(
  'M15 18h-5m8-4h-8m-6 8h16a2 2 0 0 0 2-2V4a2 2 0 0 0-2-2H8a2 2 0 0 0-2 2v16a2 2 0 0 1-4 0v-9a2 2 0 0 1 2-2h2M11 6h6a1 1 0 0 1 1 1v2a1 1 0 0 1 -1 1h-6a1 1 0 0 1 -1 -1v-2a1 1 0 0 1 1 -1Z',
)
export const OptionsIcon = sign(
  'M11 12a1 1 0 1 0 2 0a1 1 0 1 0 -2 0ZM11 5a1 1 0 1 0 2 0a1 1 0 1 0 -2 0ZM11 19a1 1 0 1 0 2 0a1 1 0 1 0 -2 0Z',
)
export const QuestionsIcon = sign(
  'M16 10a2 2 0 0 1-2 2H6.828a2 2 0 0 0-1.414.586l-2.202 2.202A.71.71 0 0 1 2 14.286V4a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2zm4-1a2 2 0 0 1 2 2v10.286a.71.71 0 0 1-1.212.502l-2.202-2.202A2 2 0 0 0 17.172 19H10a2 2 0 0 1-2-2v-1',
)
export const RefreshIcon = sign(
  'M3 12a9 9 0 0 1 9-9 9.75 9.75 0 0 1 6.74 2.74L21 8M21 3v5h-5M21 12a9 9 0 0 1-9 9 9.75 9.75 0 0 1-6.74-2.74L3 16M8 16H3v5',
)
export const SendIcon = sign(
  'M22 12H6M3.1 5.43a1 1 0 0 1 1.28-1.35l17 7a1 1 0 0 1 0 1.84l-17 7a1 1 0 0 1-1.28-1.35l2.5-5.28a3 3 0 0 0 0-2.58z',
)
export const SettingsIcon = sign(
  'M9.671 4.136a2.34 2.34 0 0 1 4.659 0a2.34 2.34 0 0 0 3.319 1.915a2.34 2.34 0 0 1 2.33 4.033a2.34 2.34 0 0 0 0 3.831a2.34 2.34 0 0 1-2.33 4.033a2.34 2.34 0 0 0-3.319 1.915a2.34 2.34 0 0 1-4.659 0a2.34 2.34 0 0 0-3.32-1.915a2.34 2.34 0 0 1-2.33-4.033a2.34 2.34 0 0 0 0-3.831A2.34 2.34 0 0 1 6.35 6.051a2.34 2.34 0 0 0 3.319-1.915M9 12a3 3 0 1 0 6 0a3 3 0 1 0 -6 0Z',
)
export const ShieldIcon = sign(
  'M20 13c0 5-3.5 7.5-7.66 8.95a1 1 0 0 1-.67-.01C7.5 20.5 4 18 4 13V6a1 1 0 0 1 1-1c2 0 4.5-1.2 6.24-2.72a1.17 1.17 0 0 1 1.52 0C14.51 3.81 17 5 19 5a1 1 0 0 1 1 1zM0 0m9 12l2 2l4-4',
)
export const ThumbsDownIcon = sign(
  'M9 18.12L10 14H4.17a2 2 0 0 1-1.92-2.56l2.33-8A2 2 0 0 1 6.5 2H20a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-2.76a2 2 0 0 0-1.79 1.11L12 22a3.13 3.13 0 0 1-3-3.88M17 14V2',
)
export const SpeechBubbleIcon = sign(
  'M2.992 16.342a2 2 0 0 1 .094 1.167l-1.065 3.29a1 1 0 0 0 1.236 1.168l3.413-.998a2 2 0 0 1 1.099.092a10 10 0 1 0-4.777-4.719',
)
export const ThumbsUpIcon = sign(
  'M15 5.88L14 10h5.83a2 2 0 0 1 1.92 2.56l-2.33 8A2 2 0 0 1 17.5 22H4a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2h2.76a2 2 0 0 0 1.79-1.11L12 2a3.13 3.13 0 0 1 3 3.88M7 10v12',
)
export const TrashIcon = sign(
  'M10 11v6m4-6v6m5-11v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V6M3 6h18M8 6V4a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2',
)
export const TrendingIcon = sign('M16 7h6v6M22 7l-8.5 8.5-5-5L2 17')
export const UpdateIcon = sign('M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0ZM12 8v8m-4-4l4 4l4-4')
export const UserIcon = sign('M7 8a5 5 0 1 0 10 0a5 5 0 1 0 -10 0ZM20 21a8 8 0 0 0-16 0')

export const BookmarkIcon = sign('M7 3h10a2 2 0 0 1 2 2v16l-7-4-7 4V5a2 2 0 0 1 2-2Z')
export const StarIcon = sign('M12 2.3l3 6.1 6.7 1-4.85 4.7 1.15 6.7L12 17.6l-6 3.2 1.15-6.7L2.3 9.4l6.7-1Z')

const line = {
  width: 20,
  height: 20,
  fill: 'none',
  strokeWidth: 1.25,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

export const NavBackArrowSVG = (props: DrawingProps) => (
  <Svg {...line} stroke={THEME_COLORS.DARK_MAIN} {...props}>
    <Path d="M8.4 4.6 3 10l5.4 5.4M17 10H3.2" />
  </Svg>
)

export const CheckboxFilledSVG = (props: DrawingProps) => (
  <Svg width={20} height={20} fill={THEME_COLORS.PURPLE_6} {...props}>
    <Path
      fillRule="evenodd"
      d="M6.25 2.5h7.5a3.75 3.75 0 0 1 3.75 3.75v7.5a3.75 3.75 0 0 1-3.75 3.75h-7.5a3.75 3.75 0 0 1-3.75-3.75v-7.5A3.75 3.75 0 0 1 6.25 2.5ZM14.3 7.1a.75.75 0 0 1 0 1.06l-4.9 4.9a.75.75 0 0 1-1.06 0l-2.4-2.4a.75.75 0 1 1 1.06-1.06l1.87 1.87 4.37-4.37a.75.75 0 0 1 1.06 0Z"
    />
  </Svg>
)

export const CheckboxUnfilled = (props: DrawingProps) => (
  <Svg {...line} stroke={COLORS.COLOR_GREY_18} {...props}>
    <Rect x={3.125} y={3.125} width={13.75} height={13.75} rx={3.125} />
  </Svg>
)

export const DeleteSVGIcon = ({strokeColor = THEME_COLORS.DARK_MAIN}: {strokeColor?: string}) => (
  <Svg {...line} viewBox="0 0 20 20" stroke={strokeColor}>
    <Path d="M3 5.4h14M7.5 5.4V4c0-.7.5-1.2 1.2-1.2h2.6c.7 0 1.2.5 1.2 1.2v1.4M15.5 5.4l-.8 10.3a1.7 1.7 0 0 1-1.7 1.5H7a1.7 1.7 0 0 1-1.7-1.5L4.5 5.4M8.3 9v4.6M11.7 9v4.6" />
  </Svg>
)

export const EditIconSVG = (props: DrawingProps) => (
  <Svg {...line} stroke={THEME_COLORS.PURPLE_MAIN} {...props}>
    <Path d="M3 17.4h14M12.4 3.2a1.5 1.5 0 0 1 2.1 0l1.2 1.2a1.5 1.5 0 0 1 0 2.1l-7.6 7.6-3.6.5.4-3.7 7.5-7.7ZM10.9 4.8l3.2 3.2" />
  </Svg>
)

export const VerifiedCheckSVG = (props: DrawingProps) => (
  <Svg width={16} height={16} fill={THEME_COLORS.GREEN_3} {...props}>
    <Path
      fillRule="evenodd"
      d="M10.43 2.13A2.55 2.55 0 0 1 13.87 5.57A2.55 2.55 0 0 1 13.87 10.43A2.55 2.55 0 0 1 10.43 13.87A2.55 2.55 0 0 1 5.57 13.87A2.55 2.55 0 0 1 2.13 10.43A2.55 2.55 0 0 1 2.13 5.57A2.55 2.55 0 0 1 5.57 2.13A2.55 2.55 0 0 1 10.43 2.13ZM11 5.9a.65.65 0 0 1 0 .92L7.62 10.2a.65.65 0 0 1-.92 0L5 8.5a.65.65 0 1 1 .92-.92l1.24 1.24L10.08 5.9a.65.65 0 0 1 .92 0Z"
    />
  </Svg>
)

interface BellProps extends DrawingProps {
  tint?: string
  unread?: boolean
}

export const BellIconWithBadge = ({tint = THEME_COLORS.WHITE_COLOR, unread, ...props}: BellProps) => (
  <Svg {...line} stroke={tint} {...props}>
    <Path d="M10 3.3c-2.8 0-4.8 2.1-4.8 4.9v2.9l-1.3 2.2c-.3.6.1 1.2.7 1.2h10.8c.6 0 1-.6.7-1.2l-1.3-2.2V8.2c0-2.8-2-4.9-4.8-4.9ZM10 3.3V2.1M8.1 16.9c.4.6 1.1 1 1.9 1s1.5-.4 1.9-1" />
    {unread && <Circle cx={14.667} cy={4.668} r={3.5} fill={COLORS.COLOR_RED_40} stroke="#484483" />}
  </Svg>
)

interface OutlineProps extends DrawingProps {
  width: number
  height: number
  viewBox: string
  d: string
}

/** A white hand-drawn line, for the arrows of the guided tours. */
export const CommonArrowSVG = ({d, ...props}: OutlineProps) => (
  <Svg
    fill="none"
    stroke={THEME_COLORS.WHITE_COLOR}
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  >
    <Path d={d} />
  </Svg>
)

/** Closes sheets and dialogs. */
export const RoundCrossIconGray = (props: DrawingProps) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none" {...props}>
    <Circle cx={10} cy={10} r={10} fill={THEME_COLORS.DARK_5} />
    <Path
      d="m6.5 6.5 7 7M13.5 6.5l-7 7"
      stroke={THEME_COLORS.WHITE_COLOR}
      strokeWidth={1.5}
      strokeLinecap="round"
    />
  </Svg>
)
