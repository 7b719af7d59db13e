import {UserAuthService} from '#/core/loginStore'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {clearUpdateProfileData} from '#/store/updateProfile'
import {checkProfile} from './checkProfile'

const server = recordingServer()

test('the check still works if the pages of the sign-in clear their data meanwhile', async () => {
  await UserAuthService.saveUserDetails({id: 7})
  const {dispatch} = createAppStore()
  server.answer = async () => {
    dispatch(clearUpdateProfileData())
    return {body: {result: true, data: {required_field: []}}}
  }
  expect(await checkProfile(dispatch)).toEqual({isComplete: true})
})
