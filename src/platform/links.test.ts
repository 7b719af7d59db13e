import * as browser from 'expo-web-browser'
import {Linking} from 'react-native'
import {pressedOnce} from './doubleTap'
import {openOutside} from './links'

jest.mock('./buildConfig', () => ({buildConfig: {extra: {linkHosts: ['www.quillora.example']}}}))
jest.mock('expo-web-browser')

test('a page of the product’s own site opens in a browser, since Android would open it in the app again', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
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

test('a double tap opens a page once', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear()
  const press = pressedOnce(() => openOutside('https://store.example/app'))
  for (const timestamp of [1000, 1200])
    press?.({currentTarget: 'button', nativeEvent: {pageX: 100, pageY: 700, timestamp}} as never)
  await new Promise(setImmediate)
  expect(openURL).toHaveBeenCalledTimes(1)
})
