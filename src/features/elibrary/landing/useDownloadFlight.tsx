import {type RefObject, useState} from 'react'
import {Animated, Easing, StyleSheet, type View} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {BrochureFilledSVGIcon} from '#/ui/BrochureFilledSVGIcon'
import {frameOf} from '#/ui/frameOf'

const SIZE = 24

/** Animates a book icon that flies from a button to a target, such as "My Reads". */
export function useDownloadFlight(container: RefObject<View | null>, target: RefObject<View | null>) {
  const [position] = useState(() => new Animated.ValueXY())
  const [opacity] = useState(() => new Animated.Value(0))
  const [color, setColor] = useState<string>()

  /** Starts the animation, and ends a running one. */
  async function fly(from: RefObject<View | null>, color: string) {
    const [start, end, frame] = await Promise.all([from, target, container].map(frameOf))
    if (!start || !end || !frame) return
    const centredOn = ({x, width}: typeof start, y: number) => ({
      x: x - frame.x + (width - SIZE) / 2,
      y: y - frame.y,
    })
    setColor(color)
    position.setValue(centredOn(start, start.y))
    Animated.sequence([
      move(opacity, 1, 200),
      move(position, centredOn(end, end.y - SIZE), 1000),
      move(opacity, 0, 100),
    ]).start()
  }

  return {
    fly,
    /** For a glow around the target during the animation. */
    opacity,
    icon: (
      <Animated.View
        pointerEvents="none"
        style={[styles.icon, {opacity, backgroundColor: color, transform: position.getTranslateTransform()}]}
      >
        <BrochureFilledSVGIcon />
      </Animated.View>
    ),
  }
}

const move = (
  value: Animated.Value | Animated.ValueXY,
  toValue: number | {x: number; y: number},
  duration: number,
) =>
  Animated.timing(value, {
    toValue,
    duration,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: nativeDriver,
  })

const styles = StyleSheet.create({
  icon: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
})
