import {NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {openOutside} from '#/platform/links'
import {recorded} from '#/platform/recorder'
import type {CookieSite, WebPageProps} from '#/platform/types'
import {Text} from '#/ui/Text'
import {
  CollegeDetailWebViewScreen,
  CommonWebview,
  ExamDetailScreen,
  ExtWebViewScreen,
  LearnWebView,
  NewsDetailScreen,
} from './webScreens'

/** The phone's web view: its last props, and a log of its cookies and pages. */
const mockPhone = {view: {} as WebPageProps, log: [] as string[], goesBack: false}
jest.mock('#/platform/WebPage', () => ({
  WebPage(props: WebPageProps) {
    if (mockPhone.view.address !== props.address) mockPhone.log.push(`load ${props.address}`)
    mockPhone.view = props
    require('react').useImperativeHandle(props.ref, () => ({goBack: () => mockPhone.goesBack}))
    return null
  },
}))
jest.mock('#/platform/webCookies', () => ({
  async writeCookie({address, domain}: CookieSite, name: string, value: string) {
    // Slow, so that the test notices a page that loads too early.
    await new Promise(done => setTimeout(done, 20))
    mockPhone.log.push(`${name}=${value} for ${domain ?? address}`)
  },
  eraseCookie: async (_: CookieSite, name: string) => mockPhone.log.push(`no ${name}`),
  eraseAllCookies: async () => mockPhone.log.push('none'),
}))
jest.mock('#/platform/links', () => ({openOutside: jest.fn()}))
jest.mock('#/core/serviceUrls', () => ({
  ...jest.requireActual('#/core/serviceUrls'),
  BREVANT_BASE_URL: 'https://www.quillora.example',
  NEWS_BASE_URL: 'https://news.quillora.example',
}))
const follow = jest.spyOn(DeepLinkHandler, 'HandleInitialUrl').mockResolvedValue()

const LOGIN = {
  session: 'session_id',
  sid: 's1',
  sessionid: 's2',
  qlr_jwt_access: 'token',
  cloudfront_cookie: 'cdn',
}
const WRITTEN = [
  'qlr_jwt_access=token',
  'sessionid=s2',
  'session_id=s1',
  'admission_form_display=step1',
  'device-platform=Android',
].map(cookie => `${cookie} for .quillora.example`)

const SCREENS = {
  CollegeDetailWebViewScreen,
  CommonWebview,
  ExamDetailScreen,
  ExtWebViewScreen,
  LearnWebView,
  NewsDetailScreen,
}
const Stack = createNativeStackNavigator()
function open(name: keyof typeof SCREENS, params: object = {url: 'https://www.quillora.example/page'}) {
  mockPhone.log = []
  mockPhone.view = {} as WebPageProps
  const routes = [{name: 'Below'}, {name, params}]
  render(
    <NavigationContainer initialState={{index: 1, routes}}>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="Below" component={Below} />
        <Stack.Screen name={name} component={SCREENS[name] as ComponentType<object>} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
}
/** Opens a screen, and waits until its page is requested. */
async function show(name: keyof typeof SCREENS, params?: object) {
  open(name, params)
  await waitFor(() => expect(mockPhone.log.at(-1)).toMatch(/^load/))
}
const visit = (page: string) => act(() => mockPhone.view.onPage?.(page))
/** Asks whether the current page may open an address in the view. */
function mayOpen(address: string, isFrame = false) {
  let opens = false
  act(() => {
    opens = mockPhone.view.mayOpen(address, isFrame)
  })
  return opens
}
const Below = () => <Text>The screen below</Text>
const back = () => fireEvent.press(screen.getByRole('button', {name: 'Back'}))

afterEach(() => jest.useRealTimers())
beforeEach(async () => {
  await UserAuthService.saveUserLoginData({cookies: LOGIN})
  jest.clearAllMocks()
  mockPhone.goesBack = false
})

const OLD_LOGIN = [
  'qlr_jwt_access',
  'sessionid',
  'admission_form_display',
  'device-platform',
  'session_id',
  'cdn',
]
const page = 'https://www.quillora.example/page?DevicePlatform=app'

test.each([
  ['CommonWebview', [...OLD_LOGIN.map(name => `no ${name}`), ...WRITTEN, `load ${page}`]],
  ['LearnWebView', ['none', ...WRITTEN, `load ${page}&`]],
  ['CollegeDetailWebViewScreen', ['none', ...WRITTEN, `load ${page}&`]],
  ['ExtWebViewScreen', [`load ${page}&`]],
] as const)('%s sets its cookies before the page is requested', async (name, steps) => {
  await show(name)
  expect(mockPhone.log).toEqual(steps)
})

test('without a login, some pages show signed out, and others fail', async () => {
  await UserAuthService.logOutUesr()
  await show('ExamDetailScreen')
  expect(mockPhone.log).toEqual(['none', `load ${page}&`])
  screen.unmount()

  open('CommonWebview')
  await screen.findByText('Something went wrong')
  expect(mockPhone.log.filter(line => line.startsWith('load'))).toEqual([])
  back()
  await screen.findByText('The screen below')
})

test.each([
  ['CommonWebview', 'https://host.example?x#part', 'https://host.example/?x&DevicePlatform=app#part'],
  ['CommonWebview', 'https://host.example/a#b?c', 'https://host.example/a?DevicePlatform=app#b?c'],
  ['NewsDetailScreen', 'a-report', 'https://news.quillora.example/a-report?DevicePlatform=app&'],
  ['NewsDetailScreen', 'https://a.example/?DevicePlatform=app', 'https://a.example/?DevicePlatform=app'],
] as const)('%s turns %s into %s', async (name, url, address) => {
  await show(name, {url})
  expect(mockPhone.view.address).toBe(address)
})

const own = 'https://www.quillora.example/colleges/a'
const reddit = 'https://www.quillora.example/share?to=reddit.com'
const order = 'https://www.quillora.example/order-summary/1'
const gateway = 'https://secure.paytm.example/pay'
const advertisement = 'https://ad.doubleclick.net/?for=quillora'
const video = 'https://www.youtube.com/embed/1'
const outside = 'https://www.microsoft.com/?from=quillora&video=youtube.com/embed'
const mail = 'mailto:help@quillora.example'
const apps: [string, string, string] = [
  'paytmmp://cash_wallet?featuretype=money_transfer',
  'upi://pay?pa=quillora@paytm&am=100',
  'intent://pay/quillora#Intent;scheme=upi;package=com.paytm;end',
]
const appLink = 'qlr://exams'

test.each([
  [
    'CommonWebview',
    {
      load: [page, video, order, gateway],
      link: [own, reddit, appLink],
      outside: [outside, mail, ...apps],
      nothing: ['about:blank', advertisement],
    },
  ],
  [
    'ExtWebViewScreen',
    {
      load: [`${page}&`, gateway],
      link: [own, order],
      outside: [video, advertisement, outside, mail, ...apps],
      nothing: [],
    },
  ],
  [
    'LearnWebView',
    {load: [own, order, gateway, advertisement, outside], link: [], outside: [mail, ...apps], nothing: []},
  ],
  [
    'CollegeDetailWebViewScreen',
    {
      load: [`${page}&`, video],
      link: [page, own, order, reddit],
      outside: [gateway, outside, mail, ...apps],
      nothing: [advertisement],
    },
  ],
  [
    'NewsDetailScreen',
    {
      load: [`${page}&`, video],
      link: [own, order],
      outside: [reddit, gateway, mail],
      nothing: ['about:blank', advertisement],
    },
  ],
] as const)('%s opens every link in the right place', async (name, expected) => {
  await show(name)
  const addresses = Object.values(expected).flat()
  const load = addresses.filter(address => {
    visit(mockPhone.view.address)
    return mayOpen(address)
  })
  const link = follow.mock.calls.map(([address]) => address)
  const left = jest.mocked(openOutside).mock.calls.map(([address]) => address)
  const nothing = addresses.filter(address => ![...load, ...link, ...left].includes(address))
  expect({load, link, outside: left, nothing}).toEqual(expected)
})

const bank = 'https://bank.example/quillora/login'
const captcha = 'https://www.google.com/recaptcha/api2/anchor'

test.each([
  ['an order leads to any bank', order, {load: [bank, order], link: [own], outside: apps}],
  ['a bank leads anywhere', bank, {load: [bank, captcha, 'about:blank', own], link: [], outside: apps}],
  ['a video doesn’t', video, {load: [video], link: [own], outside: [outside, bank.replace('quillora', '')]}],
  ['other pages don’t', own, {load: [order, gateway], link: [own, bank], outside: [outside]}],
] as const)('payments stay in the view: %s', async (_, from, expected) => {
  await show('CommonWebview')
  const addresses = Object.values(expected).flat()
  const load = addresses.filter(address => {
    visit(from)
    return mayOpen(address)
  })
  expect(load).toEqual(expected.load)
  expect(follow.mock.calls.map(([address]) => address)).toEqual(expected.link)
  expect(jest.mocked(openOutside).mock.calls.map(([address]) => address)).toEqual(expected.outside)
})

test('a payment may take long, and the bank’s frames and windows are left alone', async () => {
  await show('CommonWebview')
  act(() => mockPhone.view.onStage('loaded'))
  expect(mockPhone.view.onNewWindow).toBeDefined()
  // The order's page may only redirect to the bank.
  expect([mayOpen(order), mayOpen(bank)]).toEqual([true, true])
  visit(bank)
  expect(mockPhone.view.onNewWindow).toBeUndefined()
  expect([bank, order].map(page => mockPhone.view.showsErrorPage?.(page))).toEqual([true, false])
  for (const frame of [captcha, 'about:blank']) expect(mayOpen(frame, true)).toBe(true)
  expect(mayOpen(apps[1], true)).toBe(false)
  expect(openOutside).toHaveBeenCalledWith(apps[1])

  jest.useFakeTimers()
  for (const page of [bank, order]) {
    visit(page)
    act(() => mockPhone.view.onStage('requested'))
    act(() => jest.advanceTimersByTime(60_000))
    expect(screen.queryByText('Something went wrong')).toBeNull()
  }
  expect(mockPhone.view.onNewWindow).toBeDefined()
})

test('maps and videos load within a page, and advertisements are blocked', async () => {
  await show('CollegeDetailWebViewScreen')
  const frames = ['https://maps.example/quillora', outside, own, advertisement]
  expect(frames.map(address => mayOpen(address, true))).toEqual([true, true, true, false])
  expect(follow).not.toHaveBeenCalled()
  expect(openOutside).not.toHaveBeenCalled()
  // An order opens in another screen, so that links still leave this page.
  expect([mayOpen(order), mayOpen(outside)]).toEqual([false, false])
})

test('only messages from the product’s own pages are handled', async () => {
  await show('CollegeDetailWebViewScreen')
  recorded.length = 0
  const message = JSON.stringify({event: 'Apply Now', properties: {college: 3}})
  mockPhone.view.onMessage(message, 'https://quillora.example.evil.example/')
  expect(recorded).toEqual([])
  for (const page of [own, 'https://engineering.quillora.example/colleges/a']) {
    recorded.length = 0
    mockPhone.view.onMessage(message, page)
    expect(JSON.stringify(recorded)).toContain('"apply_now",{"college":3')
  }
})

test('on the learning site, the arrow goes back through its pages first', async () => {
  mockPhone.goesBack = true
  await show('LearnWebView')
  back()
  await act(async () => {})
  expect(screen.queryByText('The screen below')).toBeNull()
  mockPhone.goesBack = false
  back()
  await screen.findByText('The screen below')
  screen.unmount()

  mockPhone.goesBack = true
  await show('CollegeDetailWebViewScreen')
  back()
  await screen.findByText('The screen below')
})
