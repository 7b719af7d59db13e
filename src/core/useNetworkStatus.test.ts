import {renderHook} from '@testing-library/react-native'
import {useNetworkStatus} from './useNetworkStatus'

const mockListeners = new Set<(isConnected: boolean) => void>()
jest.mock('#/platform/connection', () => ({
  onConnectionReport(listener: (isConnected: boolean) => void) {
    mockListeners.add(listener)
    return () => mockListeners.delete(listener)
  },
}))

test('a page reloads once when the connection is back', () => {
  const reload = jest.fn()
  const {unmount} = renderHook(() => useNetworkStatus(reload))
  const reloadsAfter = (...reports: boolean[]) => {
    reload.mockClear()
    for (const isConnected of reports) for (const listener of mockListeners) listener(isConnected)
    return reload.mock.calls.length
  }
  expect(reloadsAfter(true)).toBe(0)
  expect(reloadsAfter(false)).toBe(0)
  // Android reports a connection again when it has checked it.
  expect(reloadsAfter(true, true)).toBe(1)
  expect(reloadsAfter(false, true, false)).toBe(1)
  unmount()
  expect(reloadsAfter(true)).toBe(0)
})
