/** Handles the messages that web pages post to the app. */
import {pushEvent} from '#/core/analytics'
import {printLog} from '#/core/helpers'
import {isRecord} from '#/core/records'
import {share} from '#/platform/share'

// Returns nothing for plain texts, which pages also post.
function parseRecord(text: string): Record<string, unknown> | undefined {
  try {
    const record = JSON.parse(text)
    return isRecord(record) ? record : undefined
  } catch {}
}

/** Reports the event that a page has posted. */
export function handleEventPushOnMessage(message: string) {
  const {event, properties} = parseRecord(message) ?? {}
  const record = typeof properties === 'string' ? parseRecord(properties) : properties
  if (typeof event === 'string' && event && isRecord(record)) pushEvent(event, record)
}

/** Opens the share sheet with what a page has posted. */
export function handleShareEventOnMessage(message: string) {
  const {type, data} = parseRecord(message) ?? {}
  if (type !== 'share' || !isRecord(data)) return
  const {title, url} = data
  if (typeof title === 'string' && typeof url === 'string')
    share({title, message: `${title}\n${url}`}).catch(printLog)
}
