import type {Cookie} from '@preeternal/react-native-cookie-manager'
import {Platform} from 'react-native'
import type {CookieSite} from './types'

// Its native part starts with the import, which only web pages should wait for.
const manager = async () => (await import('@preeternal/react-native-cookie-manager')).default

const LONG_AGO = '1970-01-01T00:00:00.000Z'
const cookieOf = ({domain}: CookieSite, name: string, value: string): Cookie => ({
  name,
  value,
  path: '/',
  ...(domain && {domain}),
})

/** An iPhone's web views take their cookies from the app's own store, and Android has only one. */
export async function writeCookie(site: CookieSite, name: string, value: string) {
  await (await manager()).set(site.address, cookieOf(site, name, value))
}

/** Removes every cookie of that name that the site's pages would send, whoever wrote it. */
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
    // An older Android can't list them, but it drops a cookie that has run out.
    await cookies.set(site.address, {...cookieOf(site, name, ''), expires: LONG_AGO})
  }
}

/** Empties the store, whatever the site. */
export async function eraseAllCookies() {
  await (await manager()).clearAllStores()
}
