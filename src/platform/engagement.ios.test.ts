import './testNativeHalves'
import * as CleverTap from 'clevertap-react-native'
import {isPushGranted, onPushClick} from './engagement'
import type {PushClick} from './types'

jest.mock('clevertap-react-native')

test('on an iPhone, tapped notifications are reported by our own native code, up to the end of the listener', () => {
  const remove = jest.fn()
  const addListener = jest.fn((_: string, _listener: (event: PushClick) => void) => ({remove}))
  Object.assign(globalThis.expo.modules, {PushTaps: {addListener}})
  const listener = jest.fn()
  const stop = onPushClick(listener)
  addListener.mock.lastCall?.[1]({wzrk_dl: 'qlr://exams'})
  expect(listener.mock.calls).toEqual([[{wzrk_dl: 'qlr://exams'}]])
  // The SDK would miss the notification that starts the app.
  expect(CleverTap.addListener).not.toHaveBeenCalled()

  stop()
  expect(remove).toHaveBeenCalled()
})

test('without an answer from the SDK, notifications count as not allowed', async () => {
  jest.useFakeTimers()
  const answer = isPushGranted()
  jest.advanceTimersByTime(1000)
  expect(await answer).toBe(false)

  jest
    .mocked(CleverTap.isPushPermissionGranted)
    .mockImplementation(callback => callback(null as never, true as never))
  expect(await isPushGranted()).toBe(true)
})
