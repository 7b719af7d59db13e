import {PLATFORM} from '#/core/flags'
import {appVersion} from '#/platform/device'
import {AppApi, type AppVersionRecord} from './AppApi'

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
