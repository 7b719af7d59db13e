import {UserAuthService} from '#/core/loginStore'
import {clearSelectedCookies, getWebViewCookies, setCookies} from '#/core/webLogin'
import {quietly} from '#/platform/quietly'
import {eraseAllCookies} from '#/platform/webCookies'

/** Replaces the cookies of the web views by the student's login. Answers whether there is one. */
async function setLoginCookies(clears: 'login' | 'everything') {
  const found = await UserAuthService.getUserCookies()
  if (clears === 'everything') await quietly(eraseAllCookies)
  else await clearSelectedCookies(found.cookies?.session, found.cookies?.cloudfront_cookie)
  if (found.cookies) await setCookies(getWebViewCookies(found))
  return !!found.cookies
}

/** Runs before a view loads an address, and answers whether it may. `isOpen`: the view already shows a page. */
export type PrepareLogin = (isOpen: boolean) => Promise<boolean>

/** For pages that can't be shown without a login. */
export const requireLogin =
  (clears: 'login' | 'everything'): PrepareLogin =>
  () =>
    setLoginCookies(clears)

/** For pages that work without a login, too. Keeps the cookies while the view already shows a page. */
export const optionalLogin: PrepareLogin = async isOpen => {
  if (!isOpen) await setLoginCookies('everything')
  return true
}
