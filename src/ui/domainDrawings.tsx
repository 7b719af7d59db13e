import {G, Path, Svg} from '#/platform/svg'
import type {DrawingProps} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

const canvas = {width: 24, height: 24, viewBox: '0 0 24 24'} as const
const filled = {...canvas, fill: THEME_COLORS.PURPLE_6} as const
const outlined = {
  ...canvas,
  fill: 'none',
  stroke: THEME_COLORS.DARK_5,
  strokeWidth: 1.5,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

/** An open book. */
export const SchoolBookSVGIcon = (props: DrawingProps) => (
  <Svg {...filled} {...props}>
    <Path d="M2 5.3C2 4.6 2.6 4 3.3 4H7.5c1.6 0 3 .7 3.75 1.8v14.7C10.4 19.6 9.1 19 7.5 19H3.3C2.6 19 2 18.4 2 17.7V5.3ZM22 5.3C22 4.6 21.4 4 20.7 4h-4.2c-1.6 0-3 .7-3.75 1.8v14.7c.85-.9 2.15-1.5 3.75-1.5h4.2c.7 0 1.3-.6 1.3-1.3V5.3Z" />
  </Svg>
)
export const SchoolBookUnselectedSVGIcon = (props: DrawingProps) => (
  <Svg {...outlined} {...props}>
    <Path d="M12 7c0-1.7-1.6-3-3.6-3H3.3c-.5 0-.8.4-.8.8v12.9c0 .5.3.8.8.8h5.3c1.9 0 3.4 1 3.4 2.5 0-1.5 1.5-2.5 3.4-2.5h5.3c.5 0 .8-.3.8-.8V4.8c0-.4-.3-.8-.8-.8h-5.1C13.6 4 12 5.3 12 7Zm0 0v14" />
  </Svg>
)

const CAP = 'M12 2 5.5 4.8 12 7.6l6.5-2.8L12 2ZM8.5 6.2v2.6c0 .9 1.6 1.7 3.5 1.7s3.5-.8 3.5-1.7V6.2'
const GLOBE = 'M5.6 8.6a8 8 0 1 0 12.8 0M4.3 14h15.4M9.2 12.2c-.5 3.7.5 7.7 2.8 9.7 2.3-2 3.3-6 2.8-9.7'

/** A globe with a graduate's cap. */
export const StudyAbroadSVGIcon = (props: DrawingProps) => (
  <Svg {...filled} {...props}>
    <Path d={CAP} />
    <Path
      fillRule="evenodd"
      d="M5.2 8.3A8.5 8.5 0 1 0 18.8 8.3l-1.8.8c0 1.9-2.3 3.1-5 3.1S7 11 7 9.1l-1.8-.8ZM4.7 14.8h3.7c.2 2 .8 3.9 1.7 5.4a7.1 7.1 0 0 1-5.4-5.4Zm5.1 0h4.4c-.3 2.3-1.1 4.3-2.2 5.6-1.1-1.3-1.9-3.3-2.2-5.6Zm5.8 0h3.7a7.1 7.1 0 0 1-5.4 5.4c.9-1.5 1.5-3.4 1.7-5.4Z"
    />
  </Svg>
)
export const StudyAbroadUnselectedSVGIcon = (props: DrawingProps) => (
  <Svg {...outlined} {...props}>
    <Path d={GLOBE} />
    <G strokeWidth={1.35}>
      <Path d={CAP} />
    </G>
  </Svg>
)

/** A building with a flag. */
export const CollegeSVGIcon = (props: DrawingProps) => (
  <Svg {...filled} {...props}>
    <Path
      fillRule="evenodd"
      d="M11.3 2.2c0-.4.3-.7.7-.7h3.8c.4 0 .7.3.7.7v1.9c0 .4-.3.7-.7.7h-3.1v1.5l5 3.3h2.8c.8 0 1.5.7 1.5 1.5v9.4c0 .6-.4 1-1 1h-6.5v-4a2.5 2.5 0 0 0-5 0v4H3c-.6 0-1-.4-1-1v-9.4c0-.8.7-1.5 1.5-1.5h2.8l5-3.3V2.2ZM12 13.6a2 2 0 1 0 0-4 2 2 0 0 0 0 4ZM5 13v1.7h1.6V13H5Zm0 4v1.7h1.6V17H5Zm12.4-4v1.7H19V13h-1.6Zm0 4v1.7H19V17h-1.6Z"
    />
  </Svg>
)
export const CollegeUnselectedSVGIcon = (props: DrawingProps) => (
  <Svg {...outlined} {...props}>
    <Path d="M12 6.8 6.5 10.4V21.5h11V10.4L12 6.8Zm0 0V2.2h4v2.6h-4M6.5 10.8H3.3c-.5 0-.8.3-.8.8v9.1c0 .5.3.8.8.8h17.4c.5 0 .8-.3.8-.8v-9.1c0-.5-.3-.8-.8-.8h-3.2M10 21.5v-3.7a2 2 0 0 1 4 0v3.7M4.5 14.3h.1M4.5 17.8h.1M19.4 14.3h.1M19.4 17.8h.1" />
    <Path d="M12 13.3a1.4 1.4 0 1 0 0-2.8 1.4 1.4 0 0 0 0 2.8Z" />
  </Svg>
)
