import {resetInbox} from '#/platform/inbox'
import {serialQueue} from '#/platform/serialQueue'

/**
 * The lifetime of one login. Pending work ends with it: after a log-out, no queued save may be sent with the next
 * student's token, and no stale answer may show a notice or change a page.
 */
export interface LoginScope {
  hasEnded: boolean
}

let scope: LoginScope = {hasEnded: false}
/** Returns the current scope. Its `hasEnded` later says whether the student has logged out. Prefer `untilLogOut`. */
export const loginScope = (): Readonly<LoginScope> => scope

/** Called when the student has logged out, here or in another tab of the browser. */
export function endLoginScope() {
  scope.hasEnded = true
  scope = {hasEnded: false}
  resetInbox()
}

/**
 * Settles like `work`, but stays pending for ever if the student logs out first. So code that awaits it just stops
 * there, without a check after each `await`.
 */
export function untilLogOut<Result>(work: Promise<Result>): Promise<Result> {
  const startScope = scope
  return new Promise((resolve, reject) => {
    work.then(
      result => startScope.hasEnded || resolve(result),
      error => startScope.hasEnded || reject(error),
    )
  })
}

/** Returns a getter for a value that each login gets anew, so that a stuck request can't block the next student. */
export function perLogin<Value>(create: () => Value) {
  let made: {scope: LoginScope; value: Value} | undefined
  return () => {
    if (made?.scope !== scope) made = {scope, value: create()}
    return made.value
  }
}

/** Wraps an async function so that calls during a pending one share its promise. */
export function singleFlight<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) {
  const flight = perLogin<{result?: Promise<Result>}>(() => ({}))
  return (...args: Args) => {
    const pending = flight()
    pending.result ??= work(...args).finally(() => {
      pending.result = undefined
    })
    return pending.result
  }
}

/** A serial queue that ends with the login: work that hasn't started when the student logs out never does. */
export function loginQueue() {
  const queueScope = scope
  const enqueue = serialQueue()
  return <Result>(work: () => Promise<Result>) =>
    enqueue(() => (queueScope.hasEnded ? new Promise<Result>(() => {}) : work()))
}

/**
 * A `loginQueue` for each key, such as a review's id:
 *
 *   const enqueue = loginQueues()
 *   enqueue(reviewId, save)
 */
export function loginQueues() {
  const queues = perLogin(() => new Map<unknown, ReturnType<typeof loginQueue>>())
  return <Result>(key: unknown, work: () => Promise<Result>) => {
    const queue = queues().get(key) ?? loginQueue()
    queues().set(key, queue)
    return queue(work)
  }
}
