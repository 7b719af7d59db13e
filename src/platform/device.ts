import Constants from 'expo-constants'
import {Platform} from 'react-native'
import {initialWindowMetrics} from 'react-native-safe-area-context'
import {buildConfig} from './buildConfig'

export const appVersion = buildConfig.version
export const deviceName = Constants.deviceName ?? ''
/** On Android its API level. */
export const osVersion = String(Platform.Version)
/** What people call it: Android 13 has the API level 33. */
export const osRelease = Platform.OS === 'android' ? Platform.constants.Release : osVersion

/** Whether the screen reaches around a notch or a Dynamic Island: the status bar of other iPhones is 20 high. */
export const hasNotch = Platform.OS === 'ios' && (initialWindowMetrics?.insets.top ?? 0) > 20

let userAgent: string | null = null
/** Asked once: an iPhone opens a web view to find out. */
export async function getUserAgent() {
  userAgent ??= await Constants.getWebViewUserAgentAsync()
  if (!userAgent) throw new Error('The device does not tell its user agent')
  return userAgent
}

/** A page may not set this header itself. */
export const maySendCookieHeader = true
