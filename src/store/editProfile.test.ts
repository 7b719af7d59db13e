import {UserAuthService} from '#/core/loginStore'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from './appStore'
import {CLEAR_STATE, clearState} from './clearState'
import {
  clearUpdateEducationHistoryData,
  deleteTargetExam,
  fetchEducationHistoryField,
  fetchProfileOverview,
  fetchTargetExamField,
  isUpdateScreen,
  updateEducationHistory,
} from './editProfile'

const server = recordingServer()

const signIn = () => UserAuthService.saveUserLoginData({user_session_data: {session: 'sessionid'}})

function setUp() {
  const store = createAppStore()
  return {store, profile: () => store.getState().editProfileReducer}
}

test('a loaded profile is stored as the user record if a user is signed in', async () => {
  const {store} = setUp()
  const profile = {id: 7, name: 'Asha', about: 'Curious'}
  const load = async (response_json?: object) => {
    server.answer = {body: {data: {response_json}}}
    await store.dispatch(fetchProfileOverview({user_id: 7}))
    await server.settled()
    return UserAuthService.getAsyncUserDetails()
  }

  expect(await load(profile)).toBeNull()
  await signIn()
  expect(await load(profile)).toEqual(profile)
  expect(await load(undefined)).toEqual(profile)
  expect(await load({name: 'Nobody'})).toEqual(profile)
})

test('a profile that arrives after a log-out is dropped', async () => {
  const {store, profile} = setUp()
  await signIn()
  const start = profile()
  const release = server.hold()
  const overview = store.dispatch(fetchProfileOverview({user_id: 7}))

  await UserAuthService.logOutUesr()
  store.dispatch(clearState(CLEAR_STATE))
  await release('overview', {body: {data: {response_json: {id: 7, name: 'Asha'}}}})
  await overview
  await server.settled()
  expect(profile()).toBe(start)
  expect(await UserAuthService.getAsyncUserDetails()).toBeNull()
})

test('the dashboard only reloads after changes that the server has accepted', async () => {
  const {store, profile} = setUp()
  const history = {user_id: 7, education_level: 17}
  for (const answer of [{status: 201}, {status: 500}, 'none'] as const) {
    server.answer = answer
    await store.dispatch(updateEducationHistory(history))
    expect(profile().isUpdate).toBe(false)
  }

  server.answer = {status: 200}
  await store.dispatch(deleteTargetExam({user_id: 7, targeted_exam_id: 3}))
  expect(profile().isUpdate).toBe(true)
  store.dispatch(isUpdateScreen(false))

  // The student may leave the form before the answer arrives.
  const save = store.dispatch(updateEducationHistory(history))
  store.dispatch(clearUpdateEducationHistoryData())
  await save
  expect(profile()).toMatchObject({isUpdate: true, updateEducationHistoryData: null})
})

test('each picker gets its own options, and ignores stale searches', async () => {
  const {store, profile} = setUp()
  const release = server.hold()
  // The answers arrive in reverse order.
  const searches = [
    ['score', undefined, {not: 'a list'}],
    ['school', 'x', [{id: 1, name: 'x'}]],
    ['college', 'del', [{id: 1, name: 'del'}]],
    ['college', 'de', [{id: 1, name: 'de'}]],
    ['college', 'd', [{id: 1, name: 'd'}]],
  ] as const
  const typed = searches
    .toReversed()
    .map(([field, q]) => store.dispatch(fetchEducationHistoryField({field, q})))
  for (const [field, q, response_json] of searches) {
    await release(`field=${field}${q ? `&q=${q}` : ''}`, {body: {data: {field, response_json}}})
    await typed.pop()
  }
  expect(profile()).toMatchObject({
    educationHistoryFieldLoading: null,
    educationHistoryFieldData: {college: [{id: 1, name: 'del'}], school: [{id: 1, name: 'x'}], score: []},
  })

  server.answer = {body: {data: {field: 'sub_exam', response_json: [{id: 2, name: 'Paper 1'}]}}}
  await store.dispatch(fetchTargetExamField({field: 'sub_exam', exam_id: 1}))
  server.answer = 'none'
  await store.dispatch(fetchTargetExamField({field: 'sub_exam', exam_id: 2}))
  expect(profile().targetExamFieldData).toBeNull()
})
