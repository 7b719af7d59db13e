import * as CleverTap from 'clevertap-react-native'
import {AppState, type AppStateStatus, Platform} from 'react-native'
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

/**
 * On iPhones, the SDK also reports a push as tapped when it only arrives while the app is in use. A real tap starts the
 * app or brings it to the front, so events that come later than that are ignored.
 */
function ignoreArrivals(listener: (event?: PushClick) => void) {
  let isInUse = false
  let timer: ReturnType<typeof setTimeout> | undefined
  const follow = (state: AppStateStatus) => {
    clearTimeout(timer)
    isInUse = false
    // The event of a tap may come shortly after the app is active again.
    if (state === 'active') timer = setTimeout(() => (isInUse = true), 1000)
  }
  follow(AppState.currentState)
  const subscription = AppState.addEventListener('change', follow)
  return {
    onEvent: (event?: PushClick) => {
      if (!isInUse) listener(event)
    },
    stop: () => {
      clearTimeout(timer)
      subscription.remove()
    },
  }
}

/** Supports one listener at a time, since the SDK can only remove all of them. */
export function onPushClick(listener: (event?: PushClick) => void) {
  const event = CleverTap.CleverTapPushNotificationClicked
  const taps = Platform.OS === 'ios' ? ignoreArrivals(listener) : undefined
  quietly(() => CleverTap.addListener(event, taps?.onEvent ?? listener))
  // If a notification started the app, it was reported before there was a listener. iPhones still have its link.
  if (Platform.OS === 'ios')
    quietly(() => CleverTap.getInitialUrl((_: unknown, link: unknown) => listener({wzrk_dl: link as string})))
  return () => {
    taps?.stop()
    quietly(() => CleverTap.removeListener(event))
  }
}
