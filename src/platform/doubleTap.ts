import {useLayoutEffect} from 'react'
import type {GestureResponderEvent} from 'react-native'

/** The longest time (in milliseconds) and distance (in points) between the two taps of a double tap. */
const MAX_TIME = 500
const MAX_DISTANCE = 24

type Press = (event: GestureResponderEvent) => unknown

interface Tap {
  time: number
  x: number
  y: number
  on: unknown
}
let last: Tap | undefined

/** Returns nothing for a keyboard, a screen reader or a call from code, since none of them double-taps by accident. */
function tapOf({nativeEvent, currentTarget}: Partial<GestureResponderEvent> = {}): Tap | undefined {
  if (!nativeEvent?.pageX && !nativeEvent?.pageY) return
  // The time of the touch, not that of its handling, which a busy phone delays. Browsers spell it `timeStamp`.
  const {pageX: x, pageY: y, timestamp, timeStamp} = nativeEvent as typeof nativeEvent & {timeStamp: number}
  return {time: timestamp ?? timeStamp, x, y, on: currentTarget}
}

/**
 * Wraps an `onPress` so that a double tap counts as one press: the second tap is ignored if it hits another element,
 * such as a button of the page that the first tap has opened. Quick taps on the same element all count.
 */
export function pressedOnce(press: Press | null | undefined) {
  if (!press) return
  return (event: GestureResponderEvent) => {
    const tap = tapOf(event)
    const isSecondHalf =
      tap &&
      last &&
      tap.on !== last.on &&
      tap.time - last.time < MAX_TIME &&
      Math.hypot(tap.x - last.x, tap.y - last.y) < MAX_DISTANCE
    // An ignored tap doesn't become `last`. Otherwise steady tapping would be ignored for ever.
    if (isSecondHalf) return
    last = tap
    press(event)
  }
}

/**
 * Makes a double tap count only once. Call this when a pressed button stays in place but now does something else, or
 * when it opens something outside the app, which takes a moment to cover it.
 */
export function ignoreSecondTap() {
  if (last) last.on = undefined
}

/** Calls `ignoreSecondTap` whenever `step` changes, for buttons that stay in place from one step to the next. */
export function useIgnoredSecondTap(step: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each step
  useLayoutEffect(ignoreSecondTap, [step])
}
