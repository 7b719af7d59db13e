/**
 * Most tests use the browser's versions of the modules. This one calls the phones' versions, with mocks generated from
 * the SDKs' own code. Otherwise a call to a function that an SDK doesn't have would go unnoticed, since `quietly`
 * swallows the error. A module's function that is missing in the table is a type error.
 */
import './testNativeHalves'
import CookieManager from '@preeternal/react-native-cookie-manager'
import AsyncStorage from '@react-native-async-storage/async-storage'
import {DateTimePickerAndroid} from '@react-native-community/datetimepicker'
import * as NetInfo from '@react-native-community/netinfo'
import * as Firebase from '@react-native-firebase/analytics'
import * as Crashlytics from '@react-native-firebase/crashlytics'
import * as Performance from '@react-native-firebase/perf'
import {GoogleSignin} from '@react-native-google-signin/google-signin'
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import * as CleverTap from 'clevertap-react-native'
import Constants from 'expo-constants'
import {ImageManipulator, type ImageManipulatorContext, type ImageRef} from 'expo-image-manipulator'
import * as ImagePicker from 'expo-image-picker'
import * as SecureStore from 'expo-secure-store'
import * as Updates from 'expo-updates'
// biome-ignore lint/correctness/useReactNativePlatformComponents: this test runs as on Android
import {Alert, BackHandler, Linking, PermissionsAndroid, Platform, Share, StatusBar, Text} from 'react-native'
import AppsFlyer from 'react-native-appsflyer'
import ReactNativeBlobUtil, {type StatefulPromise} from 'react-native-blob-util'
import Pdf from 'react-native-pdf'
import {AnimatedView} from './AnimatedView'
import * as alert from './alert'
import * as analytics from './analytics'
import * as attribution from './attribution'
import * as back from './back'
import * as connection from './connection'
import * as crashReports from './crashReports'
import {DayInput} from './DayInput'
import * as device from './device'
import * as engagement from './engagement'
import * as fileForm from './fileForm'
import * as googleAccount from './googleAccount'
import * as inbox from './inbox'
import {keyValueStore} from './keyValueStore'
import * as links from './links'
import {PagedDocument} from './PagedDocument'
import {PermissionService} from './permissions'
import * as photos from './photos'
import {protectedStore} from './protectedStore'
import {RemoteImage} from './RemoteImage'
import * as requestTiming from './requestTiming'
import * as share from './share'
import * as smsCode from './smsCode'
import * as statusBar from './statusBar'
import * as svg from './svg'
import * as updates from './updates'
import {WebPage} from './WebPage'
import * as webCookies from './webCookies'

jest.mock('@preeternal/react-native-cookie-manager')
jest.mock('@react-native-async-storage/async-storage')
jest.mock('@react-native-community/datetimepicker')
jest.mock('@react-native-community/netinfo')
// Its browser version would import another large package.
jest.mock('@react-native-firebase/app/dist/module/internal/nativeModule', () => ({setReactNativeModule() {}}))
jest.mock('@react-native-firebase/analytics')
jest.mock('@react-native-firebase/crashlytics')
jest.mock('@react-native-firebase/perf')
jest.mock('@react-native-google-signin/google-signin')
jest.mock('clevertap-react-native')
jest.mock('expo-image-manipulator')
jest.mock('expo-image-picker')
jest.mock('expo-secure-store')
jest.mock('expo-updates', () => ({...jest.createMockFromModule<object>('expo-updates'), isEnabled: true}))
jest.mock('react-native-appsflyer')
jest.mock('react-native-blob-util')

interface SdkCall {
  sdk: Record<string, (...args: unknown[]) => unknown>
  method: string
  args: unknown[]
}
/** The SDK's function that must be called, and its arguments. */
const at = <Sdk extends object>(sdk: Sdk, method: keyof Sdk & string, ...args: unknown[]) =>
  ({sdk, method, args}) as unknown as SdkCall
type Row = [call: () => unknown, ...expected: SdkCall[]]
type Rows<Module> = {
  [Name in keyof Module as Module[Name] extends (...args: never) => unknown ? Name : never]: Row
}
const rowsOf = <Module extends object>(_: Module, rows: Rows<Module>) => Object.entries<Row>(rows)

