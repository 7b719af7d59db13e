import {type ReactNode, useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {SCREEN} from './scaling'

const LOOK_MS = 400

interface OutOfSightProps {
  /** The gap between the blocks, which an empty placeholder must not add. */
  gap: number
  /** True where the platform doesn't keep the scroll position when content above the window grows. */
  onlyBelow?: boolean
  /** The lower end of what students read. By default, the window's. */
  end?: number
  children: ReactNode
}

/**
 * For content that loads late: inserts it only while its place is outside the window, so that nothing visible moves.
 */
export function OutOfSight({gap, onlyBelow = false, end = SCREEN.HEIGHT, children}: OutOfSightProps) {
  const place = useRef<View>(null)
  const [isIn, setIn] = useState(false)

  useEffect(() => {
    if (isIn) return
    const look = () =>
      place.current?.measureInWindow((_x, y) => {
        if (y > end || (y < 0 && !onlyBelow)) setIn(true)
      })
    look()
    const timer = setInterval(look, LOOK_MS)
    return () => clearInterval(timer)
  }, [isIn, onlyBelow, end])

  return isIn ? children : <View ref={place} collapsable={false} style={{marginTop: -gap}} />
}
