import {BackHandler} from 'react-native'

/**
 * Listens to the phone's back button. The newest listener is asked first; one that answers true has dealt with the
 * press. Answers the function that ends the listening.
 */
export function onBack(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}

export const leaveApp = () => BackHandler.exitApp()
