import {BackHandler} from 'react-native'

/**
 * Listens to the phone's back button. The newest listener runs first, and one that returns true has handled the press.
 * Returns the function that removes the listener.
 */
export function onBack(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}

export const leaveApp = () => BackHandler.exitApp()
