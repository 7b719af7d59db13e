import {Dimensions} from 'react-native'

/** The phone's whole screen, as it was at the start. */
export const deviceScreen = Dimensions.get('screen')
/** What the app has of it. */
export const appWindow = Dimensions.get('window')
