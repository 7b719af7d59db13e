import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react'
import {ActivityIndicator, Animated, type RefreshControlProps, StyleSheet, View} from 'react-native'

const FAR_ENOUGH = 72
/** A wheel that is still running out when the list's top comes must not refresh it. */
const REST_MS = 250

interface Props
  extends Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'colors' | 'tintColor' | 'style'> {
  /** The scroll view, which hands itself in. */
  children?: ReactNode
}

/** The pull that phones have built in: with a finger, or with the wheel beyond the top. */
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
    // The frame and the scroll view in it both get the scroll view's style: what adds up may only count once.
    element.style.padding = '0'
    // Without the last, the browser's own pull would reload the whole app.
    Object.assign(scroller.style, {margin: '0', width: 'auto', overscrollBehaviorY: 'contain'})

    let distance = 0
    let from: number | undefined
    let lastWheel = 0
    let rest: ReturnType<typeof setTimeout>
    const pull = (to: number) => {
      clearTimeout(rest)
      // Most scrolling is no pull, and the bubble is drawn with every change.
      if (distance === Math.max(0, to)) return
      distance = Math.max(0, to)
      pulled.setValue(Math.min(distance, FAR_ENOUGH * 1.2))
    }
    const release = () => {
      if (distance >= FAR_ENOUGH) refresh()
      from = undefined
      pull(0)
    }

    const listening = new AbortController()
    const on = <Type extends 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel' | 'wheel'>(
      type: Type,
      listener: (event: HTMLElementEventMap[Type]) => void,
    ) => element.addEventListener(type, listener, {passive: true, signal: listening.signal})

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
      // Strips between the rows are moved sideways.
      if (Math.abs(deltaX) > Math.abs(deltaY)) return
      const rested = timeStamp - lastWheel > REST_MS
      lastWheel = timeStamp
      if (deltaY >= 0 || scroller.scrollTop > 0) return pull(0)
      if (distance === 0 && !rested) return
      pull(distance - deltaY / 4)
      if (distance >= FAR_ENOUGH) return release()
      // A wheel can't let go.
      rest = setTimeout(() => pull(0), REST_MS)
    })
    return () => {
      clearTimeout(rest)
      listening.abort()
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
                opacity: pulled.interpolate({inputRange: [0, FAR_ENOUGH], outputRange: [0, 1]}),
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
