import {updateCleverTapProfile} from '#/core/analytics'
import {UserAuthService} from '#/core/loginStore'
import {isPushGranted} from '#/platform/engagement'

/** Reports whether the student gets pushes: if the phone permits them, and they aren't switched off in the app. */
export async function reportPushPermission() {
  const isOn = (await isPushGranted()) && (await UserAuthService.getNotificationStatus()) !== 'false'
  // Only the settings store "false". Stored here, it would still block pushes after the student has permitted them.
  if (isOn) await UserAuthService.setNotificationStatus('true')
  updateCleverTapProfile(undefined, {'MSG-push-all': isOn})
}
