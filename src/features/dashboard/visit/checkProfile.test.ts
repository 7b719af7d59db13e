import {UserAuthService} from '#/core/loginStore'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {clearUpdateProfileData} from '#/store/updateProfile'
import {checkProfile} from './checkProfile'

const server = recordingServer()

test('the pages of sign-in may close while the profile is looked at', async () => {
  await UserAuthService.saveUserDetails({id: 7})
  const {dispatch} = createAppStore()
  server.answer = async () => {
    dispatch(clearUpdateProfileData())
    return {body: {result: true, data: {required_field: []}}}
  }
  expect(await checkProfile(dispatch)).toEqual({isComplete: true})
})
