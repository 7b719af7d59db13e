/**
 * The few browser APIs that the browser's versions of the modules need in tests. A test simulates what happens to the
 * device with an event: `dispatchEvent(new Event('offline'))`, or 'popstate' for the back button.
 */
const page = new EventTarget()
const steps: unknown[] = [null]

Object.assign(globalThis, {
  addEventListener: page.addEventListener.bind(page),
  removeEventListener: page.removeEventListener.bind(page),
  dispatchEvent: page.dispatchEvent.bind(page),
  navigator: {userAgent: 'Test', onLine: true},
  location: {search: ''},
  screen: {width: 1280, height: 800},
  history: {
    get state() {
      return steps.at(-1)
    },
    pushState: (state: unknown) => steps.push(state),
    go() {},
  },
  open() {},
  alert() {},
})
