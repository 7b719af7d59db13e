import {getApps, initializeApp} from '@react-native-firebase/app'
import {quietly} from './quietly'
import type {FirebaseOptions} from './types'

/** Starts Firebase, unless its native part has done that already. A build for the sandbox has no Firebase project. */
export const startFirebase = (options: FirebaseOptions) =>
  quietly(async () => {
    if (options.projectId && getApps().length === 0) await initializeApp(options)
  })
