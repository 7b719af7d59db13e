import {parseDate} from '#/core/text'

const PARTS: Intl.DateTimeFormatOptions = {
  weekday: 'long',
  day: 'numeric',
  month: 'short',
  hour: 'numeric',
  minute: '2-digit',
  hour12: true,
}

/** "Saturday, Dec 26, 6:30 PM", where the student is. Nothing for a text that tells no time. */
export const startTime = (text?: string | null) => parseDate(text)?.toLocaleString('en-US', PARTS) ?? ''
