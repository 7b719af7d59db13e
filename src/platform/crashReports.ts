import {getCrashlytics, recordError as record, setAttribute} from '@react-native-firebase/crashlytics'
import {quietly} from './quietly'

/** Adds an attribute to all later crash reports. */
export const setCrashAttribute = (key: string, value: string) =>
  quietly(() => setAttribute(getCrashlytics(), key, value))

/** Reports an error that doesn't crash the app. */
export const recordError = (error: Error) => quietly(() => record(getCrashlytics(), error))