const listener = jest.fn()
const anyFunction = expect.any(Function)
const smsRetriever = {addListener: jest.fn()}
Object.assign(globalThis.expo.modules, {SmsCode: smsRetriever})
const channel = {id: 'news', name: 'News', description: 'What is new', importance: 5, showBadge: true}
const site = {address: 'https://www.quillora.example', domain: '.quillora.example'}
const form = new FormData()
const photo = {uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg'}
const edited = {renderAsync: jest.fn(), saveAsync: jest.fn()} satisfies Partial<
  Record<keyof ImageManipulatorContext | keyof ImageRef, unknown>
>
// The types are the browser's, where this is a class. On phones it is an instance.
const manipulator = ImageManipulator as unknown as {manipulate: jest.Mock}
const metric = {
  start: jest.fn(),
  stop: jest.fn(),
  setHttpResponseCode: jest.fn(),
  setResponseContentType: jest.fn(),
} satisfies Partial<ReturnType<typeof Performance.httpMetric>>

beforeEach(() => {
  jest.clearAllMocks()
  // Values that the modules need to continue.
  jest.mocked(Constants.getWebViewUserAgentAsync).mockResolvedValue('Phone/1')
  jest.mocked(Performance.httpMetric).mockReturnValue(metric as never)
  manipulator.manipulate.mockReturnValue(edited)
  edited.renderAsync.mockResolvedValue(edited)
  edited.saveAsync.mockResolvedValue(photo)
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({canceled: true, assets: null})
  jest.mocked(GoogleSignin.hasPreviousSignIn).mockReturnValue(true)
  jest.mocked(GoogleSignin.signIn).mockResolvedValue({type: 'cancelled', data: null} as never)
  jest.mocked(SecureStore.getItemAsync).mockResolvedValue(null)
  jest.mocked(Updates.checkForUpdateAsync).mockResolvedValue({isAvailable: true} as never)
})

test.each([
  ...rowsOf(alert, {showAlert: [() => alert.showAlert('Saved'), at(Alert, 'alert', 'Saved', undefined)]}),
  ...rowsOf(analytics, {
    logEvent: [
      () => analytics.logEvent('saved', {id: 1}),
      at(Firebase, 'logEvent', undefined, 'saved', {id: 1}),
    ],
    logScreen: [
      () => analytics.logScreen('Exams', 'List'),
      at(Firebase, 'logEvent', undefined, 'screen_view', {screen_name: 'Exams', screen_class: 'List'}),
    ],
  }),
  ...rowsOf(attribution, {
    startAttribution: [
      () => attribution.startAttribution({devKey: 'key'} as never),
      at(AppsFlyer, 'initSdk', {devKey: 'key'}),
    ],
    onAttributedLink: [() => attribution.onAttributedLink(listener), at(AppsFlyer, 'onDeepLink', listener)],
    onInstallData: [
      () => attribution.onInstallData(listener),
      at(AppsFlyer, 'onInstallConversionData', listener),
    ],
  }),
  ...rowsOf(back, {
    onBack: [() => back.onBack(listener), at(BackHandler, 'addEventListener', 'hardwareBackPress', listener)],
    leaveApp: [back.leaveApp, at(BackHandler, 'exitApp')],
  }),
  ...rowsOf(connection, {
    onConnectionReport: [
      () => connection.onConnectionReport(listener),
      at(NetInfo, 'addEventListener', anyFunction),
    ],
  }),
  ...rowsOf(crashReports, {
    setCrashAttribute: [
      () => crashReports.setCrashAttribute('screen', 'Exams'),
      at(Crashlytics, 'setAttribute', undefined, 'screen', 'Exams'),
    ],
    recordError: [
      () => crashReports.recordError(new Error('Lost')),
      at(Crashlytics, 'recordError', undefined, new Error('Lost')),
    ],
  }),
  ...rowsOf(device, {getUserAgent: [device.getUserAgent, at(Constants, 'getWebViewUserAgentAsync')]}),
  ...rowsOf(engagement, {
    setDebugLevel: [() => engagement.setDebugLevel(3), at(CleverTap, 'setDebugLevel', 3)],
    loginUser: [() => engagement.loginUser({Name: 'Asha'}), at(CleverTap, 'onUserLogin', {Name: 'Asha'})],
    updateUser: [() => engagement.updateUser({Name: 'Asha'}), at(CleverTap, 'profileSet', {Name: 'Asha'})],
    recordEvent: [
      () => engagement.recordEvent('saved', {id: 1}),
      at(CleverTap, 'recordEvent', 'saved', {id: 1}),
    ],
    registerForPush: [engagement.registerForPush, at(CleverTap, 'registerForPush')],
    promptForPush: [() => engagement.promptForPush(true), at(CleverTap, 'promptForPushPermission', true)],
    isPushGranted: [engagement.isPushGranted, at(CleverTap, 'isPushPermissionGranted', anyFunction)],
    createChannel: [
      () => engagement.createChannel(channel),
      at(CleverTap, 'createNotificationChannel', ...Object.values(channel)),
    ],
    createChannelGroup: [
      () => engagement.createChannelGroup('all', 'All'),
      at(CleverTap, 'createNotificationChannelGroup', 'all', 'All'),
    ],
    onPushClick: [
      () => engagement.onPushClick(listener)(),
      at(CleverTap, 'addListener', CleverTap.CleverTapPushNotificationClicked, listener),
      at(CleverTap, 'removeListener', CleverTap.CleverTapPushNotificationClicked),
    ],
  }),
  ...rowsOf(fileForm, {
    appendFile: [() => fileForm.appendFile(form, 'file', photo), at(form, 'append', 'file', photo)],
  }),
  ...rowsOf(googleAccount, {
    askForGoogleCalendar: [
      googleAccount.askForGoogleCalendar,
      at(GoogleSignin, 'configure', expect.objectContaining({offlineAccess: true})),
      at(GoogleSignin, 'hasPlayServices'),
      at(GoogleSignin, 'signIn'),
    ],
    signOutOfGoogle: [googleAccount.signOutOfGoogle, at(GoogleSignin, 'signOut')],
  }),
  ...rowsOf(inbox, {
    onInboxChange: [() => inbox.onInboxChange(listener), at(CleverTap, 'initializeInbox')],
    countUnread: [inbox.countUnread, at(CleverTap, 'getInboxMessageUnreadCount', anyFunction)],
    readMessages: [inbox.readMessages, at(CleverTap, 'getAllInboxMessages', anyFunction)],
    resetInbox: [inbox.resetInbox],
    markAsRead: [() => inbox.markAsRead('a'), at(CleverTap, 'markReadInboxMessageForId', 'a')],
    deleteMessage: [() => inbox.deleteMessage('a'), at(CleverTap, 'deleteInboxMessageForId', 'a')],
  }),
  ...rowsOf(keyValueStore, {
    getItem: [() => keyValueStore.getItem('a'), at(AsyncStorage, 'getItem', 'a')],
    setItem: [() => keyValueStore.setItem('a', 'b'), at(AsyncStorage, 'setItem', 'a', 'b')],
    getAllKeys: [keyValueStore.getAllKeys, at(AsyncStorage, 'getAllKeys')],
    removeItem: [() => keyValueStore.removeItem('a'), at(AsyncStorage, 'removeItem', 'a')],
  }),
  ...rowsOf(links, {
    getLaunchLink: [links.getLaunchLink, at(Linking, 'getInitialURL')],
    onLink: [() => links.onLink(listener), at(Linking, 'addEventListener', 'url', listener)],
    openOutside: [() => links.openOutside('tel:100'), at(Linking, 'openURL', 'tel:100')],
    openAppSettings: [links.openAppSettings, at(Linking, 'openSettings')],
    openStorePage: [() => links.openStorePage('market://app'), at(Linking, 'openURL', 'market://app')],
  }),
  ...rowsOf(PermissionService, {
    requestPermission: [
      () => PermissionService.requestPermission('android.permission.CAMERA'),
      at(PermissionsAndroid, 'request', 'android.permission.CAMERA'),
    ],
    requestMultiplePermission: [
      () => {
        jest.spyOn(Alert, 'alert').mockImplementationOnce((_, __, buttons) => buttons?.[0]?.onPress?.())
        return PermissionService.requestMultiplePermission(['CAMERA'], 'For your photo', 'Camera')
      },
      at(PermissionsAndroid, 'requestMultiple', ['android.permission.CAMERA']),
    ],
  }),
  ...rowsOf(photos, {
    pickPhoto: [photos.pickPhoto, at(ImagePicker, 'launchImageLibraryAsync', expect.anything())],
    pickPhotos: [photos.pickPhotos, at(ImagePicker, 'launchImageLibraryAsync', expect.anything())],
    compressPhoto: [
      () => photos.compressPhoto({...photo, size: 9}, 0.5),
      at(manipulator, 'manipulate', photo.uri),
      at(edited, 'renderAsync'),
      at(edited, 'saveAsync', {compress: 0.5, format: 'jpeg'}),
    ],
  }),
  ...rowsOf(protectedStore, {
    setItem: [
      () => protectedStore.setItem('login', 'a'),
      at(SecureStore, 'setItemAsync', 'login.a.0', 'a', expect.anything()),
    ],
    getItem: [() => protectedStore.getItem('other'), at(AsyncStorage, 'getItem', 'other.place')],
    removeItem: [
      () => {
        jest.mocked(SecureStore.getItemAsync).mockResolvedValueOnce('a')
        return protectedStore.removeItem('login')
      },
      at(SecureStore, 'deleteItemAsync', 'login.a.0'),
    ],
  }),
  ...rowsOf(requestTiming, {
    startTiming: [
      () => requestTiming.startTiming('https://a.example', 'get')?.stop(200, 'text/html'),
      at(Performance, 'httpMetric', undefined, 'https://a.example', 'GET'),
      at(metric, 'start'),
      at(metric, 'setHttpResponseCode', 200),
      at(metric, 'setResponseContentType', 'text/html'),
      at(metric, 'stop'),
    ],
  }),
  ...rowsOf(share, {
    share: [() => share.share({title: 'a', message: 'b'}), at(Share, 'share', {title: 'a', message: 'b'})],
  }),
  ...rowsOf(smsCode, {
    listenForSmsCode: [
      () => smsCode.listenForSmsCode(listener),
      at(smsRetriever, 'addListener', 'message', anyFunction),
    ],
  }),
  ...rowsOf(statusBar, {
    showStatusBar: [
      () => statusBar.showStatusBar({translucent: true, color: '#fff', style: 'dark-content'}),
      at(StatusBar, 'setHidden', false),
      at(StatusBar, 'setTranslucent', true),
      at(StatusBar, 'setBackgroundColor', '#fff'),
      at(StatusBar, 'setBarStyle', 'dark-content'),
    ],
  }),
  ...rowsOf(updates, {
    fetchUpdate: [
      () => updates.fetchUpdate('key'),
      at(Updates, 'setExtraParamAsync', 'deployment-key', 'key'),
      at(Updates, 'fetchUpdateAsync'),
    ],
  }),
  ...rowsOf(webCookies, {
    writeCookie: [
      () => webCookies.writeCookie(site, 'a', 'b'),
      at(CookieManager, 'set', site.address, expect.objectContaining({name: 'a', value: 'b'})),
    ],
    eraseCookie: [
      () => webCookies.eraseCookie(site, 'a'),
      at(CookieManager, 'clearByName', site.address, 'a'),
    ],
    eraseAllCookies: [webCookies.eraseAllCookies, at(CookieManager, 'clearAllStores')],
  }),
])('%s', async (_, [call, ...expected]) => {
  for (const {sdk, method} of expected)
    if (!jest.isMockFunction(sdk[method])) jest.spyOn(sdk, method).mockImplementation()
  call()
  for (const {sdk, method, args} of expected)
    await waitFor(() => expect(sdk[method]).toHaveBeenCalledWith(...args))
})

test.each([
  [32, true],
  [33, false],
])('with API level %s, Android shows notifications without a permission: %s', async (level, isGranted) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level)
  jest
    .mocked(CleverTap.isPushPermissionGranted)
    .mockImplementation(callback => callback(null as never, false as never))
  expect(await engagement.isPushGranted()).toBe(isGranted)
})

