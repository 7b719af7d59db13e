import type {CookieSite} from '#/platform/types'
import {eraseCookie, writeCookie} from '#/platform/webCookies'
import {DEVICE_TYPE} from './flags'
import {type SessionRecord, UserAuthService} from './loginStore'
import {hostOf} from './ownSites'
import {BREVANT_BASE_URL} from './serviceUrls'
import {withTimeout} from './timing'

/** A cookie for the product's web pages. Those of the login may be missing. */
export interface WebViewCookie {
  key?: string
  value?: string
}

/** Returns the main site with its whole domain, since the news and the learning site need the login's cookies, too. */
function siteOfLogin(): CookieSite {
  const host = hostOf(BREVANT_BASE_URL) ?? ''
  // The sandbox runs on localhost or an IP address, which have no domain.
  const hasDomain = /\.[a-z-]+$/i.test(host)
  return {address: BREVANT_BASE_URL, domain: hasDomain ? `.${host}` : undefined}
}
const site = siteOfLogin()

export const getWebViewCookies = ({cookies}: {cookies: SessionRecord}): WebViewCookie[] => [
  {key: 'qlr_jwt_access', value: cookies.qlr_jwt_access},
  {key: 'sessionid', value: cookies.sessionid},
  // The server chooses the names of these two.
  {key: cookies.session, value: cookies.sid},
  {key: cookies.cloudfront_cookie, value: cookies.cloudfront_cookie_value},
  {key: 'admission_form_display', value: 'step1'},
  {key: 'device-platform', value: DEVICE_TYPE},
]
const FIXED_NAMES = ['qlr_jwt_access', 'sessionid', 'admission_form_display', 'device-platform']

/** Resolves once all are written. Ignores failures, so that the page opens anyway. */
export async function setCookies(cookies: WebViewCookie[]) {
  await Promise.allSettled(
    cookies.map(async ({key, value}) => key && value && (await writeCookie(site, key, `${value}`))),
  )
}

/** An iPhone may not answer requests for cookies until the first web view is shown. */
const TIMEOUT_MS = 2000

/** Removes the login's cookies and no others. Never rejects. */
export async function clearSelectedCookies(session?: string, cloudfrontCookie?: string) {
  const names = [...FIXED_NAMES, session, cloudfrontCookie]
  const erased = Promise.allSettled(names.map(async name => name && (await eraseCookie(site, name))))
  await withTimeout(erased, TIMEOUT_MS)
}

/** Signs the web pages out. Must run before the stored login is removed, since that has the cookies' names. */
export async function clearWebLogin() {
  const {cookies} = await UserAuthService.getUserCookies()
  await clearSelectedCookies(cookies?.session, cookies?.cloudfront_cookie)
}
