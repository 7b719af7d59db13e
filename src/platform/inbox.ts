import * as CleverTap from 'clevertap-react-native'
import {quietly} from './quietly'
import type {InboxMessage} from './types'

const listeners = new Set<() => void>()
let isStarted = false

function start() {
  isStarted = true
  const report = () => {
    for (const listener of listeners) listener()
  }
  CleverTap.addListener(CleverTap.CleverTapInboxDidInitialize, report)
  CleverTap.addListener(CleverTap.CleverTapInboxMessagesDidUpdate, report)
  // Only once, since on iPhones each call adds another report of every change.
  CleverTap.initializeInbox()
}

/**
 * Calls the listener when the inbox is ready, and after each change. The SDK loads and changes it in the background, so
 * an answer from before is incomplete, or still has a message that was deleted.
 */
export function onInboxChange(listener: () => void) {
  listeners.add(listener)
  if (!isStarted) quietly(start)
  return () => void listeners.delete(listener)
}

/** Returns the number of unread messages, or -1 as long as the inbox isn't ready. */
export const countUnread = () =>
  new Promise<number>(resolve =>
    quietly(() =>
      CleverTap.getInboxMessageUnreadCount((error: unknown, count: unknown) =>
        resolve(error ? -1 : Number(count)),
      ),
    ),
  )

/** Returns all messages, the newest first. */
export const readMessages = () =>
  new Promise<InboxMessage[]>((resolve, reject) =>
    CleverTap.getAllInboxMessages((error: unknown, messages: unknown) =>
      error ? reject(error) : resolve(messages as InboxMessage[]),
    ),
  )

export const markAsRead = (id: string) => quietly(() => CleverTap.markReadInboxMessageForId(id))

export const deleteMessage = (id: string) => quietly(() => CleverTap.deleteInboxMessageForId(id))

/** The SDK gives each student an inbox of their own. */
export const resetInbox = () => {}
