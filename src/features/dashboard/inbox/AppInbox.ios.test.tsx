/*
 * Runs the notification screen on iOS against a mocked inbox and link handler. Each test sets what
 * `readMessages` returns before the step that reads the list, since opening, retrying, marking and
 * deleting all read it again.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {OnlyScreen, TestApp} from '#/navigation/TestApp'
import * as inbox from '#/platform/inbox'
import type {InboxMessage} from '#/platform/types'
import {AppInbox} from './AppInbox'

jest.mock('#/platform/inbox')
jest.mock('#/navigation/DeepLinkHandler')
const readMessages = jest.mocked(inbox.readMessages)

const open = () =>
  render(
    <TestApp>
      <OnlyScreen component={AppInbox} />
    </TestApp>,
  )

/**
 * Without a second argument there is no iOS link at all, as for the button "Only on Android".
 */
const links = (android: string, ios?: string) => ({
  android: {text: android},
  ios: ios ? {text: ios} : undefined,
})
/**
 * The two ids differ, so using the wrong one for this platform makes the checks for 'a' fail.
 */
const message: InboxMessage = {
  _id: 'a',
  id: 'not this one',
  msg: {
    content: [
      {
        title: {text: 'Forms close soon'},
        action: {url: links('/android', '/ios'), links: [{text: 'Only on Android', url: links('/android')}]},
      },
    ],
  },
}

test('messages can be retried, and a malformed one doesn’t affect the others', async () => {
  readMessages.mockRejectedValueOnce(new Error('Not started'))
  open()
  await screen.findByText('Try again')
  // The cast lets entries through which the message type forbids.
  readMessages.mockResolvedValue([
    null,
    {_id: 'b', msg: null},
    {_id: 'c', msg: {content: [null]}},
    message,
  ] as never)
  fireEvent.press(screen.getByText('Try again'))
  await screen.findByText('Forms close soon')
  // Four entries give three rows: the null is dropped, while the two without content still count
  // as unread.
  expect(screen.getAllByLabelText('Unread')).toHaveLength(3)
})

test('on an iPhone, a message has another id and another link', async () => {
  readMessages.mockResolvedValue([message])
  open()
  const title = await screen.findByText('Forms close soon')
  expect(screen.queryByText('Only on Android')).toBeNull()
  // Set before the press, because marking the message reads the list again.
  readMessages.mockResolvedValue([{...message, isRead: true}])
  await act(async () => fireEvent.press(title))
  expect(DeepLinkHandler.HandleInitialUrl).toHaveBeenCalledWith('/ios', expect.anything())
  expect(inbox.markAsRead).toHaveBeenCalledWith('a')
  await waitFor(() => expect(screen.queryByLabelText('Unread')).toBeNull())

  fireEvent(title, 'longPress')
  await act(async () => fireEvent.press(await screen.findByText('Delete Notification')))
  expect(inbox.deleteMessage).toHaveBeenCalledWith('a')
  // The SDK deletes it in the background, and reports that.
  readMessages.mockResolvedValue([])
  // Calls the listener which the screen registered last, as the SDK would.
  await act(async () => jest.mocked(inbox.onInboxChange).mock.lastCall?.[0]())
  await screen.findByText('No notifications yet')
})
