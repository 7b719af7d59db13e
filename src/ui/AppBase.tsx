/*
 * Wraps a screen's children in full-height views that leave room for the system bars, and sets up
 * the status bar each time the screen gains focus. The top inset is spent once at most: by the
 * coloured strip if there is one, else by the padding of the frame around the content. The bottom
 * padding belongs to the content itself, so it has the content's background.
 */
import {useFocusEffect} from '@react-navigation/native'
import {type ReactNode, useCallback, useEffect} from 'react'
import {type StatusBarStyle, StyleSheet, View} from 'react-native'
import {checkSession} from '#/core/currentUser'
import {runLater} from '#/core/timing'
import {showStatusBar} from '#/platform/statusBar'
import {useAndroidBar, useInsets} from './insets'
import {COLORS, THEME_COLORS} from './theme'

export interface AppBaseProps {
  children?: ReactNode
  /** Draws a strip in `statusBgColor` behind the status bar. Without it, the screen extends below the bar. */
  showTopStatusBar?: boolean
  /** Keeps the content below the status bar, on `bottomBarBgColor`. */
  showBottomStatusBar?: boolean
  statusBgColor?: string
  bgColor?: string
  bottomBarBgColor?: string
  barStyle?: StatusBarStyle
}

/** The frame of nearly every screen. */
export function AppBase({
  children,
  showTopStatusBar = false,
  showBottomStatusBar = false,
  statusBgColor = THEME_COLORS.WHITE_COLOR,
  bgColor,
  bottomBarBgColor = THEME_COLORS.WHITE_COLOR,
  barStyle = 'dark-content',
}: AppBaseProps) {
  const insets = useInsets()
  const bar = useAndroidBar()
  // An empty string falls back to white too, which a default parameter wouldn't do.
  const background = {backgroundColor: bgColor || THEME_COLORS.WHITE_COLOR}

  // Once per mount, so a return to a screen that stayed mounted doesn't repeat it.
  useEffect(() => {
    runLater(checkSession)
  }, [])

  // On focus rather than on mount, since a screen may stay mounted under others that set the bar
  // differently. The callback is memoized because a new function would run the effect again at
  // each render.
  useFocusEffect(
    useCallback(() => {
      showStatusBar({
        translucent: !showTopStatusBar,
        color: showTopStatusBar ? statusBgColor : COLORS.TRANSPARENT,
        style: barStyle,
      })
    }, [showTopStatusBar, statusBgColor, barStyle]),
  )

  const content = <View style={[styles.fill, background, {paddingBottom: bar}]}>{children}</View>
  return (
    <View style={[styles.fill, background]}>
      {showTopStatusBar && <View style={{height: insets.top, backgroundColor: statusBgColor}} />}
      {showBottomStatusBar ? (
        <View
          style={[
            styles.fill,
            {backgroundColor: bottomBarBgColor, paddingTop: showTopStatusBar ? 0 : insets.top},
          ]}
        >
          {content}
        </View>
      ) : (
        content
      )}
    </View>
  )
}

const styles = StyleSheet.create({fill: {flex: 1}})
