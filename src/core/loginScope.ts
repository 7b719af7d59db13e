import {serialQueue} from '#/platform/serialQueue'

/**
 * What a student has begun ends with their login: after a log-out, no save that waited for its turn may go out under the
 * next student's token, and no late answer may show a notice or change a page.
 */
export interface LoginScope {
  hasEnded: boolean
}

let scope: LoginScope = {hasEnded: false}
/** To tell later whether the student has logged out since. Most work needs only `untilLogOut`. */
export const loginScope = (): Readonly<LoginScope> => scope

/** The student has logged out, here or in another tab of the browser. */
export function endLoginScope() {
  scope.hasEnded = true
  scope = {hasEnded: false}
}

/**
 * Settles like `work`, unless the student has logged out by then: then it stays pending for ever, and so does everything
 * that awaits it. Callers need no check of their own after each `await`.
 */
export function untilLogOut<Result>(work: Promise<Result>): Promise<Result> {
  const mine = scope
  return new Promise((resolve, reject) => {
    work.then(
      result => mine.hasEnded || resolve(result),
      error => mine.hasEnded || reject(error),
    )
  })
}

/** State that each login has its own of: what is stuck with the last one must not block the next. */
export function perLogin<Value>(create: () => Value) {
  let made: {scope: LoginScope; value: Value} | undefined
  return () => {
    if (made?.scope !== scope) made = {scope, value: create()}
    return made.value
  }
}

/** Callers that ask while `work` is under way share its result. */
export function singleFlight<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) {
  const flight = perLogin<{result?: Promise<Result>}>(() => ({}))
  return (...args: Args) => {
    const mine = flight()
    mine.result ??= work(...args).finally(() => {
      mine.result = undefined
    })
    return mine.result
  }
}

/** Runs one piece of work after the other. What still waits when the student logs out never starts. */
export function loginQueue() {
  const mine = scope
  const inTurn = serialQueue()
  return <Result>(work: () => Promise<Result>) =>
    inTurn(() => (mine.hasEnded ? new Promise<Result>(() => {}) : work()))
}

/** A `loginQueue` for each thing that is worked on, such as a review: `inTurn(reviewId, save)`. */
export function loginQueues() {
  const queues = perLogin(() => new Map<unknown, ReturnType<typeof loginQueue>>())
  return <Result>(thing: unknown, work: () => Promise<Result>) => {
    const queue = queues().get(thing) ?? loginQueue()
    queues().set(thing, queue)
    return queue(work)
  }
}
