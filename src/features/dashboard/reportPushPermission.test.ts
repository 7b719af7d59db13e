import {UserAuthService} from '#/core/loginStore'
import {isPushGranted} from '#/platform/engagement'
import {recorded} from '#/platform/recorder'
import {reportPushPermission} from './reportPushPermission'

jest.mock('#/platform/engagement', () => ({
  ...jest.requireActual('#/platform/engagement'),
  isPushGranted: jest.fn(),
}))

test.each([
  // The phone's permission, the student's choice, the reported value, and the stored choice afterwards.
  [true, undefined, true, 'true'],
  [false, undefined, false, null],
  [true, 'false', false, 'false'],
  [false, 'true', false, 'true'],
] as const)('permission %s and choice %s are reported as %s', async (isGranted, choice, reported, stays) => {
  await UserAuthService.logOutUesr()
  await UserAuthService.saveUserLoginData({cookies: {}})
  if (choice) await UserAuthService.setNotificationStatus(choice)
  jest.mocked(isPushGranted).mockResolvedValue(isGranted)
  await reportPushPermission()
  expect(recorded.at(-1)).toEqual({call: 'engagement.updateUser', args: [{'MSG-push-all': reported}]})
  expect(await UserAuthService.getNotificationStatus()).toBe(stays)
})
