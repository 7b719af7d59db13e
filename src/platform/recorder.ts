/**
 * What the app asked of services that a browser doesn't have: pushes, reports, measurements. The browser's stand-ins
 * write each call down here, for tests and for whoever looks at `recorded` in the browser's console. A listener that
 * the app registered is among the arguments, so that its event can be played by calling it.
 */
interface RecordedCall {
  call: string
  args: unknown[]
}

export const recorded: RecordedCall[] = []
// In a wide window the app runs in a frame, while the console speaks to the page around it.
const {frameElement, parent} = globalThis as {frameElement?: object | null; parent?: object}
Object.assign(globalThis, {recorded})
if (frameElement && parent) Object.assign(parent, {recorded})

const KEPT = 1000

export function record(call: string, ...args: unknown[]) {
  recorded.push({call, args})
  if (recorded.length > KEPT) recorded.shift()
}
