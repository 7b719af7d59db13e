import {useEffect, useState} from 'react'

/** Whether a wait has taken longer than `delay`, so that short ones don't flash a loader. */
export function useIsSlow(quietMs: number) {
  const [isSlow, setSlow] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), quietMs)
    return () => clearTimeout(timer)
  }, [quietMs])

  return isSlow
}
