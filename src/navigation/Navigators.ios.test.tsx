import {act, render} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {BaseConfig} from '#/platform/BaseConfig'
import {recorded} from '#/platform/recorder'
import {appStore} from '#/store/appStore'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {Navigators} from './Navigators'
import {navigationRef, navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION} from './routes'

jest.mock('./RootStack', () => {
  const {createStack} = jest.requireActual('./createStack')
  const Page = () => null
  return {RootStack: createStack('AppSplashScreen', {AppSplashScreen: Page, MobileInputScreen: Page})}
})

const pending = () => appStore.getState().deepLikUrlReducer.appLinkUrl
const argsOf = (name: string) => recorded.filter(({call}) => call === name).map(({args}) => args)

async function start(launchLink = '') {
  recorded.splice(0)
  location.search = launchLink && `?${new URLSearchParams({link: launchLink})}`
  render(
    <Provider store={appStore}>
      <Navigators />
    </Provider>,
  )
  await act(async () => {})
}

test('deep links of every source are kept for Discover, and a newer one replaces an older one', async () => {
  await start('https://quillora.example/launch')
  expect(pending()).toBe('https://quillora.example/launch')
  expect(argsOf('analytics.logEvent')).toEqual([
    ['deep_link_organic', {page_url: 'https://quillora.example/launch'}],
  ])

  const sources = [
    ['attribution.onAttributedLink', (link?: string) => ({data: {deep_link_value: link}})],
    ['engagement.onPushClick', (link?: string) => ({wzrk_dl: link})],
    ['links.onLink', (link?: string) => ({url: link})],
  ] as const
  for (const [source, event] of sources) {
    const [[listener] = []] = argsOf(source) as [(event: object) => void][]
    listener?.(event(`qlr://${source}`))
    expect(pending()).toBe(`qlr://${source}`)
    listener?.(event(''))
    listener?.(event())
    expect(pending()).toBe(`qlr://${source}`)
  }
  // Only the link that launched the app is reported.
  expect(argsOf('analytics.logEvent')).toHaveLength(1)
})

test('of a link that AppsFlyer resolves, only the target is kept', async () => {
  jest.replaceProperty(BaseConfig, 'APPFLYER_LINK_HOST', 'quillora.onelink.me')
  act(() => void appStore.dispatch(clearDeepLinkUrl()))
  const link = 'https://quillora.onelink.me/Ab3/exams'
  await start(link)
  const [[open] = []] = argsOf('links.onLink') as [(event: object) => void][]
  open?.({url: link})
  expect(pending()).toBeNull()
  expect(argsOf('analytics.logEvent')).toEqual([['deep_link_organic', {page_url: link}]])

  const [[resolve] = []] = argsOf('attribution.onAttributedLink') as [(event: object) => void][]
  resolve?.({data: {deep_link_value: 'qlr://exams'}})
  expect(pending()).toBe('qlr://exams')
})

test('the attribution service starts after its listeners are added, and logs nothing in a live build', async () => {
  await start()
  expect(recorded.filter(({call}) => call.startsWith('attribution')).map(({call}) => call)).toEqual([
    'attribution.onAttributedLink',
    'attribution.onInstallData',
    'attribution.startAttribution',
  ])
  expect(argsOf('attribution.startAttribution')).toEqual([[expect.objectContaining({isDebug: false})]])
})

test('a crash report has the name of the screen, from the first navigation on', async () => {
  await start('qlr://exams')
  expect(argsOf('analytics.logEvent')).toEqual([])
  expect(argsOf('crashReports.setCrashAttribute')).toEqual([])
  act(() => navToScreen(navigationRef, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.NAVIGATE))
  expect(argsOf('crashReports.setCrashAttribute')).toEqual([['screen', 'MobileInputScreen']])
})
