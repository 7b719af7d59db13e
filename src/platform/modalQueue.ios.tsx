import {createContext, type ReactNode, useContext, useEffect, useState} from 'react'

/**
 * An iPhone has room for one window, and one more within each. Whichever else is opened meanwhile would stay invisible
 * for good, so it waits here until those before it have gone.
 */
const Line = createContext<(() => void)[]>([])

/** The system's own animations take a little less. */
const LEAVING_MS = 600

export function useModalQueue(wanted: boolean, leaving?: 'animated') {
  const line = useContext(Line)
  const [isOpen, setOpen] = useState(false)

  useEffect(() => {
    if (!wanted) return
    const open = () => setOpen(true)
    line.push(open)
    if (line[0] === open) open()
    const leave = () => {
      const wasFirst = line[0] === open
      line.splice(line.indexOf(open), 1)
      if (wasFirst) line[0]?.()
    }
    return () => {
      setOpen(false)
      // Until it is out of sight, it takes the room.
      if (leaving && line[0] === open) setTimeout(leave, LEAVING_MS)
      else leave()
    }
  }, [wanted, line, leaving])

  return wanted && isOpen
}

export function ModalContent({children}: {children?: ReactNode}) {
  const [line] = useState<(() => void)[]>([])
  return <Line value={line}>{children}</Line>
}
