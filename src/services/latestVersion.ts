import {PLATFORM} from '#/core/flags'
import {appVersion} from '#/platform/device'
import {AppApi, type AppVersionRecord} from './AppApi'

/** Returns the newest version of the app if it is newer than this one. Never rejects. */
export async function fetchLatestVersion(): Promise<AppVersionRecord | undefined> {
  try {
    const latest = (await AppApi.getLatestAppVersion()).data.data?.[PLATFORM]
    if (latest && isOlder(appVersion, String(latest.latest_version))) return latest
  } catch {}
}

/** Compares part by part, since 1.9.0 is older than 1.10.0. */
function isOlder(version: string, other: string) {
  const parts = version.split('.').map(Number)
  const otherParts = other.split('.').map(Number)
  for (const [index, otherPart] of otherParts.entries()) {
    const part = parts[index] ?? 0
    if (part !== otherPart) return part < otherPart
  }
  return false
}
