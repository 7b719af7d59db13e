import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {TestApp} from '#/navigation/TestApp'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'

const user = {
  id: 7,
  name: 'Asha',
  education_level: {id: 13},
  target_year: 2027,
  user_interests: {indian_colleges: [{stream_id: 14}]},
}
const lastPart = (address: string) => new URL(address).pathname.split('/').pop() ?? ''

/** Signs a student in and plays the backend, for tests of cards. Call it once at the top of a test file. */
export function cardBackend() {
  const server = recordingServer()
  const backend = {
    server,
    /** The answers by the last part of the path. All other requests succeed. */
    answers: {} as Record<string, ServerAnswer | Promise<ServerAnswer>>,
    sent: (path: string) => server.requests.filter(({address}) => lastPart(address) === path),
  }
  beforeEach(async () => {
    backend.answers = {}
    server.answer = ({address}) => backend.answers[lastPart(address)] ?? {}
    await UserAuthService.saveUserDetails(user)
  })
  return backend
}

/** Renders the content, and returns a function that replaces it. */
export function show(content: ReactNode) {
  const store = createAppStore()
  const page = (content: ReactNode) => <TestApp store={store}>{content}</TestApp>
  const {rerender} = render(page(content))
  return (next: ReactNode) => rerender(page(next))
}

/** Presses a button. `which` picks one of several with that name, and counts from the end if it is negative. */
export function press(name: string | RegExp, which = 0) {
  const button = screen.getAllByRole('button', {name}).at(which)
  if (!button) throw new Error(`There are fewer buttons named ${name}`)
  fireEvent.press(button)
}

/** Returns a promise, and the function that resolves it. */
export function later<Result>() {
  let end: (result: Result) => void = () => {}
  const promise = new Promise<Result>(resolve => {
    end = resolve
  })
  return {promise, end: (result: Result) => act(async () => end(result))}
}
