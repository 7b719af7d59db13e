import {Platform, StatusBar, type StatusBarStyle} from 'react-native'

interface StatusBarLook {
  /** The screen's content extends beneath the status bar. */
  translucent: boolean
  color?: string
  style?: StatusBarStyle
}

export function showStatusBar({translucent, color, style}: StatusBarLook) {
  StatusBar.setHidden(false)
  if (Platform.OS === 'android') {
    StatusBar.setTranslucent(translucent)
    if (color) StatusBar.setBackgroundColor(color)
  }
  if (style) StatusBar.setBarStyle(style)
}
