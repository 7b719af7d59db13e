/*
 * Checks, with the real store and HTTP client, that the notice of an ended session replaces a
 * sheet that is already open. An adapter stands in for the network and refuses one request, and
 * fake timers step through the life of the notice.
 */
import {act, render, screen} from '@testing-library/react-native'
import {AxiosError, type InternalAxiosRequestConfig} from 'axios'
import {http} from '#/core/http'
import {BASE_URL_LISTING} from '#/core/serviceUrls'
import {appStore} from '#/store/appStore'
import {Sheet} from '#/ui/Sheet'
import {ConnectionLostError} from './ConnectionLostError'
import {createStack} from './createStack'
// Imported here, so that the test doesn't wait for it.
import './GuardSheets'
import {APP_SCREENS} from './routes'
import {TestApp} from './TestApp'

const Root = createStack(APP_SCREENS.HOME_STACK, {
  [APP_SCREENS.HOME_STACK]: () => <Sheet visible title="Sort by" />,
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: () => null,
})
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
/**
 * Keeps the order of this array, so the expected lists don't depend on which sheet was rendered
 * first.
 */
const shown = () => ['Sort by', 'Your session has expired.'].filter(text => screen.queryByText(text))

test('on iPhones, an open sheet closes for the reason why the session ends, and stays closed', async () => {
  jest.useFakeTimers()
  render(
    <TestApp store={appStore}>
      <Root />
      <ConnectionLostError />
    </TestApp>,
  )
  await pass(2000)
  expect(shown()).toEqual(['Sort by'])

  // The error carries the request's config, because the guard reads from it which login sent the
  // request and whether it had a token.
  const adapter = async (config: InternalAxiosRequestConfig) => {
    const response = {status: 401, data: {}, headers: {}, config, statusText: ''}
    throw new AxiosError('Refused', undefined, config, undefined, response)
  }
  // The guard passes the rejection on to the caller, so it needs a catch here.
  http.get(`${BASE_URL_LISTING}/colleges`, {adapter, headers: {Authorization: 'Bearer old'}}).catch(() => {})
  await pass(1000)
  expect(shown()).toEqual(['Your session has expired.'])
  // The notice stays for 1500 ms. It still shows after the first second and is gone after the
  // second one.
  await pass(1000)
  expect(shown()).toEqual([])
})
