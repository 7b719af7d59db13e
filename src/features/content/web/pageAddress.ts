import {NEWS_BASE_URL} from '#/core/serviceUrls'

/** Tells the site that its page is shown in the app. Some pages want the sign after it, too. */
const MARKER = 'DevicePlatform=app'

/** The address as a web view reports it later: the link rules compare the two letter for letter. */
const normalised = (address: string) => {
  try {
    return new URL(address).href
  } catch {
    return address
  }
}

export function markedAddress(address: string, end: '' | '&' = '&') {
  // No server sees what follows "#".
  const [page = '', ...anchor] = address.split(/(?=#)/)
  const marker = `${page.includes('?') ? '&' : '?'}${MARKER}${end}`
  return normalised(page.includes(MARKER) ? address : page + marker + anchor.join(''))
}

/** The news site's reports are known by their slugs, which are their whole paths. */
export const checkSlugUrl = (address: string) =>
  address.startsWith('http') ? address : `${NEWS_BASE_URL}/${address}`
