import {act, renderHook} from '@testing-library/react-native'
import {useCountdown} from './useCountdown'

test('the countdown goes on while another app is in front, although the timers stop', () => {
  jest.useFakeTimers()
  const {result} = renderHook(() => useCountdown(30))
  const pass = (milliseconds: number) => {
    act(() => jest.advanceTimersByTime(milliseconds))
    return result.current[0]
  }
  expect([pass(1000), pass(1000)]).toEqual([29, 28])
  jest.setSystemTime(Date.now() + 12_000)
  expect(pass(1000)).toBe(15)
  jest.setSystemTime(Date.now() + 60_000)
  expect(pass(1000)).toBe(0)
})
