import {type LoginData, nextProfileStep, nextStep, type Proof} from './answerRouting'

const proved = {otp_response: true}
const asks = (field: string, otp_response = false) => ({otp_response, required_field: [field]})
const sheet = (message: string) => expect.objectContaining({message})
const UNEXPECTED = sheet('Mobile verification faild! \n please login again')

test.each<[Proof, LoginData | undefined, unknown]>([
  ['mobileCode', undefined, 'wrongCode'],
  ['mobileCode', {}, 'wrongCode'],
  ['mobileCode', asks('otp'), 'wrongCode'],
  ['mobileCode', asks('otp', true), 'wrongCode'],
  ['mobileCode', asks('email', true), 'askEmail'],
  ['mobileCode', asks('email_otp', true), UNEXPECTED],
  ['mobileCode', proved, 'saveSession'],
  ['mobileCode', {...proved, required_field: []}, 'saveSession'],
  ['mobileCode', {...proved, ask_update_profile: true, user_type: 'new_user'}, 'signUp'],
  ['mobileCode', {...proved, ask_update_profile: true}, 'checkProfile'],

  ['emailCode', undefined, 'wrongCode'],
  ['emailCode', asks('email_otp'), 'wrongCode'],
  ['emailCode', asks('email'), UNEXPECTED],
  ['emailCode', asks('email', true), 'saveSession'],
  ['emailCode', {}, 'saveSession'],
  ['emailCode', {...proved, ask_update_profile: true}, 'checkProfile'],

  ['emailAddress', undefined, sheet('Internal exception!, Try Again')],
  ['emailAddress', asks('email_confirm'), 'confirmEmail'],
  ['emailAddress', asks('email_otp'), 'proveEmail'],
  ['emailAddress', asks('otp'), sheet('Mobile verification field! \n plase login again')],
  ['emailAddress', {...proved, ask_update_profile: true, user_type: 'new_user'}, 'signUp'],
])('after a %s the answer %j leads to %s', (proof, answer, step) => {
  expect(nextStep(proof, answer)).toEqual(step)
})

test.each<[Proof, Partial<LoginData>, Partial<LoginData>, string]>([
  ['mobileCode', {}, {required_field: ['location', 'education_level']}, 'basicDetails'],
  ['mobileCode', {}, {required_field: ['education_level']}, 'completeProfile'],
  ['mobileCode', {user_domain_id: '16'}, {required_field: []}, 'saveSession'],
  ['mobileCode', {user_domain_id: 20}, {}, 'basicDetails'],
  ['emailAddress', {user_domain_id: 16}, {required_field: []}, 'completeProfile'],
  ['emailAddress', {user_domain_id: 16}, {}, 'saveSession'],
])('after a %s, login %j and verdict %j lead to %s', (proof, login, verdict, step) => {
  expect(nextProfileStep(proof, login, verdict)).toBe(step)
})
