import type {GestureResponderEvent} from 'react-native'
import {pressedOnce, renewButtons} from './doubleTap'

const press = jest.fn()
let start = 0
beforeEach(() => {
  press.mockClear()
  start += 60_000
})

/** After so many milliseconds a finger comes down on something. */
function tap(time: number, on: string, pageX = 100) {
  const nativeEvent = {pageX, pageY: 700, timestamp: start + time}
  pressedOnce(press)?.({currentTarget: on, nativeEvent} as unknown as GestureResponderEvent)
}

test.each<[what: string, taps: Parameters<typeof tap>[], pressed: number]>([
  [
    'a double tap on what has appeared meanwhile',
    [
      [0, 'Next'],
      [300, 'Submit'],
    ],
    1,
  ],
  [
    'a third tap within the pause',
    [
      [0, 'Next'],
      [200, 'Submit'],
      [400, 'Submit'],
    ],
    1,
  ],
  [
    'a tap on it after a look',
    [
      [0, 'Next'],
      [600, 'Submit'],
    ],
    2,
  ],
  [
    'one option after another',
    [
      [0, 'Pune'],
      [150, 'Delhi', 160],
    ],
    2,
  ],
  [
    'the same button again and again',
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

test('steady taps through several steps lose only each second one', () => {
  for (const time of [0, 400, 800, 1200, 1600]) {
    tap(time, 'Next')
    renewButtons()
  }
  expect(press).toHaveBeenCalledTimes(3)
})

test('a button that does something else from now on is a new one', () => {
  tap(0, 'Next')
  renewButtons()
  tap(300, 'Next')
  expect(press).toHaveBeenCalledTimes(1)
})
