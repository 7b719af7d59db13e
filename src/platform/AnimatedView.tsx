import {useEffect, useState} from 'react'
import {Animated, Easing, type ViewProps} from 'react-native'
import {type AnimatedViewProps, motionTable} from './motions'

/** A view that moves without work for JavaScript. */
export function AnimatedView({motion, age = 0, style, ...props}: ViewProps & AnimatedViewProps) {
  const {duration, once, at, opacity, translateX, translateY, rotate, scale} = motionTable(motion)
  const begun = Math.min(age / duration, 1)
  const [progress] = useState(() => new Animated.Value(begun))

  useEffect(() => {
    const run = Animated.timing(progress, {
      toValue: 1,
      duration: duration * (1 - begun),
      easing: Easing.linear,
      useNativeDriver: true,
      isInteraction: false,
    })
    const animation = once ? run : Animated.loop(run)
    animation.start()
    return () => animation.stop()
  }, [progress, duration, begun, once])

  const along = <Value extends number | string>(values: Value[]) =>
    progress.interpolate({inputRange: at, outputRange: values as number[] | string[]})
  const moving = {
    ...(opacity && {opacity: along(opacity)}),
    transform: [
      ...(translateX ? [{translateX: along(translateX)}] : []),
      ...(translateY ? [{translateY: along(translateY)}] : []),
      ...(rotate ? [{rotate: along(rotate)}] : []),
      ...(scale ? [{scale: along(scale)}] : []),
    ],
  }
  return <Animated.View {...props} style={[style, moving]} />
}
