import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {AppState} from 'react-native'
import {UserAuthService} from '#/core/loginStore'
import {isPushGranted} from '#/platform/engagement'
import {recorded} from '#/platform/recorder'
import {SwitchRow} from './SwitchRow'
import {usePushSwitch} from './usePushSwitch'

jest.mock('#/platform/engagement', () => ({
  ...jest.requireActual('#/platform/engagement'),
  isPushGranted: jest.fn(),
}))

const phone = (granted: boolean) => jest.mocked(isPushGranted).mockResolvedValue(granted)
const listening = jest.spyOn(AppState, 'addEventListener')

const button = () => screen.getByRole('switch', {name: 'Push notifications'})
const shows = (checked: boolean) => screen.findByRole('switch', {name: 'Push notifications', checked})
const stored = () => UserAuthService.getNotificationStatus()
const sent = () =>
  recorded.filter(({call}) => call === 'engagement.updateUser').map(({args: [properties]}) => properties)
const hasOpenedSettings = () => recorded.some(({call}) => call === 'links.openAppSettings')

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
  // The stored choice and the phone's permission; the switch before and after a press.
  {choice: 'true', granted: true, before: true, after: false, opensSettings: false},
  {choice: 'false', granted: true, before: false, after: true, opensSettings: false},
  {choice: 'false', granted: false, before: false, after: false, opensSettings: true},
] as const)('choice $choice, granted $granted: a press turns it to $after', async row => {
  phone(row.granted)
  await open(row)
  await shows(row.before)
  fireEvent.press(button())
  await shows(row.after)
  await waitFor(() => expect(hasOpenedSettings()).toBe(row.opensSettings))
  await waitFor(async () => expect(await stored()).toBe(`${row.after}`))
  expect(sent().at(-1)).toEqual({Email: 'asha@example.com', 'MSG-push-all': row.after})
})

test('after the permission was revoked, a press turns the switch off and opens the phone’s settings', async () => {
  phone(true)
  await open({choice: 'true'})
  await shows(true)
  phone(false)
  fireEvent.press(button())
  await shows(false)
  expect(hasOpenedSettings()).toBe(true)
})

test('while the phone permits no notifications, the switch is off, but the student’s choice stays', async () => {
  const returnWith = async (granted: boolean) => {
    phone(granted)
    await act(async () => listening.mock.lastCall?.[1]('active'))
  }
  phone(true)
  await open({choice: 'true'})
  await returnWith(false)
  await shows(false)
  fireEvent.press(button())
  // Back from the phone's settings, it waits for another press.
  await returnWith(true)
  await shows(false)
  expect(await stored()).toBe('true')
  fireEvent.press(button())
  await shows(true)
})

test('nothing is stored while the permission is pending, and the switch works without an e-mail address', async () => {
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
