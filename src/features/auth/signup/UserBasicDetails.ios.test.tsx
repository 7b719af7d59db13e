import {render, screen} from '@testing-library/react-native'
import {OnlyScreen, TestApp} from '#/navigation/TestApp'
import {recordingServer} from '#/services/recordingServer'
import {UserBasicDetails} from './UserBasicDetails'

recordingServer()

test('an iPhone has no arrow for closing the app', async () => {
  const backOf = async (params: object) => {
    render(
      <TestApp>
        <OnlyScreen component={UserBasicDetails} params={{from: 'update_profile', ...params}} />
      </TestApp>,
    )
    await screen.findByText('Update Profile')
    return screen.queryByRole('button', {name: 'Back'})
  }
  expect(await backOf({user_logged_in: true})).toBeNull()
  expect(await backOf({})).toBeOnTheScreen()
})
