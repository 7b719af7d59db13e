import {keyValueStore} from '#/platform/keyValueStore'
import {CommonService, UserAuthService} from './loginStore'

const NOT_VALID = {result: false, message: 'User is not valid. Missing user details or session data.'}
const UNREADABLE = {result: false, message: 'Error validating user.'}
const user = {id: 7, name: 'Asha'}
const login = {session: 'qlr_session', sid: 'abc', qlr_jwt_access: 'token'}

const removeItem = jest.spyOn(keyValueStore, 'removeItem')
const getItem = jest.spyOn(keyValueStore, 'getItem')

beforeEach(async () => {
  await UserAuthService.logOutUesr()
  removeItem.mockClear()
})

test('a sign-in answer becomes one login record', async () => {
  const saved = await UserAuthService.saveUserLoginData({
    user_session_data: {session: 'qlr_session', sid: 'from the session', decrypt_user_id: 1},
    cookies: {sid: 'from the cookies', qlr_jwt_access: 'token'},
  })
  expect(saved).toEqual({result: true, message: 'Data stored successfully!'})
  // Only the answer's own id is used, not the one in its session data.
  expect(await UserAuthService.getUserCookies()).toEqual({
    cookies: {session: 'qlr_session', sid: 'from the cookies', qlr_jwt_access: 'token'},
  })
  expect(await UserAuthService.checkUserLogin()).toEqual({result: true, message: 'User is valid!'})
})

test('a login without a session isn’t valid, but stays readable', async () => {
  await UserAuthService.saveUserLoginData({cookies: {qlr_jwt_access: 'token'}})
  expect(await UserAuthService.checkUserLogin()).toEqual(NOT_VALID)
  expect(await UserAuthService.getUserCookies()).toEqual({cookies: {qlr_jwt_access: 'token'}})
})

test('readers never reject', async () => {
  const {getUserCookies, checkUserLogin, getDecryptUserId, getAsyncUserDetails} = UserAuthService
  const readAll = () =>
    Promise.all([getUserCookies(), checkUserLogin(), getDecryptUserId(), getAsyncUserDetails()])

  expect(await readAll()).toEqual([NOT_VALID, NOT_VALID, NOT_VALID, null])

  getItem.mockResolvedValue('{"id": 7, "na')
  expect(await readAll()).toEqual([UNREADABLE, UNREADABLE, UNREADABLE, null])

  getItem.mockRejectedValue(new Error('The device is full'))
  expect(await readAll()).toEqual([UNREADABLE, UNREADABLE, UNREADABLE, null])
  expect(await UserAuthService.getAIAuthID()).toBeNull()
  expect(await CommonService.getOnBoardingScreenStatus()).toBe(false)
  getItem.mockRestore()
})

test('a log-out removes all data of the user, even if one key can’t be removed', async () => {
  await CommonService.setOnBoardingScreenStatus()
  await UserAuthService.saveUserLoginData({user_session_data: login})
  await UserAuthService.getSaveUserAuthData(user)
  await UserAuthService.setNotificationStatus('true')
  await UserAuthService.saveAIAuthID('ai-7')
  expect(await UserAuthService.getDecryptUserId()).toEqual({decrypt_user_id: 7})

  removeItem.mockRejectedValueOnce(new Error('Busy'))
  expect(await UserAuthService.logOutUesr()).toEqual({result: false, message: 'Error logout'})
  expect(await UserAuthService.getAsyncUserDetails()).toBeNull()
  expect(await UserAuthService.getNotificationStatus()).toBeNull()
  expect(await UserAuthService.getAIAuthID()).toBeNull()

  expect(await UserAuthService.logOutUesr()).toEqual({result: true, message: 'User logout success'})
  expect(await UserAuthService.checkUserLogin()).toEqual(NOT_VALID)
  // Saves that were pending at the log-out.
  await UserAuthService.setNotificationStatus('true')
  await UserAuthService.saveAIAuthID('ai-7')
  expect(await UserAuthService.getNotificationStatus()).toBeNull()
  expect(await UserAuthService.getAIAuthID()).toBeNull()
  // The onboarding slides are shown once per installation, not per user.
  expect(await CommonService.getOnBoardingScreenStatus()).toBe('true')
})
