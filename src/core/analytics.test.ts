import {recorded} from '#/platform/recorder'
import {ClevertapEvents, pushEvent, pushSignupEvent, updateCleverTapProfile} from './analytics'
import {UserAuthService} from './loginStore'

beforeEach(() => recorded.splice(0))

test('an event reaches both services under one name', () => {
  const properties = {page_name: 'Home', device_type: 'mine'}
  pushEvent('Page  Viewed', properties)
  expect(recorded).toEqual([
    {call: 'engagement.recordEvent', args: ['page_viewed', {page_name: 'Home', device_type: 'Android'}]},
    {call: 'analytics.logEvent', args: ['page_viewed', {page_name: 'Home', device_type: 'mine'}]},
  ])
  expect(properties.device_type).toBe('mine')
})

test('the sign-up event describes the new user under its own property names', () => {
  const answer = {
    status: 200,
    data: {
      msg: {
        Name: 'ASHA',
        push_status: 1,
        current_education_level: 12,
        college_admission_target_year: '',
        brevant_user_id: 7,
        country: 'India',
      },
    },
  }
  pushSignupEvent(answer, {name: 'Asha', email: '', mobile_number: '9876543210'})
  pushSignupEvent({status: 200, data: {}}, {name: 'Ravi'})
  expect(recorded.filter(({call}) => call === 'analytics.logEvent')).toEqual([
    {
      call: 'analytics.logEvent',
      args: [
        'signup_success',
        {studying_in: 12, uid: 7, country: 'India', name: 'Asha', mobile: '9876543210'},
      ],
    },
    {call: 'analytics.logEvent', args: ['signup_success', {name: 'Ravi'}]},
  ])
})

test('the engagement service gets the user at sign-in, and each change', async () => {
  await UserAuthService.getSaveUserAuthData({id: 7, name: 'Asha', email: 'a@b.in', phone_number: '98'})
  updateCleverTapProfile('new@b.in', {'MSG-push-all': false})
  expect(recorded).toMatchObject([
    {call: 'engagement.loginUser', args: [{Identity: 7, Name: 'Asha', Email: 'a@b.in', Phone: '98'}]},
    {call: 'engagement.updateUser', args: [{Email: 'new@b.in', 'MSG-push-all': false}]},
  ])
})

test('every event has a unique name, in a form that both services accept', () => {
  for (const name of Object.values(ClevertapEvents)) pushEvent(name)
  const sent = recorded.flatMap(({call, args}) => (call === 'analytics.logEvent' ? `${args[0]}` : []))
  expect(new Set(sent).size).toBe(sent.length)
  expect(sent.filter(name => !/^[a-z][a-z\d_]{0,39}$/.test(name))).toEqual([])
})
