import {createAppStore} from './appStore'
import {CLEAR_STATE, clearState} from './clearState'
import {isCurrent, turn} from './toggles'

const settled = () => new Promise(resolve => setImmediate(resolve))

/** Something that was off, and a server whose answers the test gives by hand. */
function setUp() {
  const store = createAppStore()
  const posts: {isOn: boolean; answer: (isTaken: boolean) => void}[] = []
  const tap = (isOn: boolean) =>
    store.dispatch(
      turn('it', isOn, {
        post: () => new Promise(answer => posts.push({isOn, answer})),
        serverValue: () => 'first record',
      }),
    )
  const toggle = () => store.getState().toggles.it
  return {store, posts, tap, toggle}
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
])('%s while the first is on its way: the last wish holds', async (_, taps, answers, sent, last, isOn) => {
  const {posts, tap, toggle} = setUp()
  const results: Promise<boolean | undefined>[] = []
  for (const wish of taps) {
    results.push(tap(wish))
    expect(toggle()?.isOn).toBe(wish)
    await settled()
    expect(posts).toHaveLength(1)
  }
  for (const [index, answer] of answers.entries()) {
    posts[index]?.answer(answer)
    await settled()
  }
  expect(posts.map(post => post.isOn)).toEqual(sent)
  // Only the last tap has something to tell.
  expect(await Promise.all(results)).toEqual([...taps.slice(1).map(() => undefined), last])
  expect(toggle()?.isOn).toBe(isOn)
  expect(isCurrent(toggle(), 'first record')).toBe(isOn !== undefined)
  expect(isCurrent(toggle(), 'newer record')).toBe(false)
})

test('after a log-out nothing more is sent, and the next student’s tap waits for nothing', async () => {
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
