import {useEffect, useState} from 'react'
import {Animated, Easing, type ViewProps} from 'react-native'
import {type Motion, motionTable} from './motions'

/** A view that keeps moving, without work for JavaScript. */
export function Looping({motion, style, ...props}: ViewProps & {motion: Motion}) {
  const {duration, at, opacity, translateY, rotate, scale} = motionTable(motion)
  const [progress] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: true,
        isInteraction: false,
      }),
    )
    loop.start()
    return () => loop.stop()
  }, [progress, duration])

  const along = <Value extends number | string>(values: Value[]) =>
    progress.interpolate({inputRange: at, outputRange: values as number[] | string[]})
  const moving = {
    ...(opacity && {opacity: along(opacity)}),
    transform: [
      ...(translateY ? [{translateY: along(translateY)}] : []),
      ...(rotate ? [{rotate: along(rotate)}] : []),
      ...(scale ? [{scale: along(scale)}] : []),
    ],
  }
  return <Animated.View {...props} style={[style, moving]} />
}
