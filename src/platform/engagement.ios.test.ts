import './testNativeHalves'
import * as CleverTap from 'clevertap-react-native'
import {onPushClick} from './engagement'

jest.mock('clevertap-react-native')

test('the notification that has started the app on an iPhone tells its link, too', () => {
  jest
    .mocked(CleverTap.getInitialUrl)
    .mockImplementation(answer => answer(null as never, 'qlr://exams' as never))
  const listener = jest.fn()
  onPushClick(listener)
  expect(listener).toHaveBeenCalledWith({wzrk_dl: 'qlr://exams'})
})
