/** For tests of the phones' own modules: mocks the native modules without which these packages don't load. */
import {NativeModules} from 'react-native'

const NAMES = [
  'CleverTapReact',
  'CookieManager',
  'NativeRNFBTurboApp',
  'RNCAsyncStorage',
  'RNCDatePicker',
  'RNCMaterialDatePicker',
  'RNCMaterialTimePicker',
  'RNCTimePicker',
  'RNCWebViewModule',
  'RNGoogleSignin',
  'ReactNativeBlobUtil',
]
const anything: object = new Proxy(() => anything, {
  get(_, name) {
    if (name === Symbol.toPrimitive) return () => 'anything'
    return typeof name === 'symbol' || name === 'then' ? undefined : anything
  },
})
Object.assign(NativeModules, Object.fromEntries(NAMES.map(name => [name, anything])))
