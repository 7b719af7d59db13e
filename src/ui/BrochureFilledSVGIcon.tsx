import {Path, Svg} from '#/platform/svg'
import type {DrawingProps} from './icons'
import {COLORS} from './theme'

/** A document that can be downloaded. */
export const BrochureFilledSVGIcon = (props: DrawingProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill={COLORS.WHITE_COLOR} {...props}>
    <Path
      fillRule="evenodd"
      d="M4.200 1.300h4.500v2.900c0 .9.7 1.600 1.600 1.600h2.900v7.100c0 1-.8 1.800-1.800 1.800H4.200c-1 0-1.800-.8-1.800-1.800V3.100c0-1 .8-1.800 1.800-1.800ZM7.250 7v2.800l-.9-.9-.9.9L7.800 12.150 10.150 9.800l-.9-.9-.9.9V7Z"
    />
    <Path d="M9.800 1.600 12.900 4.700h-2.500a.6.6 0 0 1-.6-.6Z" />
  </Svg>
)
