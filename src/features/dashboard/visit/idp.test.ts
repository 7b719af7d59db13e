import {UserAuthService} from '#/core/loginStore'
import {navigationRef, navToScreen} from '#/navigation/navToScreen'
import {keyValueStore} from '#/platform/keyValueStore'
import {recordingServer} from '#/services/recordingServer'
import {getIdp, navigateToIdp} from './idp'

jest.mock('#/navigation/navToScreen')
const server = recordingServer()
const waiting = (idp_type?: string, admission_preference_status?: number | string) => {
  server.answer = {body: {data: {idp_type, admission_preference_status}}}
  return getIdp()
}

test.each([
  ['college_idp', 1, true],
  ['school_idp', 1, true],
  // Already submitted.
  ['school_idp', 2, false],
  ['college_idp', '2', false],
  ['no-action', 1, false],
  ['virtual_fair_idp', 1, false],
  [undefined, undefined, false],
])('%s with status %s invites: %s', async (kind, status, invites) => {
  expect((await waiting(kind, status))?.kind).toBe(invites ? kind : undefined)
})

test('only the first invitation has `isFirst`', async () => {
  await keyValueStore.removeItem('showIdpPopup')
  expect(await waiting('mba_idp')).toEqual({kind: 'mba_idp', isFirst: true})
  expect(await waiting('mba_idp')).toEqual({kind: 'mba_idp', isFirst: false})
  server.answer = {status: 500}
  expect(await getIdp()).toBeUndefined()
})

test('a log-out during the request cancels the invitation, and nothing is stored', async () => {
  await keyValueStore.removeItem('showIdpPopup')
  await UserAuthService.saveUserDetails({id: 7})
  server.answer = async () => {
    await UserAuthService.logOutUesr()
    return {body: {data: {idp_type: 'mba_idp'}}}
  }
  expect(await getIdp()).toBeUndefined()
  expect(await keyValueStore.getItem('showIdpPopup')).toBeNull()
})

test('an unknown questionnaire opens nothing', () => {
  navigateToIdp('medical_idp', navigationRef)
  navigateToIdp('toString', navigationRef)
  expect(jest.mocked(navToScreen).mock.calls.map(([, name]) => name)).toEqual(['MedicalIdpStack'])
})
