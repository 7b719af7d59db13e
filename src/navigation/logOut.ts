import {endLoginScope} from '#/core/loginScope'
import {UserAuthService} from '#/core/loginStore'
import {clearWebLogin} from '#/core/webLogin'
import {signOutOfGoogle} from '#/platform/googleAccount'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import type {AppDispatch} from '#/store/appStore'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {DeepLinkHandler} from './DeepLinkHandler'
import {navigationRef, navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName} from './routes'

let pending: Promise<void> | undefined

/** Tells the student why the session ends. The screen stays until this resolves, while the login is removed. */
type ShowReason = (loginRemoved: Promise<unknown>) => Promise<unknown>

/**
 * Logs the student out on this device, and replaces all open screens by the sign-in. Calls during a pending log-out
 * share it.
 */
export function logOut(dispatch: AppDispatch, showReason?: ShowReason) {
  pending ??= endSession(dispatch, showReason).finally(() => {
    pending = undefined
  })
  return pending
}

export const isLoggingOut = () => !!pending

async function endSession(dispatch: AppDispatch, showReason?: ShowReason) {
  const loginRemoved = removeLogin()
  await showReason?.(loginRemoved)
  await loginRemoved
  dispatch(clearState(CLEAR_STATE))
  // A link that waits outlives an expired login only: after a log-out, the next student isn't the one who tapped it.
  if (!showReason) dispatch(clearDeepLinkUrl())
  // So that the next student gets the invitation to a questionnaire, too.
  await quietly(() => keyValueStore.removeItem('showIdpPopup'))
  resetTo(APP_SCREENS.MOBILE_INPUT_SCREEN)
}

async function removeLogin() {
  await clearWebLogin()
  await UserAuthService.logOutUesr()
  endLoginScope()
  // Otherwise the next student's events would go into this one's calendar.
  void quietly(signOutOfGoogle)
}

function resetTo(screen: RouteName) {
  DeepLinkHandler.forgetLinks()
  const currentRoute = navigationRef.getCurrentRoute()
  // The splash screen opens the next screen itself, or asks for an update. Only the preloaded page behind it goes.
  if (currentRoute?.name === APP_SCREENS.APP_SPLASH_SCREEN)
    return navigationRef.reset({index: 0, routes: [currentRoute]})
  navToScreen(navigationRef, screen, NAV_ACTION.RESET)
}

/** Called when another tab of the browser has logged out or signed in, since all tabs share one login. */
export function followLoginElsewhere(dispatch: AppDispatch, isSignedIn: boolean) {
  if (pending) return
  endLoginScope()
  dispatch(clearState(CLEAR_STATE))
  if (!isSignedIn) dispatch(clearDeepLinkUrl())
  resetTo(isSignedIn ? APP_SCREENS.HOME_STACK : APP_SCREENS.MOBILE_INPUT_SCREEN)
}
