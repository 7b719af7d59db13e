import type {ComponentProps} from 'react'

// Plain SVG elements, which render much faster than react-native-svg's components.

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

/** Hides drawings without a label from screen readers, as on phones. */
export const Svg = ({accessibilityRole, accessibilityLabel, ...props}: SvgProps) => (
  <svg
    {...props}
    role={accessibilityRole && 'img'}
    aria-label={accessibilityLabel}
    aria-hidden={!accessibilityLabel}
  />
)
