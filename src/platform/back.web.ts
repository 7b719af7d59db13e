/**
 * The browser's back button plays the phone's. It only tells that it was pressed when there is a page to go back to
 * within the app, so the app always keeps one step of history ahead.
 */
const listeners: (() => boolean)[] = []

const AHEAD = 'ahead'
const stepAhead = () => history.pushState(AHEAD, '')

function pressed() {
  stepAhead()
  const isHandled = listeners.toReversed().some(listener => listener())
  if (!isHandled) leaveApp()
}

export function onBack(listener: () => boolean) {
  if (listeners.length === 0) {
    // After a reload the step is still there.
    if (history.state !== AHEAD) stepAhead()
    addEventListener('popstate', pressed)
  }
  listeners.push(listener)
  return () => {
    listeners.splice(listeners.indexOf(listener), 1)
    if (listeners.length === 0) removeEventListener('popstate', pressed)
  }
}

/** To the page before the app. If there is none, the app stays. */
export const leaveApp = () => history.go(-2)
