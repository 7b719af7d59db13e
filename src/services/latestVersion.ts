import {PLATFORM} from '#/core/flags'
import {withTimeout} from '#/core/timing'
import {appVersion} from '#/platform/device'
import {AppApi, type AppVersionRecord} from './AppApi'

const TIMEOUT_MS = 5000

/** Returns the newest version of the app if it is newer than this one. Never rejects. */
export async function fetchLatestVersion(): Promise<AppVersionRecord | undefined> {
  try {
    // The splash awaits this, and after a log-out the request would stay pending for ever.
    const answer = await withTimeout(AppApi.getLatestAppVersion(), TIMEOUT_MS)
    const latest = answer?.data.data?.[PLATFORM]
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
