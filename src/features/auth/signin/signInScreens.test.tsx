/*
 * Drives the sign-in pages in a real navigation stack, by typing, pressing and delivering an SMS.
 * The server looks up `backend` at the moment of each request, so a test steers the next step by
 * changing an entry just before it. The checks read the screen, the requests sent and the names of
 * the open routes. Pages and answers arrive asynchronously, so the tests wait for a visible text
 * or a request before they go on.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {UserAuthService} from '#/core/loginStore'
import {createStack} from '#/navigation/createStack'
import {lazyScreen} from '#/navigation/lazyScreen'
import {navigationRef, navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {TestApp} from '#/navigation/TestApp'
import * as links from '#/platform/links'
import {recorded} from '#/platform/recorder'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {Text} from '#/ui/Text'
import {EmailVerifyScreen} from './EmailVerifyScreen'
import {MobileInputScreen} from './MobileInputScreen'
import {OtpMobileEmailScreen} from './OtpMobileEmailScreen'

const server = recordingServer()
/**
 * Makes a page that only shows its name, which is enough to see that the sign-in opened it.
 */
const page = (name: string) => () => <Text>{name}</Text>

const screens = {MobileInputScreen, OtpMobileEmailScreen, EmailVerifyScreen}
const Stack = createStack(APP_SCREENS.MOBILE_INPUT_SCREEN, {
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: lazyScreen(async () => screens, 'MobileInputScreen'),
  [APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN]: lazyScreen(async () => screens, 'OtpMobileEmailScreen'),
  [APP_SCREENS.EMAIL_VERIFY_SCREEN]: lazyScreen(async () => screens, 'EmailVerifyScreen'),
  [APP_SCREENS.USER_PROFILE]: page('Sign-up'),
  [APP_SCREENS.HOME_STACK]: page('Home'),
})

/** The backend's answers, keyed by the last segment of the path. */
let backend: Record<string, ServerAnswer | Promise<ServerAnswer>>
const data = (data: object) => ({body: {result: true, data}})
const ALLOWED = data({authorization: true})
let store: ReturnType<typeof createAppStore>

beforeEach(async () => {
  await UserAuthService.logOutUesr()
  backend = {'check-block-user': ALLOWED}
  // `findLast(Boolean)` skips the empty piece after a trailing slash. A path without an entry gets
  // an empty answer, which is how 'otp-send' succeeds by default.
  server.answer = ({address}) => backend[new URL(address).pathname.split('/').findLast(Boolean) ?? ''] ?? {}
  store = createAppStore()
  render(
    <TestApp store={store}>
      <Stack />
    </TestApp>,
  )
  // The first page is loaded lazily, so its fields can't be used before this text appears.
  await screen.findByText('Login/Signup')
})

const sent = (path: string) => server.requests.filter(({address}) => address.includes(path))
const typeNumber = (number: string) =>
  fireEvent.changeText(screen.getByLabelText('Enter mobile number'), number)
const requestOtp = () => screen.getByRole('button', {name: 'Request OTP'})
const typeCode = (code: string) => fireEvent.changeText(screen.getByLabelText('Digit 1 of 4'), code)
/**
 * Lists the stack from the bottom page to the visible one.
 */
const openRoutes = () => navigationRef.getRootState()?.routes.map(({name}) => name)

/**
 * Looks into the store because the code page is visible before its OTP request has finished.
 */
const codeIsSent = () =>
  waitFor(() =>
    expect(store.getState().userOtpReducer).toMatchObject({userOtpLoading: null, userOtpData: {}}),
  )

async function openCodePage() {
  typeNumber('9876543210')
  // The button stays disabled until the server has allowed the number.
  await waitFor(() => expect(requestOtp()).toBeEnabled())
  fireEvent.press(requestOtp())
  await screen.findByText('Verify Mobile Number')
  await codeIsSent()
}

