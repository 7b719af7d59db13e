/**
 * Treats the browser's back button like a phone's. The browser reports a press only if the app has an earlier history
 * entry to go back to, so the app adds one. Safari skips an entry that was added before the student did anything, so the
 * first tap or key adds another.
 */
const listeners: (() => boolean)[] = []

/** A wide window shows the app in a frame (public/index.html), which would lose its entries on a reload. */
const page = window.frameElement ? window.parent : window

/** The states of the added entries. */
const ENTRIES = ['extra', 'used']
/** How many there are. They outlive a reload. */
let added = ENTRIES.indexOf(page.history.state) + 1
const addEntry = () => page.history.pushState(ENTRIES[added++], '')

let isLeaving = false

function used() {
  isLeaving = false
  if (added < ENTRIES.length) addEntry()
}

function pressed() {
  // Returns to the last entry first. Safari would skip a new one.
  if (page.history.state !== ENTRIES[added - 1]) return page.history.forward()
  const isHandled = listeners.toReversed().some(listener => listener())
  if (!isHandled) leaveApp()
}

if (added === 0) addEntry()
page.addEventListener('popstate', pressed)
// When a student returns to the app after leaving it, Firefox may show an empty page, and its back button leaves again.
page.addEventListener('pageshow', () => isLeaving && page.location.reload())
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
  isLeaving = true
  page.history.go(-1 - added)
}
