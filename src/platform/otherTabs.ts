/**
 * Calls `listener` with the new value when another tab of the browser changes a stored key that starts with `start`.
 * Returns the function that removes the listener. Does nothing on phones, which have no tabs.
 */
export const onStoredElsewhere =
  (_start: string, _listener: (value: string | null, key: string) => void): (() => void) =>
  () => {}
