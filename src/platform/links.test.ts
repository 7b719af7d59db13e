/*
 * Checks where `openOutside` sends a link: to a browser, to another app or to a web page that
 * replaces the app. The last test combines it with `pressedOnce`. Opening is mocked throughout, so
 * the tests only look at the addresses that were passed on.
 */
import * as browser from 'expo-web-browser'
import {Linking} from 'react-native'
import {pressedOnce} from './doubleTap'
import {openOutside} from './links'

jest.mock('./buildConfig', () => ({buildConfig: {extra: {linkHosts: ['www.quillora.example']}}}))
jest.mock('expo-web-browser')

test('a page of the product’s own site opens in a browser, since Android would open it in the app again', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  // One installed browser is reported, and its package has to be named when the page is opened.
  const found = {browserPackages: ['org.browser'], servicePackages: []}
  jest.mocked(browser.getCustomTabsSupportingBrowsersAsync).mockResolvedValue(found)

  await openOutside('https://www.quillora.example/careers')
  expect(browser.openBrowserAsync).toHaveBeenCalledWith('https://www.quillora.example/careers', {
    browserPackage: 'org.browser',
  })
  expect(openURL).not.toHaveBeenCalled()

  await openOutside('https://store.example/app')
  expect(openURL).toHaveBeenCalledWith('https://store.example/app')
})

test('a link for a payment app opens the app, or its web page on phones without the app', async () => {
  const apps = ['upi://pay?am=100', 'https://store.example/app?id=1']
  // Plays a phone that can open only the addresses in `apps` and rejects all others, as if no app
  // were installed for them.
  const openURL = jest.spyOn(Linking, 'openURL').mockImplementation(async url => {
    if (!apps.includes(url)) throw new Error('No app')
  })
  const page = 'S.browser_fallback_url=https%3A%2F%2Fstore.example%2Fapp%3Fid%3D1'
  const opened = async (link: string) => {
    openURL.mockClear()
    await openOutside(link)
    // The last address tried is the one that counts, since a failed attempt may come before the
    // fallback.
    return openURL.mock.calls.flat().at(-1)
  }
  expect(await opened(`intent://pay?am=100#Intent;scheme=upi;package=org.pay;${page};end`)).toBe(apps[0])
  // The same link with its fields in another order has to give the same result.
  expect(await opened(`intent://pay?am=100#Intent;${page};package=org.pay;scheme=upi;end`)).toBe(apps[0])
  expect(await opened(`intent://pay#Intent;scheme=other;${page};end`)).toBe(apps[1])
  // Without a scheme there is no app address to build, so the web page is opened.
  expect(await opened(`intent://pay#Intent;package=org.pay;${page};end`)).toBe(apps[1])
  // A fallback that is a file address isn't tried: the app's own address remains the last attempt,
  // and its failure doesn't reject.
  expect(await opened('intent://pay#Intent;scheme=other;S.browser_fallback_url=file%3A%2F%2Fa;end')).toBe(
    'other://pay',
  )
})

test('a double tap opens a page once', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear()
  const press = pressedOnce(() => openOutside('https://store.example/app'))
  // Both taps hit the same spot, 200 milliseconds apart.
  for (const timestamp of [1000, 1200])
    press?.({currentTarget: 'button', nativeEvent: {pageX: 100, pageY: 700, timestamp}} as never)
  // Lets pending promises finish, so that a second opening would have been counted.
  await new Promise(setImmediate)
  expect(openURL).toHaveBeenCalledTimes(1)
})
