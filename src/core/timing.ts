export const wait = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

const PATIENCE_MS = 3000
/**
 * The answer, or nothing once that takes too long. For what makes a page better, but isn't worth half a minute: on a weak
 * connection it goes on without.
 */
export const withTimeout = <Answer>(answer: Promise<Answer>, patience = PATIENCE_MS) =>
  Promise.race([answer, wait(patience).then(() => undefined)])

/** On a slow phone every answer takes time from what the student looks at. What nobody waits for goes out later. */
export const runLater = (work: () => unknown) => setTimeout(work, 1000)
