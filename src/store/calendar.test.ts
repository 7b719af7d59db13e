import {UserAuthService} from '#/core/loginStore'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from './appStore'
import {getEventStats} from './calendar'
import {clearState} from './clearState'

const server = recordingServer()
const updateProfile = async () => {}

test('a log-out clears the event counts, and a pending request doesn’t restore them', async () => {
  const store = createAppStore()
  const counts = () => store.getState().calendarReducer.eventStatsData
  await UserAuthService.saveUserDetails({id: 7})
  server.answer = {body: {data: {upcoming_exam_events_count: 3}}}
  await store.dispatch(getEventStats(updateProfile))
  expect(counts()).toEqual({data: {upcoming_exam_events_count: 3}})

  // A second request is still pending when the student logs out.
  const late = store.dispatch(getEventStats(updateProfile))
  store.dispatch(clearState())
  expect(await late).toEqual({done: false, dropped: true})
  expect(counts()).toBeNull()
})
