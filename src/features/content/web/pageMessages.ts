/** What embedded pages post to the app. */
import {pushEvent} from '#/core/analytics'
import {printLog} from '#/core/helpers'
import {isRecord} from '#/core/records'
import {share} from '#/platform/share'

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
  if (typeof event === 'string' && event && isRecord(record)) pushEvent(event, record)
}

/** Opens the share sheet with what a page has posted. */
export function handleShareEventOnMessage(message: string) {
  const {type, data} = parsed(message) ?? {}
  if (type !== 'share' || !isRecord(data)) return
  const {title, url} = data
  if (typeof title === 'string' && typeof url === 'string')
    share({title, message: `${title}\n${url}`, url}).catch(printLog)
}
