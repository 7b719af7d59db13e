import {osVersion} from '#/platform/device'
import {promptForPush, registerForPush} from '#/platform/engagement'
import {PermissionService} from '#/platform/permissions'
import {isAndroid} from './flags'
import {MEDIA_URL} from './serviceUrls'

/** The app logs nothing: what passes here may be about a user. */
export const printLog = (..._values: unknown[]) => {}

/** The backend names some pictures by their address, and others by their path on the media host. */
export const checkImageUrl = (path?: string | null) =>
  !path || /^https?:\/\//.test(path) ? (path ?? '') : MEDIA_URL + path

/** Asks whether the app may show notifications. Android before version 13 (API level 33) allows them unasked. */
export async function requestPermission() {
  if (isAndroid)
    return Number(osVersion) >= 33
      ? PermissionService.requestPermission('android.permission.POST_NOTIFICATIONS')
      : undefined
  promptForPush(true)
  registerForPush()
  return true
}
