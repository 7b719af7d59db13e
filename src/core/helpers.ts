import {osVersion} from '#/platform/device'
import {promptForPush, registerForPush} from '#/platform/engagement'
import {PermissionService} from '#/platform/permissions'
import {isAndroid} from './flags'
import {MEDIA_URL} from './serviceUrls'

/** Does nothing: the values may be personal data, which must not reach a log. */
export const printLog = (..._values: unknown[]) => {}

/** Returns a picture's full address. The backend sends some pictures as a path on the media host. */
export const checkImageUrl = (path?: string | null) =>
  !path || /^https?:\/\//.test(path) ? (path ?? '') : MEDIA_URL + path

/** Requests the permission for notifications. Android before version 13 (API level 33) needs none. */
export async function requestPermission() {
  if (isAndroid)
    return Number(osVersion) >= 33
      ? PermissionService.requestPermission('android.permission.POST_NOTIFICATIONS')
      : undefined
  promptForPush(true)
  registerForPush()
  return true
}
