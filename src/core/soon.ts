const PATIENCE_MS = 3000

/** For what makes a page better, but isn't worth half a minute: on a weak connection it goes on without. */
export const soon = <Found, Otherwise>(
  answer: Promise<Found>,
  otherwise: Otherwise,
  patience = PATIENCE_MS,
) => Promise.race([answer, new Promise<Otherwise>(late => setTimeout(late, patience, otherwise))])
