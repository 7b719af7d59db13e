import {act, renderHook} from '@testing-library/react-native'
import {keyValueStore} from '#/platform/keyValueStore'
import {findUser} from './currentUser'
import {UserAuthService} from './loginStore'
import {useStudent} from './useStudent'

/** What each frame of a screen shows. */
function openScreen() {
  const frames: (string | undefined)[] = []
  renderHook(() => void frames.push(useStudent()?.name))
  return frames
}

test('a screen knows its student from the first frame on, and hears of every change', async () => {
  const store = (name: string) => keyValueStore.setItem('user_details', JSON.stringify({id: 7, name}))
  await store('Asha')
  await UserAuthService.openSession()
  const frames = openScreen()
  expect(frames).toEqual(['Asha'])

  await act(() => UserAuthService.saveUserDetails({id: 7, name: 'Asha Verma'}))
  expect(frames.at(-1)).toBe('Asha Verma')
  await store('Asha V.')
  await act(async () => void dispatchEvent(Object.assign(new Event('storage'), {key: 'user_details'})))
  expect(frames.at(-1)).toBe('Asha V.')

  // The screen that a log-out closes stays as it is meanwhile. Nobody else finds the student any more.
  await act(() => UserAuthService.logOutUesr())
  expect(frames.at(-1)).toBe('Asha V.')
  expect(await findUser()).toBeNull()
  expect(openScreen()).toEqual([undefined])
  await act(() => UserAuthService.saveUserDetails({id: 8, name: 'Kabir'}))
  expect(frames.at(-1)).toBe('Kabir')
})
