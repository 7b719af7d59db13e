import './testNativeHalves'
import * as CleverTap from 'clevertap-react-native'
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
