import * as CleverTap from 'clevertap-react-native'
import {quietly} from './quietly'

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
