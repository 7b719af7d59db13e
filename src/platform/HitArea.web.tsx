import type {PressableProps} from 'react-native'

/** The toolkit's `hitSlop` does nothing in a browser. A press beside a small button hits this in its place. */
export function HitArea({hitSlop}: Pick<PressableProps, 'hitSlop'>) {
  if (!hitSlop) return null
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof hitSlop === 'number' ? {top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop} : hitSlop
  return <div style={{position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left}} />
}
