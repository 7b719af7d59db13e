import {createContext, type ReactNode, useContext, useEffect, useState} from 'react'

/**
 * An iPhone can show only one modal at a time, and one more within it. Any other that is opened meanwhile would stay
 * invisible permanently, so it waits in this queue until the earlier ones have closed.
 */
const Queue = createContext<(() => void)[]>([])

/** A little more than the system's closing animation takes. */
const CLOSING_MS = 600

export function useModalQueue(wanted: boolean, closing?: 'animated') {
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
      // The next modal can't open until this one's animation has ended.
      if (closing && queue[0] === open) setTimeout(leave, CLOSING_MS)
      else leave()
    }
  }, [wanted, queue, closing])

  return wanted && isOpen
}

export function ModalContent({children}: {children?: ReactNode}) {
  const [queue] = useState<(() => void)[]>([])
  return <Queue value={queue}>{children}</Queue>
}
