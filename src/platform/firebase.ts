import {getApps, initializeApp} from '@react-native-firebase/app'
import {quietly} from './quietly'
import type {FirebaseOptions} from './types'

/**
 * Usually the phone has started Firebase by itself, with the settings that the app was built with. A build for the
 * sandbox has no project, and does without.
 */
export const startFirebase = (options: FirebaseOptions) =>
  quietly(async () => {
    if (options.projectId && getApps().length === 0) await initializeApp(options)
  })
