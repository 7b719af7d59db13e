import {Linking} from 'react-native'
import {quietly} from './quietly'

/** The link that started the app, if one did. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL()

/** Links that reach the app while it runs. Answers the function that ends the listening. */
export function onLink(listener: (event: {url: string}) => void) {
  const subscription = Linking.addEventListener('url', listener)
  return () => subscription.remove()
}

/** Leaves the address to the device: its browser, the store, the phone. When nothing opens it, nothing happens. */
export const openOutside = (url: string) => quietly(() => Linking.openURL(url))
