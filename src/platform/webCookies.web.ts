import type {CookieSite} from './types'

const LONG_AGO = new Date(0).toUTCString()

const write = ({domain}: Pick<CookieSite, 'domain'>, cookie: string) => {
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API needs HTTPS, which the sandbox may lack
  document.cookie = [cookie, 'path=/', domain && `domain=${domain}`].filter(Boolean).join('; ')
}

export async function writeCookie(site: CookieSite, name: string, value: string) {
  write(site, `${name}=${value}`)
}

export async function eraseCookie(site: CookieSite, name: string) {
  write(site, `${name}=; expires=${LONG_AGO}`)
}

/** Removes only this site's cookies, since a page can't access others. */
export async function eraseAllCookies() {
  for (const cookie of document.cookie.split('; ')) write({}, `${cookie.split('=')[0]}=; expires=${LONG_AGO}`)
}
