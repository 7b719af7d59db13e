import './testNativeHalves'
import * as CleverTap from 'clevertap-react-native'
import {AppState, type AppStateStatus} from 'react-native'
import {isPushGranted, onPushClick} from './engagement'

jest.mock('clevertap-react-native')

test('on an iPhone, the notification that has started the app is reported, too', () => {
  jest
    .mocked(CleverTap.getInitialUrl)
    .mockImplementation(answer => answer(null as never, 'qlr://exams' as never))
  const listener = jest.fn()
  onPushClick(listener)
  expect(listener).toHaveBeenCalledWith({wzrk_dl: 'qlr://exams'})
})

test('a notification that arrives while the app is in use isn’t reported until it is tapped', () => {
  jest.useFakeTimers()
  let enter = (_: AppStateStatus) => {}
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    enter = listener as typeof enter
    return {remove: () => {}}
  })
  AppState.currentState = 'active'
  const listener = jest.fn()
  onPushClick(listener)
  const [, report = () => {}] = jest.mocked(CleverTap.addListener).mock.lastCall ?? []
  const countReports = (link: string) => {
    listener.mockClear()
    report({wzrk_dl: link})
    return listener.mock.calls.length
  }

  // The SDK reports the one that started the app as soon as there is a listener.
  expect(countReports('qlr://started')).toBe(1)
  jest.advanceTimersByTime(60_000)
  expect(countReports('qlr://arrived')).toBe(0)
  enter('background')
  expect(countReports('qlr://tapped')).toBe(1)
  enter('active')
  expect(countReports('qlr://tapped')).toBe(1)
  jest.advanceTimersByTime(60_000)
  expect(countReports('qlr://arrived')).toBe(0)
  jest.useRealTimers()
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
