export const wait = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

const TIMEOUT_MS = 3000
/** Resolves to nothing after the timeout. For optional data, which a page on a weak connection can do without. */
export const withTimeout = <Answer>(answer: Promise<Answer>, timeout = TIMEOUT_MS) =>
  Promise.race([answer, wait(timeout).then(() => undefined)])

/** For background work: on a slow phone it would delay the first render of the screen. */
export const runLater = (work: () => unknown) => setTimeout(work, 1000)

/**
 * Calls `act` after so many seconds with the app in front. Phones stop all timers while another app is in front. On
 * return, a plain timeout would end before anything that has arrived meanwhile is handled.
 */
export function afterSecondsInFront(seconds: number, act: () => void) {
  let left = seconds
  const timer = setInterval(() => {
    left--
    if (left > 0) return
    clearInterval(timer)
    act()
  }, 1000)
  return () => clearInterval(timer)
}
