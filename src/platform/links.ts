import {getCustomTabsSupportingBrowsersAsync, openBrowserAsync} from 'expo-web-browser'
import {Linking, Platform} from 'react-native'
import {buildConfig} from './buildConfig'
import {ignoreSecondTap} from './doubleTap'
import {quietly} from './quietly'

/** The sites whose links open this app. */
const {linkHosts = []} = buildConfig.extra ?? {}

/** Returns the link that started the app, if any. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL()

/** Listens for links that are opened while the app runs. Returns the function that removes the listener. */
export function onLink(listener: (event: {url: string}) => void) {
  const subscription = Linking.addEventListener('url', listener)
  return () => subscription.remove()
}

/** Opens an address outside the app: in the browser, the store or the phone app. Ignores failures. */
export const openOutside = (url: string) => {
  ignoreSecondTap()
  return quietly(() => (url.startsWith('intent:') ? openIntent(url) : openAddress(url)))
}

async function openAddress(url: string) {
  // Android would open a page of these sites in this app again, in an endless loop.
  const isOwn = Platform.OS === 'android' && linkHosts.includes(new URL(url).host)
  await (isOwn ? openInBrowser(url) : Linking.openURL(url))
}

/**
 * Opens a link for Android's browsers, such as "intent://pay?id=1#Intent;scheme=upi;S.browser_fallback_url=https…;end".
 * The web page in it is for phones without such an app.
 */
async function openIntent(link: string) {
  const address = link.replace(/^intent(:.*)#Intent;(?:.*;)?scheme=([^;]+).*/, '$2$1')
  const [, page] = link.match(/;S\.browser_fallback_url=(https?[^;]+)/i) ?? []
  try {
    await openAddress(address)
  } catch {
    if (page) await openAddress(decodeURIComponent(page))
  }
}

async function openInBrowser(url: string) {
  const {preferredBrowserPackage, browserPackages} = await getCustomTabsSupportingBrowsersAsync()
  const browserPackage = preferredBrowserPackage ?? browserPackages[0]
  if (browserPackage) await openBrowserAsync(url, {browserPackage})
}

/** Opens the app's page in the phone's settings, where the user can allow notifications. */
export const openAppSettings = () => quietly(() => Linking.openSettings())

/** Opens the app's page in the phone's store. Rejects if the phone has none. */
export const openStorePage = (address: string): Promise<void> => Linking.openURL(address)
