import type {UserDetailsRecord} from '../src/core/loginStore'
import type {Account} from './accounts'
import {controls} from './controls'
import {cityNamed} from './data/cities'
import {createSandbox} from './server'
import {testStudent} from './testStudent'

const server = createSandbox()
beforeEach(() => controls.reset())
afterAll(() => server.close())

function signIn(fields?: Partial<Account>) {
  const {user, send} = testStudent(server, fields)
  const ask = async (path: string, payload?: object) => (await send(path, payload)).data
  const overview = async (query = ''): Promise<UserDetailsRecord> =>
    (await ask(`/dashboard.com/api/1/dashboard/user/detail/overview?user_id=${user.id}${query}`))
      .response_json
  return {user, ask, overview}
}

test('sign-in and profile return the same record, also after a change', async () => {
  const {user, ask, overview} = signIn()
  const {location_id, city_id, state_id} = cityNamed('Jaipur') ?? {}
  const change = {user_id: user.id, first_name: 'Asha Devi', last_name: 'Rao', location_id}
  await ask('/dashboard.com/api/1/dashboard/user/detail/update', change)

  const record = await overview()
  expect(record).toEqual(await ask('/auth.com/api/1/cus/auth/user/'))
  expect(record).toMatchObject({
    id: user.id,
    name: 'Asha Devi Rao',
    first_name: 'Asha Devi',
    location_id,
    location: {loc_string: 'Jaipur, Rajasthan, India'},
    city: [{id: city_id, name: 'Jaipur'}],
    state: [{id: state_id, name: 'Rajasthan'}],
    education_level: {name: 'Class 12'},
    education_stream_name: 'Engineering',
    domain_id: 18,
    domain_details: {domain_id: 18, name: 'www'},
  })
})

test('the profile says which blocks of the home page still ask for feedback, if that is requested', async () => {
  const {user, ask, overview} = signIn()
  await ask('/dashboard.com/api/1/dashboard/discover/feedback', {user_id: user.id, block_id: 3, feedback: 1})
  expect(await overview()).not.toHaveProperty('block_feedback')
  expect(await overview('&block_feedback=1')).toMatchObject({
    block_feedback: [{id: 1, show_status: true}, {}, {id: 3, show_status: false}, {}],
  })
})

test('the main stream of an area comes with the matching streams of the others', async () => {
  const user_interests = {
    indian_colleges: [{stream_id: 1}, {stream_id: 2, is_primary: 1}],
    online_degree: [],
    school: [{id: 3}],
  } satisfies Account['user_interests']
  const {user, ask} = signIn({user_interests})
  expect(await ask(`/dashboard.com/api/1/dashboard/user/streams?user_id=${user.id}`)).toEqual({
    response_json: {
      primary_ids: {indian_colleges: {id: 2, relevent_ids: {study_abroad: 2, online_degree: 2}}},
    },
  })
})
