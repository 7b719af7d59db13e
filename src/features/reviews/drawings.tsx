/*
 * Holds the vector drawings of the review pages, as components without props. The small section
 * icons share one outlined frame and differ just in their path, while the larger pictures are
 * layered from filled shapes. Elements are painted in the order they are written, so moving one
 * changes what covers what. Each `Svg` sets `fill="none"`, which its shapes inherit: a shape
 * without its own fill shows its stroke alone.
 */
import {Circle, Path, Rect, Svg} from '#/platform/svg'
import {COLORS, THEME_COLORS} from '#/ui/theme'

/**
 * Read once when the module loads, so the drawings keep these colours even if the theme object is
 * changed later.
 */
const {PURPLE_1, PURPLE_2, PURPLE_3, PURPLE_6, PURPLE_7, PURPLE_MAIN, PRIMARY, COLOR_ORANGE_8} = THEME_COLORS
const {EXAM_EVENT_MARK, GREEN_3} = THEME_COLORS
const WHITE = COLORS.WHITE_COLOR
/**
 * `as const` keeps the literal types. As plain strings, the values would not fit stroke props that
 * accept just certain words.
 */
const round = {strokeLinecap: 'round', strokeLinejoin: 'round'} as const

/** The frame of the icons that only reviews use, on a grid of 24 × 24. */
const Outline = ({d}: {d: string}) => (
  <Svg
    width={24}
    height={24}
    viewBox="0 0 24 24"
    fill="none"
    stroke={PURPLE_MAIN}
    strokeWidth={1.5}
    {...round}
  >
    <Path d={d} />
  </Svg>
)

/**
 * The path has four parts, each begun by an `M`: the case from x 3 to 21 and y 8 to 20, the handle
 * above it, a curve across the full width and a short clasp. Being one path, they share one
 * stroke.
 */
export const PlacementSVG = () => (
  <Outline d="M4 8h16a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1ZM8.5 8V5.500a1.500 1.500 0 0 1 1.500-1.500h4a1.500 1.500 0 0 1 1.500 1.500V8M3 13c6 2.700 12 2.700 18 0M12 13.500v2" />
)
/**
 * The closed diamond runs through (2, 9), (12, 4), (22, 9) and (12, 14). The last part starts at
 * its right corner, so the two must move together.
 */
export const AcademicsSVG = () => (
  <Outline d="M2 9l10-5 10 5-10 5ZM6 11.500V17c3.500 3 8.500 3 12 0v-5.500M22 9v6" />
)
/**
 * The circle is made of two half arcs, because an SVG arc that ends where it starts draws nothing.
 * With a radius of 9.5 and half the stroke, 0.75, it stays 1.75 inside the edge of the grid.
 */
export const ValueForMoneySVG = () => (
  <Outline d="M12 2.500a9.500 9.500 0 1 0 0 19 9.500 9.500 0 0 0 0-19ZM8.500 7.500h7M8.500 10.500h7M8.500 7.500h2.500a3 3 0 0 1 0 6H8.500l5 4" />
)
/**
 * Uses the same circle with a pentagon in the middle. Each of the five short lines starts at a
 * corner of the pentagon, such as (16, 10.9), so a moved corner needs its line moved too.
 */
export const CampusLifeSVG = () => (
  <Outline d="M12 2.500a9.500 9.500 0 1 0 0 19 9.500 9.500 0 0 0 0-19ZM12 8l4 2.900-1.500 4.600h-5L8 10.900ZM12 8V2.700M16 10.900l5-1.600M14.500 15.500l3 4.300M9.500 15.500l-3 4.300M8 10.900l-5-1.600" />
)

