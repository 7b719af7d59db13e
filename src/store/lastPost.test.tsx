/*
 * Checks `useLastPost` with a small form whose searches are answered by hand. One store outlives
 * several openings of the form, so what was posted in one opening is still there in the next.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {TextInput} from 'react-native'
import {UserAuthService} from '#/core/loginStore'
import {OnlyScreen, TestApp} from '#/navigation/TestApp'
import {createAppStore} from './appStore'
import {useDraft} from './drafts'
import {useLastPost} from './lastPost'
import type {Outcome} from './requests'

/** Answers to the searches for the last post, in the order in which they were sent. */
let answers: ((hasArrived: boolean) => void)[]
/**
 * Set on each render, so that the test can call the hook's functions from outside the form.
 */
let lastPost: ReturnType<typeof useLastPost<{text: string}>>

function Form() {
  const [text, setText] = useDraft('note', '')
  lastPost = useLastPost({
    form: 'note',
    find: () =>
      new Promise<Outcome<boolean>>(resolve => {
        // The search stays pending until the test calls this entry, which lets answers arrive late
        // or out of order.
        answers.push(data => resolve({done: true, data}))
      }),
    onArrived: posted => posted.text === text && setText(''),
  })
  if (lastPost.search.status !== 'ready') return null
  return <TextInput placeholder="Note" value={text} onChangeText={setText} />
}

test('a form that is opened later waits until it knows whether its last post has arrived', async () => {
  answers = []
  await UserAuthService.saveUserDetails({id: 7})
  const store = createAppStore()
  const open = async () => {
    const {unmount} = render(
      <TestApp store={store}>
        <OnlyScreen component={Form} />
      </TestApp>,
    )
    await act(async () => {})
    return unmount
  }
  const field = () => screen.queryByPlaceholderText('Note')
  const post = async (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('Note'), text)
    await act(async () => lastPost.remember({text}))
  }

  let close = await open()
  await post('First')
  // The open form stays as it is.
  expect(field()).toHaveDisplayValue('First')
  expect(lastPost.lastTry).toEqual({text: 'First'})
  close()

  // The remembered post now comes from an earlier opening, so the form searches for it, as
  // `answers[0]`, and hides its field.
  close = await open()
  expect(field()).toBeNull()
  close()
  close = await open()
  // Index 1 is the search of the third opening; the second one's is still pending.
  await act(async () => answers[1]?.(true))
  expect(field()).toHaveDisplayValue('')
  // The answer for the form that was closed is stale.
  await post('First')
  await act(async () => answers[0]?.(true))
  expect(field()).toHaveDisplayValue('First')
  close()

  await open()
  // Not found, so the text stays for another try, but the post is forgotten and `lastTry` is
  // empty.
  await act(async () => answers[2]?.(false))
  expect(field()).toHaveDisplayValue('First')
  expect(lastPost.lastTry).toBeUndefined()
})
