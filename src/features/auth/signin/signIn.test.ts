/*
 * Runs the sign-in against a recording server and a store of its own for each test, then checks
 * the ending it resolves to, the requests that were sent and what the device has stored. A test
 * first sets the server's answers, then dispatches `signIn` or calls `saveLoginSession` directly.
 * The stored login is shared by the tests, so each one starts by logging out.
 */
import {USER_AUTH_ASYNC_HEADER} from '#/core/headers'
import {type SessionRecord, UserAuthService} from '#/core/loginStore'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {clearLogindata} from '#/store/login'
import {saveLoginSession} from './saveLoginSession'
import {type Ending, signIn} from './signIn'

const server = recordingServer()
beforeEach(() => UserAuthService.logOutUesr())

/**
 * Has the three things that `saveLoginSession` insists on: an answer, a token and a session. The
 * failing cases below leave out one part at a time.
 */
const session = {
  user_session_data: {sid: 'sid-1', session: 'session_id'},
  cookies: {qlr_jwt_access: 'token-1'},
  decrypt_user_id: 7,
}
const FORM = {cta_clicked: 'login', otp: 1234} as const
const asha = {id: 7, name: 'Asha', email: 'asha@mail.in'}

/** The server's answers, keyed by the last segment of the path. */
const backend = (answers: Record<string, object | 'none'>) => {
  server.answer = ({address}): ServerAnswer => {
    // A trailing slash leaves an empty last piece, which the filter drops, so 'auth/user/' is
    // keyed as 'user'.
    const name = new URL(address).pathname.split('/').filter(Boolean).pop() ?? ''
    const data = answers[name]
    // 'none' is passed on as it is, while other data gets the usual envelope. A name without an
    // entry gets `result: true` and no data.
    return data === 'none' ? data : {body: {result: true, data}}
  }
}
/**
 * The leading slash yields an empty first piece. Dropping it and four more segments turns
 * '/a/b/c/d/login' into 'login'. A trailing slash stays, as in 'auth/user/'.
 */
const sent = () => server.requests.map(({address}) => new URL(address).pathname.split('/').slice(5).join('/'))

test('a student with a complete profile is signed in, and the next request has the new token', async () => {
  backend({login: {otp_response: true, ...session}, user: asha})

  const ending = await createAppStore().dispatch(signIn('mobileCode', FORM, {}))

  expect(ending).toEqual({do: 'goHome'})
  // The list is exact: a login that brings a session needs neither of the profile requests.
  expect(sent()).toEqual(['login', 'auth/user/'])
  expect(server.requests[1]?.headers).toMatchObject({authorization: 'Bearer token-1', sid: 'sid-1'})
  expect(await UserAuthService.getAsyncUserDetails()).toEqual(asha)
  // One record holds the session data, the token and the user id, which arrive in separate parts
  // of the answer.
  expect((await UserAuthService.getUserCookies()).cookies).toEqual({
    sid: 'sid-1',
    session: 'session_id',
    qlr_jwt_access: 'token-1',
    decrypt_user_id: 7,
  })
  expect(await USER_AUTH_ASYNC_HEADER()).toMatchObject({Authorization: 'Bearer token-1'})
})

// The first three cases would get a valid user from the server, so it is the incomplete answer
// that stops them. The last two have a complete answer and fail at the request for the user.
test.each<[string, {user_session_data?: SessionRecord; cookies?: SessionRecord}, ServerAnswer]>([
  ['without session data', {cookies: session.cookies}, {body: {data: asha}}],
  ['without a session', {...session, user_session_data: {sid: 'sid-1'}}, {body: {data: asha}}],
  ['without a token', {user_session_data: session.user_session_data}, {body: {data: asha}}],
  ['whose user is not found', session, {status: 401}],
  ['whose user never arrives', session, 'none'],
])('an answer %s doesn’t sign the student in', async (_, data, answer) => {
  server.answer = answer
  expect(await saveLoginSession(data)).toBe(false)
  expect((await UserAuthService.checkUserLogin()).result).toBe(false)
})

