import {addEventListener, type NetInfoChangeHandler} from '@react-native-community/netinfo'
import {onConnectionReport} from './connection'

jest.mock('@react-native-community/netinfo')

test('a connection is reported as soon as Android finds hosts again, and its loss at once', () => {
  jest.useFakeTimers()
  let report: NetInfoChangeHandler = () => {}
  jest.mocked(addEventListener).mockImplementation(listener => {
    report = listener
    return () => {}
  })
  const reports: (boolean | null)[] = []
  const stop = onConnectionReport(isConnected => reports.push(isConnected))
  const change = (isConnected: boolean, time: number) => {
    report({isConnected} as never)
    jest.advanceTimersByTime(time)
    return reports.splice(0)
  }
  expect(change(true, 2000)).toEqual([])
  expect(change(false, 0)).toEqual([false])
  expect(change(true, 3000)).toEqual([true])
  report({isConnected: true} as never)
  stop()
  jest.advanceTimersByTime(3000)
  expect(reports).toEqual([])
})
