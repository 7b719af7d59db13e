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
  act(() => {
    for (const listener of mockListeners) listener(isConnected)
  })

test('a picture that failed is requested again: ever later, and when the connection comes back', () => {
  jest.useFakeTimers()
  render(<Picture uri="/1.jpg" label="Campus" fallback={<Text>No picture</Text>} />)
  const failsFor = (seconds: number) => {
    fireEvent(screen.getByLabelText('Campus'), 'error')
    act(() => jest.advanceTimersByTime(seconds * 1000 - 1))
    screen.getByText('No picture')
    act(() => jest.advanceTimersByTime(1))
  }
  failsFor(5)
  failsFor(15)
  fireEvent(screen.getByLabelText('Campus'), 'error')
  report(false)
  screen.getByText('No picture')
  report(true)
  failsFor(5)
  screen.getByLabelText('Campus')
})
