/*
 * Shows the device's notifications and lets the student open or delete them. The list is never
 * edited locally: opening marks a message, deleting removes it, and both then read everything
 * again through the same request. The inbox's own change events and a return to the screen lead to
 * a new reading too. A long press only stores the message, which opens the sheet.
 */
import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {PLATFORM} from '#/core/flags'
import {listOf} from '#/core/records'
import {useOpenLink} from '#/navigation/useOpenLink'
import {deleteMessage, markAsRead, onInboxChange, readMessages} from '#/platform/inbox'
import type {InboxMessage} from '#/platform/types'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {HamburgerMenuHeader} from '#/ui/HamburgerMenuHeader'
import {List} from '#/ui/List'
import {Loaded} from '#/ui/Loaded'
import {NoDataFound} from '#/ui/NoDataFound'
import {AppInboxListItem} from './AppInboxListItem'
import {DeleteSheet} from './DeleteSheet'

/** Reads the messages from the device. */
const allMessages: ScreenRequest<object, InboxMessage[]> = () => () =>
  readMessages().then(
    data => ({done: true, data}),
    error => ({done: false, error}),
  )

/**
 * The two platforms carry the usable id in different fields.
 */
const idOf = ({id, _id}: InboxMessage) => (PLATFORM === 'ios' ? _id : id)

/** The list of notifications. */
export function AppInbox() {
  const openLink = useOpenLink()
  const inbox = useRequest(allMessages, {}, {onFocus: true})
  const [chosen, setChosen] = useState<InboxMessage>()
  // Sees the latest `inbox` on each call, so the effect below can subscribe once without listing
  // it as a dependency.
  const reload = useEffectEvent(() => void inbox.reload())
  // What `onInboxChange` returns is used as the effect's clean-up.
  useEffect(() => onInboxChange(() => reload()), [])

  /** Marks or deletes a message, and reads the list again. */
  const change = async (message: InboxMessage | undefined, how: (id: string) => Promise<void>) => {
    const id = message && idOf(message)
    // A message without an id can't be changed, but the list is still read again.
    if (id) await how(id)
    await inbox.reload()
  }

  // Row keys fall back from `wzrk_id` to the message's id and then to its position, so rows
  // without ids can be told apart.
  return (
    <AppBase showTopStatusBar>
      <HamburgerMenuHeader title="Notifications" />
      <Loaded request={inbox} loader={<FullScreenLoading />}>
        {messages => (
          <List
            data={listOf(messages)}
            keyExtractor={(message, index) => message.wzrk_id ?? idOf(message) ?? `${index}`}
            contentContainerStyle={styles.list}
            ItemSeparatorComponent={Gap}
            ListEmptyComponent={
              <NoDataFound
                heading="No notifications yet"
                description="See updates from top colleges & popular exams"
              />
            }
            renderItem={({item}) => (
              <AppInboxListItem
                item={item}
                onOpen={link => {
                  openLink(link)
                  void change(item, markAsRead)
                }}
                onHold={() => setChosen(item)}
              />
            )}
          />
        )}
      </Loaded>
      <DeleteSheet
        visible={!!chosen}
        onClose={() => setChosen(undefined)}
        onDelete={() => {
          // This only affects the next render: `chosen` below still holds the message.
          setChosen(undefined)
          void change(chosen, deleteMessage)
        }}
      />
    </AppBase>
  )
}

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({list: {paddingTop: 10, paddingBottom: 24}, gap: {height: 10}})
