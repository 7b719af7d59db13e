import {useLayoutEffect, useState} from 'react'
import {PanResponder, type PanResponderGestureState} from 'react-native'

interface DragHandlers {
  /** Whether a movement is a drag. */
  isDrag: (gesture: PanResponderGestureState) => boolean
  onMove?: (gesture: PanResponderGestureState) => unknown
  onRelease: (gesture: PanResponderGestureState) => unknown
  /** Called if something else, such as a scroll view, takes over the gesture. */
  onCancel?: (gesture: PanResponderGestureState) => unknown
}

function createDrag() {
  let latest: DragHandlers | undefined
  let way = {dx: 0, dy: 0}
  const {panHandlers} = PanResponder.create({
    onMoveShouldSetPanResponder(_, gesture) {
      way = {dx: gesture.dx, dy: gesture.dy}
      return !!latest?.isDrag(gesture)
    },
    // The pan responder resets the distance here. But on a busy phone, all moves of a quick swipe may arrive as one.
    onPanResponderGrant: (_, gesture) => Object.assign(gesture, way),
    onPanResponderMove: (_, gesture) => latest?.onMove?.(gesture),
    onPanResponderRelease: (_, gesture) => latest?.onRelease(gesture),
    onPanResponderTerminate: (_, gesture) => latest?.onCancel?.(gesture),
  })
  return {
    panHandlers,
    update(handlers: DragHandlers) {
      latest = handlers
    },
  }
}

/**
 * Handlers for a drag, to be spread on a view. The pan responder is created only once: a new one in the middle of a
 * drag would count the distance from 0 again.
 */
export function useDrag(handlers: DragHandlers) {
  const [{panHandlers, update}] = useState(createDrag)
  useLayoutEffect(() => update(handlers))
  return panHandlers
}
