/*
 * Stands in for push notifications and user tracking in a browser. Each function passes its own
 * name and arguments to `record` and does nothing else with them. Most are async, so callers can
 * await them like real requests.
 */
import {record} from './recorder'
import type {Channel, Properties, PushClick} from './types'

export const setDebugLevel = async (level: number) => record('engagement.setDebugLevel', level)

export const loginUser = async (profile: Properties) => record('engagement.loginUser', profile)
export const updateUser = async (properties: Properties) => record('engagement.updateUser', properties)
export const recordEvent = async (name: string, properties: Properties) =>
  record('engagement.recordEvent', name, properties)

export const registerForPush = async () => record('engagement.registerForPush')
export const promptForPush = async (showSettings: boolean) => record('engagement.promptForPush', showSettings)
/** True, so that the profile's switch for notifications works in a browser. */
export async function isPushGranted(): Promise<boolean> {
  record('engagement.isPushGranted')
  return true
}

export const createChannel = async (channel: Channel) => record('engagement.createChannel', channel)
export const createChannelGroup = async (id: string, name: string) =>
  record('engagement.createChannelGroup', id, name)

/**
 * The listener is only recorded and never called here. The caller still gets a function to stop
 * listening, which has nothing to undo.
 */
export function onPushClick(listener: (event?: PushClick) => void) {
  record('engagement.onPushClick', listener)
  return () => {}
}
