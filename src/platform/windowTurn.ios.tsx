import {createContext, type ReactNode, useContext, useEffect, useState} from 'react'

/**
 * An iPhone has room for one window, and one more within each. Whichever else is opened meanwhile would stay invisible
 * for good, so it waits here until those before it have gone.
 */
const Line = createContext<(() => void)[]>([])

export function useWindowTurn(wanted: boolean) {
  const line = useContext(Line)
  const [isOpen, setOpen] = useState(false)

  useEffect(() => {
    if (!wanted) return
    const open = () => setOpen(true)
    line.push(open)
    if (line[0] === open) open()
    return () => {
      const wasFirst = line[0] === open
      line.splice(line.indexOf(open), 1)
      setOpen(false)
      if (wasFirst) line[0]?.()
    }
  }, [wanted, line])

  return wanted && isOpen
}

export function WindowContent({children}: {children?: ReactNode}) {
  const [line] = useState<(() => void)[]>([])
  return <Line value={line}>{children}</Line>
}
