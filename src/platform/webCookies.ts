import type {Cookie} from '@preeternal/react-native-cookie-manager'
import {Platform} from 'react-native'
import type {CookieSite} from './types'

// Imported on first use, since the import starts the package's native part.
const manager = async () => (await import('@preeternal/react-native-cookie-manager')).default

const LONG_AGO = '1970-01-01T00:00:00.000Z'
const cookieOf = ({domain}: CookieSite, name: string, value: string): Cookie => ({
  name,
  value,
  path: '/',
  ...(domain && {domain}),
})

/**
 * Writes to the app's own cookie store. On iPhones the web views copy their cookies from it; Android has only this one.
 */
export async function writeCookie(site: CookieSite, name: string, value: string) {
  await (await manager()).set(site.address, cookieOf(site, name, value))
}

/** Removes the site's cookies of that name, including those that its pages have set. */
export async function eraseCookie(site: CookieSite, name: string) {
  const cookies = await manager()
  if (Platform.OS === 'ios') {
    await cookies.clearByName(site.address, name)
    await cookies.clearByName(site.address, name, {iosCookieStore: 'webKit'})
    return
  }
  try {
    await cookies.clearByName(site.address, name)
  } catch {
    // Older versions of Android can't delete cookies by name, but they drop expired ones.
    await cookies.set(site.address, {...cookieOf(site, name, ''), expires: LONG_AGO})
  }
}

/** Removes the cookies of all sites. */
export async function eraseAllCookies() {
  await (await manager()).clearAllStores()
}