test('only an allowed number can request an OTP, and the answer for an older number is stale', async () => {
  typeNumber('98765')
  // The first number is too short to judge, and this one has ten digits but starts with 5. Neither
  // is sent to the server. With '587' the number is incomplete again, so the message goes.
  typeNumber('5876543210')
  expect(screen.getByText('Invalid mobile number')).toBeOnTheScreen()
  expect(sent('check-block-user')).toEqual([])
  typeNumber('587')
  expect(screen.queryByText('Invalid mobile number')).toBeNull()

  // Keeps the promise's resolver, so that the check of the first number can be answered after that
  // of the second.
  let answerLate = (_: ServerAnswer) => {}
  backend['check-block-user'] = new Promise(done => {
    answerLate = done
  })
  typeNumber('+91 98765 43210')
  // The prefix and the spaces are gone: the check is sent for the plain ten digits.
  await waitFor(() => expect(sent('mobile_number=9876543210')).toHaveLength(1))
  backend['check-block-user'] = {status: 401, body: {data: {message: 'This number is blocked.'}}}
  typeNumber('9876543211')
  await screen.findByText('This number is blocked.')
  // This approval belongs to the older number. If it counted for the current one, a blocked number
  // could request an OTP.
  answerLate(ALLOWED)
  fireEvent.press(screen.getByRole('button', {name: 'OK'}))
  expect(requestOtp()).toBeDisabled()
})

test('Enter right after the last digit waits for the check, unless the number changes meanwhile', async () => {
  const answers: ((_: ServerAnswer) => void)[] = []
  const hold = () => {
    // The promise runs its callback at once, so `answers` is in the order of the calls: the first
    // entry belongs to the first number typed after `hold`.
    backend['check-block-user'] = new Promise(done => answers.push(done))
  }
  const enter = () => fireEvent(screen.getByLabelText('Enter mobile number'), 'submitEditing')
  hold()
  typeNumber('9876543210')
  enter()
  await waitFor(() => expect(sent('check-block-user')).toHaveLength(1))
  hold()
  typeNumber('9876543211')
  await waitFor(() => expect(sent('check-block-user')).toHaveLength(2))
  // Enter was pressed for this number, but the number has changed since, so its approval must not
  // open the code page. `act` lets pending updates finish before the check that nothing has
  // opened.
  await act(async () => answers[0]?.(ALLOWED))
  expect(openRoutes()).toEqual(['MobileInputScreen'])

  enter()
  answers[1]?.(ALLOWED)
  await screen.findByText('Verify Mobile Number')
  // Enter waits for the check that is already running and doesn't start a third one.
  expect(sent('check-block-user')).toHaveLength(2)
  await waitFor(() => expect(sent('otp-send')[0]?.body).toMatchObject({mobile_number: '9876543211'}))
})

