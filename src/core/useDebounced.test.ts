import {act, renderHook} from '@testing-library/react-native'
import {useDebounced} from './useDebounced'

test('a value is returned only after it has stayed the same for the delay', () => {
  jest.useFakeTimers()
  const {result, rerender} = renderHook(({value}: {value: string}) => useDebounced(value, 400), {
    initialProps: {value: 'b'},
  })
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
  for (const value of ['ba', 'ban', 'bank']) {
    rerender({value})
    pass(100)
  }
  pass(299)
  expect(result.current).toBe('b')
  pass(1)
  expect(result.current).toBe('bank')
  jest.useRealTimers()
})
