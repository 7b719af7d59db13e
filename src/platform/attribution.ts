import AppsFlyer from 'react-native-appsflyer'
import {quietly} from './quietly'
import type {AttributedLink, AttributionOptions} from './types'

export const startAttribution = (options: AttributionOptions) => quietly(() => AppsFlyer.initSdk(options))

/** Both return the function that removes the listener. */
export const onAttributedLink = (listener: (event: AttributedLink) => void) => AppsFlyer.onDeepLink(listener)
export const onInstallData = (listener: (event: unknown) => void) =>
  AppsFlyer.onInstallConversionData(listener)
