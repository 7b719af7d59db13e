/*
 * Mounts the guard beside a small stack of named pages and checks what ends a session, what
 * doesn't, and what remains afterwards. Requests go through the real HTTP client and its
 * interceptors, with an adapter that refuses them after a set delay. Time is faked, so the delays
 * decide whether a refusal comes before, during or after the log-out. The tests share the app's
 * store and the spy on the log-out, whose calls are cleared before each test.
 */
import {CommonActions, useRoute} from '@react-navigation/native'
import {act, render, screen} from '@testing-library/react-native'
import {AxiosError, type InternalAxiosRequestConfig} from 'axios'
import {http} from '#/core/http'
import {loginScope} from '#/core/loginScope'
import {CommonService, UserAuthService} from '#/core/loginStore'
import {BASE_URL_AUTH, BASE_URL_LISTING, GOOGLE_TOKEN_URL} from '#/core/serviceUrls'
import {appStore} from '#/store/appStore'
import {setDeepLinkUrl} from '#/store/deepLink'
import {showProblem} from '#/ui/notices'
import {Text} from '#/ui/Text'
import {ConnectionLostError} from './ConnectionLostError'
import {createStack} from './createStack'
// Imported here, so that the first test doesn't wait for it.
import './GuardSheets'
import {TestApp} from '#/navigation/TestApp'
import {navigationRef, navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION} from './routes'

const Page = () => <Text>{useRoute().name}</Text>
/**
 * The pages show only their route's name, so a test can tell from the text which of them are
 * rendered, even one that is preloaded and not in the list of routes.
 */
const Root = createStack(APP_SCREENS.HOME_STACK, {
  [APP_SCREENS.HOME_STACK]: Page,
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: Page,
  [APP_SCREENS.APP_SPLASH_SCREEN]: Page,
})

/**
 * Taken before the spy replaces it. A mock that called the spied method instead would add a second
 * call to the count.
 */
const {logOutUesr} = UserAuthService
const logOut = jest.spyOn(UserAuthService, 'logOutUesr')
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const shown = () => navigationRef.getRootState()?.routes.map(({name}) => name)
const isExpiredShown = () => !!screen.queryByText('Your session has expired.')
/** A new object after each reset of the store. */
const sinceReset = () => appStore.getState().sinceReset

/** Sends a request that is refused after some time, and returns the status that its caller gets. */
function ask(address: string, {status = 401, after = 10, token = 'Bearer old'} = {}) {
  const adapter = async (config: InternalAxiosRequestConfig) => {
    await new Promise(resolve => setTimeout(resolve, after))
    const response = {status, data: {}, headers: {}, config, statusText: ''}
    throw new AxiosError('Refused', undefined, config, undefined, response)
  }
  // An empty token leaves out the header altogether. The catch turns the refusal into its status,
  // so a test can await the answer without handling an error.
  return http
    .get(address, {adapter, headers: token ? {Authorization: token} : {}})
    .catch(({response}: AxiosError) => response?.status)
}

// The timers must be faked before the render, or the guard's own waits would run on real time. The
// two seconds then let the sheets load, which start loading on mount.
beforeEach(async () => {
  jest.useFakeTimers()
  logOut.mockClear()
  render(
    <TestApp store={appStore}>
      <Root />
      <ConnectionLostError />
    </TestApp>,
  )
  await pass(2000)
})
afterEach(() => jest.useRealTimers())

test('ten refused requests end the session once, and each caller gets its own answer', async () => {
  await CommonService.setOnBoardingScreenStatus()
  await UserAuthService.saveUserLoginData({user_session_data: {session: 's'}})
  appStore.dispatch(setDeepLinkUrl('https://a.example'))
  const start = sinceReset()
  // The delays run from 10 to 19 ms, so all ten are refused within the first 100 ms, while the
  // log-out that the first one started is still under way.
  const answers = Array.from({length: 10}, (_, index) =>
    ask(`${BASE_URL_LISTING}/colleges?page=${index}`, {after: 10 + index}),
  )
  // Sent before the session ended, refused long after the sign-in has opened.
  const late = [ask(`${BASE_URL_LISTING}/exams`, {after: 6000})]
  // Removing the login may take long on iOS. The sheet must show at once.
  logOut.mockImplementationOnce(async () => {
    // Sent while the login is being removed, so this covers a request that starts in the middle of
    // a log-out.
    late.push(ask(`${BASE_URL_LISTING}/news`, {after: 5000}))
    await new Promise(done => setTimeout(done, 2000))
    return logOutUesr()
  })
  await pass(100)
  expect(await Promise.all(answers)).toEqual(Array(10).fill(401))
  // Other notices are hushed while the session ends, so this one must not appear over the sheet.
  act(() => showProblem('Not saved'))
  expect(isExpiredShown()).toBe(true)
  expect(screen.queryByText('Not saved')).toBeNull()
  expect(shown()).toEqual(['HomeStack'])

  // The first refusal comes at 10 ms. Removing the login takes 2000 ms, the sheet stays for 1500
  // and closes for 1000, which makes 4510. The clock now stands at 4600, just past that, and
  // before the two late refusals.
  await pass(4500)
  expect(shown()).toEqual(['MobileInputScreen'])
  expect(sinceReset()).not.toBe(start)
  // The deep link stays for the next sign-in, since it may have opened the app just now.
  expect(appStore.getState().deepLikUrlReducer.appLinkUrl).toBe('https://a.example')
  expect((await UserAuthService.checkUserLogin()).result).toBe(false)
  expect(await CommonService.getOnBoardingScreenStatus()).toBe('true')

  // Brings the clock to 10600 ms, past both late refusals. They still reach their callers, but
  // their login has ended, so the count of log-outs stays at one.
  await pass(6000)
  expect(await Promise.all(late)).toEqual([401, 401])
  expect(logOut).toHaveBeenCalledTimes(1)
  // The same notice as before now shows, which proves that the hush was lifted at the end.
  act(() => showProblem('Not saved'))
  expect(screen.getByText('Not saved')).toBeTruthy()
})

