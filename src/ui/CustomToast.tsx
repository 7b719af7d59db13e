/*
 * Shows a message near the bottom of its container and starts a timer when it appears. When the
 * time is up it calls the caller, which hides it through `showToast`. A hidden toast stays
 * mounted, transparent and nearly flat.
 */
import {useEffect, useEffectEvent} from 'react'
import {StyleSheet, View} from 'react-native'
import {Text} from './Text'
import {COLORS, THEME_COLORS} from './theme'

interface CustomToastProps {
  message?: string
  showToast: boolean
  /** Hiding the toast is the caller's part. */
  onTimeOut: () => void
  duration?: number
}

export function CustomToast({message, showToast, onTimeOut, duration = 0}: CustomToastProps) {
  // Effect events see the latest props without being dependencies, so a new `onTimeOut` at each
  // render doesn't restart the timer.
  const expire = useEffectEvent(() => onTimeOut())
  const lifetime = useEffectEvent(() => duration)

  useEffect(() => {
    if (!showToast) return
    // A message that changes while the toast shows only gets the time that is left. The default
    // duration of 0 expires almost at once.
    const timer = setTimeout(expire, lifetime())
    return () => clearTimeout(timer)
  }, [showToast])

  return (
    <View style={[styles.place, showToast ? styles.shown : styles.hidden]} pointerEvents="none">
      <View style={styles.bubble}>
        <Text style={styles.message} accessibilityLiveRegion="polite">
          {message}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  place: {position: 'absolute', bottom: 60},
  shown: {opacity: 1, height: 40},
  hidden: {opacity: 0, height: 2},
  bubble: {
    backgroundColor: COLORS.WHITE_COLOR,
    borderRadius: 20,
    paddingHorizontal: 20,
    paddingVertical: 10,
    zIndex: 1000,
    // Most of what it lies over is white, too.
    boxShadow: '0 2px 12px rgba(47, 45, 78, 0.25)',
  },
  message: {color: THEME_COLORS.DARK_MAIN, fontSize: 16, textAlign: 'center'},
})
