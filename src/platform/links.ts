import {getCustomTabsSupportingBrowsersAsync, openBrowserAsync} from 'expo-web-browser'
import {Linking, Platform} from 'react-native'
import {buildConfig} from './buildConfig'
import {quietly} from './quietly'

/** The sites whose links open this app. */
const {linkHosts = []} = buildConfig.extra ?? {}

/** The link that started the app, if one did. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL()

/** Links that reach the app while it runs. Answers the function that ends the listening. */
export function onLink(listener: (event: {url: string}) => void) {
  const subscription = Linking.addEventListener('url', listener)
  return () => subscription.remove()
}

/** Leaves the address to the device: its browser, the store, the phone. When nothing opens it, nothing happens. */
export const openOutside = (url: string) =>
  quietly(() => {
    // Android would hand a page of these sites straight back to the app, which would ask for it again.
    const returns = Platform.OS === 'android' && linkHosts.includes(new URL(url).host)
    return returns ? openInBrowser(url) : Linking.openURL(url)
  })

async function openInBrowser(url: string) {
  const {preferredBrowserPackage, browserPackages} = await getCustomTabsSupportingBrowsersAsync()
  const browserPackage = preferredBrowserPackage ?? browserPackages[0]
  if (browserPackage) await openBrowserAsync(url, {browserPackage})
}

/** The app's own page in the phone's settings, where notifications are allowed. */
export const openAppSettings = () => quietly(() => Linking.openSettings())

/** The app's page in the phone's store. It fails where there is no store. */
export const openStorePage = (address: string): Promise<void> => Linking.openURL(address)
