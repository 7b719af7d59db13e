/*
 * Checks how often `startFirebase` initializes Firebase, depending on the settings and on the apps
 * that exist already. The settings come from `readSettings`, so its defaults take part in the
 * test.
 */
import './testNativeHalves'
import {getApps, initializeApp} from '@react-native-firebase/app'
import {exampleDeployment} from '../../scripts/exampleDeployment'
import {readSettings} from '../platform/settings'
import {startFirebase} from './firebase'

jest.mock('@react-native-firebase/app')

const start = async (environment: Record<string, string>, apps: object[] = []) => {
  jest.mocked(getApps).mockReturnValue(apps as ReturnType<typeof getApps>)
  // Clears the calls of earlier starts, so that the returned number counts this one alone.
  jest.mocked(initializeApp).mockClear()
  const {FIREBASE_PROJECT_ID: projectId, FIREBASE_API_KEY_ANDROID: apiKey} = readSettings(environment)
  const rest = {clientId: '', appId: '', databaseURL: '', storageBucket: '', messagingSenderId: ''}
  await startFirebase({...rest, projectId, apiKey})
  return jest.mocked(initializeApp).mock.calls.length
}

test('Firebase starts once, and not with the sandbox’s settings, which would crash the app', async () => {
  expect(await start(exampleDeployment)).toBe(1)
  expect(await start(exampleDeployment, [{}])).toBe(0)
  expect(await start({})).toBe(0)
})
