/**
 * Treats the browser's back button like a phone's. The browser reports a press only if the app has an earlier history
 * entry to go back to, so the app adds one. Safari skips entries from before the first tap or key, so that adds another.
 */
const listeners: (() => boolean)[] = []

/** A wide window shows the app in a frame (public/index.html), which would lose its entries on a reload. */
const page = window.frameElement ? window.parent : window

/** The number of added entries, which is also the state of the last one. They outlive a reload. */
let added = Number(page.history.state)
const addEntry = () => page.history.pushState(++added, '')

function used() {
  if (added < 2) addEntry()
}

function pressed() {
  // Returns to the last entry first. Safari would skip a new one.
  if (page.history.state !== added) return page.history.forward()
  const isHandled = listeners.toReversed().some(listener => listener())
  if (!isHandled) leaveApp()
}

if (!added) addEntry()
page.addEventListener('popstate', pressed)
addEventListener('pointerup', used, true)
addEventListener('keydown', used, true)

export function onBack(listener: () => boolean) {
  listeners.push(listener)
  return () => {
    listeners.splice(listeners.indexOf(listener), 1)
  }
}

/** Goes to the page before the app, if there is one. */
export function leaveApp() {
  // If the student returns, the app starts anew. Otherwise, Firefox would mix up its history.
  page.addEventListener('pageshow', () => page.location.reload())
  page.history.go(-1 - added)
}
