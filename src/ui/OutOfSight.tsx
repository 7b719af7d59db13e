import {type ReactNode, useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {SCREEN} from './scaling'

const LOOK_MS = 400

interface OutOfSightProps {
  /** The space between the blocks, which an empty place must not take. */
  gap: number
  /** Where the page moves on when something above the screen grows. */
  onlyBelow?: boolean
  children: ReactNode
}

/** For what comes unannounced: it takes its place only while nobody looks there, so that nothing that is read moves. */
export function OutOfSight({gap, onlyBelow = false, children}: OutOfSightProps) {
  const place = useRef<View>(null)
  const [isIn, setIn] = useState(false)

  useEffect(() => {
    if (isIn) return
    const look = () =>
      place.current?.measureInWindow((_x, y) => {
        if (y > SCREEN.HEIGHT || (y < 0 && !onlyBelow)) setIn(true)
      })
    look()
    const timer = setInterval(look, LOOK_MS)
    return () => clearInterval(timer)
  }, [isIn, onlyBelow])

  return isIn ? children : <View ref={place} collapsable={false} style={{marginTop: -gap}} />
}
