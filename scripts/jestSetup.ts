import {configure} from '@testing-library/react-native/build/config'
import '../src/platform/testBrowser'
import {readSettings} from '../src/platform/settings'

// A busy machine may render late. The long timeout doesn't slow tests down, since they continue as soon as they can.
configure({asyncUtilTimeout: 30_000})

const mockSettings = readSettings({})

jest.mock('expo-constants', () => {
  const actual = jest.requireActual('expo-constants')
  const expoConfig = {value: {version: '1.0.0', extra: {settings: mockSettings}}}
  return {...actual, __esModule: true, default: Object.create(actual.default, {expoConfig})}
})
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
