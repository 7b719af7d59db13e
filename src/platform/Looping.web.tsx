import {StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native'
import {type MOTIONS, type Motion, motionTable} from './motions'

/** A browser moves things best by its own style sheet, which the phones' styles don't know. */
function keyframes(motion: Motion): ViewStyle {
  const {duration, at, opacity, translateY, rotate, scale} = motionTable(motion)
  const frames = at.map((moment, index) => [
    `${moment * 100}%`,
    {
      opacity: opacity?.[index],
      transform: [
        translateY && `translateY(${translateY[index]}px)`,
        rotate && `rotate(${rotate[index]})`,
        scale && `scale(${scale[index]})`,
      ]
        .filter(Boolean)
        .join(' '),
    },
  ])
  return {
    animationKeyframes: Object.fromEntries(frames),
    animationDuration: `${duration}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle
}

const styles = StyleSheet.create({
  breathe: keyframes('breathe'),
  turn: keyframes('turn'),
  twinkle: keyframes('twinkle'),
  float: keyframes('float'),
} satisfies Record<keyof typeof MOTIONS, ViewStyle>)

export const Looping = ({motion, style, ...props}: ViewProps & {motion: Motion}) => (
  <View {...props} style={[style, styles[motion]]} />
)