test('a log-out doesn’t set Google up if nobody has signed in there', async () => {
  jest.mocked(GoogleSignin.hasPreviousSignIn).mockReturnValue(false)
  await googleAccount.signOutOfGoogle()
  expect(GoogleSignin.configure).not.toHaveBeenCalled()
})

test('a day is chosen in Android’s own dialog', async () => {
  render(
    <DayInput label="Birthday" words="none" onChange={listener} Window={() => null}>
      <Text>Birthday</Text>
    </DayInput>,
  )
  fireEvent.press(screen.getByRole('button'))
  await waitFor(() => expect(DateTimePickerAndroid.open).toHaveBeenCalled())
})

test('a document is downloaded to a file for the viewer, and deleted afterwards', async () => {
  const download = Object.assign(Promise.resolve({info: () => ({status: 200})}), {
    progress: jest.fn(),
    cancel: jest.fn(),
  } satisfies Partial<StatefulPromise<unknown>>)
  jest.mocked(ReactNativeBlobUtil.config).mockReturnValue({fetch: () => download} as never)
  render(
    <PagedDocument
      address="https://a.example/a.pdf"
      onProgress={listener}
      onCount={listener}
      onPage={listener}
      onFail={listener}
    />,
  )
  const viewer = await waitFor(() => screen.UNSAFE_getByType(Pdf))
  expect(viewer.props.source.uri).toMatch(/^file:.*\.pdf$/)
  screen.unmount()
  expect(ReactNativeBlobUtil.fs.unlink).toHaveBeenCalled()
})

test('the phones’ own views render', () => {
  render(
    <>
      <RemoteImage uri="https://a.example/a.png" label="A picture" />
      <AnimatedView motion="float">
        <Text>Moving</Text>
      </AnimatedView>
      <svg.Svg accessibilityLabel="A drawing">
        <svg.Path d="M0 0h9" />
      </svg.Svg>
      <WebPage address="https://a.example" mayOpen={() => true} onMessage={listener} onStage={listener} />
    </>,
  )
  expect(screen.getByLabelText('A picture')).toBeTruthy()
  expect(screen.getByText('Moving')).toBeTruthy()
  expect(screen.getByLabelText('A drawing')).toBeTruthy()
})
