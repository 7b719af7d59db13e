import {createNavigationContainerRef, NavigationContainer, useRoute} from '@react-navigation/native'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {CommonService, UserAuthService} from '#/core/loginStore'
import {leaveApp} from '#/platform/back'
import {openOutside} from '#/platform/links'
import {AppApi, type AppVersionRecord} from '#/services/AppApi'
import {getDeepLinkResult} from '#/services/AppCommonServices'
import {appStore} from '#/store/appStore'
import {setDeepLinkUrl} from '#/store/deepLink'
import {Text} from '#/ui/Text'
import {createStack} from './createStack'
import {APP_SCREENS} from './routes'
import {SplashScreen} from './SplashScreen'
import {HomeStack, MobileInputScreen, OnboardingScreen} from './startScreens'

jest.mock('./startScreens', () => {
  const preloaded = () => ({preload: jest.fn()})
  return {HomeStack: preloaded(), MobileInputScreen: preloaded(), OnboardingScreen: preloaded()}
})
jest.mock('#/services/AppCommonServices', () => ({getDeepLinkResult: jest.fn()}))
jest.mock('#/platform/links', () => ({openOutside: jest.fn()}))
jest.mock('#/platform/back', () => ({...jest.requireActual('#/platform/back'), leaveApp: jest.fn()}))

const mockMotions: string[] = []
jest.mock('#/platform/AnimatedView', () => ({
  AnimatedView: ({motion}: {motion: string}) => {
    mockMotions.push(motion)
    return null
  },
}))

const SCREENS = {HomeStack, MobileInputScreen, OnboardingScreen}
const Page = () => <Text>{useRoute().name}</Text>
const Root = createStack(APP_SCREENS.APP_SPLASH_SCREEN, {
  [APP_SCREENS.APP_SPLASH_SCREEN]: SplashScreen,
  [APP_SCREENS.ONBOARDING_SCREEN]: Page,
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: Page,
  [APP_SCREENS.HOME_STACK]: Page,
})
const navigation = createNavigationContainerRef()
const shown = () => navigation.getRootState()?.routes.map(({name}) => name)
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const device = (event: string) => act(async () => dispatchEvent(new Event(event)))

const askVersion = jest.spyOn(AppApi, 'getLatestAppVersion')
const answerVersion = (record: Partial<AppVersionRecord> = {}) =>
  askVersion.mockResolvedValue({status: 200, data: {data: {android: {latest_version: '1.0.0', ...record}}}})
const signedIn = jest.spyOn(UserAuthService, 'checkUserLogin')
const seenSlides = jest.spyOn(CommonService, 'getOnBoardingScreenStatus')
const keepSlidesSeen = jest.spyOn(CommonService, 'setOnBoardingScreenStatus')

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  answerVersion()
  signedIn.mockResolvedValue({result: false, message: ''})
  seenSlides.mockResolvedValue('true')
  keepSlidesSeen.mockResolvedValue(true)
  render(
    <Provider store={appStore}>
      <NavigationContainer ref={navigation}>
        <Root />
      </NavigationContainer>
    </Provider>,
  )
  await pass(0)
})
afterEach(() => jest.useRealTimers())

test.each([
  ['home', 'HomeStack', {isSignedIn: true, after: 3500}],
  ['the sign-in', 'MobileInputScreen', {seen: 'true', after: 3900}],
  ['the slides, once', 'OnboardingScreen', {seen: null, after: 3900}],
  ['the slides if the storage fails', 'OnboardingScreen', {seen: false as const, after: 3900}],
] as const)('leads to %s', async (_, next, {isSignedIn = false, seen = null, after}: Start) => {
  signedIn.mockResolvedValue({result: isSignedIn, message: ''})
  seenSlides.mockResolvedValue(seen)
  await pass(after - 1)
  expect(shown()).toEqual(['AppSplashScreen'])
  expect(SCREENS[next].preload).toHaveBeenCalledTimes(1)
  await pass(1)
  expect(shown()).toEqual([next])
  expect(keepSlidesSeen).toHaveBeenCalledTimes(next === 'OnboardingScreen' ? 1 : 0)
})
interface Start {
  isSignedIn?: boolean
  seen?: string | null | false
  after: number
}

