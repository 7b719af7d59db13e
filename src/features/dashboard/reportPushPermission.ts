import {updateCleverTapProfile} from '#/core/analytics'
import {UserAuthService} from '#/core/loginStore'
import {isPushGranted} from '#/platform/engagement'

/** Whether pushes reach this student: the phone must allow them, and they mustn't have been switched off in the app. */
export async function reportPushPermission() {
  const isOn = (await isPushGranted()) && (await UserAuthService.getNotificationStatus()) !== 'false'
  // "false" is left to the settings: who allows pushes later would else never get any.
  if (isOn) await UserAuthService.setNotificationStatus('true')
  updateCleverTapProfile(undefined, {'MSG-push-all': isOn})
}
