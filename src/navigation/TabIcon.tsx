/*
 * Draws a tab's icon as SVG in one of two versions: orange and filled while the tab is focused,
 * grey and outlined otherwise. The path strings hold the larger silhouettes, the table combines
 * them with details for each label, and the component wraps the chosen version in a group. That
 * group sets the fill or the stroke, which the shapes inherit unless they name their own.
 * Coordinates refer to a 20 by 20 view box.
 */
import type {ReactNode} from 'react'
import {Circle, G, Path, Svg} from '#/platform/svg'
import {COLORS, THEME_COLORS} from '#/ui/theme'

const HOUSE =
  'M9.1 1.5a1.45 1.45 0 0 1 1.8 0l6.95 5.55c.35.28.55.7.55 1.15v8.6c0 .94-.76 1.7-1.7 1.7H3.3c-.94 0-1.7-.76-1.7-1.7V8.2c0-.45.2-.87.55-1.15L9.1 1.5Z'
const PAGE =
  'M3.5 5h9c.83 0 1.5.67 1.5 1.5v11c0 .83-.67 1.5-1.5 1.5h-9c-.83 0-1.5-.67-1.5-1.5v-11C2 5.67 2.67 5 3.5 5Z'
/**
 * Leaves a gap around the front page: PAGE ends at x = 14 and begins at y = 5, while this shape
 * stays right of x = 15.5 or above y = 3.5, so 1.5 units away on both sides.
 */
const PAGE_BEHIND =
  'M7.5 1h9c.83 0 1.5.67 1.5 1.5v11c0 .83-.67 1.5-1.5 1.5h-1V6A2.5 2.5 0 0 0 13 3.5H6v-1C6 1.67 6.67 1 7.5 1Z'
/**
 * The edge of the same shape as a closed band, to be filled and not stroked. On the right it runs
 * from x = 16.75 to 18, so it is 1.25 wide, like the strokes of the outlined icons.
 */
const EDGE_BEHIND =
  'M7.5 1h9c.83 0 1.5.67 1.5 1.5v11c0 .83-.67 1.5-1.5 1.5h-.4v-1.25h.4a.25.25 0 0 0 .25-.25v-11a.25.25 0 0 0-.25-.25h-9a.25.25 0 0 0-.25.25v.9H6v-.9C6 1.67 6.67 1 7.5 1Z'
const TRIANGLE = 'M7.9 2.6 13.7 12.7H2.1L7.9 2.6Z'
const CALENDAR =
  'M4 3.2h12c1 0 1.8.8 1.8 1.8v11c0 1-.8 1.8-1.8 1.8H4c-1 0-1.8-.8-1.8-1.8V5c0-1 .8-1.8 1.8-1.8Z'
const SHOULDERS = 'M2.9 17.4c.5-3.3 3.4-5.2 7.1-5.2s6.6 1.9 7.1 5.2c.1.6-.4 1.1-1 1.1H3.9c-.6 0-1.1-.5-1-1.1Z'

interface Drawing {
  /** Filled shapes, cut out where they overlap. */
  selected: ReactNode
  /** The same shapes as outlines. */
  unselected: ReactNode
}

/**
 * The even-odd rule cuts holes within a single path, not across elements. Details are therefore
 * appended to the silhouette's string, as in Discover, whose hole has its centre at y = 8.4 + 3.1
 * = 11.5, like the outlined circle.
 */
const DRAWINGS: Record<string, Drawing> = {
  Discover: {
    selected: <Path d={`${HOUSE}M10 8.4a3.1 3.1 0 1 0 0 6.2 3.1 3.1 0 0 0 0-6.2Z`} />,
    unselected: (
      <>
        <Path d={HOUSE} />
        <Circle cx={10} cy={11.5} r={3.1} />
      </>
    ),
  },
  eLibrary: {
    selected: (
      <>
        <Path d={`${PAGE}M5.9 8a1 1 0 1 0 0 2 1 1 0 0 0 0-2ZM5 12v1.25h6V12H5Zm0 2.75V16h4v-1.25H5Z`} />
        <Path d={PAGE_BEHIND} />
      </>
    ),
    unselected: (
      <>
        <Path d={EDGE_BEHIND} fill={COLORS.COLOR_LIGHT_GREY_19} stroke="none" />
        <Path d={`${PAGE}M5 12.6h6M5 15.4h4`} />
        <Circle cx={5.9} cy={9} r={0.6} />
      </>
    ),
  },
  Products: {
    selected: (
      <>
        <Circle cx={13.2} cy={12.6} r={5.6} />
        <Path d={TRIANGLE} stroke={THEME_COLORS.WHITE_COLOR} strokeWidth={1.4} />
      </>
    ),
    unselected: (
      <>
        <Circle cx={13.2} cy={12.6} r={5.2} />
        <Path d={TRIANGLE} fill={THEME_COLORS.WHITE_COLOR} />
      </>
    ),
  },
  Calendar: {
    selected: (
      <>
        <Path d={`${CALENDAR}M5.2 7.6v1.3h9.6V7.6H5.2Zm6.6 3.8v2.8h2.8v-2.8h-2.8Z`} />
        <Path d="M6.2 1.5h1.4v3H6.2Zm6.2 0h1.4v3h-1.4Z" />
      </>
    ),
    unselected: <Path d={`${CALENDAR}M2.2 7.9h15.6M6.9 1.5v3.2M13.1 1.5v3.2M12 11.6h2.4V14H12Z`} />,
  },
  Profile: {
    selected: (
      <>
        <Circle cx={10} cy={6} r={4.2} />
        <Path d={SHOULDERS} />
      </>
    ),
    unselected: (
      <>
        <Circle cx={10} cy={6} r={3.8} />
        <Path d={SHOULDERS} />
      </>
    ),
  },
}

/** The icon of a tab, by its label. */
export function TabIcon({label, focused}: {label: string; focused: boolean}) {
  const drawing = DRAWINGS[label]
  // Labels must match a key exactly, including case: 'Elibrary' would draw nothing.
  if (!drawing) return null
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" fill="none">
      {focused ? (
        <G fill={THEME_COLORS.BOTTOM_STICKY_ORANGE} fillRule="evenodd">
          {drawing.selected}
        </G>
      ) : (
        <G
          stroke={COLORS.COLOR_LIGHT_GREY_19}
          strokeWidth={1.25}
          strokeLinecap="round"
          strokeLinejoin="round"
        >
          {drawing.unselected}
        </G>
      )}
    </Svg>
  )
}
