const PARTS: Intl.DateTimeFormatOptions = {
  weekday: 'long',
  day: 'numeric',
  month: 'short',
  hour: 'numeric',
  minute: '2-digit',
  hour12: true,
}

/** "Saturday, Dec 26, 6:30 PM", where the student is. Nothing for a text that tells no time. */
export function startTime(text?: string | null) {
  // Phones read only the standard's form, with a "T" between day and time.
  const time = new Date(`${text}`.trim().replace(' ', 'T'))
  return Number.isNaN(time.getTime()) ? '' : time.toLocaleString('en-US', PARTS)
}
