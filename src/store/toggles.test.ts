import {createAppStore} from './appStore'
import {CLEAR_STATE, clearState} from './clearState'
import {turn, updatesToggles} from './toggles'

const settled = () => new Promise(resolve => setImmediate(resolve))

/** Creates a toggle that is off. The test answers its posts itself. */
function setUp() {
  const store = createAppStore()
  const posts: {isOn: boolean; answer: (isAccepted: boolean) => void}[] = []
  const tap = (isOn: boolean) =>
    store.dispatch(turn('it', isOn, () => new Promise(answer => posts.push({isOn, answer}))))
  const toggle = () => store.getState().toggles.it

  /** Requests the server's value, which arrives when the test calls the function that this returns. */
  function load() {
    let answer = (_: {it?: boolean}) => {}
    const request = () => async () => ({
      done: true as const,
      data: await new Promise<{it?: boolean}>(resolve => {
        answer = resolve
      }),
    })
    const find = (key: string, values: {it?: boolean}) => values[key as 'it']
    const loaded = store.dispatch(updatesToggles(request, find)({}))
    return async (values: {it?: boolean}) => {
      answer(values)
      await loaded
    }
  }
  return {store, posts, tap, toggle, load}
}

test.each<
  [what: string, taps: boolean[], answers: boolean[], sent: boolean[], last: boolean, isOn?: boolean]
>([
  ['one tap', [true], [true], [true], true, true],
  ['one tap that is refused', [true], [false], [true], false, undefined],
  ['a change of mind', [true, false], [true, true], [true, false], true, false],
  ['a change of mind that is refused', [true, false], [true, false], [true, false], false, true],
  ['a change of mind after a refusal', [true, false], [false, true], [true, false], true, false],
  ['two refusals', [true, false], [false, false], [true, false], false, undefined],
  ['two changes of mind', [true, false, true], [true], [true], true, true],
])('%s during the first request: the last state is saved', async (_, taps, answers, sent, last, isOn) => {
  const {posts, tap, toggle, load} = setUp()
  const results: Promise<boolean | undefined>[] = []
  for (const tapped of taps) {
    results.push(tap(tapped))
    expect(toggle()?.isOn).toBe(tapped)
    await settled()
    expect(posts).toHaveLength(1)
  }
  for (const [index, answer] of answers.entries()) {
    posts[index]?.answer(answer)
    await settled()
  }
  expect(posts.map(post => post.isOn)).toEqual(sent)
  // Only the last tap has a result.
  expect(await Promise.all(results)).toEqual([...taps.slice(1).map(() => undefined), last])
  expect(toggle()?.isOn).toBe(isOn)
  // From now on, a newer value of the server counts.
  await load()({})
  expect(toggle()?.isOn).toBe(isOn)
  await load()({it: !isOn})
  expect(toggle()?.isOn).toBe(isOn === undefined ? undefined : !isOn)
})

test('a value that was requested before the tap was saved is older than the tap', async () => {
  const {posts, tap, toggle, load} = setUp()
  const answers = [load()]
  const result = tap(true)
  await settled()
  answers.push(load(), load())
  await answers[1]?.({it: false})
  expect(toggle()?.isOn).toBe(true)
  posts[0]?.answer(true)
  await result
  for (const answer of [answers[0], answers[2]]) await answer?.({it: false})
  expect(toggle()?.isOn).toBe(true)
})

test('a log-out cancels queued taps, and doesn’t block the next student’s', async () => {
  const {store, posts, tap, toggle} = setUp()
  const results = [tap(true)]
  await settled()
  results.push(tap(false))
  store.dispatch(clearState(CLEAR_STATE))
  const next = tap(true)
  await settled()
  expect(posts.map(post => post.isOn)).toEqual([true, true])

  posts[0]?.answer(true)
  expect(await Promise.all(results)).toEqual([undefined, undefined])
  expect(posts).toHaveLength(2)
  posts[1]?.answer(false)
  expect(await next).toBe(false)
  expect(toggle()).toBeUndefined()
})
