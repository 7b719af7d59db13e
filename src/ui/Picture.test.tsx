import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Text} from 'react-native'
import * as images from '#/platform/RemoteImage'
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
  })

test('a picture that failed is requested again until it is there: ever later, and when the connection comes back', async () => {
  jest.useFakeTimers()
  const load = jest.spyOn(images, 'canLoadImage').mockResolvedValue(false)
  render(<Picture uri="/1.jpg" label="Campus" fallback={<Text>No picture</Text>} />)
  fireEvent(screen.getByLabelText('Campus'), 'error')
  const tries: number[] = []
  for (let second = 1; second <= 40; second++) {
    await act(() => jest.advanceTimersByTimeAsync(1000))
    if (load.mock.calls.length > tries.length) tries.push(second)
  }
  expect(tries).toEqual([5, 15, 35])
  // Without a flash of an empty picture.
  screen.getByText('No picture')

  load.mockResolvedValue(true)
  await report(false)
  screen.getByText('No picture')
  await report(true)
  screen.getByLabelText('Campus')
})
