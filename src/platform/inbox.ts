import * as CleverTap from 'clevertap-react-native'
import {quietly} from './quietly'
import type {InboxMessage} from './types'

/** Returns the number of unread messages in the app's inbox, or nothing if that fails. */
export const countUnread = () =>
  new Promise<number | undefined>(resolve =>
    quietly(() => {
      CleverTap.initializeInbox()
      CleverTap.getInboxMessageUnreadCount((error: unknown, count: unknown) =>
        resolve(error ? undefined : Number(count)),
      )
    }),
  )

/** Returns all messages, the newest first. */
export const readMessages = () =>
  new Promise<InboxMessage[]>((resolve, reject) => {
    CleverTap.initializeInbox()
    CleverTap.getAllInboxMessages((error: unknown, messages: unknown) =>
      error ? reject(error) : resolve(messages as InboxMessage[]),
    )
  })

export const markAsRead = (id: string) => quietly(() => CleverTap.markReadInboxMessageForId(id))

export const deleteMessage = (id: string) => quietly(() => CleverTap.deleteInboxMessageForId(id))
