import Constants from 'expo-constants'
import {buildConfig} from './buildConfig'

export const appVersion = buildConfig.version
export const deviceName = Constants.deviceName ?? ''
export const osVersion = ''
export const hasNotch = false
export const getUserAgent = async () => navigator.userAgent
export const maySendCookieHeader = false
