/*
 * Checks how long a link stays in the store: until it was opened, or until a log-out that drops
 * it. The first test runs the hook on fake timers with a mocked handler, the second calls `logOut`
 * without the hook.
 */
import {act, render} from '@testing-library/react-native'
import {createAppStore} from '#/store/appStore'
import {setDeepLinkUrl} from '#/store/deepLink'
import {DeepLinkHandler} from './DeepLinkHandler'
import {logOut} from './logOut'
import type {ScreenProps} from './routes'
import {OnlyScreen, TestApp} from './TestApp'
import {usePendingDeepLink} from './usePendingDeepLink'

function Home({navigation}: ScreenProps<'UserDiscoveryScreen'>) {
  usePendingDeepLink(navigation)
  return null
}

test('a link that arrives just when another one is due replaces it', async () => {
  jest.useFakeTimers()
  // Resolves at once, so the hook goes straight on to clearing the store.
  const open = jest.spyOn(DeepLinkHandler, 'HandleInitialUrl').mockResolvedValue()
  const store = createAppStore()
  store.dispatch(setDeepLinkUrl('/colleges'))
  render(
    <TestApp store={store}>
      <OnlyScreen component={Home} />
    </TestApp>,
  )
  // This timer ends at the same 500 ms as the hook's, but was set later. So "/colleges" has just
  // settled when "/exams" replaces it.
  setTimeout(() => store.dispatch(setDeepLinkUrl('/exams')), 500)
  await act(() => jest.advanceTimersByTimeAsync(500))
  // The newer link has to settle for its own 500 ms.
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(open.mock.lastCall?.[0]).toBe('/exams')
  expect(store.getState().deepLikUrlReducer.appLinkUrl).toBeNull()
})

/**
 * Doesn't use the hook, so that nothing but `logOut` can clear the link.
 */
const Blank = () => null

test('a link that waits outlives an expired login, but not a log-out', async () => {
  const store = createAppStore()
  render(
    <TestApp store={store}>
      <OnlyScreen component={Blank} />
    </TestApp>,
  )
  store.dispatch(setDeepLinkUrl('/exams'))
  await logOut(store.dispatch, async () => {})
  expect(store.getState().deepLikUrlReducer.appLinkUrl).toBe('/exams')
  await logOut(store.dispatch)
  expect(store.getState().deepLikUrlReducer.appLinkUrl).toBeNull()
})
