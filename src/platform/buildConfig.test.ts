import {buildConfig} from './buildConfig'

jest.mock('expo-constants', () => ({__esModule: true, default: {expoConfig: {version: 'an update’s'}}}))
jest.mock('expo', () => ({requireNativeModule: () => ({manifest: '{"version": "1.2.0"}'})}))

test('an over-the-air update doesn’t change what the app was built with', () => {
  expect(buildConfig.version).toBe('1.2.0')
})
