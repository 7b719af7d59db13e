import Constants from 'expo-constants'

export const appVersion = Constants.expoConfig?.version ?? ''
export const deviceName = Constants.deviceName ?? ''
export const osVersion = ''
export const osRelease = ''
export const hasNotch = false
export const getUserAgent = async () => navigator.userAgent
export const maySendCookieHeader = false
