import {Path, Svg} from '#/platform/svg'
import type {DrawingProps} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

/** A map pin with a plus. */
export const LocationSVGIcon = (props: DrawingProps) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill={THEME_COLORS.DARK_MAIN} {...props}>
    <Path
      fillRule="evenodd"
      d="M10 1.7a6.6 6.6 0 0 1 6.6 6.6c0 3.9-3.1 7.4-5.7 9.7a1.35 1.35 0 0 1-1.8 0C6.5 15.7 3.4 12.2 3.4 8.3A6.6 6.6 0 0 1 10 1.7Zm0 1.25A5.35 5.35 0 0 0 4.65 8.3c0 3.3 2.7 6.4 5.27 8.75a.12.12 0 0 0 .16 0C12.65 14.7 15.35 11.6 15.35 8.3A5.35 5.35 0 0 0 10 2.95Zm0 2.45c.35 0 .63.28.63.63v1.65h1.65a.63.63 0 0 1 0 1.26h-1.65v1.65a.63.63 0 0 1-1.26 0V8.94H7.72a.63.63 0 0 1 0-1.26h1.65V6.03c0-.35.28-.63.63-.63Z"
    />
  </Svg>
)
