import {act, fireEvent, render, renderHook, screen} from '@testing-library/react-native'
import {NoticePlace, showNotice, showProblem, useNoticesAbove} from './notices'
import {shareLink} from './shareLink'

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {insets: {top: 24, bottom: 48, left: 0, right: 0}},
}))

afterEach(() => jest.useRealTimers())

test('a notice stands for three seconds, each new one has its own, and a tap takes it away unless it is firm', () => {
  jest.useFakeTimers()
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  render(<NoticePlace />)
  act(() => showNotice('Saved'))
  wait(2000)
  act(() => showNotice('Removed'))
  wait(2000)
  expect(screen.getByRole('alert', {name: 'Removed'})).toBeTruthy()
  wait(1000)
  expect(screen.queryByRole('alert')).toBeNull()

  act(() => showNotice('Sent', {isFirm: true}))
  fireEvent.press(screen.getByText('Sent'))
  screen.getByRole('alert', {name: 'Sent'})

  act(() => showProblem())
  fireEvent.press(screen.getByText('Something went wrong'))
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a notice, which belongs to no screen, stands above the page’s own button and those of the phone', () => {
  const page = renderHook(() => useNoticesAbove(100))
  render(<NoticePlace />)
  act(() => showNotice('Saved'))
  expect(screen.getByRole('alert')).toHaveStyle({marginBottom: 164})
  page.unmount()
  act(() => showNotice('Saved'))
  expect(screen.getByRole('alert')).toHaveStyle({marginBottom: 64})
})

test('a device that can’t share says so in a sentence', async () => {
  render(<NoticePlace />)
  await act(() => shareLink({title: 'News', message: 'Read more', url: 'https://quillora.example/news'}))
  screen.getByRole('alert', {name: 'This could not be shared. Please try again.'})
})
