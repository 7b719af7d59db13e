import {configureStore} from '@reduxjs/toolkit'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {LoginErrorBS, type LoginErrorInfo} from '#/features/auth/LoginErrorBS'
import {CLEAR_STATE} from '#/store/clearState'
import {Sheet} from './Sheet'
import {Text} from './Text'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const settle = () => act(() => jest.advanceTimersByTime(1000))

const pressBack = () => act(() => dispatchEvent(new Event('popstate')))

test('a sheet closes by its cross and by the back button, and keeps its content until it is out of sight', () => {
  const close = jest.fn()
  const sheet = (rows: string | null) => (
    <Sheet visible={rows !== null} onClose={close} title="Sort by">
      <Text>{rows}</Text>
    </Sheet>
  )
  render(sheet('Rating'))
  // It slides in once it knows its height.
  fireEvent(screen.getByTestId('sheet'), 'layout', {nativeEvent: {layout: {height: 300}}})
  settle()
  fireEvent.press(screen.getByRole('button', {name: 'Close'}))
  pressBack()
  expect(close).toHaveBeenCalledTimes(2)

  screen.rerender(sheet(null))
  expect(screen.getByText('Rating')).toBeTruthy()
  settle()
  expect(screen.queryByText('Rating')).toBeNull()

  screen.rerender(sheet('Fees'))
  expect(screen.getByText('Fees')).toBeTruthy()
})

test('nobody but the app closes a locked sheet', () => {
  const close = jest.fn()
  render(
    <Sheet visible locked onClose={close} title="Offline">
      <Text>No connection</Text>
    </Sheet>,
  )
  expect(screen.queryByRole('button', {name: 'Close'})).toBeNull()
  pressBack()
  expect(close).not.toHaveBeenCalled()
})

test('a failed sign-in: the way out runs before the store is emptied, and closes the sheet though the error stays', () => {
  const calls: string[] = []
  const store = configureStore({
    reducer: (state: object = {}, {type}) => {
      if (type === CLEAR_STATE) calls.push('store cleared')
      return state
    },
  })
  const info = (heading: string): LoginErrorInfo => ({
    heading,
    message: 'Please sign in again.',
    btnText: 'Sign in',
  })
  const screenWith = (error?: LoginErrorInfo) => (
    <Provider store={store}>
      <LoginErrorBS error={error} onClick={() => calls.push('left')} />
    </Provider>
  )
  render(screenWith())
  expect(screen.queryByText('Sign in')).toBeNull()

  const first = info('Login not saved')
  screen.rerender(screenWith(first))
  pressBack()
  expect(calls).toEqual([])
  fireEvent.press(screen.getByRole('button', {name: 'Sign in'}))
  expect(calls).toEqual(['left', 'store cleared'])
  settle()
  screen.rerender(screenWith(first))
  expect(screen.queryByText('Sign in')).toBeNull()

  screen.rerender(screenWith(info('Once more')))
  expect(screen.getByText('Once more')).toBeTruthy()
})
