import {StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native'
import {type AnimatedViewProps, type Motion, motionTable} from './motions'

/** Uses CSS keyframes, which run without JavaScript. The types of React Native's styles don't know them. */
function keyframes(motion: Motion): ViewStyle {
  const {duration, once, at, opacity, translateX, translateY, rotate, scale} = motionTable(motion)
  const frames = at.map((moment, index) => [
    `${moment * 100}%`,
    {
      opacity: opacity?.[index],
      transform: [
        translateX && `translateX(${translateX[index]}px)`,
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
    animationIterationCount: once ? 1 : 'infinite',
    animationFillMode: 'both',
    animationTimingFunction: 'linear',
  } as ViewStyle
}

const styles: Partial<Record<Motion, ViewStyle>> = {}

/** Creates each style on first use, since every rule in the style sheet delays the first frame. */
const styleOf = (motion: Motion) => (styles[motion] ??= StyleSheet.create({motion: keyframes(motion)}).motion)

export const AnimatedView = ({motion, age, style, ...props}: ViewProps & AnimatedViewProps) => (
  <View {...props} style={[style, styleOf(motion), !!age && ({animationDelay: `${-age}ms`} as ViewStyle)]} />
)
