import {createContext, type ReactNode, useContext, useEffect, useState} from 'react'

/**
 * An iPhone has room for one modal, and one more within each. Whichever else is opened meanwhile would stay invisible for
 * good, so it waits here until those before it have gone.
 */
const Queue = createContext<(() => void)[]>([])

/** The system's own animations take a little less. */
const LEAVING_MS = 600

export function useModalQueue(wanted: boolean, leaving?: 'animated') {
  const queue = useContext(Queue)
  const [isOpen, setOpen] = useState(false)

  useEffect(() => {
    if (!wanted) return
    const open = () => setOpen(true)
    queue.push(open)
    if (queue[0] === open) open()
    const leave = () => {
      const wasFirst = queue[0] === open
      queue.splice(queue.indexOf(open), 1)
      if (wasFirst) queue[0]?.()
    }
    return () => {
      setOpen(false)
      // Until it is out of sight, it takes the room.
      if (leaving && queue[0] === open) setTimeout(leave, LEAVING_MS)
      else leave()
    }
  }, [wanted, queue, leaving])

  return wanted && isOpen
}

export function ModalContent({children}: {children?: ReactNode}) {
  const [queue] = useState<(() => void)[]>([])
  return <Queue value={queue}>{children}</Queue>
}
