import {type RefObject, useState} from 'react'
import {Animated, Easing, StyleSheet, type View} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {BrochureFilledSVGIcon} from '#/ui/BrochureFilledSVGIcon'
import {frameOf} from '#/ui/frameOf'

const SIZE = 24

/** A book's sign that flies from its card to where the book has gone. */
export function useDownloadFlight(sky: RefObject<View | null>, goal: RefObject<View | null>) {
  const [position] = useState(() => new Animated.ValueXY())
  const [opacity] = useState(() => new Animated.Value(0))
  const [color, setColor] = useState<string>()

  /** Another flight ends the one that is under way. */
  async function launch(from: RefObject<View | null>, color: string) {
    const [start, end, frame] = await Promise.all([from, goal, sky].map(frameOf))
    if (!start || !end || !frame) return
    const over = ({x, width}: typeof start, y: number) => ({
      x: x - frame.x + (width - SIZE) / 2,
      y: y - frame.y,
    })
    setColor(color)
    position.setValue(over(start, start.y))
    Animated.sequence([
      move(opacity, 1, 200),
      move(position, over(end, end.y - SIZE), 1000),
      move(opacity, 0, 100),
    ]).start()
  }

  return {
    launch,
    /** For what lights up at the goal meanwhile. */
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
