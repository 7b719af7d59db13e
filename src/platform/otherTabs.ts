/**
 * Tells when another tab of the browser changes what is stored under a key, and what is there now. Answers the function
 * that ends it. A phone shows the app only once.
 */
export const onStoredElsewhere =
  (_key: string, _listener: (value: string | null) => void): (() => void) =>
  () => {}
