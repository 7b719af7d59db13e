import Constants from 'expo-constants'
import {Platform} from 'react-native'
import {initialWindowMetrics} from 'react-native-safe-area-context'
import {buildConfig} from './buildConfig'

export const appVersion = buildConfig.version
export const deviceName = Constants.deviceName ?? ''
/** On Android, the API level. */
export const osVersion = String(Platform.Version)
/** The version that users know: Android 13, not its API level 33. */
export const osRelease = Platform.OS === 'android' ? Platform.constants.Release : osVersion

/** Whether the iPhone has a notch or a Dynamic Island. On all others, the status bar is 20 high. */
export const hasNotch = Platform.OS === 'ios' && (initialWindowMetrics?.insets.top ?? 0) > 20

let userAgent: string | null = null
/** Cached, since an iPhone has to open a web view to find out. */
export async function getUserAgent() {
  userAgent ??= await Constants.getWebViewUserAgentAsync()
  if (!userAgent) throw new Error('The user agent is unknown')
  return userAgent
}

/** Browsers don't let a page set this header. */
export const maySendCookieHeader = true
