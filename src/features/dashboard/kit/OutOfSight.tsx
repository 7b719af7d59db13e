import {type ReactNode, useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {SCREEN} from '#/ui/scaling'

const LOOK_MS = 400

interface OutOfSightProps {
  /** The space between the blocks, which an empty place must not take. */
  gap: number
  children: ReactNode
}

/** For what comes unannounced: it takes its place only while nobody looks there, so that nothing that is read moves. */
export function OutOfSight({gap, children}: OutOfSightProps) {
  const place = useRef<View>(null)
  const [isIn, setIn] = useState(false)

  useEffect(() => {
    if (isIn) return
    const look = () =>
      place.current?.measureInWindow((_x, y) => {
        if (y < 0 || y > SCREEN.HEIGHT) setIn(true)
      })
    look()
    const timer = setInterval(look, LOOK_MS)
    return () => clearInterval(timer)
  }, [isIn])

  return isIn ? children : <View ref={place} collapsable={false} style={{marginTop: -gap}} />
}
