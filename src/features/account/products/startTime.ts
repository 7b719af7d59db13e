import {parseDate} from '#/core/text'

const PARTS: Intl.DateTimeFormatOptions = {
  weekday: 'long',
  day: 'numeric',
  month: 'short',
  hour: 'numeric',
  minute: '2-digit',
  hour12: true,
}

/** "Saturday, Dec 26, 6:30 PM", in the device's time zone. An empty text for an invalid time. */
export const startTime = (text?: string | null) => parseDate(text)?.toLocaleString('en-US', PARTS) ?? ''
