import {renderHook} from '@testing-library/react-native'
import type {GestureResponderEvent} from 'react-native'
import {useSwipe} from './useSwipe'

/** What React Native reports of a finger that has moved from 200, 400. */
const moved = (dx: number, dy: number) => {
  const touch = {
    touchActive: true,
    startTimeStamp: 1000,
    currentTimeStamp: 1016,
    currentPageX: 200 + dx,
    currentPageY: 400 + dy,
    previousTimeStamp: 1000,
    previousPageX: 200,
    previousPageY: 400,
  }
  const touchHistory = {
    touchBank: [touch],
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: 1016,
  }
  return {nativeEvent: {touches: [touch]}, touchHistory} as unknown as GestureResponderEvent
}

test.each<
  [what: string, way: [number, number], end: 'Release' | 'Terminate', pages: number[], hasRows: boolean]
>([
  ['a swipe', [-90, 5], 'Release', [1], true],
  ['a slanted swipe, which the page’s scroll view takes over', [-30, 9], 'Terminate', [1], false],
  ['a slanted flick along a row of chips', [-30, 9], 'Terminate', [], true],
  ['the system’s gesture for “back”', [30, 2], 'Terminate', [], false],
])('%s', (_, way, end, pages, hasRows) => {
  const swipe = jest.fn()
  const {current: view} = renderHook(() => useSwipe(swipe, hasRows)).result
  const event = moved(...way)
  view.onStartShouldSetResponderCapture?.(moved(0, 0))
  view.onMoveShouldSetResponderCapture?.(event)
  if (view.onMoveShouldSetResponder?.(event)) {
    view.onResponderGrant?.(event)
    view[`onResponder${end}`]?.(event)
  }
  expect(swipe.mock.calls.flat()).toEqual(pages)
})
