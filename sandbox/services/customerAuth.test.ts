import {readSettings} from '../../src/platform/settings'
import type {LoginAnswer} from '../../src/services/AppApi'
import {accounts} from '../accounts'
import {controls} from '../controls'
import {createSandbox} from '../server'
import {signInCases} from '../signInCases'

const server = createSandbox()
beforeEach(() => controls.reset())
afterAll(() => server.close())

async function post(path: string, payload: object) {
  const headers = {'x-api-key': readSettings({}).WEB_API_KEY}
  const answer = await server.inject({method: 'POST', url: `/auth.com/api/1/cus/${path}`, headers, payload})
  return {status: answer.statusCode, data: (answer.json() as LoginAnswer).data}
}
const signIn = async (mobile_number: string) =>
  (await post('login', {mobile_number, otp_on: 'mobile', otp: 1234})).data

test('missing profile fields are asked once, and later sign-ins need none', async () => {
  const {mobile = '', missing = []} =
    signInCases.find(({description}) => description.includes('one page')) ?? {}
  const login = await signIn(mobile)
  expect(login).toMatchObject({otp_response: true, ask_update_profile: true})
  const update = async (form: object) =>
    (await post('update-profile', {user_id: login?.user_id, cta_clicked: 'login', ...form})).data

  expect(await update({page: 'otp_screen'})).toMatchObject({required_field: missing, proceed: true})
  expect(await update({passing_year: '2026'})).toMatchObject({required_field: missing.slice(1)})
  const answers = {education_interest: true, degree_interested: 4, domain_id: 18, interested_in: [1, 2]}
  expect(await update(answers)).toMatchObject({submit: true})
  const last = await update({...answers, submit: true})
  expect(last).toMatchObject({user_session_data: {session: expect.any(String)}})
  expect(last).not.toHaveProperty('submit')

  expect(await signIn(mobile)).toMatchObject({cookies: {qlr_jwt_access: expect.any(String)}})
})

test('posting the last step creates an account, and can be retried after a lost response', async () => {
  const login = await signIn('9123456780')
  expect(login).toMatchObject({user_type: 'new_user', ask_update_profile: true})
  const record = {user_uuid: login?.user_uuid, name: 'Nila Rao', location: 1002, user_domain_id: 18}
  expect(await post('signup', record)).toMatchObject({status: 200, data: {}})
  expect(await post('signup', {...record, submit: true})).toMatchObject({status: 400})
  expect(await signIn('9123456780')).toMatchObject({user_type: 'new_user'})

  const whole = {...record, education_level: 7, submit: true}
  for (const _ of ['lost', 'sent again'])
    expect(await post('signup', whole)).toMatchObject({
      status: 201,
      data: {user_session_data: {session: expect.any(String)}},
    })
  const known = await signIn('9123456780')
  expect(known).not.toHaveProperty('user_type')
  expect(accounts[`${known?.decrypt_user_id}`]).toMatchObject({
    name: 'Nila Rao',
    phone_number: '9123456780',
    location: {location_id: 1002},
  })
})

test('new students get colleges recommended where they want to study, also if they tick nothing', async () => {
  for (const [mobile, domain_id, id] of [
    ['9123456781', 18, 5],
    ['9123456782', 16, 3],
  ] as const) {
    const {user_uuid} = (await signIn(mobile)) ?? {}
    const profile = {
      user_uuid,
      name: 'Nila Rao',
      location: 1002,
      user_domain_id: domain_id,
      education_level: 22,
    }
    await post('signup', {...profile, degree_interested: 4, domain_id, interested_in: [], submit: true})
    const known = await signIn(mobile)
    expect(accounts[`${known?.decrypt_user_id}`]).toMatchObject({user_preferences: [{id}]})
  }
})

test('signing in needs a verified number', async () => {
  const {user} = controls.signIn()
  const mobile = user.phone_number
  expect(await post('signup', {mobile_number: mobile, submit: true})).toMatchObject({status: 403})
  expect(await post('update-profile', {user_id: user.id, submit: true})).toMatchObject({status: 403})
  const email = {mobile_otp_verify: true, mobile_number: Number(mobile), email: 'asha@mail.in'}
  expect((await post('login', email)).data).toMatchObject({otp_response: false})
  for (const otp of [4321, null, undefined])
    expect((await post('login', {mobile_number: mobile, otp_on: 'mobile', otp})).data).toEqual({
      otp_response: false,
      required_field: ['otp'],
    })
})
