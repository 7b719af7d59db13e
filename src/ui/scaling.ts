import {PixelRatio, Platform} from 'react-native'
import {appWindow, deviceScreen} from '#/platform/deviceScreen'

// Screens are designed for 375 × 812 points. The scale factors are computed once, at start, so that they don't change
// with a rotation.
const {width, height} = appWindow

export const SCREEN = {WIDTH: width, HEIGHT: height}
export const SCREEN_WIDTH = deviceScreen.width
export const SCREEN_HEIGHT = deviceScreen.height
export const isScreenHeight770 = () => height > 770
/** On such a phone, the keyboard leaves room for little else than the results of a search. */
export const isLowScreen = height <= 640

const horizontal = width / 375
const vertical = height / 812
const small = Math.min(width, height) / 320

// Except on iPhones, layouts were tuned with sizes one unit smaller.
const correction = Platform.OS === 'ios' ? 0 : 1

const density = PixelRatio.get()
const snap = (size: number) => Math.round(size * density) / density

export const actuatedNormalizeHorizontal = (size: number) => Math.round(snap(size * horizontal)) - correction

export const actuatedNormalizeVertical = (size: number) => Math.round(snap(size * vertical)) - correction

export const scaleFont = (size: number) => Math.floor(snap(size * horizontal))

/** For sizes designed for a width of 320. */
export const ScaleSize = (size: number) => Math.round(snap(size * small))

export const Matrix = {
  DIM_100: '100%',
  DIM_95: '95%',
  DIM_90: '90%',
  DIM_85: '85%',
  DIM_80: '80%',
  DIM_75: '75%',
  DIM_60: '60%',
  DIM_65: '65%',
  DIM_50: '50%',
  DIM_35: '35%',
  DIM_25: '25%',
} as const
