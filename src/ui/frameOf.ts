import type {RefObject} from 'react'
import type {View} from 'react-native'

export interface Frame {
  x: number
  y: number
  width: number
  height: number
}

/**
 * An element's frame on the screen, or nothing if it isn't mounted. On Android, `measureInWindow` is relative to the
 * bottom of the status bar, though the app extends behind it.
 */
export const frameOf = ({current: view}: RefObject<View | null>) =>
  new Promise<Frame | undefined>(resolve => {
    if (!view) return resolve(undefined)
    view.measure((_x, _y, width, height, x, y) => resolve({x, y, width, height}))
  })
