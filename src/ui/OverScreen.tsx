import {createContext, type ReactNode, useContext, useEffect, useState} from 'react'
import {Animated, StyleSheet} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {AboveKeyboard, BarSpace} from './form/AboveKeyboard'

type Change = (now: ReactNode) => ReactNode
const Layer = createContext<((change: Change) => void) | undefined>(undefined)

/**
 * The app's content with a layer over it, whose foot is above the keyboard and the system's bar. `OverScreen` renders
 * into that layer.
 */
export function ScreenLayers({children}: {children: ReactNode}) {
  const [shown, setShown] = useState<ReactNode>()
  return (
    <Layer value={setShown}>
      {children}
      {/* Always there, since it learns of the keyboard only when that opens or closes. */}
      <AboveKeyboard isWholeScreen style={styles.layer}>
        {!!shown && <Rising>{shown}</Rising>}
        <BarSpace isWholeScreen />
      </AboveKeyboard>
    </Layer>
  )
}

function Rising({children}: {children: ReactNode}) {
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(progress, {toValue: 1, duration: 200, useNativeDriver: nativeDriver}).start()
  }, [progress])
  const translateY = progress.interpolate({inputRange: [0, 1], outputRange: [24, 0]})
  return (
    <Animated.View pointerEvents="box-none" style={{opacity: progress, transform: [{translateY}]}}>
      {children}
    </Animated.View>
  )
}

/** Renders its children at the foot of the screen (a portal). The rest of the screen stays usable. */
export function OverScreen({children}: {children: ReactNode}) {
  const show = useContext(Layer)
  useEffect(() => {
    if (!children) return
    show?.(() => children)
    return () => show?.(now => (now === children ? undefined : now))
  }, [show, children])
  return show ? null : children
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none'},
})
