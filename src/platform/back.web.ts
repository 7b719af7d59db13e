/**
 * Treats the browser's back button like a phone's. The browser reports a press only if the app has an earlier history
 * entry to go back to, so the app always adds one.
 */
const listeners: (() => boolean)[] = []

const EXTRA_ENTRY = 'extra'
const addEntry = () => history.pushState(EXTRA_ENTRY, '')

function pressed() {
  addEntry()
  const isHandled = listeners.toReversed().some(listener => listener())
  if (!isHandled) leaveApp()
}

export function onBack(listener: () => boolean) {
  if (listeners.length === 0) {
    // After a reload, the entry still exists.
    if (history.state !== EXTRA_ENTRY) addEntry()
    addEventListener('popstate', pressed)
  }
  listeners.push(listener)
  return () => {
    listeners.splice(listeners.indexOf(listener), 1)
    if (listeners.length === 0) removeEventListener('popstate', pressed)
  }
}

/** Goes to the page before the app, if there is one. */
export const leaveApp = () => history.go(-2)
