import type {GestureResponderEvent} from 'react-native'
import {ignoreSecondTap, pressedOnce} from './doubleTap'

const press = jest.fn()
let start = 0
beforeEach(() => {
  press.mockClear()
  start += 60_000
})

/** Taps on an element, `time` milliseconds after the test's start. */
function tap(time: number, on: string, pageX = 100) {
  const nativeEvent = {pageX, pageY: 700, timestamp: start + time}
  pressedOnce(press)?.({currentTarget: on, nativeEvent} as unknown as GestureResponderEvent)
}

test.each<[what: string, taps: Parameters<typeof tap>[], pressed: number]>([
  [
    'a double tap whose second half hits a new button',
    [
      [0, 'Next'],
      [300, 'Submit'],
    ],
    1,
  ],
  [
    'a triple tap whose second and third part hit a new button',
    [
      [0, 'Next'],
      [200, 'Submit'],
      [400, 'Submit'],
    ],
    1,
  ],
  [
    'a later tap on a new button',
    [
      [0, 'Next'],
      [600, 'Submit'],
    ],
    2,
  ],
  [
    'quick taps on different options',
    [
      [0, 'Pune'],
      [150, 'Delhi', 160],
    ],
    2,
  ],
  [
    'quick taps on the same button',
    [
      [0, 'Next month'],
      [150, 'Next month'],
      [300, 'Next month'],
    ],
    3,
  ],
])('%s', (_, taps, pressed) => {
  for (const each of taps) tap(...each)
  expect(press).toHaveBeenCalledTimes(pressed)
})

test('of steady taps through several steps, only every second one is ignored', () => {
  for (const time of [0, 400, 800, 1200, 1600]) {
    tap(time, 'Next')
    ignoreSecondTap()
  }
  expect(press).toHaveBeenCalledTimes(3)
})

test('a double tap on a button that changes its meaning counts once', () => {
  tap(0, 'Next')
  ignoreSecondTap()
  tap(300, 'Next')
  expect(press).toHaveBeenCalledTimes(1)
})
