import {buildConfig} from './buildConfig'

jest.mock('expo-constants', () => ({__esModule: true, default: {expoConfig: {version: 'an update’s'}}}))
jest.mock('expo', () => ({requireNativeModule: () => ({manifest: '{"version": "1.2.0"}'})}))

test('the configuration is the build’s, not that of an over-the-air update', () => {
  expect(buildConfig.version).toBe('1.2.0')
})
