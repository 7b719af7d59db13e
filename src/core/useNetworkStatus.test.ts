import {renderHook} from '@testing-library/react-native'
import {useNetworkStatus} from './useNetworkStatus'

const mockPhone = {report: (_: boolean) => {}}
jest.mock('#/platform/connection', () => ({
  SETTLE_MS: 2100,
  onConnectionReport(listener: (isConnected: boolean) => void) {
    mockPhone.report = listener
    return () => {}
  },
}))

test('a page reloads once when the connection is back and requests work again', () => {
  jest.useFakeTimers()
  const reload = jest.fn()
  const {unmount} = renderHook(() => useNetworkStatus(reload))
  /** Returns how often the page reloads in two seconds and a half. */
  const reloadsAfter = (...reports: boolean[]) => {
    reload.mockClear()
    for (const isConnected of reports) {
      mockPhone.report(isConnected)
      jest.advanceTimersByTime(500)
    }
    jest.advanceTimersByTime(2000)
    return reload.mock.calls.length
  }
  expect(reloadsAfter(true)).toBe(0)
  expect(reloadsAfter(false)).toBe(0)
  // Android reports a connection again when it has checked it.
  expect(reloadsAfter(true, true)).toBe(1)
  expect(reloadsAfter(false, true, false)).toBe(0)
  mockPhone.report(true)
  unmount()
  jest.advanceTimersByTime(3000)
  expect(reload).not.toHaveBeenCalled()
})

test('a page that a reload replaces reloads at once, before the student uses it again', () => {
  const reload = jest.fn()
  renderHook(() => useNetworkStatus(reload, 0))
  mockPhone.report(false)
  mockPhone.report(true)
  jest.advanceTimersByTime(0)
  expect(reload).toHaveBeenCalledTimes(1)
})
