import {getApps, initializeApp} from '@react-native-firebase/app'
import {quietly} from './quietly'
import type {FirebaseOptions} from './types'

/** Usually the phone has started Firebase by itself, with the settings that the app was built with. */
export const startFirebase = (options: FirebaseOptions) =>
  quietly(async () => {
    if (getApps().length === 0) await initializeApp(options)
  })
