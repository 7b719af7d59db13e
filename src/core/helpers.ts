import {appVersion, osVersion} from '#/platform/device'
import {promptForPush, registerForPush} from '#/platform/engagement'
import {PermissionService} from '#/platform/permissions'
import {AppApi, type AppVersionRecord} from './AppApi'
import {isAndroid, PLATFORM} from './flags'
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

/** The newest version of the app, if this one is older. Whatever goes wrong, it is not. */
export async function fetchLatestVersion(): Promise<AppVersionRecord | undefined> {
  try {
    const {data} = await AppApi.getLatestAppVersion()
    const latest = data.data?.[PLATFORM]
    if (latest && isOlder(appVersion, String(latest.latest_version))) return latest
  } catch {}
}

/** Part by part: 1.9.0 is older than 1.10.0. */
function isOlder(version: string, other: string) {
  const parts = version.split('.').map(Number)
  const otherParts = other.split('.').map(Number)
  for (const [index, otherPart] of otherParts.entries()) {
    const part = parts[index] ?? 0
    if (part !== otherPart) return part < otherPart
  }
  return false
}
