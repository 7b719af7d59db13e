import {act, renderHook} from '@testing-library/react-native'
import {keyValueStore} from '#/platform/keyValueStore'
import {findUser} from './currentUser'
import {UserAuthService} from './loginStore'
import {useStudent} from './useStudent'

/** Returns the student's name in each render of a screen. */
function openScreen() {
  const renders: (string | undefined)[] = []
  renderHook(() => void renders.push(useStudent()?.name))
  return renders
}

test('a screen has its student in the first render, and re-renders with each change', async () => {
  const store = (name: string) => keyValueStore.setItem('user_details', JSON.stringify({id: 7, name}))
  await store('Asha')
  await UserAuthService.loadStudent()
  const renders = openScreen()
  expect(renders).toEqual(['Asha'])

  await act(() => UserAuthService.saveUserDetails({id: 7, name: 'Asha Verma'}))
  expect(renders.at(-1)).toBe('Asha Verma')
  await store('Asha V.')
  await act(async () => void dispatchEvent(Object.assign(new Event('storage'), {key: 'user_details'})))
  expect(renders.at(-1)).toBe('Asha V.')

  // A screen that is open at a log-out keeps the student until it closes. For all others, the student is gone.
  await act(() => UserAuthService.logOutUesr())
  expect(renders.at(-1)).toBe('Asha V.')
  expect(await findUser()).toBeNull()
  expect(openScreen()).toEqual([undefined])
  await act(() => UserAuthService.saveUserDetails({id: 8, name: 'Kabir'}))
  expect(renders.at(-1)).toBe('Kabir')
})
