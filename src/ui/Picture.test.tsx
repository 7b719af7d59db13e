import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Text} from 'react-native'
import {Picture} from './Picture'

const mockListeners = new Set<(isConnected: boolean) => void>()
jest.mock('#/platform/connection', () => ({
  onConnectionReport(listener: (isConnected: boolean) => void) {
    mockListeners.add(listener)
    return () => mockListeners.delete(listener)
  },
}))
const report = (isConnected: boolean) =>
  act(async () => {
    for (const listener of mockListeners) listener(isConnected)
    await jest.advanceTimersByTimeAsync(0)
  })

test('a picture that failed is requested again until it is there: ever later, and when the connection comes back', async () => {
  jest.useFakeTimers()
  render(<Picture uri="/1.jpg" label="Campus" fallback={<Text>No picture</Text>} />)
  fireEvent(screen.getByLabelText('Campus'), 'error')
  /** The seconds after which it is requested again, if each request fails. */
  const failFor = async (seconds: number) => {
    const tries: number[] = []
    for (let second = 0; second <= seconds; second++) {
      if (second) await act(() => jest.advanceTimersByTimeAsync(1000))
      // Without a flash of an empty picture.
      screen.getByText('No picture')
      const [request] = screen.UNSAFE_queryAllByType('img' as never)
      if (!request) continue
      expect(request).toHaveStyle({opacity: 0})
      fireEvent(request, 'error')
      tries.push(second)
    }
    return tries
  }
  expect(await failFor(40)).toEqual([5, 15, 35])

  // The waits start over.
  await report(false)
  await report(true)
  expect(await failFor(20)).toEqual([0, 5, 15])

  await report(false)
  screen.getByText('No picture')
  await report(true)
  fireEvent(screen.UNSAFE_getByType('img' as never), 'load', {currentTarget: {src: '/1.jpg'}})
  screen.getByLabelText('Campus')
})