test('a number is checked once, and every kind of refusal shows a reason', async () => {
  backend['check-block-user'] = data({authorization: false})
  typeNumber('9876543210')
  await screen.findByText('This number can’t be used to sign in. Please try another one.')
  // Keys after the tenth digit.
  typeNumber('9876543210a')
  typeNumber('98765432109')
  backend['check-block-user'] = {status: 429, body: {message: 'Too many numbers.'}}
  typeNumber('9876543211')
  await screen.findByText('Too many numbers.')
  // The extra keys left the number at the same ten digits, so only the two different numbers were
  // checked.
  expect(sent('check-block-user')).toHaveLength(2)
  fireEvent.press(screen.getByRole('button', {name: 'OK'}))

  // A status of 403 gives the general text, unlike the successful answer above with the same
  // `authorization: false`.
  backend['check-block-user'] = {status: 403, body: {data: {authorization: false}}}
  typeNumber('9876543214')
  await screen.findByText('Sorry, you can’t sign in right now.')
  fireEvent.press(screen.getByRole('button', {name: 'OK'}))

  // A refusal without a reason, but with a link to support, which doesn't open after the sheet was closed.
  const openPage = jest.spyOn(links, 'openOutside')
  backend['identify-deeplink'] = {body: {data: {params: {page_url: 'https://help.example'}}}}
  // A missing reason and an empty one must look the same. The index gives 9876543212 and
  // 9876543213, since only a new number is checked.
  for (const [index, message] of [undefined, ''].entries()) {
    const refusal = {message, contact_support_url: 'https://help.example'}
    backend['check-block-user'] = {status: 401, body: {data: refusal, message}}
    typeNumber(`987654321${index + 2}`)
    await screen.findByRole('button', {name: 'Contact support'})
    expect(screen.getByText('Sorry, you can’t sign in right now.')).toBeOnTheScreen()
    fireEvent.press(screen.getByRole('button', {name: 'Contact support'}))
    // Follows the press without a wait, so the sheet is closed before the link's answer can
    // arrive.
    fireEvent.press(screen.getByRole('button', {name: 'Close'}))
  }

  backend['check-block-user'] = ALLOWED
  // The next step types the number that was refused at the start. It is allowed now, so the old
  // refusal must not stick.
  typeNumber('')
  await openCodePage()
  backend.login = {status: 429, body: {result: false, message: 'Too many wrong codes'}}
  typeCode('1234')
  await screen.findByText('Too many wrong codes')
  // Checked last, when the late answers to both links have had time to arrive.
  expect(openPage).not.toHaveBeenCalled()
})

test('a failed check, OTP request or login can be retried without typing anything again', async () => {
  const tryAgain = () => fireEvent.press(screen.getByRole('button', {name: 'Try again'}))

  backend['check-block-user'] = 'none'
  typeNumber('9876543210')
  await screen.findByText(/check your internet connection/)
  backend['check-block-user'] = ALLOWED
  tryAgain()
  await waitFor(() => expect(requestOtp()).toBeEnabled())

  // The code page opens even though its OTP request fails, so the failure and its retry are shown
  // there.
  backend['otp-send'] = {status: 500}
  fireEvent.press(requestOtp())
  await screen.findByText(/went wrong on our side/)
  expect(screen.getByText(/could not send a 4 digit OTP/)).toBeOnTheScreen()
  backend['otp-send'] = {}
  tryAgain()
  await screen.findByText(/has sent a 4 digit OTP/)

  backend.login = 'none'
  typeCode('1234')
  await screen.findByText(/check your internet connection/)
  backend.login = data({otp_response: true, ask_update_profile: true, user_type: 'new_user'})
  tryAgain()
  await screen.findByText('Sign-up')
  // The second login is the retry: it repeats the typed code, as a number, and the mobile number.
  expect(sent('cus/login')[1]?.body).toMatchObject({otp: 1234, mobile_number: '9876543210', otp_on: 'mobile'})
  // Only the code page is replaced, so going back leads to the number.
  expect(openRoutes()).toEqual(['MobileInputScreen', 'UserProfile'])
})

test('a code is read from an SMS and submitted once, and a wrong one shows an error until it is changed', async () => {
  backend.login = data({otp_response: false, required_field: ['otp']})
  await openCodePage()
  // The page passes its callback to the platform's SMS listener. Calling the latest one delivers a
  // message.
  const message = recorded.findLast(({call}) => call === 'smsCode.listen')?.args[0] as (text: string) => void
  act(() => message('No code in here: 123'))
  // The first message has only three digits in a row and is ignored. This one has six, of which
  // the first four are taken: 4821.
  act(() => message('482193 is your code'))
  await screen.findByText('Entered OTP is incorrect or expired')
  expect(sent('cus/login').map(({body}) => (body as {otp: number}).otp)).toEqual([4821])
  expect(screen.getByLabelText('Digit 4 of 4')).toHaveDisplayValue('1')

  fireEvent.changeText(screen.getByLabelText('Digit 4 of 4'), '')
  expect(screen.queryByText('Entered OTP is incorrect or expired')).toBeNull()
  // Neither the wrong code nor its correction requests a new OTP.
  expect(sent('otp-send')).toHaveLength(1)
})

