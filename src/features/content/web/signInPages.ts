import {UserAuthService} from '#/core/loginStore'
import {clearSelectedCookies, getWebViewCookies, setCookies} from '#/core/webLogin'
import {quietly} from '#/platform/quietly'
import {eraseAllCookies} from '#/platform/webCookies'

/** Hands the student's login to the web views, in place of whatever they had. Answers whether there is one. */
async function signInPages(cleans: 'login' | 'everything') {
  const found = await UserAuthService.getUserCookies()
  if (cleans === 'everything') await quietly(eraseAllCookies)
  else await clearSelectedCookies(found.cookies?.session, found.cookies?.cloudfront_cookie)
  if (found.cookies) await setCookies(getWebViewCookies(found))
  return !!found.cookies
}

/** Before a view loads an address: `isOpen` when it shows a page already. Answers whether it may. */
export type Preparation = (isOpen: boolean) => Promise<boolean>

/** For pages that are nothing without a login. */
export const signedInOnly =
  (cleans: 'login' | 'everything'): Preparation =>
  () =>
    signInPages(cleans)

/** For pages that anybody may see. The store isn't touched again while one is shown. */
export const signedInOrNot: Preparation = async isOpen => {
  if (!isOpen) await signInPages('everything')
  return true
}
