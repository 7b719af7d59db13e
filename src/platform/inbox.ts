import * as CleverTap from 'clevertap-react-native'
import {quietly} from './quietly'
import type {InboxMessage} from './types'

/** How many messages of the app's inbox are unread. Nothing when the service can't tell. */
export const countUnread = () =>
  new Promise<number | undefined>(resolve =>
    quietly(() => {
      CleverTap.initializeInbox()
      CleverTap.getInboxMessageUnreadCount((error: unknown, count: unknown) =>
        resolve(error ? undefined : Number(count)),
      )
    }),
  )

/** Every message, the newest first. */
export const readMessages = () =>
  new Promise<InboxMessage[]>((resolve, reject) => {
    CleverTap.initializeInbox()
    CleverTap.getAllInboxMessages((error: unknown, messages: unknown) =>
      error ? reject(error) : resolve(messages as InboxMessage[]),
    )
  })

export const markAsRead = (id: string) => quietly(() => CleverTap.markReadInboxMessageForId(id))

export const deleteMessage = (id: string) => quietly(() => CleverTap.deleteInboxMessageForId(id))
