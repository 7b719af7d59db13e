import * as CleverTap from 'clevertap-react-native'
import {Platform} from 'react-native'
import {onNativeEvent} from './nativeEvents'
import {quietly} from './quietly'
import type {Channel, Properties, PushClick} from './types'

export const setDebugLevel = (level: number) => quietly(() => CleverTap.setDebugLevel(level))

/** Sets the user whom later events belong to. */
export const loginUser = (profile: Properties) => quietly(() => CleverTap.onUserLogin(profile))
export const updateUser = (properties: Properties) => quietly(() => CleverTap.profileSet(properties))
export const recordEvent = (name: string, properties: Properties) =>
  quietly(() => CleverTap.recordEvent(name, properties))

export const registerForPush = () => quietly(() => CleverTap.registerForPush())
/** With `showSettings`, a user who has refused before is sent to the phone's settings. */
export const promptForPush = (showSettings: boolean) =>
  quietly(() => CleverTap.promptForPushPermission(showSettings))
/** Whether the app may show notifications. */
export const isPushGranted = () =>
  new Promise<boolean>(resolve => {
    // Older versions of Android show notifications without a permission, even if they report it as denied.
    if (Platform.OS === 'android' && Number(Platform.Version) < 33) return resolve(true)
    // Without a CleverTap account, as in a build for the sandbox, the iPhone's SDK never calls back.
    setTimeout(() => resolve(false), 1000)
    quietly(() =>
      CleverTap.isPushPermissionGranted((error: unknown, granted: unknown) => resolve(!error && !!granted)),
    )
  })

export const createChannel = ({id, name, description, importance, showBadge}: Channel) =>
  quietly(() => CleverTap.createNotificationChannel(id, name, description, importance, showBadge))
export const createChannelGroup = (id: string, name: string) =>
  quietly(() => CleverTap.createNotificationChannelGroup(id, name))

/** Supports one listener at a time, since the SDK can only remove all of them. */
export function onPushClick(listener: (event?: PushClick) => void) {
  // On iPhones, the SDK doesn't report the notification that starts the app.
  if (Platform.OS === 'ios') return onNativeEvent('PushTaps', 'tap', listener)
  const event = CleverTap.CleverTapPushNotificationClicked
  quietly(() => CleverTap.addListener(event, listener))
  return () => {
    quietly(() => CleverTap.removeListener(event))
  }
}