test('the splash screen stays, since it may ask for an update, but the page behind it is removed', async () => {
  await UserAuthService.saveUserLoginData({user_session_data: {session: 's'}})
  act(() => navToScreen(navigationRef, APP_SCREENS.APP_SPLASH_SCREEN, NAV_ACTION.RESET))
  // Preloading renders the page without adding it to the routes. The list of routes alone would
  // therefore not reveal that it is still mounted, hence the search among hidden elements.
  act(() => navigationRef.dispatch(CommonActions.preload(APP_SCREENS.HOME_STACK)))
  const behind = () => screen.queryAllByText('HomeStack', {includeHiddenElements: true}).length
  expect(behind()).toBe(1)
  ask(`${BASE_URL_LISTING}/colleges`)
  await pass(100)
  expect(isExpiredShown()).toBe(true)
  await pass(5000)
  expect(shown()).toEqual(['AppSplashScreen'])
  expect(behind()).toBe(0)
  expect((await UserAuthService.checkUserLogin()).result).toBe(false)
})

// The first four cases are refused with 401 like an expired session, and differ only in address or
// token. The last has the address and token of a real session, but another status.
test.each([
  ['the check of a number', `${BASE_URL_AUTH}/api/1/cus/check-block-user`, {}],
  ['a wrong code', `${BASE_URL_AUTH}/api/1/cus/otp-send`, {}],
  ['an outside service', GOOGLE_TOKEN_URL, {}],
  ['a request without a login', `${BASE_URL_LISTING}/colleges`, {token: ''}],
  ['a refusal of another kind', `${BASE_URL_LISTING}/colleges`, {status: 403}],
])('%s ends no session', async (_, address, request) => {
  const answer = ask(address, request)
  // Longer than the 2500 ms for which the sheet would show and close, so a log-out started by
  // mistake would be visible by now.
  await pass(5000)
  expect(await answer).toBe('status' in request ? request.status : 401)
  expect(logOut).not.toHaveBeenCalled()
  expect(shown()).toEqual(['HomeStack'])
})

test('follows another tab of the browser that logs out or signs another student in', async () => {
  // Browsers send a storage event to the other tabs of a site, not to the one that wrote. The
  // event is built by hand here, with null as the value of a removed key.
  const hear = (key: string, newValue: string | null) =>
    act(() => void dispatchEvent(Object.assign(new Event('storage'), {key, newValue})))
  // The key tells a new root page from the old one where the name can't: after a change of
  // student, both are called HomeStack.
  const home = () => navigationRef.getRootState()?.routes[0]?.key
  const before = home()
  const start = sinceReset()
  // A key that has nothing to do with the login must leave both the pages and the store alone.
  hear('isCoachMarkShown', 'true')
  expect(home()).toBe(before)
  expect(sinceReset()).toBe(start)

  // Taken before the event, since only a scope of the earlier login can show that it has ended.
  const login = loginScope()
  hear('user_obj', '{"session": "another"}')
  expect(login.hasEnded).toBe(true)
  expect(shown()).toEqual(['HomeStack'])
  expect(home()).not.toBe(before)
  expect(sinceReset()).not.toBe(start)
  hear('user_obj', null)
  expect(shown()).toEqual(['MobileInputScreen'])
})

test('shows that there is no connection until it is back', async () => {
  const setOnline = async (onLine: boolean) => {
    // The property is set before the event goes out, as in a browser, so a listener that reads it
    // gets the new state.
    Object.assign(navigator, {onLine})
    act(() => void dispatchEvent(new Event(onLine ? 'online' : 'offline')))
    await pass(1000)
  }
  await setOnline(false)
  expect(screen.getByText('No internet connection')).toBeTruthy()
  await setOnline(true)
  expect(screen.queryByText('No internet connection')).toBeNull()
})
