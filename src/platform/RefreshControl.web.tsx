import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react'
import {ActivityIndicator, Animated, type RefreshControlProps, StyleSheet, View} from 'react-native'

/** The distance, in pixels, from which a pull refreshes. */
const THRESHOLD = 72
/** Only a new turn of the wheel is a pull, not the momentum of one that has just reached the top. */
const WHEEL_PAUSE_MS = 250

interface Props
  extends Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'colors' | 'tintColor' | 'style'> {
  /** The scroll view, which passes itself in. */
  children?: ReactNode
}

/** Pull to refresh, which phones have built in: with a finger, or with the mouse wheel at the top of the list. */
export function RefreshControl({refreshing, onRefresh, tintColor, style, children}: Props) {
  const frame = useRef<View>(null)
  const [pulled] = useState(() => new Animated.Value(0))

  const refresh = useEffectEvent(() => {
    if (!refreshing) onRefresh?.()
  })

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement
    const scroller = element.lastElementChild as HTMLElement | null
    // Unit tests have no page.
    if (!scroller) return
    // React Native gives the scroll view's style to this frame and to the scroll view, which would double the padding.
    element.style.padding = '0'
    // `overscrollBehaviorY` turns off the browser's own pull to refresh, which would reload the whole app.
    Object.assign(scroller.style, {margin: '0', width: 'auto', overscrollBehaviorY: 'contain'})

    let distance = 0
    let from: number | undefined
    let lastWheel = 0
    let wheelEnd: ReturnType<typeof setTimeout>
    const pull = (to: number) => {
      clearTimeout(wheelEnd)
      // Avoids a render of the bubble for each scroll event that isn't a pull.
      if (distance === Math.max(0, to)) return
      distance = Math.max(0, to)
      pulled.setValue(Math.min(distance, THRESHOLD * 1.2))
    }
    const release = () => {
      if (distance >= THRESHOLD) refresh()
      from = undefined
      pull(0)
    }

    const listeners = new AbortController()
    const on = <Type extends 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel' | 'wheel'>(
      type: Type,
      listener: (event: HTMLElementEventMap[Type]) => void,
    ) => element.addEventListener(type, listener, {passive: true, signal: listeners.signal})

    on('touchstart', ({touches}) => {
      from = scroller.scrollTop <= 0 ? touches[0]?.clientY : undefined
    })
    on('touchmove', ({touches}) => {
      if (from !== undefined && touches[0]) pull((touches[0].clientY - from) / 2)
    })
    on('touchend', release)
    on('touchcancel', () => {
      from = undefined
      pull(0)
    })
    on('wheel', ({deltaX, deltaY, timeStamp}) => {
      // A sideways scroll of a strip within the list.
      if (Math.abs(deltaX) > Math.abs(deltaY)) return
      const isNewTurn = timeStamp - lastWheel > WHEEL_PAUSE_MS
      lastWheel = timeStamp
      if (deltaY >= 0 || scroller.scrollTop > 0) return pull(0)
      if (distance === 0 && !isNewTurn) return
      pull(distance - deltaY / 4)
      if (distance >= THRESHOLD) return release()
      // A wheel has no release event, so a pause cancels the pull.
      wheelEnd = setTimeout(() => pull(0), WHEEL_PAUSE_MS)
    })
    return () => {
      clearTimeout(wheelEnd)
      listeners.abort()
    }
  }, [pulled])

  return (
    <View ref={frame} style={[style, styles.frame]}>
      <Animated.View
        pointerEvents="none"
        aria-hidden={!refreshing}
        style={[
          styles.bubble,
          refreshing
            ? styles.shown
            : {
                opacity: pulled.interpolate({inputRange: [0, THRESHOLD], outputRange: [0, 1]}),
                transform: [{translateY: Animated.subtract(pulled, 40)}],
              },
        ]}
      >
        <ActivityIndicator
          animating={refreshing}
          hidesWhenStopped={false}
          color={tintColor}
          size={22}
          accessibilityLabel="Refreshing"
        />
      </Animated.View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  bubble: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  },
  shown: {transform: [{translateY: 16}]},
})
