import {UserAuthService} from '#/core/loginStore'
import {clearWebLogin} from '#/core/webLogin'
import {leaveGoogle} from '#/platform/googleAccount'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import type {AppDispatch} from '#/store/appStore'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {navigationRef, navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION} from './routes'

let sessionsEnded = 0
/** Tells what went out with one login from what goes out with the next. */
export const countEndedSessions = () => sessionsEnded

let underWay: Promise<void> | undefined

/**
 * Signs the student out on this device and leaves nothing open but the sign-in. `tellWhy` may keep the screen a little
 * longer; the login is gone by then. A log-out that is asked for twice happens once.
 */
export function logOut(dispatch: AppDispatch, tellWhy?: () => Promise<unknown>) {
  underWay ??= endSession(dispatch, tellWhy).finally(() => {
    underWay = undefined
  })
  return underWay
}

async function endSession(dispatch: AppDispatch, tellWhy?: () => Promise<unknown>) {
  await clearWebLogin()
  await UserAuthService.logOutUesr()
  sessionsEnded++
  // Nobody waits for it. Else the next student's events would go into this one's calendar.
  void quietly(leaveGoogle)
  await tellWhy?.()
  dispatch(clearState(CLEAR_STATE))
  // Whoever signs in next is offered a questionnaire for the first time.
  await quietly(() => keyValueStore.removeItem('showIdpPopup'))
  // The splash screen leads to the sign-in by itself, unless the app has to be updated first.
  if (navigationRef.getCurrentRoute()?.name === APP_SCREENS.APP_SPLASH_SCREEN) return
  navToScreen(navigationRef, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.RESET)
}
