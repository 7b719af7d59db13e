import type {PressableProps} from 'react-native'

/** Replaces `hitSlop`, which React Native Web ignores: an invisible child that extends the area of a small button. */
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
