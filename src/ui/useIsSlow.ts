import {useEffect, useState} from 'react'

/** Whether a wait has taken longer than that. Most end so soon that a loader would only flash up. */
export function useIsSlow(quietMs: number) {
  const [isSlow, setSlow] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), quietMs)
    return () => clearTimeout(timer)
  }, [quietMs])

  return isSlow
}
