import {Dimensions} from 'react-native'

/** The size of the phone's whole screen when the app started. */
export const deviceScreen = Dimensions.get('screen')
/** The size of the app's part of it. */
export const appWindow = Dimensions.get('window')
