import {render, renderHook} from '@testing-library/react-native'
import type {GestureResponderEvent, GestureResponderHandlers} from 'react-native'
import {Pager} from './Pager'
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

type OnSwipe = (page: number) => void
const views = {
  month: (onSwipe: OnSwipe) => renderHook(() => useSwipe(onSwipe)).result.current,
  // The first of two tabs.
  tab: (onSwipe: OnSwipe): GestureResponderHandlers =>
    render(
      <Pager shown={0} onShow={onSwipe}>
        {['TEKNET', 'TEKNET PG']}
      </Pager>,
    ).root.props,
}

test.each<
  [what: string, on: keyof typeof views, way: [number, number], end: 'Release' | 'Terminate', pages: number[]]
>([
  ['a swipe', 'month', [-90, 5], 'Release', [1]],
  ['a swipe', 'tab', [-90, 5], 'Release', [1]],
  ['a slanted swipe, which the page’s scroll view takes over', 'month', [-30, 9], 'Terminate', [1]],
  ['a slanted flick along a row of chips', 'tab', [-30, 9], 'Terminate', []],
  ['the system’s gesture for “back”', 'month', [30, 2], 'Terminate', []],
])('%s on a %s', (_, on, way, end, pages) => {
  const swipe = jest.fn()
  const view = views[on](swipe)
  const event = moved(...way)
  view.onStartShouldSetResponderCapture?.(moved(0, 0))
  view.onMoveShouldSetResponderCapture?.(event)
  if (view.onMoveShouldSetResponder?.(event)) {
    view.onResponderGrant?.(event)
    view[`onResponder${end}`]?.(event)
  }
  expect(swipe.mock.calls.flat()).toEqual(pages)
})
