/*
 * Turns a motion's table into one progress value from 0 to 1, from which each animated property is
 * interpolated. The effect drives that value and stops it on unmount.
 */
import {useEffect, useState} from 'react'
import {Animated, Easing, type ViewProps} from 'react-native'
import {type AnimatedViewProps, motionTable} from './motions'

/** A view with an animation that runs on the native driver, so that it stays smooth while JavaScript is busy. */
export function AnimatedView({motion, age = 0, style, ...props}: ViewProps & AnimatedViewProps) {
  const {duration, once, at, opacity, translateX, translateY, rotate, scale} = motionTable(motion)
  // With an `age` of 500 in a motion of 2000 ms, progress starts at 0.25 and 1500 ms remain. An
  // `age` beyond the duration counts as its end.
  const start = Math.min(age / duration, 1)
  const [progress] = useState(() => new Animated.Value(start))

  useEffect(() => {
    const run = Animated.timing(progress, {
      toValue: 1,
      duration: duration * (1 - start),
      easing: Easing.linear,
      useNativeDriver: true,
      isInteraction: false,
    })
    const animation = once ? run : Animated.loop(run)
    animation.start()
    return () => animation.stop()
  }, [progress, duration, start, once])

  // `at` and `values` need the same length, as they are matched by index.
  const animated = <Value extends number | string>(values: Value[]) =>
    progress.interpolate({inputRange: at, outputRange: values as number[] | string[]})
  const animatedStyle = {
    ...(opacity && {opacity: animated(opacity)}),
    transform: [
      ...(translateX ? [{translateX: animated(translateX)}] : []),
      ...(translateY ? [{translateY: animated(translateY)}] : []),
      ...(rotate ? [{rotate: animated(rotate)}] : []),
      ...(scale ? [{scale: animated(scale)}] : []),
    ],
  }
  // The animated style comes last, so its `transform` replaces one in `style`, even when the
  // motion moves nothing.
  return <Animated.View {...props} style={[style, animatedStyle]} />
}
