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

test('the cross and the back button close a sheet, which keeps its content during the animation', () => {
  const close = jest.fn()
  const sheet = (rows: string | null) => (
    <Sheet visible={rows !== null} onClose={close} title="Sort by">
      <Text>{rows}</Text>
    </Sheet>
  )
  render(sheet('Rating'))
  // It slides in once its height is measured.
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

test('the student can’t close a locked sheet', () => {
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

test('the button of the sign-in error runs `onClick`, resets the store and closes the sheet, even if the error stays', () => {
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
      <LoginErrorBS error={error} onClick={() => calls.push('onClick')} />
    </Provider>
  )
  render(screenWith())
  expect(screen.queryByText('Sign in')).toBeNull()

  const first = info('Login not saved')
  screen.rerender(screenWith(first))
  pressBack()
  expect(calls).toEqual([])
  fireEvent.press(screen.getByRole('button', {name: 'Sign in'}))
  expect(calls).toEqual(['onClick', 'store cleared'])
  settle()
  screen.rerender(screenWith(first))
  expect(screen.queryByText('Sign in')).toBeNull()

  screen.rerender(screenWith(info('Once more')))
  expect(screen.getByText('Once more')).toBeTruthy()
})
