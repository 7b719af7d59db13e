import {endLoginScope} from '#/core/loginScope'
import {UserAuthService} from '#/core/loginStore'
import {clearWebLogin} from '#/core/webLogin'
import {signOutOfGoogle} from '#/platform/googleAccount'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import type {AppDispatch} from '#/store/appStore'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {DeepLinkHandler} from './DeepLinkHandler'
import {navigationRef, navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName} from './routes'

let underWay: Promise<void> | undefined

/** Keeps the screen until it has said why the session ends; the login is going meanwhile. */
type TellWhy = (loginGoes: Promise<unknown>) => Promise<unknown>

/**
 * Signs the student out on this device and leaves nothing open but the sign-in. A log-out that is asked for twice
 * happens once.
 */
export function logOut(dispatch: AppDispatch, tellWhy?: TellWhy) {
  underWay ??= endSession(dispatch, tellWhy).finally(() => {
    underWay = undefined
  })
  return underWay
}

async function endSession(dispatch: AppDispatch, tellWhy?: TellWhy) {
  const loginGoes = forgetLogin()
  await tellWhy?.(loginGoes)
  await loginGoes
  dispatch(clearState(CLEAR_STATE))
  // Whoever signs in next is offered a questionnaire for the first time.
  await quietly(() => keyValueStore.removeItem('showIdpPopup'))
  beginWith(APP_SCREENS.MOBILE_INPUT_SCREEN)
}

async function forgetLogin() {
  await clearWebLogin()
  await UserAuthService.logOutUesr()
  endLoginScope()
  // Nobody waits for it. Else the next student's events would go into this one's calendar.
  void quietly(signOutOfGoogle)
}

function beginWith(screen: RouteName) {
  DeepLinkHandler.forgetOpening()
  const shown = navigationRef.getCurrentRoute()
  // The splash screen leads on by itself, unless the app has to be updated first. Only the page behind it goes.
  if (shown?.name === APP_SCREENS.APP_SPLASH_SCREEN) return navigationRef.reset({index: 0, routes: [shown]})
  navToScreen(navigationRef, screen, NAV_ACTION.RESET)
}

/** All tabs of a browser share one login. What this one shows and knows belongs to the student before. */
export function followOtherTab(dispatch: AppDispatch, isSignedIn: boolean) {
  if (underWay) return
  endLoginScope()
  dispatch(clearState(CLEAR_STATE))
  beginWith(isSignedIn ? APP_SCREENS.HOME_STACK : APP_SCREENS.MOBILE_INPUT_SCREEN)
}
