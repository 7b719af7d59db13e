import {endLoginScope} from '#/core/loginScope'
import {saveQueue} from './saveQueue'

/** Saves that end when the test says so. */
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
      await jest.advanceTimersByTimeAsync(0)
    },
  }
}
const rest = () => jest.advanceTimersByTimeAsync(1000)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('what is typed while the text before it is being saved is saved after it', async () => {
  const {posted, post, answerNext} = server()
  const saves = saveQueue()
  const type = (text: string) => saves.settle('score', post(text), jest.fn())
  type('8')
  await rest()
  type('85')
  await rest()
  expect(posted).toEqual(['8'])
  const areSaved = saves.idle()
  await answerNext()
  expect(posted).toEqual(['8', '85'])
  await answerNext()
  expect(await areSaved).toBe(true)
  expect(posted).toEqual(['8', '85'])
})

test('taps are saved one after the other, and a lost one is told without holding up the next', async () => {
  const {posted, post, answerNext} = server()
  const saves = saveQueue()
  const onLost = jest.fn()
  saves.add(() => Promise.reject(new Error('Refused')), onLost)
  saves.add(post('second'), onLost)
  saves.add(post('third'), onLost)
  const areSaved = saves.idle()
  await rest()
  expect(posted).toEqual(['second'])
  await answerNext()
  await answerNext()
  expect(posted).toEqual(['second', 'third'])
  expect(await areSaved).toBe(false)
  expect(onLost.mock.calls).toEqual([[1]])
})

test('after a log-out nothing goes out any more, neither taps that waited nor a text whose typing had just ended', async () => {
  const {posted, post, answerNext} = server()
  const saves = saveQueue()
  saves.add(post('on its way'))
  saves.add(post('waits'))
  saves.settle('score', post('typed'), jest.fn())
  endLoginScope()
  await answerNext()
  await rest()
  await answerNext()
  expect(posted).toEqual(['on its way'])
})
