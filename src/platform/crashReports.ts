import {getCrashlytics, recordError as record, setAttribute} from '@react-native-firebase/crashlytics'
import {quietly} from './quietly'

/** Goes with every later crash report. */
export const setCrashAttribute = (key: string, value: string) =>
  quietly(() => setAttribute(getCrashlytics(), key, value))

/** For an error that the app lives through. */
export const recordError = (error: Error) => quietly(() => record(getCrashlytics(), error))
