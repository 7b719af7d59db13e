import type {RefObject} from 'react'
import type {View} from 'react-native'

export interface Frame {
  x: number
  y: number
  width: number
  height: number
}

/**
 * Where something stands on the screen; nothing while it isn't there. Android counts `measureInWindow` from below the
 * status bar, though the app begins above it.
 */
export const frameOf = ({current: view}: RefObject<View | null>) =>
  new Promise<Frame | undefined>(resolve => {
    if (!view) return resolve(undefined)
    view.measure((_x, _y, width, height, x, y) => resolve({x, y, width, height}))
  })
