import {UserAuthService} from '#/core/loginStore'
import {
  AI_VERIFY_OTP,
  BASE_URL_AUTH,
  BASE_URL_USER_DASHBOARD,
  BREVANT_AI_URL,
  GOOGLE_TOKEN_URL,
  IP_LOCATION_URL,
  WEBSTORIES_URL,
} from '#/core/serviceUrls'
import {AppApi, webStoriesRequest} from './AppApi'
import {recordingServer} from './recordingServer'

const server = recordingServer()
const user = {
  id: 7,
  education_stream: [1, 4],
  education_level: {preferred_education_levels: [12, 13]},
}
beforeEach(() => UserAuthService.logOutUesr())

test('a refused OTP resolves to the answer, and a lost connection to nothing', async () => {
  server.answer = {status: 400, body: {data: {available_in: 30}}}
  expect(await AppApi.validateOtp({otp_action: 'send', otp_on: 'mobile'})).toMatchObject({
    status: 400,
    data: {data: {available_in: 30}},
  })
  server.answer = 'none'
  expect(await AppApi.validateOtp({otp_action: 'send', otp_on: 'mobile'})).toBeUndefined()
  await expect(AppApi.userLogin({cta_clicked: 'login', otp: 1234})).rejects.toThrow()
})

test('the user of a new sign-in is fetched with its own tokens, not with those of an older login', async () => {
  await UserAuthService.saveUserLoginData({cookies: {qlr_jwt_access: 'old'}})
  await AppApi.getUserAuthRepo({}, {qlr_jwt_access: 'new', sid: 'session'})
  await AppApi.getUserAuthRepo({}, {})
  expect(server.requests).toMatchObject([
    {
      method: 'GET',
      address: `${BASE_URL_AUTH}/api/1/cus/auth/user/`,
      headers: {authorization: 'Bearer new', sid: 'session'},
    },
    {headers: {authorization: 'Bearer old'}},
  ])
})

test('the queries for calendar events describe the user', async () => {
  await expect(AppApi.eventStatus()).rejects.toThrow()
  expect(server.requests).toEqual([])

  await UserAuthService.saveUserDetails(user)
  await AppApi.eventStatus()
  await AppApi.eventDetails('month', {month: 5, streams: '9'})
  await UserAuthService.saveUserDetails({id: 8})
  await AppApi.eventDetails()
  const path = `${BASE_URL_USER_DASHBOARD}/api/1/calender`
  expect(server.requests.map(({address}) => decodeURIComponent(address))).toEqual([
    `${path}/event-stats?filters=all&user_id=7&streams=1,4&preferred_education_levels=12,13`,
    `${path}/event-details?filters=month&user_id=7&streams=9&preferred_education_levels=12,13&month=5`,
    `${path}/event-details?filters=all&user_id=8`,
  ])
})

test('third-party services get none of our keys and tokens', async () => {
  await UserAuthService.saveUserLoginData({cookies: {qlr_jwt_access: 'token'}})
  server.answer = {body: {access_token: 'google'}}
  expect(await AppApi.getGoogleTokens({code: '4/0A&b', redirect_uri: ''})).toEqual({access_token: 'google'})
  await AppApi.getGeoLocationExt()
  await UserAuthService.saveAIAuthID('ai-7')
  await AppApi.brevantAI()

  expect(server.requests).toMatchObject([
    {method: 'POST', address: GOOGLE_TOKEN_URL, body: 'code=4%2F0A%26b&redirect_uri='},
    {method: 'GET', address: IP_LOCATION_URL},
    {method: 'POST', address: AI_VERIFY_OTP, body: {auth_id: 'ai-7'}},
  ])
  for (const {headers} of server.requests)
    for (const secret of ['authorization', 'x-api-key', 'x-auth-key'])
      expect(headers).not.toHaveProperty(secret)
})

describe('the hand-off to the AI chat', () => {
  const answers = (details: object, verification: {status?: number; body?: object}) => {
    server.answer = ({address}) => (address === AI_VERIFY_OTP ? verification : {body: {data: details}})
  }

  test('fetches the id once, and returns the page with the user’s data', async () => {
    await UserAuthService.saveUserDetails(user)
    await UserAuthService.saveUserLoginData({cookies: {}})
    answers({ai_user_id: 'ai-7'}, {body: {name: 'Asha', token: 'chat'}})
    const page = {url: BREVANT_AI_URL, name: 'Asha', token: 'chat'}
    expect(await AppApi.brevantAI()).toEqual(page)
    expect(await AppApi.brevantAI()).toEqual(page)
    expect(server.requests.map(({address}) => address)).toEqual([
      `${BASE_URL_AUTH}/api/1/cus/user-detail?user_id=7`,
      AI_VERIFY_OTP,
      AI_VERIFY_OTP,
    ])
  })

  test('returns nothing if the id is missing or refused', async () => {
    await UserAuthService.saveUserDetails(user)
    answers({name: 'Asha'}, {body: {}})
    expect(await AppApi.brevantAI()).toBeUndefined()
    expect(await UserAuthService.getAIAuthID()).toBeNull()

    for (const status of [201, 401]) {
      answers({ai_user_id: 'ai-7'}, {status, body: {}})
      expect(await AppApi.brevantAI()).toBeUndefined()
    }
  })
})

test('a chat id that arrives after a log-out isn’t stored for the next student', async () => {
  await UserAuthService.saveUserDetails(user)
  server.answer = async () => {
    await UserAuthService.logOutUesr()
    await UserAuthService.saveUserDetails({id: 8})
    return {body: {data: {ai_user_id: 'ai-7'}}}
  }
  expect(await AppApi.brevantAI()).toBeUndefined()
  expect(await UserAuthService.getAIAuthID()).toBeNull()
})

test('the request for web stories has only texts in its query', async () => {
  expect(await webStoriesRequest()).toMatchObject({
    url: `${WEBSTORIES_URL}/api/1/webstory/app`,
    method: 'GET',
    header: {Authorization: null},
    body: {count: '8', entity_type: 'all'},
  })
})