test('after the address is verified, the next page replaces all pages of the sign-in', async () => {
  backend.login = data({otp_response: true, required_field: ['email']})
  backend.signup = data({values: [{value: 'mail.in'}]})
  await openCodePage()
  typeCode('1234')
  await screen.findByText('Enter email')
  expect(openRoutes()).toEqual(['MobileInputScreen', 'EmailVerifyScreen'])

  const field = screen.getByLabelText('Enter your email id')
  fireEvent.changeText(field, 'asha+1@mail')
  await screen.findByText('Invalid email')
  fireEvent.changeText(field, 'asha@mail.in')
  backend.login = 'none'
  fireEvent(field, 'submitEditing')
  await screen.findByRole('button', {name: 'Try again'})
  // A retry would send the form with the earlier address, so changing the address has to withdraw
  // it.
  fireEvent.changeText(field, 'asha+1@mail.in')
  expect(screen.queryByRole('button', {name: 'Try again'})).toBeNull()

  // "Continue" is pressed before the check of a change, which then refuses the address and suggests others.
  backend['check-block-user'] = data({authorization: false})
  fireEvent.changeText(field, 'asha+1@mail.inn')
  fireEvent.press(screen.getByRole('button', {name: 'Continue'}))
  // The login still gets no answer, so this attempt fails as well and offers a retry next to the
  // suggestion.
  await screen.findByRole('button', {name: 'Try again'})
  const suggestion = await screen.findByText('asha+1@mail.in')
  backend['check-block-user'] = ALLOWED
  fireEvent.press(suggestion)
  expect(screen.queryByRole('button', {name: 'Try again'})).toBeNull()
  // The server asks two things in turn: to confirm the address, and then to prove it with a code.
  // Each answer is set before the press that triggers the login.
  backend.login = data({otp_response: false, required_field: ['email_confirm']})
  fireEvent(field, 'submitEditing')
  await screen.findByText('Do you want to proceed with this email id?')
  backend.login = data({otp_response: false, required_field: ['email_otp']})
  fireEvent.press(screen.getByRole('button', {name: 'Yes'}))
  await screen.findByText('Verify Email')
  expect(sent('cus/login').at(-1)?.body).toMatchObject({email: 'asha+1@mail.in', email_confirm: true})
  // Without this wait, the last 'otp-send' could still be the one for the mobile number.
  await codeIsSent()
  expect(sent('otp-send').at(-1)?.body).toMatchObject({email: 'asha+1@mail.in'})

  backend.login = data({otp_response: true, ask_update_profile: true, user_type: 'new_user'})
  typeCode('1234')
  await screen.findByText('Sign-up')
  // The number page, the email page and the code page are gone, so the student can't go back to a
  // finished sign-in.
  expect(openRoutes()).toEqual(['UserProfile'])
})

test('a signed-in student verifies a new address and returns to the profile', async () => {
  // Any value but true must count as a wrong code, here a text instead of false.
  backend['otp-verify'] = data({otp_response: 'expired'})
  const params = {pageSource: 'EmailVerifyOtp', otpOn: 'email', email: 'asha@mail.in'} as const
  act(() =>
    navToScreen(
      navigationRef.current ?? undefined,
      APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN,
      NAV_ACTION.NAVIGATE,
      params,
    ),
  )
  await screen.findByText(/\*{4}@mail\.in/)
  typeCode('1111')
  await screen.findByText('Entered OTP is incorrect or expired')
  backend['otp-verify'] = data({otp_response: true})
  typeCode('1234')
  // The code page closes itself and uncovers the page below, which in this test is the number
  // page.
  await waitFor(() => expect(openRoutes()).toEqual(['MobileInputScreen']))
  // The code goes to 'otp-verify' instead, since a login would start a second sign-in.
  expect(sent('cus/login')).toEqual([])
})
