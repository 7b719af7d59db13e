import ArrowRight from 'lucide-react-native/icons/arrow-right'
import ArrowUp from 'lucide-react-native/icons/arrow-up'
import Sort from 'lucide-react-native/icons/arrow-up-down'
import Bookmark from 'lucide-react-native/icons/bookmark'
import Calendar from 'lucide-react-native/icons/calendar'
import Check from 'lucide-react-native/icons/check'
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import Clock from 'lucide-react-native/icons/clock'
import Download from 'lucide-react-native/icons/download'
import Info from 'lucide-react-native/icons/info'
import Mail from 'lucide-react-native/icons/mail'
import MapPin from 'lucide-react-native/icons/map-pin'
import Phone from 'lucide-react-native/icons/phone'
import Search from 'lucide-react-native/icons/search'
import Share from 'lucide-react-native/icons/share-2'
import Sliders from 'lucide-react-native/icons/sliders-horizontal'
import Star from 'lucide-react-native/icons/star'
import Close from 'lucide-react-native/icons/x'
import type {ComponentType} from 'react'
import {Circle, Path, Rect, Svg} from 'react-native-svg'
import {COLORS, THEME_COLORS} from './theme'

// Ordinary signs, in the line weight of the app's own. Props: size, color, strokeWidth, fill.

/** What a drawing takes on phones and in the browser alike. All of it reaches the canvas. */
export interface DrawingProps {
  width?: number
  height?: number
  viewBox?: string
  fill?: string
  stroke?: string
  strokeWidth?: number
  opacity?: number
  rotation?: number
  accessibilityLabel?: string
  testID?: string
}

export interface IconProps extends DrawingProps {
  color?: string
  size?: number
}

const inHouseStyle = (Icon: ComponentType<IconProps>) =>
  function AppIcon({size = 20, color = THEME_COLORS.DARK_MAIN, strokeWidth = 1.5, ...props}: IconProps) {
    return <Icon size={size} color={color} strokeWidth={strokeWidth} {...props} />
  }

export const ArrowRightIcon = inHouseStyle(ArrowRight)
export const ArrowUpIcon = inHouseStyle(ArrowUp)
export const CalendarIcon = inHouseStyle(Calendar)
export const CheckIcon = inHouseStyle(Check)
export const ChevronDownIcon = inHouseStyle(ChevronDown)
export const ChevronLeftIcon = inHouseStyle(ChevronLeft)
export const ChevronRightIcon = inHouseStyle(ChevronRight)
export const ChevronUpIcon = inHouseStyle(ChevronUp)
export const ClockIcon = inHouseStyle(Clock)
export const CloseIcon = inHouseStyle(Close)
export const DownloadIcon = inHouseStyle(Download)
export const FilterIcon = inHouseStyle(Sliders)
export const InfoIcon = inHouseStyle(Info)
export const LocationIcon = inHouseStyle(MapPin)
export const MailIcon = inHouseStyle(Mail)
export const PhoneIcon = inHouseStyle(Phone)
export const SearchIcon = inHouseStyle(Search)
export const ShareIcon = inHouseStyle(Share)
export const SortIcon = inHouseStyle(Sort)

type FillableProps = IconProps & {filled?: boolean}

const fillable = (Icon: ComponentType<IconProps>) =>
  function AppIcon({
    filled,
    size = 20,
    color = THEME_COLORS.DARK_MAIN,
    strokeWidth = 1.5,
    ...props
  }: FillableProps) {
    return (
      <Icon size={size} color={color} strokeWidth={strokeWidth} fill={filled ? color : 'none'} {...props} />
    )
  }

export const BookmarkIcon = fillable(Bookmark)
export const StarIcon = fillable(Star)

// The app's own.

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

export const BellIconWithBadge = ({tint = '#fff', unread, ...props}: BellProps) => (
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

/** Any one outline, in white: the hand-drawn pointers of the guided tours. */
export const CommonArrowSVG = ({d, ...props}: OutlineProps) => (
  <Svg fill="none" {...props}>
    <Path d={d} fill="white" />
  </Svg>
)

/** Closes what lies over a page. */
export const RoundCrossIconGray = (props: DrawingProps) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none" {...props}>
    <Circle cx={10} cy={10} r={10} fill={THEME_COLORS.DARK_5} />
    <Path d="m6.5 6.5 7 7M13.5 6.5l-7 7" stroke="#fff" strokeWidth={1.5} strokeLinecap="round" />
  </Svg>
)
