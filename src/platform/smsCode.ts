/**
 * Tells the text of each SMS that brings a code for this app, until the function that it answers is called.
 * iPhones don't let apps read messages; they offer the code above the keyboard.
 */
export const listenForSmsCode = (_onMessage: (text: string) => void) => () => {}
