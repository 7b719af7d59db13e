import {protectedStore} from '#/platform/protectedStore'
import {recordingServer} from '#/services/recordingServer'
import {checkSession, findUser} from './currentUser'
import {UserAuthService} from './loginStore'
import {BASE_URL_AUTH} from './serviceUrls'

const server = recordingServer()
const asha = {id: 7, name: 'Asha'}
const signIn = (token: string) =>
  UserAuthService.saveUserLoginData({cookies: {qlr_jwt_access: token, sid: 'sid', session: 's'}})
beforeEach(() => UserAuthService.logOutUesr())

test('a lost user record is fetched once with the stored login, and saved', async () => {
  await signIn('old')
  server.answer = {body: {data: asha}}
  expect(await Promise.all([findUser(), findUser(), checkSession()])).toEqual([asha, asha, asha])
  expect(await findUser()).toEqual(asha)
  expect(server.requests).toMatchObject([
    {
      address: `${BASE_URL_AUTH}/api/1/cus/auth/user/`,
      headers: {authorization: 'Bearer old', sid: 'sid'},
    },
  ])
})

test('a session check doesn’t overwrite a stored user record', async () => {
  await signIn('old')
  await UserAuthService.saveUserDetails({...asha, target_year: 2027})
  server.answer = {body: {data: asha}}
  await checkSession()
  expect(await findUser()).toEqual({...asha, target_year: 2027})
})

test('no user is found without a login, without an answer, or after another sign-in', async () => {
  expect(await findUser()).toBeNull()
  expect(server.requests).toEqual([])

  await signIn('old')
  for (const answer of ['none', {status: 401}, {body: {}}] as const) {
    server.answer = answer
    expect(await findUser()).toBeNull()
  }
  server.answer = async () => {
    await signIn('new')
    return {body: {data: asha}}
  }
  expect(await findUser()).toBeNull()
  expect(await UserAuthService.getAsyncUserDetails()).toBeNull()
})

test('a session check during a slow log-out doesn’t restore the student', async () => {
  await signIn('old')
  await UserAuthService.saveUserDetails(asha)
  server.answer = {body: {data: asha}}
  const {removeItem} = protectedStore
  jest.spyOn(protectedStore, 'removeItem').mockImplementationOnce(async key => {
    await checkSession()
    return removeItem(key)
  })
  await UserAuthService.logOutUesr()
  expect(await findUser()).toBeNull()
  expect(await UserAuthService.getAsyncUserDetails()).toBeNull()
})
