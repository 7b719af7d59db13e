import './testNativeHalves'
import * as CleverTap from 'clevertap-react-native'
import {AppState, type AppStateStatus} from 'react-native'
import {isPushGranted, onPushClick} from './engagement'

jest.mock('clevertap-react-native')

test('the notification that has started the app on an iPhone tells its link, too', () => {
  jest
    .mocked(CleverTap.getInitialUrl)
    .mockImplementation(answer => answer(null as never, 'qlr://exams' as never))
  const listener = jest.fn()
  onPushClick(listener)
  expect(listener).toHaveBeenCalledWith({wzrk_dl: 'qlr://exams'})
})

test('a notification that arrives while the app is in use leads nowhere until it is tapped', () => {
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
  const hear = (link: string) => {
    listener.mockClear()
    report({wzrk_dl: link})
    return listener.mock.calls.length
  }

  // The one that started the app is reported as soon as somebody listens.
  expect(hear('qlr://started')).toBe(1)
  jest.advanceTimersByTime(60_000)
  expect(hear('qlr://arrived')).toBe(0)
  enter('background')
  expect(hear('qlr://tapped')).toBe(1)
  enter('active')
  expect(hear('qlr://tapped')).toBe(1)
  jest.advanceTimersByTime(60_000)
  expect(hear('qlr://arrived')).toBe(0)
  jest.useRealTimers()
})

test('a phone that doesn’t answer shows no notifications', async () => {
  jest.useFakeTimers()
  const answer = isPushGranted()
  jest.advanceTimersByTime(1000)
  expect(await answer).toBe(false)

  jest
    .mocked(CleverTap.isPushPermissionGranted)
    .mockImplementation(tell => tell(null as never, true as never))
  expect(await isPushGranted()).toBe(true)
})
