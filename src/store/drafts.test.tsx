import {act, renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {UserAuthService} from '#/core/loginStore'
import {keyValueStore} from '#/platform/keyValueStore'
import {createAppStore} from './appStore'
import {CLEAR_STATE, clearState} from './clearState'
import {followDraftsElsewhere, useDraft, usePassingDraft} from './drafts'

/** Starts the app with a new store, as after the phone has killed it. Only the data on the device remain. */
function start(use = useDraft<string>) {
  const store = createAppStore()
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  const openForm = async (name = 'question') => {
    const {result, unmount} = renderHook(() => use(name, ''), {wrapper})
    await act(async () => {})
    return {
      text: () => result.current[0],
      type: (text?: string) => act(() => void result.current[1](text)),
      close: unmount,
    }
  }
  return {store, openForm}
}
const signIn = (id: number) => UserAuthService.saveUserDetails({id})

test('a draft survives a restart and another student’s login', async () => {
  await signIn(7)
  const first = start()
  const question = await first.openForm()
  question.type('Which college')
  // The phone kills the app while the student types.
  expect((await start().openForm()).text()).toBe('Which college')

  await UserAuthService.logOutUesr()
  await act(async () => first.store.dispatch(clearState(CLEAR_STATE)))
  expect(question.text()).toBe('')
  await signIn(70)
  const others = await first.openForm()
  expect(others.text()).toBe('')
  others.type('Somebody else’s')

  await signIn(7)
  const again = start()
  const reopened = await again.openForm()
  expect(reopened.text()).toBe('Which college')
  reopened.type()
  expect((await start().openForm()).text()).toBe('')
})

test('drafts that are still being read at a log-out don’t show to the next student', async () => {
  await signIn(7)
  ;(await start().openForm()).type('Mine')
  const {store, openForm} = start()
  let finishReading = () => {}
  const keys = await keyValueStore.getAllKeys()
  jest.spyOn(keyValueStore, 'getAllKeys').mockReturnValueOnce(
    new Promise(resolve => {
      finishReading = () => resolve(keys)
    }),
  )
  const form = await openForm()
  await UserAuthService.logOutUesr()
  await act(async () => store.dispatch(clearState(CLEAR_STATE)))
  await signIn(8)
  await act(async () => finishReading())
  expect(form.text()).toBe('')
})

test('a form shows what was typed in another tab of the browser', async () => {
  await signIn(7)
  const {store, openForm} = start()
  store.dispatch(followDraftsElsewhere)
  const form = await openForm()
  form.type('Old')
  const hear = (student: number, draft: string) =>
    act(() => {
      const newValue = JSON.stringify({draft, changed: Date.now()})
      dispatchEvent(Object.assign(new Event('storage'), {key: `draft ${student} question`, newValue}))
    })
  hear(7, 'Newer')
  hear(8, 'Somebody else’s')
  expect(form.text()).toBe('Newer')
})

test('old drafts are deleted, and the answers of the sign-up are never stored', async () => {
  await signIn(7)
  ;(await start().openForm()).type('Old')
  jest.useFakeTimers({
    now: Date.now() + 91 * 24 * 60 * 60 * 1000,
    doNotFake: ['queueMicrotask', 'setImmediate'],
  })
  const app = start()
  expect((await app.openForm()).text()).toBe('')
  jest.useRealTimers()

  const signUp = await start(usePassingDraft).openForm()
  signUp.type('Asha')
  expect(signUp.text()).toBe('Asha')
  const keys = await keyValueStore.getAllKeys()
  expect(keys.filter(key => key.startsWith('draft '))).toEqual([])
})
