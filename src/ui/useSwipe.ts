import {useDrag} from './useDrag'

const FAR_ENOUGH = 48

/** Handlers for a horizontal swipe, to be spread on a view. `onSwipe` gets 1 for the next page, -1 for the previous. */
export const useSwipe = (onSwipe: (by: 1 | -1) => void) =>
  useDrag({
    // Scroll views inside a page have precedence.
    isDrag: ({dx, dy}) => Math.abs(dx) > 16 && Math.abs(dx) > 2 * Math.abs(dy),
    onRelease({dx}) {
      if (Math.abs(dx) > FAR_ENOUGH) onSwipe(dx < 0 ? 1 : -1)
    },
  })

/** For content with horizontal swipes, so that browsers don't take them for their own "back". */
export const swiped = {touchAction: 'pan-y'} as const