test('preloads the page of a deep link if the student is signed in', async () => {
  jest.mocked(getDeepLinkResult).mockResolvedValue({data: {screen: 'ExamListing', params: {}}})
  const follow = (link: string) => act(async () => appStore.dispatch(setDeepLinkUrl(link)))
  await follow('https://www.example.com/exams')
  expect(getDeepLinkResult).not.toHaveBeenCalled()
  signedIn.mockResolvedValue({result: true, message: ''})
  await follow('https://www.example.com/exams?stream=18')
  expect(HomeStack.preload).toHaveBeenCalledWith({
    screen: 'ExamStack',
    params: {screen: 'ExamListing', params: {}},
  })

  // The home page opens anyway, so a link to it is dropped.
  const waiting = () => appStore.getState().deepLikUrlReducer.appLinkUrl
  expect(waiting()).toBe('https://www.example.com/exams?stream=18')
  jest.mocked(getDeepLinkResult).mockResolvedValue({data: {screen: 'DiscoverScreen'}})
  await follow('https://www.example.com/')
  expect(waiting()).toBeNull()
})

test('the logo stays until right before the next screen opens', async () => {
  const motions = () => mockMotions.splice(0)
  await pass(3000)
  motions()
  await pass(99)
  expect(motions()).not.toContain('splashLogoLeaves')
  await pass(1)
  expect(motions()).toContain('splashLogoLeaves')
  await pass(800)
  expect(shown()).toEqual(['MobileInputScreen'])
})

test('leads to the sign-in when the login is refused while the logo shows', async () => {
  signedIn.mockResolvedValueOnce({result: true, message: ''})
  await pass(3500)
  expect(shown()).toEqual(['MobileInputScreen'])
})

test('goes on when the version request fails', async () => {
  askVersion.mockRejectedValue(new Error('Network Error'))
  await pass(3900)
  expect(shown()).toEqual(['MobileInputScreen'])
})

test('the back button declines an optional update', async () => {
  answerVersion({latest_version: '1.0.1'})
  await pass(9000)
  expect(screen.getByText(/^A new version of the app is available/)).toBeTruthy()
  fireEvent.press(screen.getByRole('button', {name: 'Update Now'}))
  expect(openOutside).not.toHaveBeenCalled()
  await device('popstate')
  expect(leaveApp).not.toHaveBeenCalled()
  await pass(2400)
  expect(shown()).toEqual(['MobileInputScreen'])
})

test('nothing leads past a forced update, not even a second check that fails', async () => {
  answerVersion({
    latest_version: '2.0.0',
    force_update: true,
    version_message: 'Too old',
    url: 'market://app',
  })
  await pass(2000)
  expect(screen.queryByRole('button', {name: 'Cancel'})).toBeNull()
  await device('popstate')
  fireEvent.press(screen.getByRole('button', {name: 'Update Now'}))
  expect(openOutside).toHaveBeenCalledWith('market://app')

  askVersion.mockRejectedValue(new Error('Network Error'))
  Object.assign(navigator, {onLine: false})
  await device('offline')
  Object.assign(navigator, {onLine: true})
  await device('online')
  await pass(0)
  await pass(20_000)
  expect(askVersion).toHaveBeenCalledTimes(2)
  expect(shown()).toEqual(['AppSplashScreen'])
  expect(screen.getByText('Too old')).toBeTruthy()
})

test('does nothing more once another screen has replaced it', async () => {
  seenSlides.mockResolvedValue(null)
  await pass(2000)
  act(() => navigation.reset({index: 0, routes: [{name: 'MobileInputScreen'}]} as never))
  await pass(10_000)
  expect(shown()).toEqual(['MobileInputScreen'])
  expect(keepSlidesSeen).not.toHaveBeenCalled()
})

test('the back button leaves the app', async () => {
  await device('popstate')
  expect(leaveApp).toHaveBeenCalledTimes(1)
})
