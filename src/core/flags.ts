import {Platform} from 'react-native'
import {BaseConfig} from '#/platform/BaseConfig'
import {deviceScreen} from '#/platform/deviceScreen'

const isIos = Platform.OS === 'ios'

export const isAndroid = Platform.OS === 'android'
/** The backend takes the browser build for an Android phone. */
export const PLATFORM = isIos ? 'ios' : 'android'
/** As the backend and the analytics services spell it, with a capital A. */
export const DEVICE_TYPE = isIos ? 'ios' : 'Android'

export const DEBUG = BaseConfig.APP_BUILD === 'debug'
export const IS_APP_LIVE = BaseConfig.URL_DOMAIN_EXTENSION === '.com'
export const IS_APP_BETA = BaseConfig.URL_DOMAIN_EXTENSION === '.net'

/** A tenth of the whole device screen, which may be larger than the app's window. */
export const SCREEN_WIDTH_FRAGMENT = deviceScreen.width / 10
export const SCREEN_HEIGHT_FRAGMENT = deviceScreen.height / 10
