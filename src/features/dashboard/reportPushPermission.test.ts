import {UserAuthService} from '#/core/loginStore'
import {isPushGranted} from '#/platform/engagement'
import {recorded} from '#/platform/recorder'
import {reportPushPermission} from './reportPushPermission'

jest.mock('#/platform/engagement', () => ({
  ...jest.requireActual('#/platform/engagement'),
  isPushGranted: jest.fn(),
}))

test.each([
  // What the phone allows, what the student has chosen, what is reported, and what stays chosen.
  [true, undefined, true, 'true'],
  [false, undefined, false, null],
  [true, 'false', false, 'false'],
  [false, 'true', false, 'true'],
] as const)('allowed: %s, chosen: %s, reported: %s', async (isGranted, choice, reported, stays) => {
  await UserAuthService.logOutUesr()
  await UserAuthService.saveUserLoginData({cookies: {}})
  if (choice) await UserAuthService.setNotificationStatus(choice)
  jest.mocked(isPushGranted).mockResolvedValue(isGranted)
  await reportPushPermission()
  expect(recorded.at(-1)).toEqual({call: 'engagement.updateUser', args: [{'MSG-push-all': reported}]})
  expect(await UserAuthService.getNotificationStatus()).toBe(stays)
})