test('going back while the session is being saved cancels the sign-in', async () => {
  const {dispatch} = createAppStore()
  server.answer = ({address}) => {
    if (!address.includes('auth/user')) return {body: {result: true, data: {otp_response: true, ...session}}}
    // Does what leaving the screen does, while the user request is under way. `isWanted` then
    // finds null in the store, and the work resolves to nothing instead of an error.
    dispatch(clearLogindata())
    return {body: {data: asha}}
  }
  expect(await dispatch(signIn('mobileCode', FORM, {}))).toBeUndefined()
  expect((await UserAuthService.checkUserLogin()).result).toBe(false)
  // The record is stored before the login, so it has to be checked separately from the login.
  expect(await UserAuthService.getAsyncUserDetails()).toBeNull()
})

test('an incomplete profile opens its page, prefilled with the known values', async () => {
  const login = {
    otp_response: true,
    ask_update_profile: true,
    user_id: 7,
    user_domain_data: {id: 18, url: 'https://site'},
  }
  const details = {name: 'Asha', location: {city_name: 'Pune'}}
  const known = {
    user_domain_id: 18,
    current_url: 'https://site',
    user_id: 7,
    user_name: 'Asha',
    education_level: 12,
  }
  const verdict = {form_label: 'Nearly there', user_education_level: 12}
  const open = async (proof: 'mobileCode' | 'emailAddress', missing: string) => {
    // The three requests run in this order. `missing` is the field that decides which page opens.
    backend({login, 'user-detail': details, 'update-profile': {...verdict, required_field: [missing]}})
    return createAppStore().dispatch(signIn(proof, FORM, {}))
  }

  expect(await open('mobileCode', 'target_year')).toEqual({
    do: 'open',
    page: 'UpdateProfileStack',
    params: {
      screen: 'UpdateProfileFirst',
      params: {
        form_label: 'Nearly there',
        from: 'update_profile',
        required_field: ['target_year'],
        prefilledData: known,
      },
    },
  })
  expect(server.requests[2]?.body).toEqual({
    user_id: 7,
    certification: false,
    current_url: 'https://site',
    cta_clicked: 'login',
    page: 'otp_screen',
  })
  // The location is prefilled only on the basic details page, next to the values that both pages
  // get.
  expect(await open('emailAddress', 'location')).toMatchObject({
    page: 'UserProfile',
    params: {
      screen: 'UserDetails',
      params: {label: 'Update your Profile', prefilledData: {...known, location: details.location}},
    },
  })
})

test('a new number starts the sign-up', async () => {
  const data = {ask_update_profile: true, user_type: 'new_user', user_uuid: 'u-1', user_email: 'held@mail.in'}
  backend({login: {otp_response: true, ...data, user_domain_data: {id: 18, url: 'https://site'}}})
  const known = {mobile_number: '9876543210', country_code: '+91', email: 'typed@mail.in'}
  const seed = {
    mobile_number: '9876543210',
    country_code: '+91',
    email: 'held@mail.in',
    user_domain_id: 18,
    current_url: 'https://site',
    user_uuid: 'u-1',
    user_type: 'new_user',
  }
  const {dispatch} = createAppStore()
  const open = {do: 'open', page: 'UserProfile', params: {screen: 'UserDetails', params: seed}}
  expect(await dispatch(signIn('mobileCode', FORM, known))).toEqual(open)
  // After an email step the typed address was just proved, so it wins over the one in the server's
  // answer. After a mobile code the server's address is used, as above.
  expect(await dispatch(signIn('emailAddress', FORM, known))).toMatchObject({
    params: {params: {email: 'typed@mail.in'}},
  })
})

test('a retry continues from the failed request, and doesn’t send the code again', async () => {
  const login = {otp_response: true, ask_update_profile: true, user_id: 7, user_domain_id: 18}
  backend({login, 'user-detail': {name: 'Asha'}, 'update-profile': 'none', user: asha})
  const {dispatch} = createAppStore()
  const failure = (await dispatch(signIn('mobileCode', FORM, {}))) as Extract<Ending, {do: 'retry'}>
  expect(failure).toMatchObject({do: 'retry', message: expect.stringContaining('internet connection')})

  // There is no entry for 'login' now, so a retry that sent the code again would get no data and
  // couldn't end at home.
  backend({'user-detail': {name: 'Asha'}, 'update-profile': session, user: asha})
  expect(await dispatch(failure.retry)).toEqual({do: 'goHome'})
  expect(sent().filter(path => path === 'login')).toHaveLength(1)
})
