import type {CookieSite} from '#/platform/types'
import {eraseCookie, writeCookie} from '#/platform/webCookies'
import {DEVICE_TYPE} from './flags'
import {type SessionRecord, UserAuthService} from './loginStore'
import {hostOf} from './ownSites'
import {BREVANT_BASE_URL} from './serviceUrls'
import {withTimeout} from './timing'

/** One cookie of the login that the product's pages read. */
export interface WebViewCookie {
  key?: string
  value?: string
}

/** The main site's domain, for the news and the learning site have to know the student too. */
function siteOfLogin(): CookieSite {
  const host = hostOf(BREVANT_BASE_URL) ?? ''
  // A computer on the desk, which the sandbox is, has no domain.
  const hasDomain = /\.[a-z-]+$/i.test(host)
  return {address: BREVANT_BASE_URL, domain: hasDomain ? `.${host}` : undefined}
}
const site = siteOfLogin()

export const getWebViewCookies = ({cookies}: {cookies: SessionRecord}): WebViewCookie[] => [
  {key: 'qlr_jwt_access', value: cookies.qlr_jwt_access},
  {key: 'sessionid', value: cookies.sessionid},
  // The server gives these two their names.
  {key: cookies.session, value: cookies.sid},
  {key: cookies.cloudfront_cookie, value: cookies.cloudfront_cookie_value},
  {key: 'admission_form_display', value: 'step1'},
  {key: 'device-platform', value: DEVICE_TYPE},
]
const FIXED_NAMES = ['qlr_jwt_access', 'sessionid', 'admission_form_display', 'device-platform']

/** Ends when the last one is written. One that can't be is left out: the page opens all the same. */
export async function setCookies(cookies: WebViewCookie[]) {
  await Promise.allSettled(
    cookies.map(async ({key, value}) => key && value && (await writeCookie(site, key, `${value}`))),
  )
}

/** An iPhone may not answer about its web views' cookies before it has shown the first of them. */
const LONGEST_MS = 2000

/** Removes the login's cookies and leaves the others alone. Never fails, and holds nobody up for long. */
export async function clearSelectedCookies(session?: string, cloudfrontCookie?: string) {
  const names = [...FIXED_NAMES, session, cloudfrontCookie]
  const erased = Promise.allSettled(names.map(async name => name && (await eraseCookie(site, name))))
  await withTimeout(erased, LONGEST_MS)
}

/** Signs the web pages out. It has to come before the stored login goes, which knows the cookies' names. */
export async function clearWebLogin() {
  const {cookies} = await UserAuthService.getUserCookies()
  await clearSelectedCookies(cookies?.session, cookies?.cloudfront_cookie)
}
