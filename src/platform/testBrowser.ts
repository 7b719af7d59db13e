/**
 * The little of a browser that the browser twins stand on, for tests. A test plays what happens to the device with an
 * event: `dispatchEvent(new Event('offline'))`, or 'popstate' for the back button.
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
