import {Dimensions} from 'react-native'

const {width, height} = Dimensions.get('window')
const shortSide = Math.min(screen.width, screen.height)

/**
 * Sizes are read once, at the start. On a phone in landscape they are swapped, so that the layout is right once it is
 * turned. Laptops have larger screens than 600.
 */
export const appWindow =
  width > height && shortSide <= 600 ? {width: shortSide, height: width} : {width, height}

/** The browser's own `screen` is the whole monitor. */
export const deviceScreen = appWindow
