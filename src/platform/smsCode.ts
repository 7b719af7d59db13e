/**
 * Calls `onMessage` with the text of each SMS that has a code for this app. Returns the function that removes the
 * listener. Does nothing on iPhones, which suggest the code above the keyboard instead.
 */
export const listenForSmsCode = (_onMessage: (text: string) => void) => () => {}
