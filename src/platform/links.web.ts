import {ignoreSecondTap} from './doubleTap'
import {quietly} from './quietly'
import {record} from './recorder'

/** The page's own address isn't a deep link. For tests, `?link=` passes one. */
export const getLaunchLink = async () => new URLSearchParams(location.search).get('link')

export function onLink(listener: (event: {url: string}) => void) {
  record('links.onLink', listener)
  return () => {}
}

export const openOutside = (url: string) => {
  ignoreSecondTap()
  return quietly(() => {
    // The link may come from outside, and a script in it would run with this page's rights.
    if (new URL(url, location.href).protocol !== 'javascript:') open(url, '_blank', 'noopener')
  })
}

/** Only recorded, since a page can't open the browser's settings. */
export const openAppSettings = async () => record('links.openAppSettings')

/** Browsers can't open "market://" links, but the store has a web site. */
export async function openStorePage(address: string) {
  open(address.replace('market://', 'https://play.google.com/store/apps/'), '_blank', 'noopener')
}
