import {useLayoutEffect} from 'react'
import type {GestureResponderEvent} from 'react-native'

/** Taps that lie no further apart, in milliseconds and in points, are one double tap. */
const PAUSE = 500
const REACH = 24

type Press = (event: GestureResponderEvent) => unknown

interface Tap {
  time: number
  x: number
  y: number
  on: unknown
}
let last: Tap | undefined

/** Nothing: a keyboard, a screen reader or a mere call pressed, none of which presses twice by accident. */
function tapOf({nativeEvent, currentTarget}: Partial<GestureResponderEvent> = {}): Tap | undefined {
  if (!nativeEvent?.pageX && !nativeEvent?.pageY) return
  // When the finger was there, not when a busy phone came round to it. Browsers write it with a capital letter.
  const {pageX: x, pageY: y, timestamp, timeStamp} = nativeEvent as typeof nativeEvent & {timeStamp: number}
  return {time: timestamp ?? timeStamp, x, y, on: currentTarget}
}

/**
 * One press counts once: what has just appeared under the finger, such as the next page's button, isn't pressed by the
 * second half of the tap that has led there. What was there before can be pressed as quickly as one likes.
 */
export function pressedOnce(press: Press | null | undefined) {
  if (!press) return
  return (event: GestureResponderEvent) => {
    const tap = tapOf(event)
    const isSecondHalf =
      tap &&
      last &&
      tap.on !== last.on &&
      tap.time - last.time < PAUSE &&
      Math.hypot(tap.x - last.x, tap.y - last.y) < REACH
    // A dropped tap starts no new pause, so a student who goes on tapping at a steady pace gets on.
    if (isSecondHalf) return
    last = tap
    const turnAway = onOther
    onOther = undefined
    press(event)
    if (!onOther) turnAway?.()
  }
}

let onOther: (() => void) | undefined
/**
 * For whoever waits for what they have pressed: the next press on something else ends the wait. One that asks for the same
 * again calls this again, and so goes on waiting.
 */
export function untilNextPress(end: () => void) {
  onOther = end
}

/** The buttons are still there, but do something else from now on. */
export function renewButtons() {
  if (last) last.on = undefined
}

/** For a page of several steps, whose buttons stay where they are. */
export function useSteps(step: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step begins anew
  useLayoutEffect(renewButtons, [step])
}
