import '../src/platform/testBrowser'
import {readSettings} from '../src/app/settings'

const mockSettings = readSettings({})

jest.mock('expo-constants', () => {
  const actual = jest.requireActual('expo-constants')
  const expoConfig = {value: {version: '1.0.0', extra: {settings: mockSettings}}}
  return {...actual, __esModule: true, default: Object.create(actual.default, {expoConfig})}
})
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
