import {useEffect, useState} from 'react'
import {appVersion, osVersion} from '#/platform/device'
import {promptForPush, registerForPush} from '#/platform/engagement'
import {PermissionService} from '#/platform/permissions'
import {share} from '#/platform/share'
import {AppApi, type AppVersionRecord} from './AppApi'
import {pushEvent} from './analytics'
import {isAndroid, PLATFORM} from './flags'
import {isRecord} from './records'
import {MEDIA_URL} from './serviceUrls'
import {convertToSnakeCase} from './text'

/** The app logs nothing: what passes here may be about a user. */
export const printLog = (..._values: unknown[]) => {}

/** The value as it was when it last stayed the same for `delay` milliseconds. */
export function useDebounced<Value>(value: Value, delay = 0) {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay)
    return () => clearTimeout(timer)
  }, [value, delay])
  return settled
}

/** The backend names some pictures by their address, and others by their path on the media host. */
export const checkImageUrl = (path?: string | null) =>
  !path || /^https?:\/\//.test(path) ? (path ?? '') : MEDIA_URL + path

/* ---- Messages of embedded pages ---- */

// Pages also post plain texts, which concern nobody here.
function parsed(text: string): Record<string, unknown> | undefined {
  try {
    const record = JSON.parse(text)
    return isRecord(record) ? record : undefined
  } catch {}
}

/** Reports the event that a page has posted. */
export function handleEventPushOnMessage(message: string) {
  const {event, properties} = parsed(message) ?? {}
  const record = typeof properties === 'string' ? parsed(properties) : properties
  if (typeof event === 'string' && event && isRecord(record)) pushEvent(convertToSnakeCase(event), record)
}

/** Opens the share sheet with what a page has posted. */
export function handleShareEventOnMessage(message: string) {
  const {type, data} = parsed(message) ?? {}
  if (type !== 'share' || !isRecord(data)) return
  const {title, url} = data
  if (typeof title === 'string' && typeof url === 'string')
    share({title, message: `${title}\n${url}`, url}).catch(printLog)
}

/* ---- Notifications ---- */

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

/* ---- App version ---- */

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
