import type {ComponentProps} from 'react'

// A browser draws by itself, and much faster without the components that phones need.

export const Circle = 'circle'
export const Defs = 'defs'
export const G = 'g'
export const LinearGradient = 'linearGradient'
export const Path = 'path'
export const RadialGradient = 'radialGradient'
export const Rect = 'rect'
export const Stop = 'stop'

interface SvgProps extends ComponentProps<'svg'> {
  accessibilityRole?: 'image'
  accessibilityLabel?: string
}

/** Readers pass over drawings without a name, as they do on phones. */
export const Svg = ({accessibilityRole, accessibilityLabel, ...props}: SvgProps) => (
  <svg
    {...props}
    role={accessibilityRole && 'img'}
    aria-label={accessibilityLabel}
    aria-hidden={!accessibilityLabel}
  />
)
