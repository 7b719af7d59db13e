import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {createStack} from '#/navigation/createStack'
import {lazyScreen} from '#/navigation/lazyScreen'
import {navigationRef, navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName} from '#/navigation/routes'
import {TestApp} from '#/navigation/TestApp'
import {recordingServer} from '#/services/recordingServer'
import {Text} from '#/ui/Text'
import {EmailVerifyScreen} from './signin/EmailVerifyScreen'
import {MobileInputScreen} from './signin/MobileInputScreen'
import {OtpMobileEmailScreen} from './signin/OtpMobileEmailScreen'
import {UpdateProfileScreenFirst} from './signup/UpdateProfileScreenFirst'
import {UserBasicDetails} from './signup/UserBasicDetails'
import {UserEducationDetails} from './signup/UserEducationDetails'
import {UserGoals} from './signup/UserGoals'

const server = recordingServer()

const screens = {
  MobileInputScreen,
  OtpMobileEmailScreen,
  EmailVerifyScreen,
  UserBasicDetails,
  UserEducationDetails,
  UserGoals,
  UpdateProfileScreenFirst,
}
const page = (name: keyof typeof screens) => lazyScreen(async () => screens, name)
const Stack = createStack(APP_SCREENS.HOME_STACK, {
  [APP_SCREENS.HOME_STACK]: () => <Text>Start</Text>,
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: page('MobileInputScreen'),
  [APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN]: page('OtpMobileEmailScreen'),
  [APP_SCREENS.EMAIL_VERIFY_SCREEN]: page('EmailVerifyScreen'),
  [APP_SCREENS.USER_DETAILS]: page('UserBasicDetails'),
  [APP_SCREENS.USER_EDUCATION_DETAILS]: page('UserEducationDetails'),
  [APP_SCREENS.USER_GOALS]: page('UserGoals'),
  [APP_SCREENS.UPDATE_PROFILE_FIRST]: page('UpdateProfileScreenFirst'),
})

/** A page, a text to type there, and a picker to open. */
interface Visit {
  page: RouteName
  params?: object
  type?: [field: string, text: string]
  pick?: RegExp
}
const VISITS: Visit[] = [
  {page: APP_SCREENS.MOBILE_INPUT_SCREEN, params: {}, type: ['Enter mobile number', '9876543210']},
  {page: APP_SCREENS.EMAIL_VERIFY_SCREEN, params: {}, type: ['Enter your email id', 'asha@mail.in']},
  {
    page: APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN,
    params: {otpOn: 'mobile', mobile_number: '9876543210'},
    type: ['Digit 1 of 4', '1234'],
  },
  {
    page: APP_SCREENS.USER_DETAILS,
    params: {user_uuid: 'u'},
    type: ['Enter your full name', 'Asha Rao'],
    pick: /^Select city/,
  },
  {page: APP_SCREENS.USER_EDUCATION_DETAILS, params: {user_domain_id: '18'}, pick: /^What are you currently/},
  {
    page: APP_SCREENS.USER_GOALS,
    params: {user_domain_id: '18', education_level: '23'},
    pick: /^Course interest/,
  },
  {
    page: APP_SCREENS.UPDATE_PROFILE_FIRST,
    params: {required_field: ['email', 'country'], prefilledData: {user_id: '7'}},
    type: ['Email', 'asha@mail.in'],
    pick: /^Which Countries/,
  },
]

const MALFORMED = [
  null,
  '',
  [],
  {result: true, data: null},
  {result: true, data: 'x'},
  {result: true, data: [null, {}]},
  {result: '1', data: {values: null, required_field: 'email', form_label: {}, message: {}}},
  {result: true, data: {values: [null, {}, {label: 'Arts'}, {id: '4', value: 5}], required_field: [null]}},
  {
    result: true,
    data: {values: {total_pages: '1', locations: {Goa: null, Kerala: [null]}}, otp_response: 'x'},
  },
]

/** Finds what lets the student continue: a retry, a message or an empty list. */
const nextAction = () =>
  screen.findAllByText(/^(Try again|No options found|OK|Login|5|Entered OTP is incorrect or expired)$/)

test.each(MALFORMED.map(body => [JSON.stringify(body), body]))(
  'after answers like %s, every page still shows the typed text and a way to continue',
  async (_, body) => {
    server.answer = {body}
    for (const {page, params, type, pick} of VISITS) {
      render(
        <TestApp>
          <Stack />
        </TestApp>,
      )
      await screen.findByText('Start')
      act(() => navToScreen(navigationRef.current ?? undefined, page, NAV_ACTION.NAVIGATE, params as never))
      if (type) fireEvent.changeText(await screen.findByLabelText(type[0]), type[1])
      if (pick) fireEvent.press(await screen.findByRole('button', {name: pick}))
      expect([page, (await nextAction()).length > 0]).toEqual([page, true])
      if (type)
        expect(screen.getByLabelText(type[0])).toHaveDisplayValue(
          type[1].slice(0, type[0] === 'Digit 1 of 4' ? 1 : 99),
        )
      screen.unmount()
    }
  },
)
