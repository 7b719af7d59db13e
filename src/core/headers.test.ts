import {BaseConfig} from '#/platform/BaseConfig'
import {
  API_HEADER,
  API_HEADER_ASYNC,
  API_HEADER_MULTIPART,
  API_HEADER_MULTIPART_ASYNC,
  USER_AUTH_ASYNC_HEADER,
} from './headers'
import {UserAuthService} from './loginStore'

jest.mock('#/platform/device', () => ({getUserAgent: async () => 'Phone/1', maySendCookieHeader: true}))

const json = {
  Accept: 'application/json',
  'Content-Type': 'application/json',
  'x-api-key': BaseConfig.WEB_API_KEY,
  'device-type': 'Android',
}
const form = {...json, 'Content-Type': 'multipart/form-data'}
const authKey = {'x-auth-key': BaseConfig.X_AUTH_KEY}

const all = async () => ({
  main: await API_HEADER(),
  writing: await API_HEADER_ASYNC(),
  upload: await API_HEADER_MULTIPART(),
  uploadWithCookie: await API_HEADER_MULTIPART_ASYNC(),
  account: await USER_AUTH_ASYNC_HEADER(),
})

test('each kind of request has its headers, with the current login', async () => {
  // An empty token counts as no login.
  await UserAuthService.saveUserLoginData({cookies: {qlr_jwt_access: '', cloudfront_cookie: ''}})
  expect(await all()).toEqual({
    main: {...json, ...authKey, Authorization: null},
    writing: {...json, Authorization: null, cookie: null},
    upload: {...form, Authorization: null},
    uploadWithCookie: {...form, Authorization: null, cookie: null},
    account: {...json, ...authKey, 'user-agent-key': 'Phone/1'},
  })

  await UserAuthService.saveUserLoginData({
    cookies: {qlr_jwt_access: 'token', cloudfront_cookie: 'cdn', cloudfront_cookie_value: 'pass'},
  })
  const Authorization = 'Bearer token'
  expect(await all()).toEqual({
    main: {...json, ...authKey, Authorization},
    writing: {...json, Authorization, cookie: 'cdn=pass'},
    upload: {...form, Authorization},
    uploadWithCookie: {...form, Authorization, cookie: 'cdn=pass'},
    account: {...json, ...authKey, Authorization, 'user-agent-key': 'Phone/1'},
  })
})
