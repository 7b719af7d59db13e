import {getCrashlytics, setAttribute} from '@react-native-firebase/crashlytics'
import {quietly} from './quietly'

/** Goes with every later crash report. */
export const setCrashAttribute = (key: string, value: string) =>
  quietly(() => setAttribute(getCrashlytics(), key, value))
