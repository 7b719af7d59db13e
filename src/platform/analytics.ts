import {getAnalytics, logEvent as log} from '@react-native-firebase/analytics'
import {quietly} from './quietly'
import type {Properties} from './types'

export const logEvent = (name: string, properties?: Properties) =>
  quietly(() => log(getAnalytics(), name, properties))
export const logScreen = (screen_name: string, screen_class: string) =>
  quietly(() => log(getAnalytics(), 'screen_view', {screen_name, screen_class}))
