import {NEWS_BASE_URL} from '#/core/serviceUrls'

/** Tells the site that the app shows its page. Some pages expect an "&" after it. */
const MARKER = 'DevicePlatform=app'

/** Normalises an address as a web view does, since the link rules compare it with the reported one. */
const normalise = (address: string) => {
  try {
    return new URL(address).href
  } catch {
    return address
  }
}

export function withAppMarker(address: string, end: '' | '&' = '&') {
  // Before the "#", since the rest isn't sent to the server.
  const [page = '', ...anchor] = address.split(/(?=#)/)
  const marker = `${page.includes('?') ? '&' : '?'}${MARKER}${end}`
  return normalise(page.includes(MARKER) ? address : page + marker + anchor.join(''))
}

/** Returns the address of a news item. Its slug is the whole path on the news site. */
export const checkSlugUrl = (address: string) =>
  address.startsWith('http') ? address : `${NEWS_BASE_URL}/${address}`
