import {Platform} from 'react-native'
import {useDrag} from './useDrag'

const FAR_ENOUGH = 48
/** A phone's scroll view takes over once the finger has moved a little more than this up or down. */
const DRIFT = 6

const isSideways = ({dx, dy}: {dx: number; dy: number}) =>
  Math.abs(dx) > 16 && Math.abs(dx) > 2 * Math.abs(dy)

/**
 * Handlers for a horizontal swipe, to be spread on a view. `onSwipe` gets 1 for the next page, -1 for the previous. With
 * `hasRows`, there may be rows inside that scroll sideways.
 */
export const useSwipe = (onSwipe: (by: 1 | -1) => void, hasRows = false) =>
  useDrag({
    // Scroll views inside a page have precedence.
    isDrag: isSideways,
    onRelease({dx}) {
      if (Math.abs(dx) > FAR_ENOUGH) onSwipe(dx < 0 ? 1 : -1)
    },
    // A phone's scroll view around it takes over every swipe that isn't quite level, and that counts. What cancels a
    // level one is the system's own swipe, such as "back", and in browsers it is the selection of text.
    onCancel(gesture) {
      // A row takes over with the very move that makes it a swipe.
      if (hasRows && gesture.moveX === gesture.x0) return
      const isTakenOver = Platform.OS !== 'web' && Math.abs(gesture.dy) > DRIFT
      if (isTakenOver && isSideways(gesture)) onSwipe(gesture.dx < 0 ? 1 : -1)
    },
  })

/** For content with horizontal swipes, so that browsers don't take them for their own "back". */
export const swiped = {touchAction: 'pan-y'} as const
