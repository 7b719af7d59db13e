import * as CleverTap from 'clevertap-react-native'
import {AppState, type AppStateStatus, Platform} from 'react-native'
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

/**
 * On an iPhone, the SDK reports a push that merely arrives while the app is in use as tapped. A real tap opens the app
 * or brings it to the front, so an event later than that isn't one.
 */
function ignoreArrivals(listener: (event?: PushClick) => void) {
  let isInUse = false
  let timer: ReturnType<typeof setTimeout> | undefined
  const follow = (state: AppStateStatus) => {
    clearTimeout(timer)
    isInUse = false
    // The tap's event may come a little after the app is back.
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

/** Only one listener at a time: the SDK can't remove a single one. */
export function onPushClick(listener: (event?: PushClick) => void) {
  const event = CleverTap.CleverTapPushNotificationClicked
  const taps = Platform.OS === 'ios' ? ignoreArrivals(listener) : undefined
  quietly(() => CleverTap.addListener(event, taps?.onEvent ?? listener))
  // Nobody listened yet when a notification started the app. An iPhone keeps its link for whoever asks.
  if (Platform.OS === 'ios')
    quietly(() => CleverTap.getInitialUrl((_: unknown, link: unknown) => listener({wzrk_dl: link as string})))
  return () => {
    taps?.stop()
    quietly(() => CleverTap.removeListener(event))
  }
}