/** For the banner of the start page. */
export const ReviewBannerSVG = () => (
  <Svg width={128} height={132} viewBox="0 0 128 132" fill="none">
    <Circle cx={66} cy={68} r={60} fill={PURPLE_7} opacity={0.5} />
    <Rect x={30} y={16} width={72} height={94} rx={10} fill={WHITE} />
    <Path
      d="M45 30l2.600 5.300 5.800.800-4.200 4.100 1 5.800-5.200-2.700-5.200 2.700 1-5.800-4.200-4.100 5.800-.800ZM65 30l2.600 5.300 5.800.800-4.200 4.100 1 5.800-5.200-2.700-5.200 2.700 1-5.800-4.200-4.100 5.800-.800ZM85 30l2.600 5.300 5.800.800-4.200 4.100 1 5.800-5.200-2.700-5.200 2.700 1-5.800-4.200-4.100 5.800-.800Z"
      fill={EXAM_EVENT_MARK}
    />
    <Path d="M42 60h48M42 72h48M42 84h30" stroke={PURPLE_3} strokeWidth={5} {...round} />
    <Path d="M74 108l4-16 30-30 12 12-30 30Z" fill={PRIMARY} />
    <Path d="M74 108l4-16 12 12Z" fill={COLOR_ORANGE_8} />
  </Svg>
)

/**
 * The white sheet comes after the purple one and hides their overlap, x 62 to 98. The two stars
 * are one outline drawn twice, the second starting 18 further right.
 */
export const SampleReviewSVG = () => (
  <Svg width={150} height={112} viewBox="0 0 150 112" fill="none">
    <Circle cx={75} cy={56} r={54} fill={PURPLE_1} />
    <Rect x={62} y={12} width={62} height={80} rx={8} fill={PURPLE_3} />
    <Rect x={32} y={22} width={66} height={80} rx={8} fill={WHITE} stroke={PURPLE_MAIN} strokeWidth={2} />
    <Path d="M44 56h42M44 68h42M44 80h26" stroke={PURPLE_2} strokeWidth={5} {...round} />
    <Path
      d="M50 32l2.300 4.600 5.100.700-3.700 3.600.900 5.100-4.600-2.400-4.600 2.400.900-5.100-3.700-3.600 5.100-.700ZM68 32l2.300 4.600 5.100.700-3.700 3.600.900 5.100-4.600-2.400-4.600 2.400.900-5.100-3.700-3.600 5.100-.700Z"
      fill={PRIMARY}
    />
  </Svg>
)

/**
 * The outline is centred on (48, 48), reaching from 8.5 to 87.5 across and from 6 to 90 down. The
 * tick follows it so as to lie on top, and stays an open line.
 */
export const VerifiedBadgeSVG = () => (
  <Svg width={96} height={96} viewBox="0 0 96 96" fill="none">
    <Path
      d="M48 6l11 8 13.500-.500 4 13 11 8L83 48l4.500 13.500-11 8-4 13L59 82l-11 8-11-8-13.500.500-4-13-11-8L13 48 8.500 34.500l11-8 4-13L37 14Z"
      fill={GREEN_3}
    />
    <Path d="M32 49l11 11 21-23" stroke={WHITE} strokeWidth={7} {...round} />
  </Svg>
)

/** A review in an envelope, for the page after the submission. */
export const ReviewSentSVG = () => (
  <Svg width={160} height={150} viewBox="0 0 160 150" fill="none">
    <Circle cx={80} cy={75} r={72} fill={PURPLE_1} />
    <Path d="M30 62l50-36 50 36v62H30Z" fill={PURPLE_6} />
    <Rect x={42} y={34} width={76} height={72} rx={6} fill={WHITE} />
    <Path
      d="M60 46l2.600 5.300 5.800.800-4.200 4.100 1 5.800-5.200-2.700-5.200 2.700 1-5.800-4.200-4.100 5.800-.800ZM80 46l2.600 5.300 5.800.800-4.200 4.100 1 5.800-5.200-2.700-5.200 2.700 1-5.800-4.200-4.100 5.800-.800ZM100 46l2.600 5.300 5.800.800-4.200 4.100 1 5.800-5.200-2.700-5.200 2.700 1-5.800-4.200-4.100 5.800-.800Z"
      fill={EXAM_EVENT_MARK}
    />
    <Path d="M56 72h48" stroke={PURPLE_2} strokeWidth={5} {...round} />
    <Path d="M30 62l50 36 50-36v62H30Z" fill={PURPLE_MAIN} />
  </Svg>
)
