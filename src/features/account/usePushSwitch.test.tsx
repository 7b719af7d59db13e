import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {AppState} from 'react-native'
import {UserAuthService} from '#/core/loginStore'
import * as device from '#/platform/device'
import {isPushGranted} from '#/platform/engagement'
import {recorded} from '#/platform/recorder'
import {SwitchRow} from './SwitchRow'
import {usePushSwitch} from './usePushSwitch'

jest.mock('#/platform/engagement', () => ({
  ...jest.requireActual('#/platform/engagement'),
  isPushGranted: jest.fn(),
}))
jest.mock('#/platform/device', () => ({...jest.requireActual('#/platform/device'), __esModule: true}))

const phone = (granted: boolean, osVersion = '33') => {
  jest.mocked(isPushGranted).mockResolvedValue(granted)
  Object.assign(device, {osVersion})
}
const listening = jest.spyOn(AppState, 'addEventListener')

const button = () => screen.getByRole('switch', {name: 'Push notifications'})
const shows = (checked: boolean) => screen.findByRole('switch', {name: 'Push notifications', checked})
const stored = () => UserAuthService.getNotificationStatus()
const sent = () =>
  recorded.filter(({call}) => call === 'engagement.updateUser').map(({args: [properties]}) => properties)
const wasLedToSettings = () => recorded.some(({call}) => call === 'links.openAppSettings')

const Page = () => {
  const {isOn, press} = usePushSwitch()
  return <SwitchRow label="Push notifications" isOn={isOn} onPress={press} />
}

async function open({choice, email = 'asha@example.com'}: {choice?: 'true' | 'false'; email?: string} = {}) {
  await UserAuthService.logOutUesr()
  await UserAuthService.saveUserLoginData({cookies: {}})
  await UserAuthService.saveUserDetails({id: 7, email})
  if (choice) await UserAuthService.setNotificationStatus(choice)
  recorded.length = 0
  render(<Page />)
  await act(async () => {})
}

test.each([
  // Choice made before, what the phone allows, its version: what shows, and what a press makes of it.
  {choice: 'true', granted: true, version: '33', before: true, after: false, leads: false},
  {choice: 'false', granted: true, version: '33', before: false, after: true, leads: false},
  {choice: 'false', granted: false, version: '31', before: false, after: true, leads: false},
  {choice: 'false', granted: false, version: '32', before: false, after: false, leads: true},
] as const)('$choice, allowed: $granted, Android $version: a press makes it $after', async row => {
  phone(row.granted, row.version)
  await open(row)
  await shows(row.before)
  fireEvent.press(button())
  await shows(row.after)
  await waitFor(() => expect(wasLedToSettings()).toBe(row.leads))
  await waitFor(async () => expect(await stored()).toBe(`${row.after}`))
  expect(sent().at(-1)).toEqual({Email: 'asha@example.com', 'MSG-push-all': row.after})
})

test('a permission that was taken away while the switch shows "on" turns it off, and leads to the settings', async () => {
  phone(true)
  await open({choice: 'true'})
  await shows(true)
  phone(false)
  fireEvent.press(button())
  await shows(false)
  expect(wasLedToSettings()).toBe(true)
})

test('back from the phone’s settings it follows them, but never against the student’s own choice', async () => {
  const returnWith = async (granted: boolean) => {
    phone(granted)
    await act(async () => listening.mock.lastCall?.[1]('active'))
  }
  phone(true)
  await open({choice: 'true'})
  await returnWith(false)
  await shows(false)
  // "Off" counts as a choice from now on.
  await returnWith(true)
  await shows(false)
  fireEvent.press(button())
  await shows(true)
})

test('nothing is stored before the phone has answered, and a student without e-mail has a choice, too', async () => {
  let answer: (granted: boolean) => void = () => {}
  jest.mocked(isPushGranted).mockReturnValue(new Promise(resolve => (answer = resolve)))
  await open({email: ''})
  expect(await stored()).toBeNull()
  await act(async () => answer(true))
  await shows(true)
  fireEvent.press(button())
  await shows(false)
  await waitFor(async () => expect(await stored()).toBe('false'))
  expect(sent()).toEqual([])
})
