import * as CleverTap from 'clevertap-react-native'
import {Platform} from 'react-native'
import {quietly} from './quietly'
import type {Channel, Properties, PushClick} from './types'

export const setDebugLevel = (level: number) => quietly(() => CleverTap.setDebugLevel(level))

/** Tells who uses the app from now on. */
export const loginUser = (profile: Properties) => quietly(() => CleverTap.onUserLogin(profile))
export const updateUser = (properties: Properties) => quietly(() => CleverTap.profileSet(properties))
export const recordEvent = (name: string, properties: Properties) =>
  quietly(() => CleverTap.recordEvent(name, properties))

export const registerForPush = () => quietly(() => CleverTap.registerForPush())
/** `showSettings`: a user who has said no before is led to the phone's settings. */
export const promptForPush = (showSettings: boolean) =>
  quietly(() => CleverTap.promptForPushPermission(showSettings))
/** Whether the phone lets the app show notifications. */
export const isPushGranted = () =>
  new Promise<boolean>(resolve => {
    // Without an account, as in a build for the sandbox, an iPhone never answers.
    setTimeout(() => resolve(false), 1000)
    quietly(() =>
      CleverTap.isPushPermissionGranted((error: unknown, granted: unknown) => resolve(!error && !!granted)),
    )
  })

export const createChannel = ({id, name, description, importance, showBadge}: Channel) =>
  quietly(() => CleverTap.createNotificationChannel(id, name, description, importance, showBadge))
export const createChannelGroup = (id: string, name: string) =>
  quietly(() => CleverTap.createNotificationChannelGroup(id, name))

/** Only one listener at a time: the SDK can't remove a single one. */
export function onPushClick(listener: (event?: PushClick) => void) {
  const event = CleverTap.CleverTapPushNotificationClicked
  quietly(() => CleverTap.addListener(event, listener))
  // Nobody listened yet when a notification started the app. An iPhone keeps its link for whoever asks.
  if (Platform.OS === 'ios')
    quietly(() => CleverTap.getInitialUrl((_: unknown, link: unknown) => listener({wzrk_dl: link as string})))
  return () => {
    quietly(() => CleverTap.removeListener(event))
  }
}
