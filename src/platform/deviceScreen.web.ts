import {Dimensions} from 'react-native'

/** The browser's screen is a whole monitor: the app's phone is its own window. */
export const deviceScreen = Dimensions.get('window')
