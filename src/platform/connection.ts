import {addEventListener, configure} from '@react-native-community/netinfo'

// The phone knows whether it has a connection; trying a server every few seconds would only cost the user's data.
configure({reachabilityShouldRun: () => false})

/**
 * Reports whether the device is connected: soon after the call, and then each change. Null: it can't tell.
 * Answers the function that ends the reports.
 */
export const onConnectionReport = (listener: (isConnected: boolean | null) => void) =>
  addEventListener(({isConnected}) => listener(isConnected))
