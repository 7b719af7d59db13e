import {PLATFORM} from '#/core/flags'
import {withTimeout} from '#/core/timing'
import {appVersion} from '#/platform/device'
import {AppApi, type AppVersionRecord} from './AppApi'

const PATIENCE_MS = 5000

/** The newest version of the app, if this one is older. Whatever goes wrong, it is not. */
export async function fetchLatestVersion(): Promise<AppVersionRecord | undefined> {
  try {
    // Without an answer, too, the splash has to go on: the login may end while it waits.
    const answer = await withTimeout(AppApi.getLatestAppVersion(), PATIENCE_MS)
    const latest = answer?.data.data?.[PLATFORM]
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
