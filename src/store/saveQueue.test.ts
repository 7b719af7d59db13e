/*
 * Checks the order of saves, the reports of failures and the effect of a log-out, with fake timers
 * and a server that answers on command. A post stays pending until `answerNext` ends it, so
 * `posted` shows which saves the queue has started.
 */
import {endLoginScope} from '#/core/loginScope'
import {saveQueue} from './saveQueue'

/** Records the posts, and answers them one by one with `answerNext`. */
function server() {
  const posted: string[] = []
  const ends: (() => void)[] = []
  return {
    posted,
    post: (text: string) => () => {
      posted.push(text)
      return new Promise<void>(end => ends.push(end))
    },
    answerNext: async () => {
      ends.shift()?.()
      // Advancing by 0 ms lets the promise callbacks run, so the next queued save can start.
      await jest.advanceTimersByTimeAsync(0)
    },
  }
}
/**
 * Longer than the 800 ms that the queue waits for typing to rest.
 */
const waitForDebounce = () => jest.advanceTimersByTimeAsync(1000)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('text that is typed during a save is saved afterwards', async () => {
  const {posted, post, answerNext} = server()
  const saves = saveQueue()
  const type = (text: string) => saves.settle('score', post(text), jest.fn())
  type('8')
  await waitForDebounce()
  type('85')
  await waitForDebounce()
  expect(posted).toEqual(['8'])
  // `idle` queues the draft '85' a second time. The first entry saves and removes it, so the
  // second finds no draft and posts nothing.
  const areSaved = saves.idle()
  await answerNext()
  expect(posted).toEqual(['8', '85'])
  await answerNext()
  expect(await areSaved).toBe(true)
  expect(posted).toEqual(['8', '85'])
})

test('taps are saved one at a time, and a failed one is reported without blocking the next', async () => {
  const {posted, post, answerNext} = server()
  const saves = saveQueue()
  const onLost = jest.fn()
  saves.add(() => Promise.reject(new Error('Refused')), onLost)
  saves.add(post('second'), onLost)
  saves.add(post('third'), onLost)
  const areSaved = saves.idle()
  await waitForDebounce()
  expect(posted).toEqual(['second'])
  await answerNext()
  await answerNext()
  expect(posted).toEqual(['second', 'third'])
  expect(await areSaved).toBe(false)
  // One failure gives one report with the count 1.
  expect(onLost.mock.calls).toEqual([[1]])
})

test('a log-out cancels queued taps and debounced text', async () => {
  const {posted, post, answerNext} = server()
  const saves = saveQueue()
  saves.add(post('pending'))
  saves.add(post('queued'))
  saves.settle('score', post('typed'), jest.fn())
  endLoginScope()
  await answerNext()
  await waitForDebounce()
  await answerNext()
  expect(posted).toEqual(['pending'])
})
