import {Dimensions} from 'react-native'

const {width, height} = Dimensions.get('window')
const shortSide = Math.min(screen.width, screen.height)

/**
 * The pages keep the sizes of the start, so those of a phone held sideways would stay wrong once it is turned. No laptop
 * has so small a screen.
 */
export const appWindow =
  width > height && shortSide <= 600 ? {width: shortSide, height: width} : {width, height}

/** The browser's screen is a whole monitor: the app's phone is its own window. */
export const deviceScreen = appWindow
