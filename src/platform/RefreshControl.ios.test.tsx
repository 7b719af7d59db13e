import {act, render, screen} from '@testing-library/react-native'
import {RefreshControl as Native} from 'react-native'
import {RefreshControl} from './RefreshControl'

test('an iPhone, which moves the page down for the spinner, shows it only after a pull', () => {
  const page = (isLoading: boolean, onPull?: () => void) => (
    <RefreshControl refreshing={isLoading} onRefresh={onPull} />
  )
  const control = () => screen.UNSAFE_getByType(Native).props
  const load = () => screen.rerender(page(true))
  // The page reloads by itself.
  render(page(true))
  expect(control().refreshing).toBe(false)

  screen.rerender(page(false, load))
  act(() => control().onRefresh())
  expect(control().refreshing).toBe(true)

  // A pull that reloads nothing.
  screen.rerender(page(false))
  act(() => control().onRefresh())
  load()
  expect(control().refreshing).toBe(false)
})
