import {addEventListener, configure} from '@react-native-community/netinfo'

// Turns off the requests that test the connection every few seconds: they cost mobile data, and the phone knows anyway.
configure({reachabilityShouldRun: () => false})

/** For two seconds, Android remembers that it didn't find a host, although the connection is back. */
export const SETTLE_MS = 2100

/**
 * Reports whether the device is connected (null if unknown): once soon after the call, and then each change. Returns
 * the function that removes the listener.
 */
export const onConnectionReport = (listener: (isConnected: boolean | null) => void) =>
  addEventListener(({isConnected}) => listener(isConnected))
