/**
 * The log of calls to services that browsers don't have: push notifications, analytics, crash reports. Their browser
 * versions add each call, for tests and for `recorded` in the browser's console. The arguments include the app's
 * listeners, which can be called to simulate an event.
 */
interface RecordedCall {
  call: string
  args: unknown[]
}

export const recorded: RecordedCall[] = []
// In a wide window the app runs in a frame, but the console belongs to the page around it.
const {frameElement, parent} = globalThis as {frameElement?: object | null; parent?: object}
Object.assign(globalThis, {recorded})
if (frameElement && parent) Object.assign(parent, {recorded})

const MAX_CALLS = 1000

export function record(call: string, ...args: unknown[]) {
  recorded.push({call, args})
  if (recorded.length > MAX_CALLS) recorded.shift()
}
