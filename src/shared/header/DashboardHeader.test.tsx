import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {UserAuthService} from '#/core/loginStore'
import {navToScreen} from '#/navigation/navToScreen'
import {TestApp} from '#/navigation/TestApp'
import * as inbox from '#/platform/inbox'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {getCareerQuestion} from '#/store/myQna'
import {DashboardHeader} from './DashboardHeader'

jest.mock('#/navigation/navToScreen')
jest.mock('#/platform/inbox')
const server = recordingServer()
beforeEach(() => void jest.mocked(inbox.onInboxChange).mockReturnValue(() => {}))
const LIMIT = 'You have asked the maximum no. of questions allowed for this week'

test.each([
  [2, false],
  ['3', true],
  // The count can exceed the limit, if the server has accepted another question.
  [4, false],
])('after %s questions this week, "Ask" only shows the limit: %s', async (asked, isEnough) => {
  server.answer = {body: {data: {questions_asked_this_week: asked}}}
  await UserAuthService.saveUserDetails({id: 7})
  const store = createAppStore()
  render(
    <TestApp store={store}>
      <DashboardHeader page_source="calendar" />
    </TestApp>,
  )
  await act(() => store.dispatch(getCareerQuestion({user_id: 7})))
  fireEvent.press(screen.getByRole('button', {name: 'Ask a question'}))

  expect(screen.queryByText(LIMIT) !== null).toBe(isEnough)
  expect(jest.mocked(navToScreen).mock.calls.length).toBe(isEnough ? 0 : 1)
  jest.mocked(navToScreen).mockClear()
})

test('the bell has a dot once the inbox is ready and has unread messages', async () => {
  const countUnread = jest.mocked(inbox.countUnread).mockResolvedValue(-1)
  render(
    <TestApp>
      <DashboardHeader page_source="calendar" />
    </TestApp>,
  )
  await act(server.settled)
  expect(screen.getByRole('button', {name: 'Notifications'})).toBeTruthy()
  countUnread.mockResolvedValue(2)
  await act(async () => jest.mocked(inbox.onInboxChange).mock.lastCall?.[0]())
  expect(screen.getByRole('button', {name: 'Notifications, some unread'})).toBeTruthy()
})
