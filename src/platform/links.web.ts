import {quietly} from './quietly'
import {record} from './recorder'

/** The page's own address is no link into the app. `?link=` hands one in. */
export const getLaunchLink = async () => new URLSearchParams(location.search).get('link')

export function onLink(listener: (event: {url: string}) => void) {
  record('links.onLink', listener)
  return () => {}
}

export const openOutside = (url: string) =>
  quietly(() => {
    // A link may come from anywhere, and a script in it would run as this page.
    if (new URL(url, location.href).protocol !== 'javascript:') open(url, '_blank', 'noopener')
  })

/** A page has no say in the browser's settings. */
export const openAppSettings = async () => record('links.openAppSettings')

/** A browser knows no store by its scheme, but the store has a site. */
export async function openStorePage(address: string) {
  open(address.replace('market://', 'https://play.google.com/store/apps/'), '_blank', 'noopener')
}
